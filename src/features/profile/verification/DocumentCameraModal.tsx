/*
 * Fills the screen with a live camera, then with the photo just taken, and reports a picture only
 * when the user confirms it. In Shooting, the state taken decides between the two: undefined shows
 * the camera, and retaking sets it back to that. The uri of every photo also goes up to
 * DocumentCameraModal, which discards the files when it unmounts, not when it is hidden. A
 * confirmed picture can therefore be used only while this component stays mounted.
 */
import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { PickedFile } from '#/app/services/pickFiles';
import { useText } from '#/i18n';
import { discardFile } from '#/platform/storage/files';
import { Glyph } from '#/ui/artwork/Glyph';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { useInsets } from '#/ui/insets';
import { Floating } from '#/ui/layer/Floating';
import { Press } from '#/ui/Press';
import { Settled } from '#/ui/Settled';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { Camera } from '#/ui/uploads/Camera';
import type { DocumentPicture } from './documents';

interface Props {
  isVisible: boolean;
  /**
   * Called with false after a confirmed picture as well as on closing without one.
   */
  setIsVisible: (isVisible: boolean) => void;
  /** The hint over the live picture, and the one under the photo. */
  labelInit: string;
  labelEnsure: string;
  /** Draws a frame to hold the document in. */
  overallEnabled: boolean;
  initialCameraType: 'back' | 'front';
  /**
   * Gets a path to a file that is deleted when this component unmounts, so any upload must have
   * read it by then.
   */
  onPictureTake: (picture: DocumentPicture) => void;
}

/** Takes a photo, and hands it over once the user has looked at it. No photo outlives the screen around it. */
export function DocumentCameraModal(props: Props) {
  const t = useText();
  // One set for the component's whole life. It is changed in place, since adding a file needs no
  // new render.
  const [files] = useState(() => new Set<string>());
  // The effect does nothing but return its cleanup. The set never changes identity, so the cleanup
  // runs on unmount alone and finds every file added up to then.
  useEffect(() => () => files.forEach(discardFile), [files]);
  return (
    <Floating
      isVisible={props.isVisible}
      place="fill"
      label={t('take_a_picture')}
      onRequestClose={() => props.setIsVisible(false)}
    >
      <Shooting {...props} onFile={(uri) => files.add(uri)} />
    </Floating>
  );
}

function Shooting({
  setIsVisible,
  labelInit,
  labelEnsure,
  overallEnabled,
  initialCameraType,
  onPictureTake,
  onFile,
}: Props & { onFile: (uri: string) => void }) {
  const t = useText();
  const { primary } = usePalette();
  const { top, bottom } = useInsets();
  const [taken, setTaken] = useState<DocumentPicture>();

  // The file is noted before it is shown, so a photo that is retaken or left unconfirmed is
  // discarded too.
  const review = ({ uri, type }: PickedFile) => {
    onFile(uri);
    setTaken({ path: uri, mime: type });
  };
  // The one way in which a picture leaves this component; closing by the button or by
  // onRequestClose skips onPictureTake.
  const accept = (picture: DocumentPicture) => {
    onPictureTake(picture);
    setIsVisible(false);
  };

  return (
    <View style={styles.screen}>
      {taken ? (
        <View style={[styles.review, { paddingTop: top + 60, paddingBottom: bottom + 15 }]}>
          <Image aria-hidden source={{ uri: taken.path }} resizeMode="contain" style={styles.photo} />
          <Text style={styles.hint}>{labelEnsure}</Text>
          <ButtonNext inverted label={t('confirm')} onPress={() => accept(taken)} style={styles.button} />
          {/* It stands where the shutter was. */}
          <Settled>
            <ButtonNext
              inverted
              bgColor="#444444"
              label={t('identity__retake_picture')}
              onPress={() => setTaken(undefined)}
              style={styles.button}
            />
          </Settled>
        </View>
      ) : (
        <Camera facing={initialCameraType} onPhoto={review}>
          {overallEnabled && <View style={[styles.frame, { borderColor: primary.main }]} />}
          {!!labelInit && <Text style={[styles.hint, styles.overPicture]}>{labelInit}</Text>}
        </Camera>
      )}
      <Press
        aria-label={t('close')}
        onPress={() => setIsVisible(false)}
        style={[styles.close, { top: top + 8 }]}
      >
        <Glyph name="times" size={26} color="white" />
      </Press>
    </View>
  );
}

// A camera looks the same in both themes.
const SHADE = '#00000099';

/**
 * The close button is placed absolutely, so it lies over the camera and the photo alike. It ends 8
 * + 44 = 52 below the top inset, and the review's padding of 60 keeps the photo clear of it. The
 * photo itself takes the height that the hint and the buttons leave.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, width: '100%', backgroundColor: 'black' },
  // In the shape of an identity card, and of a passport's page too, nearly.
  frame: { width: '88%', aspectRatio: 1.5, borderWidth: 3, borderRadius: 14 },
  hint: { ...font(16), color: 'white', textAlign: 'center' },
  overPicture: {
    margin: 20,
    paddingVertical: 6,
    paddingHorizontal: 14,
    borderRadius: 12,
    backgroundColor: SHADE,
  },
  review: { flex: 1, gap: 12, paddingHorizontal: 20 },
  photo: { flex: 1, width: '100%' },
  button: { marginVertical: 0 },
  close: {
    position: 'absolute',
    end: 12,
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: SHADE,
  },
});
