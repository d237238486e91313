import { crc32, deflateSync } from 'node:zlib';

/** Red, green and blue, each up to 255. */
export type Rgb = number[];

/** A colour as in style sheets, without the "#". */
export const rgb = (colour: string): Rgb =>
  (colour.length === 3 ? colour.replace(/./g, '$&$&') : colour)
    .match(/../g)!
    .map((part) => Number.parseInt(part, 16));

/** Three bytes a pixel, row after row. */
export interface Bitmap {
  width: number;
  height: number;
  pixels: Uint8ClampedArray;
}

export function bitmap(width: number, height: number, colourAt: (x: number, y: number) => Rgb): Bitmap {
  const pixels = new Uint8ClampedArray(width * height * 3);
  let at = 0;
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++) {
      const colour = colourAt(x, y);
      for (let part = 0; part < 3; part++) pixels[at++] = colour[part];
    }
  return { width, height, pixels };
}

/** Every picture of the operator is a PNG, since phones draw no SVG from an address. */
export function png({ width, height, pixels }: Bitmap): Buffer {
  const row = width * 3;
  const rows = Buffer.alloc(height * (1 + row));
  // Each row begins with its filter, which is none.
  for (let y = 0; y < height; y++) rows.set(pixels.subarray(y * row, (y + 1) * row), y * (1 + row) + 1);
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  header.set([8, 2], 8); // 8 bits a colour, no transparency
  return Buffer.concat([
    Buffer.from('89504e470d0a1a0a', 'hex'),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(rows)),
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

/** For a picture that follows from its address alone. */
export const pngResponse = (bytes: Buffer): Response =>
  new Response(new Uint8Array(bytes), {
    headers: { 'Content-Type': 'image/png', 'Cache-Control': 'public, max-age=86400' },
  });
