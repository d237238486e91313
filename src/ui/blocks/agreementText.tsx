import type { ComponentProps, ReactElement, ReactNode } from 'react';
import { type StyleProp, type TextStyle } from 'react-native';
import { openAddress, safeAddress } from '#/app/services/openAddress';
import { readHtml } from '#/ui/html/readHtml';
import { Text } from '#/ui/Text';
import { font, useLinkText } from '#/ui/theme';

/** Words inside a text that open an address. */
export function AgreementTextLink({
  linkToReplace,
  textToReplace,
  textLinkStyle,
}: {
  /** Its place in the text. */
  index?: number;
  linkToReplace: string;
  textToReplace: string;
  textLinkStyle?: StyleProp<TextStyle>;
}) {
  const link = useLinkText();
  return (
    <Text
      role="link"
      onPress={() => void openAddress(linkToReplace)}
      style={[{ fontFamily: font(14).fontFamily }, link, textLinkStyle]}
    >
      {textToReplace}
    </Text>
  );
}

type Link = ReactElement<ComponentProps<typeof AgreementTextLink>, typeof AgreementTextLink>;
export type AgreementPiece = string | Link;

const linkTo = (address: string | undefined, label: string, index: number, style?: StyleProp<TextStyle>) => {
  const safe = safeAddress(address);
  if (!safe) return label;
  return (
    <AgreementTextLink
      key={index}
      index={index}
      linkToReplace={safe}
      textToReplace={label}
      textLinkStyle={style}
    />
  ) as Link;
};

/** A consent in HTML as pieces for one `Text`: its anchors are links, all else is plain text. */
export const replaceHtmlTagAgreement = (
  text: string | null | undefined,
  linkStyle?: StyleProp<TextStyle>,
): AgreementPiece[] =>
  readHtml(String(text ?? '').replace(/<\/?strong>/gi, ''))
    .flatMap<{ text: string; address?: string }>(({ marker, runs }, index) => [
      { text: `${index ? '\n' : ''}${marker ? `${marker} ` : ''}` },
      ...runs,
    ])
    .filter((run) => run.text)
    .map((run, index) => linkTo(run.address, run.text, index, linkStyle));

const LETTER = /\p{L}/u;

/** A plain text in which every occurrence of a phrase, but not within a word, is a link to the address at its place. */
export function replaceAgreement({
  keyWords,
  links,
  text,
}: {
  keyWords: string[];
  links: string[];
  text: string | null;
}): AgreementPiece[] {
  if (!text || !keyWords.length) return [text ?? ''];
  const phrases = keyWords.map((word) => word.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')).join('|');
  return text.split(new RegExp(`(${phrases})`, 'i')).map((piece, index, all) => {
    const isWhole = index % 2 && !LETTER.test(all[index - 1].slice(-1) + all[index + 1].slice(0, 1));
    const found = keyWords.findIndex((word) => word.toLowerCase() === piece.toLowerCase());
    return isWhole ? linkTo(links[found], piece, index) : piece;
  });
}

/** The words without their links, for a screen reader. */
export const plainAgreement = (content: ReactNode): string =>
  [content]
    .flat()
    .map((piece) =>
      typeof piece === 'string' ? piece : ((piece as Link | undefined)?.props?.textToReplace ?? ''),
    )
    .join('');
