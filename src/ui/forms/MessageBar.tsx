import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { RoundIconButton } from '../buttons/RoundIconButton';
import { usePalette } from '../theme';
import { FormTextInput } from './FormTextInput';

/** The foot of a chat: the field, which keeps the keyboard after sending, and the button beside it. */
export function MessageBar({
  label,
  value,
  isBusy,
  onSend,
  ...input
}: ComponentProps<typeof FormTextInput> & {
  label: string;
  value: string;
  /** The user may write on, but the button waits. */
  isBusy: boolean;
  onSend: () => void;
}) {
  const t = useText();
  const { primary, immutable } = usePalette();
  return (
    <View style={styles.bar}>
      <FormTextInput
        aria-label={label}
        placeholder={label}
        value={value}
        onSubmitEditing={onSend}
        submitBehavior="submit"
        style={styles.field}
        {...input}
      />
      <RoundIconButton
        aria-label={t('send')}
        iconName="arrowup"
        iconSize={24}
        iconColor={immutable.darkGray}
        disabled={!value.trim() || isBusy}
        onPress={onSend}
        style={{ backgroundColor: primary.main }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 20 },
  field: { flex: 1 },
});
