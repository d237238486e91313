import {
  type Ref,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useReducer,
  useRef,
  useState,
} from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { font, usePalette } from '#/ui/theme';
import { PLACEHOLDER } from './Field';
import { digitsOf, editMasked, layOut, MASK_SIGNS, withoutAreaCode } from './mask';

export interface MaskedTextInputProps extends Omit<TextInputProps, 'value' | 'onChange' | 'onChangeText'> {
  /** "X" stands for one typed digit: "XXX-XXX-XXX". */
  mask?: string;
  maskSigns?: string;
  value?: string | number | null;
  onChangeText?: (formatted: string, digits: string) => void;
  /** The area code that a pasted phone number may bring along. */
  areaCode?: string;
  ref?: Ref<TextInput>;
}

/** Browsers name it differently. */
function placeCaret(input: TextInput, at: number): void {
  if ('setSelectionRange' in input) (input as unknown as HTMLInputElement).setSelectionRange(at, at);
  else input.setSelection(at, at);
}

/** One line of digits, laid out in groups while they are typed. */
export function MaskedTextInput({
  mask = '',
  maskSigns = MASK_SIGNS,
  value = '',
  onChangeText,
  areaCode,
  placeholderTextColor = PLACEHOLDER,
  style,
  // The mask limits the length; the platform would cut a paste before it is read.
  maxLength: _,
  ref,
  ...input
}: MaskedTextInputProps) {
  const { neutral } = usePalette();
  const [signs] = useState(maskSigns);
  const [shown, setShown] = useState('');
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const field = useRef<TextInput>(null);
  useImperativeHandle(ref, () => field.current as TextInput);

  const given =
    value === null ? shown : layOut(withoutAreaCode(digitsOf(String(value)), mask, areaCode), mask, signs);
  if (given !== shown) setShown(given);

  // Laying the text out anew moves the caret to the end, so it is put back once the text is there.
  const caret = useRef<number>(undefined);
  useLayoutEffect(() => {
    if (caret.current !== undefined && field.current) placeCaret(field.current, caret.current);
    caret.current = undefined;
  });

  const edit = useRef<{ caret?: number | null; forward?: boolean }>({});

  const masked = useRef(mask);
  useEffect(() => {
    if (masked.current === mask) return;
    masked.current = mask;
    if (value !== null) onChangeText?.(given, digitsOf(given));
  });

  return (
    <TextInput
      {...input}
      ref={field}
      value={given}
      onChange={({ nativeEvent, target }) => {
        // Phones tell the caret with the change, browsers at the input itself.
        const { selection, inputType } = nativeEvent as { selection?: { end: number }; inputType?: string };
        edit.current = {
          caret: selection?.end ?? (target as unknown as HTMLInputElement | null)?.selectionEnd,
          forward: inputType === 'deleteContentForward',
        };
      }}
      onChangeText={(typed) => {
        const { caret: at, forward } = edit.current;
        edit.current = {};
        const after = editMasked(
          { before: given, typed, caret: at ?? typed.length, forward },
          { mask, signs, areaCode },
        );
        if (after.text !== typed) caret.current = after.caret;
        setShown(after.text);
        redraw();
        onChangeText?.(after.text, after.digits);
      }}
      placeholderTextColor={placeholderTextColor}
      style={[{ ...font(14), height: '100%', color: neutral.darkGray }, style]}
    />
  );
}
