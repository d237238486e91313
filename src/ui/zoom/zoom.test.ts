/*
 * Passes each gesture through `followed`, then `keptInside`, as a drag in `useZoom` does, and
 * compares the zoom.
 */
import { followed, keptInside, WHOLE } from './zoom';

const box = { width: 400, height: 600 };
/** Whole, it is 400 by 200. */
const picture = { width: 2000, height: 1000 };
/**
 * Without a spread, `followed` keeps the scale.
 */
const grip = (x: number, y: number, spread?: number) => ({ x, y, spread });
const at = (scale: number, x: number, y: number) => ({ scale, x, y });

// At scale 4 the picture is 1600 by 800, leaving 600 and 100 each way, so 900, -900 ends at 600,
// -100.
test.each([
  [
    'a pinch keeps its spot under the fingers',
    WHOLE,
    grip(100, 20, 50),
    grip(100, 20, 200),
    at(4, -300, -60),
  ],
  [
    'a pinch beyond the largest moves nothing',
    at(6, 50, 0),
    grip(100, 0, 50),
    grip(100, 0, 90),
    at(6, 50, 0),
  ],
  ['a pinch inwards ends whole', at(2, 150, 0), grip(0, 0, 200), grip(30, 0, 20), WHOLE],
  ['a drag stops at the edges', at(4, 0, 0), grip(0, 0), grip(900, -900), at(4, 600, -100)],
  ['a side that fits stays in the middle', at(2, 0, 0), grip(0, 0), grip(-50, 80), at(2, -50, 0)],
])('%s', (_what, zoom, from, to, after) => {
  expect(keptInside(followed(zoom, from, to), picture, box)).toEqual(after);
});
