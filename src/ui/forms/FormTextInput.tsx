import { Text, View } from 'react-native';
import { Press } from '#/ui/Press';
import { font, usePalette } from '#/ui/theme';
import { TextField, type TextFieldProps } from './TextField';

export interface FormTextInputProps extends TextFieldProps {
  /** The text as shown, signs of the mask included. */
  onChangeText?: (text: string) => void;
  mask?: string;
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
      {...(secureTextEntry && { autoCorrect: false, spellCheck: false, autoCapitalize: 'none' })}
      {...(isOpenSecret && { autoComplete: 'off' })}
      areaCode={field.mask === PHONE_MASK ? '48' : undefined}
      onChange={(shown) => onChangeText?.(shown)}
      onClear={() => onChangeText?.('')}
    />
  );
}

const PHONE_MASK = 'XXX-XXX-XXX';

/** The same field with a link beside its title. */
export function FormTextInputWithAction({
  onPressLabel,
  onPress,
  ...field
}: FormTextInputProps & { onPressLabel: string; onPress?: () => void }) {
  const { irregular } = usePalette();
  return (
    <View style={{ width: '100%' }}>
      <FormTextInput {...field} />
      <Press
        onPress={onPress}
        style={{
          position: 'absolute',
          top: 0,
          end: 0,
          height: 44,
          marginTop: -4,
          paddingHorizontal: 10,
          justifyContent: 'center',
        }}
      >
        <Text style={[font(14, 'medium'), { color: irregular.primaryToWhiteColor }]}>{onPressLabel}</Text>
      </Press>
    </View>
  );
}
