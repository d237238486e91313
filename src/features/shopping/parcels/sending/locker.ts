import { LOCKER_MAP } from '#/app/services/appConfig';

export interface ParcelLockerPoint {
  /** The locker's code. */
  name: string;
  address: { line1: string; line2: string };
  opening_hours: string;
}

const textOf = (value: unknown) => (typeof value === 'string' ? value : '');

/** The locker that a page has picked; nothing for a page that isn't the map, or a message that is no locker. */
export function readLocker(message: string, origin: string | undefined): ParcelLockerPoint | undefined {
  try {
    if (origin !== new URL(LOCKER_MAP).origin) return undefined;
    const point = JSON.parse(message);
    if (!textOf(point.name).trim()) return undefined;
    // What is shown must be text: anything else would take the screen down.
    return {
      ...point,
      address: { line1: textOf(point.address?.line1), line2: textOf(point.address?.line2) },
      opening_hours: textOf(point.opening_hours),
    };
  } catch {
    return undefined;
  }
}
