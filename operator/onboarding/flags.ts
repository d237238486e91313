/*
 * Draws a country's flag as a picture of 96 by 64 pixels, working out the colour of each pixel
 * from its position.
 */
import { bitmap, png, rgb } from '../shared/pictures/png';

/** Colours as in style sheets, without the "#". */
export interface Flag {
  rows?: string[];
  columns?: string[];
  /** From the flagpole's side to the middle. */
  triangle?: string;
  cross?: string;
  innerCross?: string;
}

const WIDTH = 96;
const HEIGHT = 64;

function colourAt({ rows = [], columns, triangle, cross, innerCross }: Flag, x: number, y: number): string {
  const isOnCross = (half: number) => Math.abs(x - 34) < half || Math.abs(y - HEIGHT / 2) < half;
  // The inner cross is asked first, since the wider one covers the same pixels.
  if (innerCross && isOnCross(4)) return innerCross;
  if (cross && isOnCross(8)) return cross;
  // At mid-height the triangle reaches x = 48; at the top edge it is 48 - 32 * 1.5 = 0 wide.
  if (triangle && x < WIDTH / 2 - Math.abs(y - HEIGHT / 2) * 1.5) return triangle;
  return columns
    ? columns[Math.floor((x * columns.length) / WIDTH)]
    : rows[Math.floor((y * rows.length) / HEIGHT)];
}

export const drawFlag = (flag: Flag): Buffer =>
  png(bitmap(WIDTH, HEIGHT, (x, y) => rgb(colourAt(flag, x, y))));
