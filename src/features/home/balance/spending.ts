import { readMoney, readOptional } from '#/app/services/money';

/** This month's spending as the budget service tells it. */
export interface Spending {
  expenses: { category: string; amount: number | string }[];
  current_amount: number | string;
}

export interface Arc {
  category: string;
  color: string;
  /** Where it ends, in per cent of the circle; it begins where the one before it ends. */
  end: number;
  /** The angle of its middle from the top, in degrees. */
  middle: number;
}

const COLORS = ['#00D793', '#FFCF5C', '#2FBEFB', '#FF647C', '#FFA26B', '#B3B3FF'];

/** Less than this can't be seen, so it takes neither an arc nor a colour. */
const LEAST_SHARE = 1;

/** The categories around the balance, each as long as its share of all spending. */
export function arcsOf({ expenses, current_amount }: Spending): Arc[] {
  const all = readOptional(current_amount);
  if (all === null) return [];
  const arcs: Arc[] = [];
  let end = 0;
  for (const { category, amount } of expenses) {
    const part = Math.max(0, readMoney(amount) ?? 0);
    const share = all > 0 ? Math.round((10_000 * part) / all) / 100 : 100;
    end = Math.round(100 * (end + share)) / 100;
    if (share < LEAST_SHARE) continue;
    const color = COLORS[arcs.length % COLORS.length];
    arcs.push({ category, color, end, middle: 3.6 * (end - share / 2) });
  }
  return arcs;
}

/** Lines of labels further apart than this don't touch. */
const LINE = 20;
/** Highest and lowest line, from the middle of the ring. */
const LAST_LINE = 86;

export interface LabelPlace {
  side: 'left' | 'right';
  /** Below the middle of the ring. */
  y: number;
}

/**
 * Each label goes out to the height of its arc's middle, `way` from the middle of the ring. Those that would lie
 * over others move apart.
 */
export function labelPlaces(arcs: Arc[], way: number): LabelPlace[] {
  const places = arcs.map(
    ({ middle }): LabelPlace => ({
      // Arcs run anticlockwise.
      side: middle % 360 < 180 ? 'left' : 'right',
      y: -way * Math.cos((middle * Math.PI) / 180),
    }),
  );
  for (const side of ['left', 'right']) {
    const column = places.filter((place) => place.side === side).sort((one, other) => one.y - other.y);
    const line = Math.min(LINE, (2 * LAST_LINE) / Math.max(1, column.length - 1));
    let highest = -LAST_LINE;
    for (const place of column) {
      place.y = Math.max(place.y, highest);
      highest = place.y + line;
    }
    let lowest = LAST_LINE;
    for (const place of column.reverse()) {
      place.y = Math.min(place.y, lowest);
      lowest = place.y - line;
    }
  }
  return places;
}
