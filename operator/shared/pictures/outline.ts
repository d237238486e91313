export type Point = [x: number, y: number];
/** Closed rings of points. One that runs against the ring around it is a hole. */
export type Outline = Point[][];

/** Points along a curve, from just after its start to its end. */
export const along = (steps: number, pointAt: (share: number) => Point): Point[] =>
  Array.from({ length: steps }, (_, step) => pointAt((step + 1) / steps));

export const circle = (x: number, y: number, radius: number): Point[] =>
  along(120, (share) => [
    x + radius * Math.cos(share * 2 * Math.PI),
    y + radius * Math.sin(share * 2 * Math.PI),
  ]);

export const mapped = (outline: Outline, move: (point: Point) => Point): Outline =>
  outline.map((ring) => ring.map(move));

function bezier(points: Point[], share: number): Point {
  if (points.length === 1) return points[0];
  const mix = (from: number, to: number) => from + (to - from) * share;
  return bezier(
    points.slice(1).map(([x, y], index) => [mix(points[index][0], x), mix(points[index][1], y)]),
    share,
  );
}

function arc(from: Point, to: Point, [width, height, degrees, isLarge, isClockwise]: number[]): Point[] {
  if (!width || !height) return [to];
  // Seen so that the ellipse is a circle, of radius 1 unless the ends are too far apart for that.
  const [cos, sin] = [Math.cos((degrees * Math.PI) / 180), Math.sin((degrees * Math.PI) / 180)];
  const seen = ([x, y]: Point): Point => [(x * cos + y * sin) / width, (y * cos - x * sin) / height];
  const [[x1, y1], [x2, y2]] = [seen(from), seen(to)];
  const chord = Math.hypot(x2 - x1, y2 - y1);
  if (!chord) return [];
  const radius = Math.max(1, chord / 2);
  const aside = (Math.sqrt(radius ** 2 - (chord / 2) ** 2) / chord) * (isLarge === isClockwise ? -1 : 1);
  const [x, y] = [(x1 + x2) / 2 - (y2 - y1) * aside, (y1 + y2) / 2 + (x2 - x1) * aside];
  const start = Math.atan2(y1 - y, x1 - x);
  const short = 2 * Math.asin(chord / 2 / radius);
  const turn = (isLarge ? 2 * Math.PI - short : short) * (isClockwise ? 1 : -1);
  return along(32, (share) => {
    const angle = start + turn * share;
    const [u, v] = [(x + radius * Math.cos(angle)) * width, (y + radius * Math.sin(angle)) * height];
    return [u * cos - v * sin, u * sin + v * cos];
  });
}

/** How many numbers a step of each command takes. */
const NUMBERS: Record<string, number> = { M: 2, L: 2, H: 1, V: 1, C: 6, S: 4, Q: 4, T: 2, A: 7 };

/** The outline of an SVG path, such as an icon or a letter. */
export function outlineOf(path: string): Outline {
  const rings: Outline = [];
  let at: Point = [0, 0];
  /** The last curve's last handle, which a smooth one mirrors. */
  let handle: Point | undefined;
  for (const [, letter, written] of path.matchAll(/([a-df-z])([^a-df-z]*)/gi)) {
    const command = letter.toUpperCase();
    if (command === 'Z') {
      at = rings.at(-1)![0];
      rings.push([at]);
      continue;
    }
    const numbers = (written.match(/-?(?:\d+\.?\d*|\.\d+)(?:e-?\d+)?/gi) ?? []).map(Number);
    for (let first = 0; first < numbers.length; first += NUMBERS[command]) {
      const step = numbers.slice(first, first + NUMBERS[command]);
      const [x, y] = letter === command ? [0, 0] : at;
      const points: Point[] = [];
      if (command === 'H') points.push([x + step[0], at[1]]);
      else if (command === 'V') points.push([at[0], y + step[0]]);
      else
        for (let n = command === 'A' ? 5 : 0; n < step.length; n += 2)
          points.push([x + step[n], y + step[n + 1]]);
      if ('ST'.includes(command))
        points.unshift(handle ? [2 * at[0] - handle[0], 2 * at[1] - handle[1]] : at);

      const [from, to] = [at, points.at(-1)!];
      if (command === 'M' && first === 0) rings.push([to]);
      else if (command === 'A') rings.at(-1)!.push(...arc(from, to, step));
      else
        rings.at(-1)!.push(...along(points.length > 1 ? 12 : 1, (share) => bezier([from, ...points], share)));
      handle = points.at(-2);
      at = to;
    }
  }
  return rings.filter((ring) => ring.length > 2);
}
