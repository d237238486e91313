/*
 * Builds a small PDF in memory, saves it through the file service and uses the result for opening,
 * downloading, sharing and viewing. Below that, an embedded page talks back: its script posts a
 * message, onMessage stores it, and the text above the page shows it.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { Documents } from '#/app/services/appConfig';
import { keepFile, openResult, saveBase64, sendFile, share } from '#/app/services/files';
import type { PageHandle } from '#/platform/frames/PageFrame';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { EmbeddedPage } from '#/ui/EmbeddedPage';
import { FileView } from '#/ui/FileView';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { Case } from '../Case';

/**
 * The page content as PDF operators: pick font F at size 24, move to 40, 100 and draw the text.
 */
const DRAWING = 'BT /F 24 Tf 40 100 Td (A voucher) Tj ET';
/**
 * Length must match the stream in bytes. DRAWING.length counts characters, 39 here, which is the
 * same as long as the text stays ASCII. The numbers before obj are what the R references point to,
 * so they have to change together.
 */
const PDF = `%PDF-1.4
1 0 obj<</Type/Catalog/Pages 2 0 R>>endobj
2 0 obj<</Type/Pages/Kids[3 0 R]/Count 1>>endobj
3 0 obj<</Type/Page/Parent 2 0 R/MediaBox[0 0 300 200]/Contents 4 0 R/Resources<</Font<</F 5 0 R>>>>>>endobj
4 0 obj<</Length ${DRAWING.length}>>stream
${DRAWING}
endstream endobj
5 0 obj<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>endobj
trailer<</Root 1 0 R>>`;

/**
 * Resolves with the given value after 500 ms; setTimeout passes its third argument on to done. The
 * comma in <Result,> keeps the type parameter from being read as a JSX tag.
 */
const later = <Result,>(result: Result) => new Promise<Result>((done) => setTimeout(done, 500, result));

export default function Files() {
  const { neutral } = usePalette();
  // The initializer function makes the save run when the component mounts and not on each render.
  // btoa takes characters up to code 255 and throws on others.
  const [pdf] = useState(() => saveBase64('voucher.pdf', 'application/pdf', btoa(PDF)));
  const [told, setTold] = useState('nothing');
  // Null until the embedded page is mounted, so the button calls run through ?. and does nothing
  // before that.
  const page = useRef<PageHandle>(null);
  return (
    <>
      <Case title="Files">
        <View style={{ gap: 8 }}>
          <PrimaryButton
            label="Open a file that is still to come"
            onPress={() => void openResult(() => later(pdf))}
          />
          <PrimaryButton
            label="Open a page that is still to come"
            onPress={() => void openResult(() => later(Documents.RULLE_APP))}
          />
          <PrimaryButton label="Download" onPress={() => void keepFile(pdf)} />
          <PrimaryButton label="Share the file" onPress={() => void sendFile(pdf)} />
          <PrimaryButton
            label="Share a link"
            onPress={() => void share('https://example.org/1', 'Moneybox')}
          />
        </View>
      </Case>
      <Case title="FileView">
        <View style={{ height: 250 }}>
          <FileView file={pdf} />
        </View>
        <View style={{ height: 250 }}>
          <FileView file={{ ...pdf, name: 'table.xls', type: 'application/octet-stream' }} />
        </View>
      </Case>
      <Case title="EmbeddedPage">
        <Text style={[font(14), { color: neutral.darkGray }]}>The page says: {told}</Text>
        <View style={{ height: 300 }}>
          <EmbeddedPage
            ref={page}
            address={Documents.RULLE_APP}
            title="Terms"
            script="ReactNativeWebView.postMessage('It is ' + document.title)"
            onMessage={setTold}
          />
        </View>
        <PrimaryButton
          label="Ask the page"
          onPress={() => page.current?.run("ReactNativeWebView.postMessage('You asked')")}
        />
      </Case>
    </>
  );
}
