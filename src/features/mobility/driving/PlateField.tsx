import { Platform } from 'react-native';
import { FormTextInput } from '#/ui/forms/FormTextInput';

/** Its owner trims the text when it is sent: a blank at the end may be the one in the middle. */
export function PlateField({
  value,
  onChange,
  error,
  ...texts
}: {
  label: string;
  placeholder: string;
  value: string;
  onChange: (value: string) => void;
  error?: string;
}) {
  return (
    <FormTextInput
      {...texts}
      required
      maxLength={10}
      autoCapitalize="characters"
      autoCorrect={false}
      // The only keyboard there that suggests nothing.
      keyboardType={Platform.OS === 'android' ? 'visible-password' : 'default'}
      value={value}
      onChangeText={(text) => onChange(text.toUpperCase().trimStart())}
      isValid={value ? !error : 'empty'}
      error={error}
    />
  );
}
