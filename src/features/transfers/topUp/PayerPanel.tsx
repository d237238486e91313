/*
 * Shows the amount field of one payer with its allowed range, the operator's complaint and the
 * button, and separately the notes that belong to that payer. Nothing is stored here: the parent
 * decides on the text, its validity and the limits, and hears of edits and of the wish to pay. The
 * panel only derives how to present them.
 */
import { StyleSheet, View } from 'react-native';
import { HIGHEST_BALANCE, readMoney, shortMoneyText } from '#/app/services/money';
import { useText } from '#/i18n';
import { AmountInput } from '#/ui/blocks/AmountInput';
import { LabelledCard } from '#/ui/blocks/LabelledCard';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { LiveText } from '#/ui/LiveText';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { type Limits, type Payer, payers } from './payers';

const sum = (amount: number) => `${shortMoneyText(amount)} PLN`;

/** How much, through whom, and what comes next. */
export function PayerPanel({
  payer,
  amount,
  isValid,
  limits,
  complaint,
  isLoading,
  onChangeAmount,
  onTopUp,
}: {
  payer: Payer;
  amount: string;
  isValid: boolean;
  limits: Limits;
  /** Why the operator refuses. */
  complaint?: string;
  isLoading: boolean;
  onChangeAmount: (amount: string) => void;
  onTopUp: () => void;
}) {
  const t = useText();
  const { neutral, amount: amountColors } = usePalette();
  const { name } = payers[payer];
  // The limits can cross when little room is left: with a least of 1 and a most of 0.50 no amount
  // fits, so the hint names the highest balance instead of an impossible range.
  const isFull = limits.most < limits.least;
  // Colours the hint only for an amount that can be read but isn't accepted. Text that `readMoney`
  // turns into null isn't marked in this way, though the button still follows `isValid`.
  const isWrong = readMoney(amount) !== null && !isValid;
  const range = isFull
    ? t('more__top_up_full', { most: sum(HIGHEST_BALANCE) })
    : t('more__top_up_range', { least: sum(limits.least), most: sum(limits.most) });
  // Submitting from the keyboard doesn't pass through the button, so the field checks validity and
  // loading itself; otherwise Enter could start a second payment. The range is announced politely
  // as it changes, whereas a complaint has the role of an alert.
  return (
    <LabelledCard label={name}>
      <AmountInput
        required
        monetaryUnit="PLN"
        placeholder={`${t('amount')} min ${sum(limits.least)} `}
        value={amount}
        isValid={isValid}
        onChangeText={onChangeAmount}
        onSubmitEditing={() => isValid && !isLoading && onTopUp()}
      />
      <Text
        aria-live="polite"
        style={[font(12), styles.hint, { color: isWrong || isFull ? amountColors.out : neutral.infoGray }]}
      >
        {range}
      </Text>
      {complaint && (
        <LiveText role="alert" style={[font(14), styles.complaint, { color: amountColors.out }]}>
          {complaint}
        </LiveText>
      )}
      <ButtonNext inverted label={t('top_up')} disabled={!isValid} isLoading={isLoading} onPress={onTopUp} />
      <Text style={[font(12), styles.next, { color: neutral.infoGray }]}>
        {t('more__top_up_next', { name })}
      </Text>
    </LabelledCard>
  );
}

/** What else the user should know of this way to pay. */
export function PayerNotes({ payer }: { payer: Payer }) {
  const t = useText();
  const { neutral } = usePalette();
  // Dotpay has no notes, so callers can render this for any payer without checking first.
  if (payer === 'dotpay') return null;
  const color = neutral.darkGray;
  // The other payers share one sentence; only paysafecash goes on to the longer text and the
  // places to pay.
  if (payer !== 'paysafecash') {
    return (
      <Text style={[font(14, 'medium'), styles.notes, { color }]}>{t('payment_methods_info_bottom')}</Text>
    );
  }
  // `CHAINS` is declared further down, which works because it is read on rendering, after the
  // module has run. The names double as keys, so they must differ from one another.
  return (
    <View>
      <Text style={[font(14, 'medium'), styles.notes, { color }]}>{t('paysafecash_label1')}</Text>
      <Text style={[font(14), styles.notes, { color }]}>{t('paysafecash_label2')}</Text>
      <View style={styles.chains}>
        {CHAINS.map((chain) => (
          <View key={chain} style={[styles.chain, { backgroundColor: neutral.light }]}>
            <Text style={[font(14, 'semiBold'), { color }]}>{chain}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

/** Where cash can be paid in. */
const CHAINS = ['Empik', 'Żabka', 'Kolporter'];

const styles = StyleSheet.create({
  hint: { paddingHorizontal: 22, paddingTop: 6 },
  complaint: { textAlign: 'center', paddingTop: 8 },
  next: { textAlign: 'center', paddingBottom: 6 },
  notes: { textAlign: 'center' },
  chains: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8, paddingTop: 12 },
  chain: { paddingHorizontal: 14, paddingVertical: 6, borderRadius: 16 },
});
