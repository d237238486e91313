/*
 * Passes four kinds of text to one HTML renderer: a rich offer, a consent with a star after it,
 * plain text with line breaks, and markup full of active content.
 */
import { HtmlText } from '#/ui/html/HtmlText';
import { Text } from '#/ui/Text';
import { usePalette } from '#/ui/theme';
import { Case } from '../Case';

/**
 * Covers nested cases: an ordered list inside a list item, a bold tag inside a link, an entity,
 * and both a web and a mail link.
 */
const OFFER = `<h2>A weekend by the lake</h2>
<p>Two nights for <strong>two people</strong>, with breakfast &ndash; <em>all year round</em>.<br>Dogs are welcome.</p>
<ul><li>A room with a balcony and a view that is worth getting up early for</li>
<li>One of these:<ol><li>a sauna</li><li>a boat for half a day</li></ol></li></ul>
<p>Read <a href="https://example.org/terms">the <b>terms</b></a> or <a href="mailto:help@example.org">write to us</a>.</p>`;

/**
 * The escaped script tag near the end of the first paragraph is text by the rules of HTML. The
 * last paragraph is left unclosed and holds one word of 120 characters.
 */
const HOSTILE = `<style>*{display:none}</style><script>alert(1)</script><img src="x" onerror="alert(2)">
<p onclick="alert(3)" style="font-size:90px">You have <a href="javascript:alert(4)">won</a>! &lt;script&gt;</p>
<iframe src="https://example.org"></iframe><p>${'Long'.repeat(30)}`;

export default function Html() {
  const { other } = usePalette();
  return (
    <>
      <Case title="HtmlText">
        <HtmlText html={OFFER} />
      </Case>
      <Case title="A consent with its star">
        <HtmlText
          html='I have read <a href="https://example.org/rules">the rules</a>.'
          size={12}
          after={<Text style={{ color: other.talvekRed }}> *</Text>}
        />
      </Case>
      <Case title="Without tags">
        <HtmlText html={'Hello,\n\nyour bill is attached.'} />
      </Case>
      <Case title="Hostile">
        <HtmlText html={HOSTILE} />
      </Case>
    </>
  );
}
