import { crc32, deflateSync } from 'node:zlib';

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

const rgb = (colour: string) =>
  (colour.length === 3 ? colour.replace(/./g, '$&$&') : colour)
    .match(/../g)!
    .map((part) => Number.parseInt(part, 16));

function colourAt({ rows = [], columns, triangle, cross, innerCross }: Flag, x: number, y: number): string {
  const isOnCross = (half: number) => Math.abs(x - 34) < half || Math.abs(y - HEIGHT / 2) < half;
  if (innerCross && isOnCross(4)) return innerCross;
  if (cross && isOnCross(8)) return cross;
  if (triangle && x < WIDTH / 2 - Math.abs(y - HEIGHT / 2) * 1.5) return triangle;
  return columns
    ? columns[Math.floor((x * columns.length) / WIDTH)]
    : rows[Math.floor((y * rows.length) / HEIGHT)];
}

/** A PNG, since phones draw no SVG from an address. */
export function drawFlag(flag: Flag): Buffer {
  const pixels = Buffer.alloc(HEIGHT * (1 + WIDTH * 3));
  let at = 0;
  for (let y = 0; y < HEIGHT; y++) {
    at++; // each row begins with its filter, which is none
    for (let x = 0; x < WIDTH; x++) for (const part of rgb(colourAt(flag, x, y))) pixels[at++] = part;
  }
  const header = Buffer.alloc(13);
  header.writeUInt32BE(WIDTH, 0);
  header.writeUInt32BE(HEIGHT, 4);
  header.set([8, 2], 8); // 8 bits a colour, no transparency
  return Buffer.concat([
    Buffer.from('89504e470d0a1a0a', 'hex'),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(pixels)),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

function chunk(type: string, data: Buffer): Buffer {
  const body = Buffer.concat([Buffer.from(type), data]);
  const length = Buffer.alloc(4);
  length.writeUInt32BE(data.length);
  const check = Buffer.alloc(4);
  check.writeUInt32BE(crc32(body));
  return Buffer.concat([length, body, check]);
}
