/*
 * Tests the reader by writing its paragraphs back as one short string, so that a single comparison
 * covers words, looks, links, depth and markers. The cases go from ordinary markup to hostile
 * markup, then to long floods of unclosed pieces, and end with the plain words.
 */
import { plainText, readHtml } from './readHtml';

/** Paragraphs parted by " | ", the rest as in Markdown. */
const read = (html: string | null) =>
  readHtml(html)
    .map(({ runs, isHeading, depth, marker }) => {
      const words = runs.map(({ text, isBold, isItalic, address }) => {
        // A run that is both bold and italic shows only as bold here.
        const marked = isBold ? `*${text}*` : isItalic ? `_${text}_` : text;
        return address ? `[${marked}](${address})` : marked;
      });
      return `${'>'.repeat(depth)}${isHeading ? '# ' : ''}${marker ? `${marker} ` : ''}${words.join('')}`;
    })
    .join(' | ');

// A cell writes a space, which is dropped at the start of a paragraph: hence "Sum 5" without one
// in front. The outer list goes on with "2." because the inner one is taken off the stack at its
// end. "&constructor;" stays as written since names are looked up in a Map, which has no inherited
// entries, and a number beyond the last code point gives nothing.
test.each([
  [
    '<h2>Spa</h2>\n<p>Two\n  <b>nights</b> <em>free</em><br/> for two</p><p>&nbsp;</p>',
    '# Spa | Two *nights* _free_\nfor two',
  ],
  ['<ol><li><p>One</p><ul><li>a<li>b</ul><li>Two</ol>End', '>1. One | >>• a | >>• b | >2. Two | End'],
  ['<table><tr><td>Sum</td><td>5</td></tr><tr><td>Tax</td></tr></table>', 'Sum 5 | Tax'],
  [
    `<A title="a>b" data-href="x" HREF='https://example.com/?a=1&amp;b=2'>Terms</A>.`,
    '[Terms](https://example.com/?a=1&b=2).',
  ],
  [
    'Za&#380;&oacute;&lstrok;&#x107; &bdquo;R&D&rdquo; &unknown; &constructor;&#99999999;',
    'Zażółć „R&D” &unknown; &constructor;',
  ],
  ['Hello,\r\n\r\n2 < 3, write to <anna@example.com>', 'Hello,\n\n2 < 3, write to <anna@example.com>'],
  [null, ''],
])('%j reads %j', (html, text) => expect(read(html)).toBe(text));

// Entities are decoded after the tags are split off, and once only: "&lt;script&gt;" ends as
// visible words, and "&amp;lt;" as "&lt;". In an address they are decoded before `safeAddress`
// judges it, so a scheme written with "&#115;" is refused too.
test.each([
  ['a<script>if (1<b) alert("<p>x")</SCRIPT >b<style>p{}</style><!-- <p>c</p> -->', 'ab'],
  ['<img src=x onerror="alert(1)">a<iframe src="https://example.com"></iframe><svg/>b', 'ab'],
  ['<a href="java&#115;cript:alert(1)">a</a> <a href="data:text/html,x">b</a> <a href="/c">c</a>', 'a b c'],
  ['&lt;script&gt;a&amp;lt;', '<script>a&lt;'],
  ['a<script>never closed', 'a'],
  ['</ul></b><li>a<p class="never closed', '• a'],
])('hostile %j is only %j', (html, text) => expect(read(html)).toBe(text));

// Each piece is left open 50,000 times. The patterns may also end with the text, so one match
// takes the rest; a search that began anew at each piece would go through it over and over.
test.each(['<a ', '<a b="', '<!--', '<ul><b>', '<script>'])('a flood of %j is read to its end', (piece) => {
  expect(plainText(`Hi${piece.repeat(50_000)}`)).toBe('Hi');
});

// Paragraphs are joined with a space but runs without one, so the half-bold "two" stays one word.
// The no-break space becomes a plain one.
test('plain text keeps words apart', () => {
  expect(plainText('<p>Two&nbsp;nights</p><ul><li>for <b>t</b>wo</li></ul>')).toBe('Two nights for two');
});
