import { useState } from 'react';
import type { ThemePalette } from '#/ui/theme';

/** What the owner of a field says about its value: "empty" means that nothing usable is entered. */
export type FieldValidity = boolean | 'empty';

/** Green for a right value, pink for a wrong or missing one that is needed; both only once touched. */
export function borderColor(
  palette: ThemePalette,
  { isValid, required, touched }: { isValid: FieldValidity; required?: boolean; touched: boolean },
): string {
  if (touched && isValid === true) return palette.other.green;
  if (touched && required) return palette.other.pink;
  return palette.neutral.borderGray;
}

export const isEmpty = (value: unknown): boolean => String(value ?? '').trim() === '';

/**
 * Whether the user has been at a text field: it had a value from the start, the value changed, or the
 * field was left. It stays so until the form empties the field for the next value.
 */
export function useTouched(value: unknown, isFocused: boolean): [touched: boolean, touch: () => void] {
  const [touched, setTouched] = useState(!!value);
  const [seen, setSeen] = useState(value);
  if (!Object.is(seen, value)) {
    setSeen(value);
    setTouched(isFocused || !isEmpty(value));
  }
  return [touched, () => setTouched(true)];
}
