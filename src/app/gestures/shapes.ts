import type { RouteName } from '../services/navigation';

/** Where the finger is, counted from where it touched the screen. */
export interface Position {
  dx: number;
  dy: number;
}

interface Shape {
  /** The strokes sideways, then those up and down; `reversed` is the same shape drawn from its other end. */
  joined: string;
  reversed: string;
  /** What it opens; nothing where the shape only ends the drawing. */
  opens?: RouteName;
}

const SHAPES = {
  L: { joined: 'RIGHTDOWN', reversed: 'LEFTUP', opens: 'Home_PublicTransport' },
  UPSIDE_DOWN_L: { joined: 'RIGHTUP', reversed: 'LEFTDOWN', opens: 'Home_Parking' },
  V: { joined: 'RIGHTDOWNUP', reversed: 'LEFTDOWNUP', opens: 'Home_AnyTransfer' },
  Z: { joined: 'RIGHTLEFTRIGHTDOWN', reversed: 'LEFTRIGHTLEFTUP', opens: 'CreditCard' },
  STRAIGHT: { joined: 'UP', reversed: 'DOWN' },
} as const satisfies Record<string, Shape>;

export type ShapeName = keyof typeof SHAPES;

/** A stroke counts when it is longer than this. */
const SHORTEST_STROKE = 35;

/**
 * The strokes along one axis, in order. The finger has turned when it has gone back further than a short
 * stroke: a hand that trembles draws one stroke, not two.
 */
function strokesAlong(path: Position[], axis: keyof Position, forward: string, backward: string): string {
  let strokes = '';
  let heading = '';
  let lowest = 0;
  let highest = 0;
  for (const { [axis]: position } of path) {
    lowest = Math.min(lowest, position);
    highest = Math.max(highest, position);
    const isForward = heading !== forward && position - lowest > SHORTEST_STROKE;
    const isBackward = heading !== backward && highest - position > SHORTEST_STROKE;
    if (!isForward && !isBackward) continue;
    heading = isForward ? forward : backward;
    strokes += heading;
    lowest = highest = position;
  }
  return strokes;
}

/** The shape that a finger has drawn, if it is one of ours. */
export function recogniseShape(path: Position[]): (Shape & { name: ShapeName }) | undefined {
  const drawn = strokesAlong(path, 'dx', 'RIGHT', 'LEFT') + strokesAlong(path, 'dy', 'DOWN', 'UP');
  const names = Object.keys(SHAPES) as ShapeName[];
  const name = names.find((shape) => [SHAPES[shape].joined, SHAPES[shape].reversed].includes(drawn as never));
  return name && { name, ...SHAPES[name] };
}
