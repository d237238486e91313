import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormPage } from '#/ui/forms/FormPage';
import { FIXED_FOOT } from '#/ui/insets';

/** A page on the way to the summary, above the button that leads on. */
export function Step({
  isReady = true,
  onNext,
  children,
}: {
  isReady?: boolean;
  onNext: () => void;
  children: ReactNode;
}) {
  const t = useText();
  return (
    <>
      <FormPage contentContainerStyle={{ paddingTop: 10, paddingBottom: 20 }}>{children}</FormPage>
      <View style={FIXED_FOOT}>
        <ButtonNext inverted label={t('continue')} disabled={!isReady} onPress={onNext} />
      </View>
    </>
  );
}
