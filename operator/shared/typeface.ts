import { readFileSync } from 'node:fs';
import { join } from 'node:path';

// Not by `require.resolve`: the development server's loader adds a query to what that gives.
const FOLDER = join(__dirname, '../../node_modules/@expo-google-fonts/poppins');
const FILES = { regular: '400Regular', bold: '600SemiBold' };
export type Weight = keyof typeof FILES;

/** Large, and needed only once something is drawn. */
export const fontkit = (): typeof import('@pdf-lib/fontkit') => require('@pdf-lib/fontkit');

/** The app's own typeface, which has the Polish letters that those of PDF readers lack. */
export const fontFile = (weight: Weight): Uint8Array =>
  new Uint8Array(readFileSync(join(FOLDER, FILES[weight], `Poppins_${FILES[weight]}.ttf`)));

let bold: import('@pdf-lib/fontkit').Font | undefined;
export const boldFont = () => (bold ??= fontkit().create(fontFile('bold')));

/** The font has Devanagari too, but the library throws when it sets that. */
const canBeSet = (letter: string) =>
  !/\p{Script_Extensions=Devanagari}/u.test(letter) &&
  boldFont().hasGlyphForCodePoint(letter.codePointAt(0)!);

/** A letter that the typeface lacks loses its marks, or becomes a question mark. */
export const printable = (text: string): string =>
  text
    .normalize()
    .replace(/[^\S\n\u00a0]/g, ' ')
    .replace(/[^\n -~]/gu, (letter) => [letter, [...letter.normalize('NFD')][0]].find(canBeSet) ?? '?');

/** The text in lines that fit. A word that is longer than a line is broken. */
export function wrap(text: string, fits: (line: string) => boolean): string[] {
  return text.split('\n').flatMap((paragraph) => {
    if (fits(paragraph)) return paragraph;
    const lines: string[] = [];
    const add = (piece: string, joint: string) => {
      const longer = lines.length ? lines.at(-1) + joint + piece : undefined;
      if (longer !== undefined && fits(longer)) lines[lines.length - 1] = longer;
      else lines.push(piece);
    };
    for (const word of paragraph.split(' ')) {
      if (fits(word)) add(word, ' ');
      else for (const [index, letter] of [...word].entries()) add(letter, index ? '' : ' ');
    }
    return lines;
  });
}
