import { type Ref, useRef, useState } from 'react';
import { type StyleProp, TextInput, type TextInputProps, View, type ViewStyle } from 'react-native';
import { font, usePalette } from '#/ui/theme';
import { EDGE, Field, inputState, PLACEHOLDER, styles } from './Field';
import { MaskedTextInput } from './MaskedTextInput';
import { ValidationIcon } from './ValidationIcon';
import { borderColor, type FieldValidity, isEmpty, useTouched } from './validity';

export interface TextFieldProps
  extends Omit<TextInputProps, 'value' | 'style' | 'onChange' | 'onChangeText'> {
  label?: string;
  value?: any;
  isValid?: FieldValidity;
  required?: boolean;
  showRequired?: boolean;
  /** Shown under the box while the value is wrong. */
  error?: string | false | null;
  fontSize?: number;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<TextInput>;
}

interface Props extends TextFieldProps {
  mask?: string;
  areaCode?: string;
  /** A number is not wrong before it is complete: its error waits until then, or until the field is left. */
  isNumber?: boolean;
  /** The text as shown; with a mask also its digits. */
  onChange: (shown: string, digits?: string) => void;
  onClear: () => void;
}

/** The box that all fields with typed text have in common. */
export function TextField({
  label,
  value,
  isValid = 'empty',
  required = false,
  showRequired,
  error,
  mask,
  areaCode,
  isNumber,
  fontSize = 16,
  style,
  editable = true,
  multiline,
  maxLength = 255,
  placeholderTextColor = PLACEHOLDER,
  onChange,
  onClear,
  onBlur,
  onFocus,
  ref,
  ...input
}: Props) {
  const palette = usePalette();
  const [touched, touch] = useTouched(value);
  const [focused, setFocused] = useState(false);
  const own = useRef<TextInput>(null);

  const empty = isEmpty(value);
  const validity = empty && !required ? 'empty' : isValid;
  const isUnfinished = isNumber && focused && String(value).length < (mask?.length ?? 0);
  const message = touched && !empty && isValid === false && !isUnfinished && error;
  const hasSign = required && touched && editable;
  const common = {
    accessibilityLabel: label,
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
    ref: (node: TextInput | null) => {
      own.current = node;
      if (typeof ref === 'function') ref(node);
      else if (ref) ref.current = node;
    },
    style: [
      font(fontSize),
      {
        flex: 1,
        minWidth: 0,
        minHeight: multiline ? 110 : 44,
        paddingStart: 27,
        paddingEnd: 10,
        paddingVertical: multiline ? 12 : 0,
        textAlignVertical: multiline ? ('top' as const) : ('center' as const),
        color: editable ? palette.neutral.darkGray : palette.neutral.infoGray,
        outlineWidth: 0,
      },
    ],
  } satisfies TextInputProps & { ref: Ref<TextInput> };

  return (
    <Field label={label} isMarked={showRequired && required} error={message} style={style}>
      {(errorId) => (
        <View
          style={[
            styles.box,
            {
              backgroundColor: editable ? palette.neutral.white : palette.neutral.light,
              borderColor: editable
                ? borderColor(palette, { isValid: validity, required, touched })
                : palette.neutral.light,
            },
            { boxShadow: focused ? `0 0 0 2px ${palette.primary.main}66` : EDGE },
          ]}
        >
          {mask ? (
            <MaskedTextInput
              {...common}
              {...inputState({ required, invalid: touched && !empty && isValid === false, errorId })}
              value={value}
              mask={mask}
              areaCode={areaCode}
              onChangeText={onChange}
            />
          ) : (
            <TextInput
              {...common}
              {...inputState({ required, invalid: touched && !empty && isValid === false, errorId })}
              value={value == null ? '' : String(value)}
              multiline={multiline}
              maxLength={maxLength}
              onChangeText={(text) => onChange(text)}
            />
          )}
          {hasSign && (
            <View
              style={{
                paddingEnd: 10,
                alignSelf: multiline ? 'flex-start' : 'center',
                paddingTop: multiline ? 8 : 0,
              }}
            >
              <ValidationIcon
                isValid={validity}
                isRequired
                onPress={() => {
                  onClear();
                  own.current?.focus();
                }}
              />
            </View>
          )}
        </View>
      )}
    </Field>
  );
}
