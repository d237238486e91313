import type { ReactNode } from 'react';
import { Press, roomFor } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { TextField, type TextFieldProps } from './TextField';

export interface FormTextInputProps extends TextFieldProps {
  /** The text as shown, signs of the mask included. */
  onChangeText?: (text: string) => void;
  mask?: string;
  /** Beside the label. */
  action?: ReactNode;
}

/** The text field of all forms. Clean what was typed (names, blanks) in `onBlur`, not while it is typed. */
export function FormTextInput({ onChangeText, secureTextEntry, keyboardType, ...field }: FormTextInputProps) {
  // A secret that may be seen is shown, but nobody suggests or corrects it.
  const isOpenSecret = secureTextEntry && keyboardType === 'visible-password';
  return (
    <TextField
      {...field}
      keyboardType={keyboardType}
      secureTextEntry={secureTextEntry && !isOpenSecret}
      {...(secureTextEntry && {
        autoCorrect: false,
        spellCheck: false,
        autoCapitalize: field.autoCapitalize ?? 'none',
      })}
      {...(isOpenSecret && { autoComplete: 'off' })}
      areaCode={field.mask === PHONE_MASK ? '48' : undefined}
      onChange={(shown) => onChangeText?.(shown)}
      onClear={() => onChangeText?.('')}
    />
  );
}

const PHONE_MASK = 'XXX-XXX-XXX';

/** The text field of forms with a link beside its label. */
export function FormTextInputWithAction({
  onPressLabel,
  onPress,
  ...field
}: FormTextInputProps & { onPressLabel: string; onPress?: () => void }) {
  const { irregular } = usePalette();
  return (
    <FormTextInput
      {...field}
      action={
        <Press onPress={() => onPress?.()} style={[roomFor(44, 24), { paddingHorizontal: 10 }]}>
          <Text style={[font(14, 'medium'), { color: irregular.primaryToWhiteColor, paddingBottom: 6 }]}>
            {onPressLabel}
          </Text>
        </Press>
      }
    />
  );
}
