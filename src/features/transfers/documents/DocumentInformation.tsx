/*
 * Shows the details of one document: the amount and payment state on top, a pay button while the
 * bill is open, and below it the facts that have a value. It loads and changes nothing itself;
 * paying is handed to `onPay`.
 */
import { StyleSheet, View } from 'react-native';
import { moneyText, readMoney } from '#/app/services/money';
import { type TextKey, useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { inGroups } from '#/ui/blocks/AccountNumberCard';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { InfoSumUp } from '#/ui/cards/InfoSumUp';
import { FormPage } from '#/ui/forms/FormPage';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { billsDay } from '../bills/billsTime';
import { bareAccountNumber } from '../form/rules';
import type { DocumentDetails } from './requests';

/** What is known of a document, and the way to pay it while it is an open bill. */
export function DocumentInformation({ data, onPay }: { data: DocumentDetails; onPay: () => void }) {
  const t = useText();
  const { neutral, amount: colors } = usePalette();
  // Null when there is no readable amount, and the heading is then left out. An amount of 0 is
  // still shown.
  const amount = readMoney(data.transfer_amount);
  // Open means neither paid, nor tied to an operation, nor deleted; one of these is enough to hide
  // the button. A bill whose `parsed` is not 1 can still be paid, but comes with a note that it
  // wasn't read.
  const isPayable = !data.paid_at && !data.user_operation_id && !data.deleted_at;
  // Empty values are dropped when the rows are built, so a missing title leaves no bare label.
  // Filtering before the join keeps a recipient without an address from ending in an empty line.
  // The date falls back to the day of creation.
  const facts: [TextKey, string | undefined][] = [
    ['recipient', [data.recipient_name, data.recipient_address].filter(Boolean).join('\n')],
    ['account_number', inGroups(bareAccountNumber(data.recipient_account_number))],
    ['title', data.transfer_title],
    ['document', data.name],
    ['date', billsDay(data.date ?? data.created_at)],
  ];
  const soft = [font(14), styles.centred, { color: neutral.infoGray }];

  return (
    <FormPage tabIndex={0}>
      <View style={styles.head}>
        {amount !== null && (
          <Text style={[font(28, 'semiBold'), { color: neutral.darkGray }]}>{moneyText(amount)} PLN</Text>
        )}
        {data.paid_at ? (
          <View style={styles.paid}>
            <Glyph name="check" size={18} color={colors.in} />
            <Text style={[font(14, 'medium'), { color: colors.in }]}>
              {t('loan_by_link__statuses__orders__paid')}: {billsDay(data.paid_at)}
            </Text>
          </View>
        ) : data.due_date ? (
          <Text style={soft}>
            {t('due')}: {billsDay(data.due_date)}
          </Text>
        ) : null}
        {isPayable && data.parsed !== 1 && <Text style={soft}>{t('more__bill_not_read')}</Text>}
      </View>
      {isPayable && <ButtonNext inverted label={t('pay')} onPress={onPay} />}
      <InfoSumUp
        wrapperStyle={styles.facts}
        infoData={facts.flatMap(([key, description]) =>
          description ? { label: `${t(key)}:`, description } : [],
        )}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', paddingTop: 16, paddingBottom: 4 },
  centred: { textAlign: 'center' },
  paid: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  facts: { paddingHorizontal: 0 },
});
