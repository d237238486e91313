/*
 * Turns a value and its validity into everything a typed field needs: the input, the sign at its
 * end, the message and the colours of the box. `useTypedText` does this work and keeps only focus
 * and touch as state; the value stays with the caller. `TextField` puts the result into a labelled
 * box, and another layout can use the same hook. Edits leave through `onChange`, and pressing the
 * sign calls `onClear`.
 */
import { type ReactNode, type Ref, useId, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, type TextInputProps, View, type ViewStyle } from 'react-native';
import { useText } from '#/i18n';
import { TextInput } from '#/ui/forms/TextInput';
import { EDGE, font, NO_OUTLINE, useInactiveText, usePalette } from '#/ui/theme';
import { Field, focusRing, inputState, PLACEHOLDER, styles } from './Field';
import { MaskedTextInput } from './MaskedTextInput';
import { digitsOf } from './mask';
import { useCaret } from './useCaret';
import { ValidationIcon } from './ValidationIcon';
import { borderColor, type FieldValidity, isEmpty, useTouched } from './validity';

export interface TextFieldProps
  extends Omit<TextInputProps, 'value' | 'style' | 'onChange' | 'onChangeText'> {
  label?: string;
  /**
   * Null and undefined are shown as an empty field; other values go through `String`, so 0 is
   * shown as "0".
   */
  value?: any;
  isValid?: FieldValidity;
  required?: boolean;
  showRequired?: boolean;
  /** Shown under the box while the value is wrong. Without one the user is asked to check it on leaving. */
  error?: string | false | null;
  fontSize?: number;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<TextInput>;
}

interface Typed extends Omit<TextFieldProps, 'style' | 'showRequired'> {
  mask?: string;
  areaCode?: string;
  /** A number is not wrong before it is complete: its error waits until then, or until the field is left. */
  isNumber?: boolean;
  inputStyle?: TextInputProps['style'];
  /** The text as shown; with a mask also its digits. */
  onChange: (shown: string, digits?: string) => void;
  /**
   * The hook does not empty the field itself: the caller has to reset `value` here.
   */
  onClear: () => void;
}

/** What all fields with typed text have in common: the input, its sign, and how they look now. */
export function useTypedText({
  label,
  value,
  isValid = 'empty',
  required = false,
  error,
  mask,
  areaCode,
  isNumber,
  fontSize = 16,
  editable = true,
  multiline,
  maxLength = 255,
  placeholderTextColor = PLACEHOLDER,
  inputStyle,
  onChange,
  onClear,
  onBlur,
  onFocus,
  ref,
  ...input
}: Typed) {
  const t = useText();
  const palette = usePalette();
  const inactiveText = useInactiveText();
  const [focused, setFocused] = useState(false);
  const [touched, touch] = useTouched(value, focused);
  const own = useRef<TextInput>(null);
  // The hook needs the input for the caret and for focus, so it keeps its own ref and exposes the
  // same input through the caller's.
  useImperativeHandle(ref, () => own.current as TextInput);
  const errorId = useId();
  const shown = value == null ? '' : String(value);
  const text = useCaret(own, shown);

  const hasValue = !isEmpty(value);
  // An optional field without a value is neither right nor wrong, whatever `isValid` says. A
  // required one keeps the verdict even when empty.
  const validity = hasValue || required ? isValid : 'empty';
  const isWrong = touched && hasValue && isValid === false;
  // With the mask "XXX-XXX-XXX", "500-1" has 4 of 9 digits and is unfinished while focused;
  // leaving the field ends that. Without a mask there are 0 places, so no number counts as
  // unfinished.
  const isUnfinished =
    isNumber && focused && digitsOf(shown).length < (mask ?? '').replace(/[^X]/g, '').length;
  // Because of `??`, an `error` of false or '' keeps the field silent; only null or undefined
  // leads to the general text, and that only after focus has left.
  const message = isWrong && !isUnfinished && (error ?? (!focused && t('validation_error')));

  // The order matters: the caller's remaining props may replace the label and the state props
  // above them, but not the handlers, ref and style below, which the hook depends on.
  const common: TextInputProps & { ref: Ref<TextInput> } = {
    'aria-label': label,
    ...inputState({ required, invalid: isWrong, errorId: message ? errorId : undefined }),
    ...input,
    editable,
    placeholderTextColor,
    onFocus: (event) => {
      setFocused(true);
      onFocus?.(event);
    },
    onBlur: (event) => {
      setFocused(false);
      touch();
      onBlur?.(event);
    },
    ref: own,
    style: [
      font(fontSize),
      { flex: 1, minWidth: 0, height: 44, paddingVertical: 0 },
      NO_OUTLINE,
      { color: editable ? palette.neutral.darkGray : inactiveText },
      inputStyle,
    ],
  };
  const sign: ReactNode = required && touched && editable && (
    <ValidationIcon
      isValid={validity}
      isRequired
      onPress={() => {
        // Focus goes back to the input after emptying, since the press was on the sign and the
        // user will want to type again.
        onClear();
        own.current?.focus();
      }}
    />
  );
  const border = borderColor(palette, { isValid: validity, required, touched });
  // A gray border means there is no verdict to show. Then focus uses the primary colour and the
  // resting field gets the usual edge; otherwise the ring takes the colour of the verdict.
  const isPlain = border === palette.neutral.borderGray;
  return {
    input: mask ? (
      <MaskedTextInput {...common} value={value} mask={mask} areaCode={areaCode} onChangeText={onChange} />
    ) : (
      <TextInput
        {...common}
        value={text.value}
        onChange={text.onChange}
        multiline={multiline}
        maxLength={maxLength}
        onChangeText={(typed) => onChange(typed)}
      />
    ),
    sign,
    message,
    errorId,
    look: {
      backgroundColor: editable ? palette.neutral.white : palette.neutral.light,
      borderColor: editable ? border : palette.neutral.light,
      boxShadow: focused ? focusRing(isPlain ? palette.primary.main : border) : isPlain ? EDGE : undefined,
    },
  };
}

/** The labelled box around typed text. */
export function TextField({
  showRequired,
  action,
  style,
  ...typed
}: Typed & TextFieldProps & { action?: ReactNode }) {
  const { label, required, multiline } = typed;
  const { input, sign, message, errorId, look } = useTypedText({
    ...typed,
    inputStyle: [
      { paddingStart: 27, paddingEnd: 10 },
      multiline && { height: 110, paddingVertical: 12, textAlignVertical: 'top' },
    ],
  });
  return (
    <Field
      label={label}
      isMarked={showRequired && required}
      action={action}
      error={message}
      errorId={errorId}
      style={style}
    >
      <View style={[styles.box, look]}>
        {input}
        {sign && (
          <View style={{ paddingEnd: 10, alignSelf: multiline ? 'flex-start' : 'center' }}>{sign}</View>
        )}
      </View>
    </Field>
  );
}
