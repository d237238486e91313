/*
 * Serves pictures that are described in full by their address. What `pictureUrl` writes into path
 * and query, the route in `pictures` reads back, checks against `asked`, and draws or takes from
 * `drawn`, which lives as long as the process. `qrPng` stands apart: it turns a text straight into
 * PNG bytes.
 */
import type { Context } from 'hono';
import { z } from 'zod';
import { qrModules } from '../codes';
import { type Operator, origin } from '../http';
import { drawPicture, type Motif, motifs, PALETTES, type Picture, SHAPES } from './draw';
import { bitmap, png, pngResponse, rgb } from './png';

export { drawPicture, type Motif, type Picture };

/** The address of a picture. It says all about it, so nothing is stored; make it when you answer. */
export function pictureUrl(context: Context, { motif, seed, shape, palette, title }: Picture): string {
  const query = new URLSearchParams({
    seed: String(seed),
    ...(shape && { shape }),
    ...(palette && { palette }),
    ...(title && { title }),
  });
  return `${origin(context)}/operator/pictures/${motif}.png?${query}`;
}

/** A QR code for services that hand one out as a picture. */
export function qrPng(value: string, pixelsPerModule = 8): Buffer {
  const rows = qrModules(value, 4);
  const [dark, light] = [rgb('000'), rgb('fff')];
  const size = rows.length * pixelsPerModule;
  const moduleAt = (pixel: number) => Math.floor(pixel / pixelsPerModule);
  // Pixels map back to modules: at 8 pixels a module, pixel 17 falls in module 2.
  return png(bitmap(size, size, (x, y) => (rows[moduleAt(y)][moduleAt(x)] === '1' ? dark : light)));
}

const keyOf = <Table extends object>(table: Table) => z.enum(Object.keys(table) as (keyof Table & string)[]);

const asked = z.object({
  motif: z.custom<Motif>((name) => Object.hasOwn(motifs(), String(name))),
  seed: z.string().default(''),
  shape: keyOf(SHAPES).optional(),
  palette: keyOf(PALETTES).optional(),
  title: z
    .string()
    .transform((title) => title.slice(0, 80))
    .optional(),
});

const MOST_KEPT = 500;
const drawn = new Map<string, Buffer>();

export function pictures({ app }: Operator) {
  app.get('/operator/pictures/:file{mdi\\w+\\.png}', (context) => {
    // The motif is spread in last, so one in the query cannot replace the one in the path.
    const { data: picture } = asked.safeParse({
      ...context.req.query(),
      motif: context.req.param('file').slice(0, -4),
    });
    if (!picture) return context.notFound();
    const key = JSON.stringify(picture);
    if (!drawn.has(key)) {
      // A Map keeps the order of insertion, so the 501st picture pushes out the one drawn first,
      // however often that was asked for.
      if (drawn.size >= MOST_KEPT) drawn.delete(drawn.keys().next().value!);
      drawn.set(key, drawPicture(picture));
    }
    return pngResponse(drawn.get(key)!);
  });
}
