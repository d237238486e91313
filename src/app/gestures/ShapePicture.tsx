/*
 * Draws a gesture as one path with a dot at its start and an arrow at its end. The corners are in
 * units of a 100 by 100 box, which the Svg scales to the wanted size.
 */
import { Circle, Path, Svg } from '#/platform/drawing/svg';
import type { ShapeName } from './shapes';

type Point = [x: number, y: number];

const CORNERS: Record<ShapeName, Point[]> = {
  L: [
    [26, 14],
    [26, 80],
    [82, 80],
  ],
  UPSIDE_DOWN_L: [
    [26, 86],
    [26, 22],
    [82, 22],
  ],
  V: [
    [16, 20],
    [48, 84],
    [80, 20],
  ],
  Z: [
    [20, 20],
    [80, 20],
    [20, 80],
    [82, 80],
  ],
  STRAIGHT: [
    [50, 12],
    [50, 88],
  ],
};

/** The two sides of an arrow head at the end of a line. */
function arrowHead([fromX, fromY]: Point, [x, y]: Point): string {
  const angle = Math.atan2(y - fromY, x - fromX);
  const [one, other] = [-1, 1].map((side) => {
    // An angle of 2.4 is about 138 degrees, so both sides point back along the line. For STRAIGHT,
    // which ends at 50 88, they start near 61 76 and 39 76.
    const back = angle + side * 2.4;
    return `${x + 16 * Math.cos(back)} ${y + 16 * Math.sin(back)}`;
  });
  return `M${one}L${x} ${y}L${other}`;
}

/** A shape as it is drawn: from the dot to the arrow. */
export function ShapePicture({ shape, size, color }: { shape: ShapeName; size: number; color: string }) {
  const corners = CORNERS[shape];
  const [[startX, startY]] = corners;
  // STRAIGHT gives "M50 12L50 88".
  const line = `M${corners.map(([x, y]) => `${x} ${y}`).join('L')}`;
  return (
    <Svg width={size} height={size} viewBox="0 0 100 100">
      <Path
        d={line + arrowHead(corners.at(-2)!, corners.at(-1)!)}
        fill="none"
        stroke={color}
        strokeWidth={6}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Circle cx={startX} cy={startY} r={8} fill={color} />
    </Svg>
  );
}
