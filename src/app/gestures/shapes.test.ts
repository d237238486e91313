/*
 * Draws the paths of a trembling finger and checks which shape `recogniseShape` names for each.
 * `draw` turns a list of corners into positions, beginning at 0, 0; each row of the table holds
 * the expected name, the way of drawing and the path. Rows with `undefined` expect no shape at
 * all.
 */
import { type Position, recogniseShape } from './shapes';

/** A finger that goes from corner to corner in steps of five units, with a hand that trembles by one. */
function draw(...corners: [dx: number, dy: number][]): Position[] {
  const path: Position[] = [];
  let [x, y] = [0, 0];
  for (const [toX, toY] of corners) {
    const steps = Math.max(Math.abs(toX - x), Math.abs(toY - y)) / 5;
    for (let step = 1; step <= steps; step++) {
      const tremble = step % 2;
      path.push({
        dx: x + ((toX - x) * step) / steps + tremble,
        dy: y + ((toY - y) * step) / steps - tremble,
      });
    }
    // The corner itself comes without the tremble. It is also all that a tiny stroke leaves: from
    // 20 to 19 makes 0.2 steps, so the loop adds nothing.
    path.push({ dx: toX, dy: toY });
    [x, y] = [toX, toY];
  }
  return path;
}

test.each([
  ['L', 'right, then down', draw([100, 0], [100, 100])],
  ['L', 'down, then right', draw([0, 100], [100, 100])],
  ['L', 'from its other end', draw([-100, 0], [-100, -100])],
  ['UPSIDE_DOWN_L', 'up, then right', draw([0, -100], [100, -100])],
  ['V', 'from the left', draw([50, 100], [100, 0])],
  ['V', 'from the right', draw([-50, 100], [-100, 0])],
  ['Z', 'from the top', draw([100, 0], [0, 100], [100, 100])],
  ['Z', 'from the bottom', draw([-100, 0], [0, -100], [-100, -100])],
  ['STRAIGHT', 'hardly sideways', draw([30, 0], [30, 100])],
  ['STRAIGHT', 'slowly', draw([0, 20], [0, 19], [0, 40])],
  [undefined, 'right only', draw([100, 0])],
  [undefined, 'too short', draw([0, 35])],
  [undefined, 'nothing', []],
])('%s: %s', (name, _way, path) => {
  expect(recogniseShape(path)?.name).toBe(name);
});
