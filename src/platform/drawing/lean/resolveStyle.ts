import resolve from 'react-native-web/dist/exports/StyleSheet';

type Resolved = [className: string, inline: object | null];

/** A list of styles so far, and the lists that go on from it: by a sheet's style itself, or by an inline one's text. */
interface Step {
  resolved?: Resolved;
  next?: Map<object | string, Step>;
}

/** Places and sizes that are computed come in any number. */
const MOST_STEPS = 5_000;

let starts: Record<string, Step> = {};
let count = 0;

function stepOn(from: Step, style: unknown): Step {
  if (!style) return from;
  if (Array.isArray(style)) return style.reduce(stepOn, from);
  const next = (from.next ??= new Map());
  const known = next.get(style) ?? next.get(JSON.stringify(style));
  if (known) return known;
  const [className] = resolve([style]);
  const step = {};
  next.set(className ? style : JSON.stringify(style), step);
  count++;
  return step;
}

/** The classes and the inline style for a list of styles. Most lists come again and again, so each is worked out once. */
export function resolveStyle(styles: unknown[], writingDirection: string): Resolved {
  if (count > MOST_STEPS) [starts, count] = [{}, 0];
  const last = stepOn((starts[writingDirection] ??= {}), styles);
  return (last.resolved ??= resolve(styles, { writingDirection }) as Resolved);
}
