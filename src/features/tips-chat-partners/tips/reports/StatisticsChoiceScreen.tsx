/*
 * Offers one button for each period of the tips statistics. A press fetches the PDF first and
 * opens the report screen with the finished file, so a failure is told here and the user stays on
 * the choice.
 */
import { StyleSheet } from 'react-native';
import { useNavigation } from '#/app/services/navigation';
import { toastText } from '#/app/services/notices';
import { useWork } from '#/app/services/useWork';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormPage } from '#/ui/forms/FormPage';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { fetchStatistics, type Period } from '../requests';

/**
 * Sets the order of the buttons. Each value is both the key of the button's label and the `range`
 * sent to the service.
 */
const PERIODS: Period[] = ['daily', 'monthly', 'annual'];

export default function StatisticsChoiceScreen({ companyId }: { companyId: number }) {
  const t = useText();
  const { neutral } = usePalette();
  return (
    <FormPage contentContainerStyle={styles.page}>
      <Text role="heading" aria-level={2} style={[styles.heading, { color: neutral.black }]}>
        {t('statistics_list')}
      </Text>
      <Text style={[styles.line, { color: neutral.darkGray }]}>{t('choose_statistics_period')}</Text>
      {PERIODS.map((period) => (
        <PeriodButton key={period} companyId={companyId} period={period} />
      ))}
    </FormPage>
  );
}

function PeriodButton({ companyId, period }: { companyId: number; period: Period }) {
  const t = useText();
  const { navigate, isFocused } = useNavigation();
  // Held per button, so the loading state appears on the pressed one and not on its neighbours.
  const [isBusy, run] = useWork();
  const openReport = async () => {
    const data = await fetchStatistics(companyId, period);
    // Once the user has left, the result is dropped: neither the report nor a failure message
    // interrupts the screen they are on now.
    if (!isFocused()) return;
    if (data) navigate('Statistics', { data });
    else toastText('something_was_wrong', 'long');
  };
  return <ButtonNext label={t(period)} isLoading={isBusy} onPress={() => run(openReport)} />;
}

const styles = StyleSheet.create({
  page: { justifyContent: 'center', paddingHorizontal: 40 },
  heading: { ...font(26, 'semiBold'), textAlign: 'center' },
  line: { ...font(14), marginBottom: 20, textAlign: 'center' },
});
