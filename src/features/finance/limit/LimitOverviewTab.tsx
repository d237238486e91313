/*
 * Shows how much of a credit limit is left: a ring with the sum inside, the granted limit, its
 * last day and a button to pay. Below come the purchases, if there are any, and the terms to
 * download. Sums arrive as server fields and are parsed once at the top, so the ring and the texts
 * use the same numbers.
 */
import { StyleSheet, View } from 'react-native';
import { LoanDocuments } from '#/app/services/appConfig';
import { polishTime } from '#/app/services/dates';
import { inCurrency, readOptional } from '#/app/services/money';
import { useText } from '#/i18n';
import { useCard } from '#/ui/cards/useCard';
import { FormPage } from '#/ui/forms/FormPage';
import { useFrameSize } from '#/ui/PhoneFrame';
import { CircularProgress } from '#/ui/sliders/CircularProgress';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { DocumentsToDownload } from '../loans/DocumentsToDownload';
import { LimitPurchasesList } from './LimitPurchasesList';
import { LIMIT_COLOR, PayButton } from './PayButton';
import type { LimitData, LimitPurchase } from './requests';

/**
 * In hundredths of the currency, so this is 3000.00; it stands in when the server gives no granted
 * limit.
 */
const USUAL_LIMIT = 3000_00;

export function LimitOverviewTab({ limit, purchases }: { limit: LimitData; purchases: LimitPurchase[] }) {
  const t = useText();
  const { neutral } = usePalette();
  // The ring scales with the frame: a width of 390 gives a radius of 120.
  const { width } = useFrameSize();
  // Stays null when unknown, and the ring is then drawn at 0 percent.
  const left = readOptional(limit.limit_dostepny);
  // With 1200.00 left of 3000.00 the ring gets 100 * 120000 / 300000 = 40 percent. A granted limit
  // of zero also gives 0, which avoids a division by zero.
  const granted = readOptional(limit.limit_wartosc, USUAL_LIMIT);
  // When this comes out empty, the whole line about validity is left out.
  const validTo = polishTime(limit.limit_wazny_do, 'DD.MM.YYYY');
  return (
    <FormPage>
      <View style={[useCard(), styles.block]}>
        <View>
          <CircularProgress
            percentage={left !== null && granted ? (100 * left) / granted : 0}
            radius={width / 3.25}
            backgroundStrokeWidth={20}
            backgroundStrokeColor={neutral.light}
            foregroundStrokeWidth={20}
            foregroundlinearGradient={[LIMIT_COLOR, '#eb60b8']}
            dotSize={15}
          />
          <View style={styles.middle}>
            <Text
              style={[font(14), styles.text, { color: neutral.infoGray }]}
            >{`${t('loan__limit__to_spend')}:`}</Text>
            <Text style={[font(20, 'semiBold'), styles.text, { color: neutral.black }]}>
              {inCurrency(left, limit.waluta)}
            </Text>
          </View>
        </View>
        <Text style={[font(13), styles.text, { color: neutral.infoGray }]}>
          {`${t('loan__limit__granted')}: `}
          <Text style={[font(18, 'medium'), { color: neutral.darkGray }]}>
            {inCurrency(granted, limit.waluta).replace(' ', '\u00a0')}
          </Text>
          {validTo && `\n${t('loan__limit__valid_to')}: ${validTo}`}
        </Text>
        <PayButton limit={limit} />
      </View>
      {purchases.length > 0 && <LimitPurchasesList data={purchases} />}
      <DocumentsToDownload customData={[{ label: t('regulation'), url: LoanDocuments.limitTerms }]} />
    </FormPage>
  );
}

/**
 * `middle` covers the ring completely, so the text is centred over it without taking up room in
 * the layout.
 */
const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 8, marginTop: 10, padding: 10, paddingTop: 20 },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', padding: 35 },
  text: { textAlign: 'center' },
});
