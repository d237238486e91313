/*
 * Shows digits laid out by a mask and reports each edit both as shown and as bare digits. The
 * shown text is derived from the value while rendering, and a null value leaves the last text
 * standing. An edit passes from the caret hook's record through the mask's editing, then the caret
 * is placed, the text stored and the owner told.
 */
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type TextInputProps } from 'react-native';
import { TextInput } from '#/ui/forms/TextInput';
import { font, usePalette } from '#/ui/theme';
import { PLACEHOLDER } from './Field';
import { digitsOf, editMasked, layOut, MASK_SIGNS, withoutAreaCode } from './mask';
import { useCaret } from './useCaret';

interface MaskedTextInputProps extends Omit<TextInputProps, 'value' | 'onChange' | 'onChangeText'> {
  /** "X" stands for one typed digit: "XXX-XXX-XXX". */
  mask?: string;
  maskSigns?: string;
  value?: string | number | null;
  onChangeText?: (formatted: string, digits: string) => void;
  /** The area code that a pasted phone number may bring along. */
  areaCode?: string;
  ref?: Ref<TextInput>;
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
  maxLength: _maxLength,
  ref,
  ...input
}: MaskedTextInputProps) {
  const { neutral } = usePalette();
  // The signs of the first render stay in force; a later change of the property has no effect.
  const [signs] = useState(maskSigns);
  const [shown, setShown] = useState('');
  const field = useRef<TextInput>(null);
  useImperativeHandle(ref, () => field.current as TextInput);

  // The value may come with or without signs, since it is reduced to its digits and laid out anew:
  // 123456789 under "XXX-XXX-XXX" gives 123-456-789.
  const given =
    value === null ? shown : layOut(withoutAreaCode(digitsOf(String(value)), mask, areaCode), mask, signs);
  // Set while rendering, so React renders again at once; the comparison ends that, as the next
  // pass finds both texts equal.
  if (given !== shown) setShown(given);

  const { lastEdit, placeAt, ...text } = useCaret(field, given);
  const whole = useRef('');

  const masked = useRef(mask);
  // Runs after each render, but the ref lets it act only when the mask has changed, and not on the
  // first render. The owner then gets the text in its new layout.
  useEffect(() => {
    if (masked.current === mask) return;
    masked.current = mask;
    if (value !== null) onChangeText?.(given, digitsOf(given));
  });

  return (
    <TextInput
      {...input}
      ref={field}
      {...text}
      onChangeText={(typed) => {
        const { caret, forward } = lastEdit();
        const after = editMasked(
          { before: given, typed, caret: caret ?? typed.length, forward, whole: whole.current },
          { mask, signs, areaCode },
        );
        whole.current = after.whole;
        // The caret needs placing only where the layout differs from what was typed.
        if (after.text !== typed) placeAt(typed, after.caret);
        setShown(after.text);
        onChangeText?.(after.text, after.digits);
      }}
      placeholderTextColor={placeholderTextColor}
      style={[{ ...font(14), height: '100%', color: neutral.darkGray }, style]}
    />
  );
}
