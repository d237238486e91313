import type { Outline } from './outline';
import type { Bitmap, Rgb } from './png';

/** Each row of pixels is scanned along so many lines, which makes edges smooth. */
const LINES = 4;

/** Where the outline crosses each line, and whether it runs down there or up. */
function crossingsOf(outline: Outline, height: number) {
  const lines: { x: number; way: number }[][] = [];
  for (const ring of outline)
    for (const [index, [x1, y1]] of ring.entries()) {
      const [x2, y2] = ring[(index + 1) % ring.length];
      const first = Math.max(0, Math.ceil(Math.min(y1, y2) * LINES - 0.5));
      const end = Math.min(height * LINES, Math.ceil(Math.max(y1, y2) * LINES - 0.5));
      for (let line = first; line < end; line++) {
        const x = x1 + (((line + 0.5) / LINES - y1) * (x2 - x1)) / (y2 - y1);
        (lines[line] ??= []).push({ x, way: Math.sign(y2 - y1) });
      }
    }
  return lines;
}

/** Paints the inside of an outline over what is there. */
export function fill({ width, height, pixels }: Bitmap, outline: Outline, colour: Rgb, opacity = 1): void {
  const lines = crossingsOf(outline, height);
  /** By how much a pixel is covered more than the one before it. */
  const steps = new Float32Array(width + 2);
  for (let y = 0; y < height; y++) {
    let [start, end] = [width, 0];
    for (let line = y * LINES; line < (y + 1) * LINES; line++) {
      let winding = 0;
      for (const { x, way } of lines[line]?.sort((one, other) => one.x - other.x) ?? []) {
        const change = (Number(winding + way !== 0) - Number(winding !== 0)) / LINES;
        winding += way;
        const edge = Math.min(width, Math.max(0, x));
        const pixel = Math.floor(edge);
        steps[pixel] += change * (1 - (edge - pixel));
        steps[pixel + 1] += change * (edge - pixel);
        start = Math.min(start, pixel);
        end = Math.max(end, Math.min(width, pixel + 1));
      }
    }
    let cover = 0;
    for (let x = start; x < end; x++) {
      cover += steps[x];
      if (cover < 0.002) continue;
      const at = (y * width + x) * 3;
      for (let part = 0; part < 3; part++)
        pixels[at + part] += (colour[part] - pixels[at + part]) * cover * opacity;
    }
    steps.fill(0);
  }
}
