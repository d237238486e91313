import { type RefObject, useLayoutEffect, useRef, useState } from 'react';
import type { TextInput, TextInputProps } from 'react-native';
import { activity } from '#/app/services/activity';

/** Browsers name it differently. */
function placeCaret(input: TextInput, at: number): void {
  if ('setSelectionRange' in input) (input as unknown as HTMLInputElement).setSelectionRange(at, at);
  else input.setSelection?.(at, at);
}

/**
 * For fields whose caret can't be seen. A press on them would put it in front of the figures, and who types on then
 * would get them in another order.
 */
export function useUnseenCaret(field: RefObject<TextInput | null>, value: string) {
  const onSelectionChange: TextInputProps['onSelectionChange'] = ({ nativeEvent: { selection } }) => {
    const isCaret = selection.start === selection.end;
    if (isCaret && selection.end < value.length && field.current) placeCaret(field.current, value.length);
  };
  return { onSelectionChange };
}

interface Edit {
  typed: string;
  /** Unknown in fields that don't tell it, such as those for e-mail addresses. */
  caret?: number | null;
  /** By the key that deletes what follows the caret. */
  forward?: boolean;
  /** Where it belongs, when the field knows. */
  place?: number;
}

/**
 * Among the same letters as before, when the owner has reshaped what was typed. In front of all of them only what
 * follows tells the place: behind the 0 that stands in an emptied amount, or a 2 typed there would make 20 of it.
 */
function placeIn(shown: string, { typed, caret, place }: Edit): number | undefined {
  if (place !== undefined || typed === shown || caret == null) return place;
  const ahead = typed.slice(0, caret);
  // In an amount a comma becomes a point, and one at the start gets its 0.
  const inAmount = ahead.replace(',', '.').replace(/^\./, '0.');
  const same = ahead && [ahead, inAmount].find((start) => shown.startsWith(start));
  return same ? same.length : Math.max(0, shown.length - typed.length + caret);
}

/**
 * A field whose owner shows something else than was typed (groups of digits, a point for a comma, capital
 * letters) would have its caret thrown to the end. This puts it back once the text is there. The field shows
 * `value`.
 */
export function useCaret(field: RefObject<TextInput | null>, shown: string) {
  const edit = useRef<Edit>(undefined);
  // A sheet gets its owner's text one drawing late. What was typed stands until then, or the old text would return.
  const [justTyped, setJustTyped] = useState<string>();
  useLayoutEffect(() => {
    // oxlint-disable-next-line react/set-state-in-effect
    if (justTyped !== undefined) return setJustTyped(undefined);
    const place = edit.current && placeIn(shown, edit.current);
    edit.current = undefined;
    if (place !== undefined && field.current) placeCaret(field.current, place);
  }, [justTyped, shown, field]);

  // Phones tell the caret with the change, browsers at the input itself.
  const onChange: TextInputProps['onChange'] = ({ nativeEvent, target }) => {
    // Nobody else hears of the touches on a phone's own keyboard.
    activity.report();
    const { selection, inputType } = nativeEvent as { selection?: { end: number }; inputType?: string };
    edit.current = {
      typed: nativeEvent.text,
      caret: selection?.end ?? (target as unknown as HTMLInputElement | null)?.selectionEnd,
      forward: inputType === 'deleteContentForward',
    };
    setJustTyped(nativeEvent.text);
  };
  return {
    value: justTyped ?? shown,
    onChange,
    lastEdit: (): Partial<Edit> => edit.current ?? {},
    /** For a field that knows where the caret belongs in what it shows next. */
    placeAt: (typed: string, place: number) => {
      edit.current = { typed, place };
    },
  };
}
