/*
 * Shows a code of four digits as separate boxes, with a single transparent text field lying over
 * them. The parent owns the code: what is typed is reduced to digits, cut to length and handed up,
 * and the boxes draw what comes back. The parent also owns the reference to the field, so it can
 * give it the focus.
 */
import { type RefObject, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { UNSEEN } from '#/ui/forms/Field';
import { digitsOf } from '#/ui/forms/mask';
import { TextInput } from '#/ui/forms/TextInput';
import { useUnseenCaret } from '#/ui/forms/useCaret';
import { LeftToRight } from '#/ui/language/writing';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

const LENGTH = 4;

/** The digits that have come to a full code, wherever the unseen caret was. */
function typedInto(code: string, digits: string): string {
  // Finds where the new text departs from the old code, then takes as many digits as were added.
  // With '1234' and a 9 typed after the 2, the text is '12934': it differs at index 2, and one
  // digit from there is '9'. Typed at the end, '12345' has no difference within the code, so the
  // search gives -1 and the digits behind the old code are taken: '5'.
  const at = [...code].findIndex((digit, index) => digit !== digits[index]);
  return digits.slice(at < 0 ? code.length : at).slice(0, digits.length - code.length);
}

/** Boxes for the eye; the fingers type into one invisible field above them, which the phone can fill in. */
export function CodeBoxes({
  field,
  label,
  code,
  isWrong,
  onChange,
}: {
  field: RefObject<TextInput | null>;
  label: string;
  code: string;
  isWrong: boolean;
  onChange: (code: string) => void;
}) {
  const { neutral, primary, other } = usePalette();
  const { width } = useFrameSize();
  const { onSelectionChange } = useUnseenCaret(field, code);
  const [isFocused, setIsFocused] = useState(false);
  // Four fifths of a quarter of the width, at most 82: a width of 360 gives boxes of 72. Four of
  // the largest take 328 of the row's 372, which leaves 44 for the gaps.
  const size = Math.min((width / LENGTH) * 0.8, 82);

  const change = (text: string) => {
    const digits = digitsOf(text);
    // Who types on when all boxes are full begins anew.
    const isFull = code.length === LENGTH && digits.length > LENGTH;
    // A full code filled in over another has four digits, not more, and so replaces it whole. If
    // the boxes weren't full, extra digits are cut off at the end: '123456' becomes '1234'.
    const next = isFull ? typedInto(code, digits) : digits;
    onChange(next.slice(0, LENGTH));
  };

  // The next box to fill is the one whose index equals the code's length, so none is highlighted
  // once all are full. The boxes are hidden from screen readers, which get the labelled field
  // instead.
  return (
    <LeftToRight style={styles.code}>
      {Array.from({ length: LENGTH }, (_, index) => (
        <View
          key={index}
          aria-hidden
          style={[
            styles.box,
            { width: size, height: size, backgroundColor: neutral.white },
            { borderColor: isWrong ? other.pink : index === code.length ? primary.main : neutral.gray },
            isFocused && index === code.length && { boxShadow: `0 0 0 2px ${primary.main}66` },
          ]}
        >
          <Text style={[font(size * 0.4, 'medium'), { color: neutral.darkGray }]}>{code[index]}</Text>
        </View>
      ))}
      <TextInput
        ref={field}
        autoFocus
        aria-label={label}
        value={code}
        onChangeText={change}
        onSelectionChange={onSelectionChange}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        keyboardType="number-pad"
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        contextMenuHidden
        caretHidden
        style={styles.input}
      />
    </LeftToRight>
  );
}

const styles = StyleSheet.create({
  code: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignSelf: 'center',
    width: '100%',
    maxWidth: 372,
  },
  box: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: 10 },
  // Safari on phones enlarges the page for smaller letters.
  input: { ...StyleSheet.absoluteFill, ...UNSEEN, fontSize: 16 },
});
