import { safeAddress } from '#/app/services/openAddress';
import { decodeEntities } from './entities';

/** Words that look alike. */
export interface Run {
  text: string;
  isBold: boolean;
  isItalic: boolean;
  /** Only an address that `openAddress` takes. */
  address?: string;
}

interface Paragraph {
  runs: Run[];
  isHeading: boolean;
  /** In how many lists it stands. */
  depth: number;
  /** "•" or "2." where it begins an item of a list. */
  marker?: string;
}

const tags = (names: string) => new Set(names.split(' '));

/** What stands in these is not meant to be read. */
const UNREAD = tags('script style title template iframe object svg math select textarea');
const BLOCKS = tags(
  'p div section article header footer blockquote pre table tr dt dd hr ul ol li h1 h2 h3 h4 h5 h6',
);

/** A comment, a declaration or a tag. Each also ends with the text, so that nothing makes the search start over. */
const MARKUP =
  /<!--[\s\S]*?(?:-->|$)|<[!?][^>]*>?|<(\/?)([a-z][\w:-]*)(?=[\s/>])((?:=\s*"[^"]*"|=\s*'[^']*'|[^>=]+|=)*)>?/gi;

type Piece = string | { name: string; isEnd: boolean; attributes: string };

/** Texts and tags in their order, without what isn't read. */
function piecesOf(html: string): Piece[] {
  const pieces: Piece[] = [];
  const markup = new RegExp(MARKUP);
  let at = 0;
  for (let found = markup.exec(html); found; found = markup.exec(html)) {
    pieces.push(html.slice(at, found.index));
    const [, slash, written = '', attributes] = found;
    const name = written.toLowerCase();
    if (UNREAD.has(name) && !slash && !attributes.endsWith('/')) {
      const end = new RegExp(`</${name}[^>]*>?|$`, 'gi');
      end.lastIndex = markup.lastIndex;
      end.test(html);
      markup.lastIndex = end.lastIndex;
    } else if (name) pieces.push({ name, isEnd: Boolean(slash), attributes });
    at = markup.lastIndex;
  }
  return [...pieces, html.slice(at)];
}

function addressIn(attributes: string): string | undefined {
  const [, ...values] = /\shref\s*=\s*(?:"([^"]*)"|'([^']*)'|(\S+))/i.exec(attributes) ?? [];
  return safeAddress(decodeEntities(values.join('')));
}

/** Drops what a paragraph ends with and nobody sees. Editors fill empty ones with a no-break space. */
function trimEnd(runs: Run[]): Run[] {
  while (runs.length && !runs[runs.length - 1].text.trim()) runs.pop();
  const last = runs.at(-1);
  if (last) last.text = last.text.trimEnd();
  return runs;
}

/**
 * What a server's HTML says, as data that can only be shown: paragraphs, headings, lists, bold, italics and
 * links. Of other tags the words remain. A text that has no paragraphs or breaks in tags keeps its own lines.
 */
export function readHtml(html: string | null | undefined): Paragraph[] {
  const pieces = piecesOf(String(html ?? '').replace(/\r\n?/g, '\n'));
  const keepsLines = !pieces.some(
    (piece) => typeof piece !== 'string' && (BLOCKS.has(piece.name) || piece.name === 'br'),
  );
  const paragraphs: Paragraph[] = [];
  const lists: { isNumbered: boolean; count: number }[] = [];
  const look: Omit<Run, 'text'> = { isBold: false, isItalic: false };
  let runs: Run[] = [];
  let isHeading = false;
  let marker: string | undefined;
  let isAfterSpace = true;

  const write = (words: string) => {
    const text = isAfterSpace ? words.replace(/^ /, '') : words;
    if (!text) return;
    isAfterSpace = /[ \n]$/.test(text);
    const last = runs.at(-1);
    const isAlike =
      last?.isBold === look.isBold && last.isItalic === look.isItalic && last.address === look.address;
    if (isAlike) last.text += text;
    else runs.push({ ...look, text });
  };

  const endParagraph = () => {
    if (trimEnd(runs).length) {
      paragraphs.push({ runs, isHeading, depth: lists.length, marker });
      marker = undefined;
    }
    runs = [];
    isAfterSpace = true;
  };

  for (const piece of pieces) {
    if (typeof piece === 'string') {
      write(decodeEntities(piece.replace(keepsLines ? /[ \t]+/g : /[ \t\n]+/g, ' ')));
      continue;
    }
    const { name, isEnd, attributes } = piece;
    if (BLOCKS.has(name)) endParagraph();
    if (name === 'br') write('\n');
    else if (name === 'td' || name === 'th') write(' ');
    else if (name === 'b' || name === 'strong') look.isBold = !isEnd;
    else if (name === 'i' || name === 'em') look.isItalic = !isEnd;
    else if (name === 'a') look.address = isEnd ? undefined : addressIn(attributes);
    else if (/^h[1-6]$/.test(name)) isHeading = !isEnd;
    else if (name === 'ul' || name === 'ol') {
      if (isEnd) lists.pop();
      else lists.push({ isNumbered: name === 'ol', count: 0 });
    } else if (name === 'li') {
      const list = lists.at(-1);
      marker = isEnd ? undefined : list?.isNumbered ? `${++list.count}.` : '•';
    }
  }
  endParagraph();
  return paragraphs;
}

/** Only the words, in one line: for a row of a list, a search or a screen reader. */
export const plainText = (html: string | null | undefined): string =>
  readHtml(html)
    .map(({ runs }) => runs.map((run) => run.text).join(''))
    .join(' ')
    .replace(/\s+/g, ' ');
