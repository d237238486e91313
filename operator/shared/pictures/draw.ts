import { createHash } from 'node:crypto';
import { boldFont, printable, wrap } from '../typeface';
import { BACKDROPS, placed, type Scene } from './backdrops';
import { fill } from './fill';
import { circle, mapped, type Outline, outlineOf } from './outline';
import { type Bitmap, bitmap, png, rgb } from './png';

/** From a light colour to a deep one, both dark enough for white letters, and a bright one for what sparkles. */
export const PALETTES = {
  ocean: ['1f8fd6', '14307a', '8be9ff'],
  lagoon: ['12a594', '0b4a5c', 'b5ffe1'],
  forest: ['4c9f45', '124734', 'e4f78f'],
  honey: ['e8960c', 'a8420b', 'fff0a8'],
  sunset: ['f2703f', 'a11d5b', 'ffd98a'],
  cherry: ['e5484d', '6e1232', 'ffc9b8'],
  rose: ['e75a9c', '7b2382', 'ffd6ec'],
  violet: ['8e62ea', '32208a', 'f3c4ff'],
  night: ['3b4a8c', '0f1229', 'ffd15c'],
  coffee: ['a9744f', '40241a', 'ffe0b8'],
  slate: ['64788c', '1e2935', '9ff0e0'],
};

export const SHAPES = {
  /** Offers, foundations, moneyboxes, headers. */
  wide: { width: 800, height: 450 },
  /** Gift cards, in the proportions of a bank card. */
  card: { width: 720, height: 454 },
  /** Games. */
  cover: { width: 450, height: 600 },
  square: { width: 480, height: 480 },
  /** Shops and people: plain enough to be small and round. It has no title. */
  logo: { width: 192, height: 192 },
};

export type Motif = Extract<keyof typeof import('@mdi/js'), `mdi${string}`>;

/** A made-up picture, as plain data that can stand in a table or in the state. */
export interface Picture {
  /** The name of an icon, such as "mdiCoffee". */
  motif: Motif;
  /** Chooses all that isn't said: take the thing's name or id. */
  seed: string | number;
  shape?: keyof typeof SHAPES;
  palette?: keyof typeof PALETTES;
  /** A few words written on it. Leave them out where the app crops the picture. */
  title?: string;
}

/** Three megabytes, so not before the first picture. */
export const motifs = (): Record<Motif, string> => require('@mdi/js');

const WHITE = rgb('fff');
const SPARK = outlineOf('M0-1Q0 0 1 0Q0 0 0 1Q0 0-1 0Q0 0 0-1');

function chance(seed: string): Scene['between'] {
  let count = 0;
  return (least, most) =>
    least +
    ((most - least) * createHash('sha1').update(`${seed} ${count++}`).digest().readUInt32BE()) / 2 ** 32;
}

function gradient(width: number, height: number, light: number[], deep: number[], lean: number): Bitmap {
  const shades = Array.from({ length: 256 }, (_, shade) =>
    light.map((part, index) => part + ((deep[index] - part) * shade) / 255),
  );
  return bitmap(
    width,
    height,
    (x, y) => shades[Math.floor(255 * ((lean * x) / width + ((1 - lean) * y) / height))],
  );
}

/** The words as large as they fit into a box, in the middle of its height. */
function lettering(
  title: string,
  box: { x: number; y: number; width: number; height: number },
  isCentred: boolean,
): Outline {
  const font = boldFont();
  const text = printable(title);
  const widthOf = (line: string, size: number) => (font.layout(line).advanceWidth * size) / font.unitsPerEm;
  const linesAt = (size: number) => wrap(text, (line) => widthOf(line, size) <= box.width);
  const fits = (size: number) =>
    text.split(/[ \n]/).every((word) => widthOf(word, size) <= box.width) &&
    linesAt(size).length * size * 1.15 <= box.height;
  const size = [60, 52, 46, 40, 34, 28].find(fits) ?? 22;
  const scale = size / font.unitsPerEm;
  return linesAt(size).flatMap((line, index, { length }) => {
    const base = box.y + box.height / 2 + size * (0.35 + 1.15 * (index - (length - 1) / 2));
    let pen = box.x + (isCentred ? (box.width - widthOf(line, size)) / 2 : 0);
    return font.layout(line).glyphs.flatMap((glyph) => {
      const start = pen;
      pen += glyph.advanceWidth * scale;
      return mapped(outlineOf(glyph.path.toSVG()), ([x, y]) => [start + x * scale, base - y * scale]);
    });
  });
}

/** Where the motif and the title stand. */
function layoutOf(width: number, height: number, hasTitle: boolean) {
  const short = Math.min(width, height);
  if (!hasTitle) return { x: width / 2, y: height / 2, size: short * 0.4 };
  if (width > height) {
    const words = { x: width * 0.07, y: height * 0.15, width: width * 0.46, height: height * 0.7 };
    return { x: width * 0.76, y: height / 2, size: short * 0.35, words };
  }
  const words = { x: width * 0.08, y: height * 0.68, width: width * 0.84, height: height * 0.26 };
  return { x: width / 2, y: height * 0.37, size: height * 0.31, words };
}

/** The picture as a PNG; always the same one for the same data. */
export function drawPicture({ motif: name, seed, shape = 'wide', palette, title }: Picture): Buffer {
  const { width, height } = SHAPES[shape];
  const between = chance(`${name} ${seed}`);
  const oneOf = <Item>(table: Record<string, Item>) => {
    const items = Object.values(table);
    return items[Math.floor(between(0, items.length))];
  };
  const [light, deep, bright] = (palette ? PALETTES[palette] : oneOf(PALETTES)).map(rgb);
  const motif = mapped(outlineOf(motifs()[name]), ([x, y]) => [x / 24 - 0.5, y / 24 - 0.5]);
  const canvas = gradient(width, height, light, deep, between(0.2, 0.7));

  if (shape === 'logo') {
    fill(canvas, placed(motif, width / 2, height / 2, width * 0.56), WHITE);
    return png(canvas);
  }

  const { x, y, size, words } = layoutOf(width, height, Boolean(title));
  const pale = light.map((part) => (part + 2 * 255) / 3);
  for (const layer of oneOf(BACKDROPS)({ width, height, x, y, size, motif, between }))
    fill(canvas, layer, pale, 0.13);

  const firstSpark = between(0, 6);
  for (let spark = 0; spark < 5; spark++) {
    const [angle, away] = [firstSpark + spark * 1.26 + between(-0.3, 0.3), size * between(0.88, 1)];
    const outline = placed(
      SPARK,
      x + away * Math.cos(angle),
      y + away * Math.sin(angle),
      size * between(0.04, 0.1),
    );
    fill(canvas, outline, bright, between(0.6, 1));
  }

  const isOnDisc = between(0, 1) < 0.5;
  const tilt = between(-0.12, 0.12);
  const figure = isOnDisc ? [circle(x, y, size * 0.72)] : placed(motif, x, y, size * 1.35, tilt);
  fill(canvas, placed(figure, size * 0.025, size * 0.05, 1), deep, 0.45);
  fill(canvas, figure, WHITE);
  if (isOnDisc) {
    fill(canvas, [circle(x, y, size * 0.65)], bright, 0.4);
    fill(canvas, placed(motif, x, y, size * 0.88, tilt), deep);
  }

  if (title && words) {
    const letters = lettering(title, words, width <= height);
    fill(canvas, placed(letters, 1, 3, 1), deep, 0.5);
    fill(canvas, letters, WHITE);
  }
  return png(canvas);
}
