/**
 * Masks lay out typed digits: "X" is a place for a digit, a sign of `MASK_SIGNS` is written by the mask
 * itself, and a digit stands for itself when it is typed.
 */
export const MASK_SIGNS = '()+- #';

export const digitsOf = (text: string): string => text.replace(/\D/g, '');

/** The digits of a text, laid out. A sign is written only before the digit that follows it. */
export function layOut(text: string, mask: string, signs = MASK_SIGNS): string {
  let shown = '';
  let last = 0;
  [...digitsOf(text)].forEach((digit, index) => {
    if (shown.length >= mask.length) return;
    for (let at = 0; at < mask.length; at++) {
      const place = mask[at];
      if (place === digit && at >= index) {
        shown += digit;
        last = at;
        return;
      }
      if (place !== 'X' && signs.includes(place) && last <= at) {
        shown += place;
        last = at;
      } else if (place === 'X' && (last < at || index === 0)) {
        shown += digit;
        last = at;
        return;
      }
    }
  });
  return shown;
}

const roomIn = (mask: string) => mask.replace(/[^X\d]/g, '').length;

/**
 * A whole phone number that was pasted or filled in by the phone brings its area code along, in a field
 * that has no room for it.
 */
export function withoutAreaCode(digits: string, mask: string, areaCode = ''): string {
  if (!areaCode || digits.length <= roomIn(mask)) return digits;
  const start = [areaCode, `00${areaCode}`].find((prefix) => digits.startsWith(prefix));
  return start ? digits.slice(start.length) : digits;
}

/** Where the caret belongs so that as many digits stand before it as did in the typed text. */
function caretAfter(shown: string, digits: number): number {
  let at = 0;
  for (let left = digits; left > 0 && at < shown.length; at++) if (/\d/.test(shown[at])) left--;
  return at;
}

interface Edit {
  /** What the field showed before. */
  before: string;
  /** What stands in it now, and where the caret is. */
  typed: string;
  caret: number;
  /** Whether it was the key that deletes what follows the caret. */
  forward?: boolean;
  /** What the edit before gave: a full field shows only the start of it. */
  whole?: string;
}

interface MaskRules {
  mask: string;
  signs?: string;
  areaCode?: string;
}

/** What a masked field shows after an edit, and where its caret stands. */
export function editMasked(
  { before, typed, caret, forward, whole = '' }: Edit,
  { mask, signs, areaCode }: MaskRules,
) {
  let digits = digitsOf(typed);
  let ahead = digitsOf(typed.slice(0, caret)).length;
  const had = digitsOf(before);
  const room = roomIn(mask);

  if (digits === had && typed === before.slice(0, caret) + before.slice(caret + 1)) {
    // Only a sign was deleted, and the mask would write it again: the digit next to it was meant.
    const gone = forward ? ahead : ahead - 1;
    if (gone >= 0) {
      digits = digits.slice(0, gone) + digits.slice(gone + 1);
      ahead = gone;
    }
  } else if (digits.length - had.length > 1) {
    const local = withoutAreaCode(digits, mask, areaCode);
    ahead = Math.max(0, ahead - (digits.length - local.length));
    digits = local;
  } else if (had.length === room && typed.startsWith(before)) {
    // Whoever types the area code too gets rid of it with the last digit. A single one too many changes nothing.
    digits = (whole.startsWith(had) ? whole : had) + digits.slice(room);
    const local = withoutAreaCode(digits, mask, areaCode);
    if (local.length === room) digits = local;
  }
  const text = layOut(digits, mask, signs);
  return { text, digits: digitsOf(text), whole: digits, caret: caretAfter(text, ahead) };
}
