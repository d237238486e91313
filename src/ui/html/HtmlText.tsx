/*
 * Draws what `readHtml` makes of a text: each paragraph becomes a row of an optional marker and
 * its words, and `Words` draws each run as plain text or as a link. The text is read again only
 * when `html` changes, not for another size or colour. Without paragraphs only the outer view is
 * left, and `after` isn't drawn.
 */
import { type ReactNode, useMemo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AgreementTextLink } from '#/ui/blocks/agreementText';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { type Run, readHtml } from './readHtml';

/**
 * Both the step of one level and the least width of a marker, so that an item's later paragraphs
 * line up with its first.
 */
const INDENT = 24;
/** Lists within lists would leave no room for their words. */
const DEEPEST = 4;

/** A server's HTML in the app's own letters and colours. Nothing in it runs or loads; links go to `openAddress`. */
export function HtmlText({
  html,
  size = 14,
  lineHeight = size * 1.5,
  color,
  after,
  style,
}: {
  html: string | null | undefined;
  size?: number;
  /**
   * Follows the size unless given: 14 makes 21.
   */
  lineHeight?: number;
  color?: string;
  /** Follows the last word, such as the star of a required consent. */
  after?: ReactNode;
  style?: StyleProp<ViewStyle>;
}) {
  const { neutral } = usePalette();
  const paragraphs = useMemo(() => readHtml(html), [html]);
  const letters = { ...font(size), lineHeight, color: color ?? neutral.darkGray };
  return (
    <View style={style}>
      {paragraphs.map(({ runs, isHeading, depth, marker }, index) => {
        // Paragraphs that follow each other in lists stand 4 apart, others 10.
        const isWithinList = depth > 0 && paragraphs[index - 1]?.depth > 0;
        // A marker fills one step itself. At depth 6, capped to 4, an item gets 3 steps and its
        // marker, as wide as the 4 steps of a paragraph without one. An item outside of any list
        // has depth 0 and would get -1, hence the lower bound.
        const indents = Math.max(0, Math.min(depth, DEEPEST) - (marker ? 1 : 0));
        return (
          <View
            key={index}
            style={[
              styles.paragraph,
              { marginStart: indents * INDENT },
              index > 0 && { marginTop: isWithinList ? 4 : 10 },
            ]}
          >
            {marker ? <Text style={[letters, styles.marker]}>{marker}</Text> : null}
            <Text
              {...(isHeading && { role: 'heading', 'aria-level': 2 })}
              style={[letters, styles.words, isHeading && font(size + 2, 'semiBold')]}
            >
              {runs.map((run, place) => (
                <Words key={place} {...run} isBold={run.isBold || isHeading} />
              ))}
              {index === paragraphs.length - 1 ? after : null}
            </Text>
          </View>
        );
      })}
    </View>
  );
}

/**
 * `readHtml` sets an address only when `safeAddress` returned one; other links arrive here as mere
 * words.
 */
function Words({ text, isBold, isItalic, address }: Run) {
  const look = [isBold && styles.bold, isItalic && styles.italic];
  if (address) return <AgreementTextLink linkToReplace={address} textToReplace={text} textLinkStyle={look} />;
  return <Text style={look}>{text}</Text>;
}

/**
 * `bold` takes only the family from `font`, so the 14 there doesn't shrink bold words in a larger
 * text or a heading.
 */
const styles = StyleSheet.create({
  paragraph: { flexDirection: 'row' },
  marker: { minWidth: INDENT, paddingEnd: 6, textAlign: 'center', flexShrink: 0 },
  words: { flex: 1, minWidth: 0 },
  bold: { fontFamily: font(14, 'semiBold').fontFamily },
  italic: { fontStyle: 'italic' },
});
