/*
 * Checks both ways of turning a consent into text with links: from HTML anchors, and from phrases
 * paired with addresses. The pieces are first flattened into one string by `read`, so a case
 * compares words, addresses and their order at once.
 */
import { type AgreementPiece, replaceAgreement, replaceHtmlTagAgreement } from './agreementText';

/** Links as "[words](address)", all else as it stands. */
const read = (pieces: AgreementPiece[]) =>
  pieces
    .map((piece) =>
      typeof piece === 'string' ? piece : `[${piece.props.textToReplace}](${piece.props.linkToReplace})`,
    )
    .join('');

// An anchor with a `javascript:` address, or with none, keeps its words but is no link. Missing
// HTML gives an empty text.
test.each([
  [
    'I accept the <a href="https://example.com/terms">Terms</a> and <strong>all</strong> rules.',
    'I accept the [Terms](https://example.com/terms) and all rules.',
  ],
  [
    '<a class="x"\n href="https://example.com/a?b=1&amp;c=2" target="_blank"><strong>Read more</strong></a>',
    '[Read more](https://example.com/a?b=1&c=2)',
  ],
  [
    '<a href="mailto:help@example.com">Write</a><a href="tel:123">call</a>',
    '[Write](mailto:help@example.com)[call](tel:123)',
  ],
  ['<a href="javascript:alert(1)">Win</a> <a href=" JavaScript:alert(1)">more</a>', 'Win more'],
  ['<a name="top">Terms</a>', 'Terms'],
  ['No links here', 'No links here'],
  [undefined, ''],
])('%j reads %j', (html, text) => {
  expect(read(replaceHtmlTagAgreement(html))).toBe(text);
});

test('phrases of a plain text become links to the address at their place', () => {
  // The longer phrase stands first because the pattern takes the first alternative that fits: with
  // "terms" before it, only the first word of "Terms of use" would be a link, to the second
  // address. The brackets in "rules (2024)" show that phrases are matched literally.
  const pieces = replaceAgreement({
    keyWords: ['terms of use', 'terms', 'rules (2024)'],
    links: ['https://example.com/1', 'https://example.com/2', 'https://example.com/3'],
    text: 'Terms of use, the terms and the rules (2024).',
  });
  expect(read(pieces)).toBe(
    '[Terms of use](https://example.com/1), the [terms](https://example.com/2) and the [rules (2024)](https://example.com/3).',
  );
});

test('a phrase within another word is no link', () => {
  // "OWU" is also found in "owuż", as case is ignored, but the "ż" after it is a letter. A plain
  // `\b` would see a word's end there, since it knows only ASCII letters.
  const pieces = replaceAgreement({
    keyWords: ['OWU'],
    links: ['https://example.com/owu'],
    text: 'Przechowujemy dane, także z żądań owuż. Znam OWU.',
  });
  expect(read(pieces)).toBe('Przechowujemy dane, także z żądań owuż. Znam [OWU](https://example.com/owu).');
});
