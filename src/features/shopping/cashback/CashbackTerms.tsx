/*
 * Shows the consent to the cashback regulations above a fixed button. It keeps no state and leaves
 * what follows to its caller through `onNext`; the regulations screen, for one, goes on to
 * `AllCashback`.
 */
import { View } from 'react-native';
import { Documents } from '#/app/services/appConfig';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { RegulationConsent } from '#/ui/forms/AgreementRow';
import { FIXED_FOOT } from '#/ui/insets';

export function CashbackTerms({ onNext }: { onNext: () => void }) {
  const t = useText();
  return (
    <>
      <View style={{ flex: 1, padding: 20 }}>
        <RegulationConsent url={Documents.RULE_CASHBACK} />
      </View>
      <View style={FIXED_FOOT}>
        <ButtonNext inverted label={t('next')} onPress={onNext} />
      </View>
    </>
  );
}
