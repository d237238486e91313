import { Children, isValidElement, type ReactNode } from 'react';

const ARABIC = /[\u0600-\u06ff]/;
/** Latin words and numbers with the marks between them, a sign or hidden digits before and a per cent behind. */
const RUN = /(?:[*•][*• ]*)?[-+−]?[\dA-Za-zÀ-ž](?:[^\u0600-\u06ff\n()]*[\dA-Za-zÀ-ž])?%?/g;
/** Unseen brackets: what stands between them is laid out by itself, from one side or by its first letter. */
const [FROM_LEFT, FROM_RIGHT, BY_ITSELF, END] = ['\u2066', '\u2067', '\u2068', '\u2069'];

/** Among Urdu words "+48 600 100 200" would read "200 100 600 48+", and a date would start with its day. */
const keptInOrder = (text: string): string => text.replace(RUN, `${FROM_LEFT}$&${END}`);

/** An empty field has no letters to take its direction from, so its hint brings its own. */
export const hintInOrder = (hint: string | undefined) =>
  hint && ARABIC.test(hint) ? FROM_RIGHT + keptInOrder(hint) + END : hint;

const hasArabic = (node: ReactNode): boolean =>
  Children.toArray(node).some((part) =>
    isValidElement<{ children?: ReactNode }>(part)
      ? hasArabic(part.props.children)
      : ARABIC.test(String(part)),
  );

/**
 * Keeps numbers and Latin words in order among Urdu ones, in a text made of parts. Those that stand side by side are
 * one: an amount, a space, "PLN".
 */
export function partsInOrder(node: ReactNode): ReactNode {
  if (!hasArabic(node)) return node;
  const parts: ReactNode[] = [];
  let words = '';
  for (const part of Children.toArray(node)) {
    if (isValidElement(part)) {
      parts.push(keptInOrder(words) + BY_ITSELF, part, END);
      words = '';
    } else words += part;
  }
  return [...parts, keptInOrder(words)];
}
