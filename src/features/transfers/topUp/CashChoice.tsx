/*
 * Asks the one question that comes before a Paysafecash payment, and reports the answer as a
 * boolean. It keeps no state and knows no amount: the parent holds that, starts the payment from
 * `onChoose` and passes `isLoading` back while it is on its way.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { HELP_ROOM } from '#/ui/insets';
import { Settled } from '#/ui/Settled';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { payers } from './payers';

/** Whether Paysafecash gets the user's data, to open an account for them there. */
export function CashChoice({
  isLoading,
  onChoose,
}: {
  /**
   * Disables the link and shows as loading on the consent button, since both answers start the
   * same payment.
   */
  isLoading: boolean;
  /**
   * False comes from the link for those who already have an account, so no data is passed on for
   * them; true comes from the button that consents to it.
   */
  onChoose: (consent: boolean) => void;
}) {
  const t = useText();
  const { neutral } = usePalette();
  const color = neutral.darkGray;
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Text style={[font(24, 'semiBold'), styles.text, { color }]}>{payers.paysafecash.name}</Text>
      <Text role="heading" aria-level={2} style={[font(18, 'medium'), styles.text, { color }]}>
        {t('account_top_up__paysafe__register')}
      </Text>
      <Text style={[font(14), styles.text, { color }]}>{t('account_top_up__paysafe__following_data')}</Text>
      <Text style={[font(14, 'medium'), styles.text, { color }]}>
        {t('account_top_up__paysafe__the_data')}
      </Text>
      <Text style={[font(14), styles.text, { color }]}>{t('account_top_up__paysafe__consent')}</Text>
      <Settled style={styles.choices}>
        <LinkButton
          label={t('account_top_up__paysafe__already_got')}
          labelStyle={[font(16), styles.text]}
          disabled={isLoading}
          onPress={() => onChoose(false)}
        />
        <ButtonNext
          inverted
          label={t('account_top_up__paysafe__data_pass_consent')}
          isLoading={isLoading}
          onPress={() => onChoose(true)}
        />
      </Settled>
    </ScrollView>
  );
}

/**
 * The padding at the end lets the last button be scrolled clear of the lower edge.
 */
const styles = StyleSheet.create({
  content: { gap: 16, paddingHorizontal: 20, paddingTop: 10, paddingBottom: HELP_ROOM },
  text: { textAlign: 'center' },
  choices: { gap: 16 },
});
