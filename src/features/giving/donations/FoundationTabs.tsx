/*
 * Holds the two ways to donate to a foundation: a new amount, or the last donation repeated or
 * changed. Both keep the amount as text and pass it to the same button, which opens the
 * confirmation and sends the donation from there. They differ in where the amount comes from and
 * in the screens they reset to once it is paid. The history tab also loads past donations and
 * handles their waiting, empty and failed states.
 */
import { useState } from 'react';
import { RefreshControl, StyleSheet, View } from 'react-native';
import { useNavigation } from '#/app/services/navigation';
import { ACTION_NAMES, ACTION_SUB_NAMES, recordAction } from '#/app/services/userActions';
import { openConfirmation } from '#/features/transfers';
import { useText } from '#/i18n';
import { AmountInput } from '#/ui/blocks/AmountInput';
import { SectionLabel } from '#/ui/blocks/SectionLabel';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { FormPage } from '#/ui/forms/FormPage';
import { ListIndicator } from '#/ui/ListIndicator';
import { LoadFailure } from '#/ui/LoadFailure';
import { useReloadControl } from '#/ui/RefreshList';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { canDonate, NO_AMOUNT, shortDay } from './donations';
import { FoundationHeader } from './FoundationHeader';
import { type Foundation, sendDonation, useDonations } from './requests';

/** A donation of any amount. It ends on the same screen, with thanks. */
export function FoundationDonateScreen({ foundation }: { foundation: Foundation }) {
  const t = useText();
  const { reset } = useNavigation();
  const [amount, setAmount] = useState('');
  // `justBought` makes the container open its thank-you card. MainDonation comes first in the list
  // so that it lies beneath the foundation and going back leads there.
  const thank = () =>
    reset([
      { name: 'MainDonation' },
      { name: 'FoundationContainer', params: { id: foundation.id, justBought: true } },
    ]);
  return (
    <FormPage contentContainerStyle={styles.page}>
      <FoundationHeader {...foundation} />
      <SectionLabel label={t('donation')} />
      <AmountField amount={amount} onChange={setAmount} />
      <DonateButton foundation={foundation} amount={amount} onPaid={thank} />
    </FormPage>
  );
}

/** The last donation once more, as it was or with another amount. */
export function FoundationHistoryScreen({ foundation }: { foundation: Foundation }) {
  const t = useText();
  const { reset } = useNavigation();
  const { neutral, primary } = usePalette();
  const history = useDonations({ foundation_id: foundation.id });
  const [isChanging, setIsChanging] = useState(false);
  // Undefined means that nothing has been typed, so the last donation's amount still applies.
  const [typed, setTyped] = useState<string>();
  // The spread comes first so that this `reload` replaces the one from `history`. It drops the
  // typed amount before loading again, and the amount then follows the refreshed donation instead
  // of an old entry.
  const control = useReloadControl({
    ...history,
    reload: () => {
      setTyped(undefined);
      history.reload();
    },
  });
  // The first row is taken as the last donation. With no rows this is undefined, and the page
  // shows a failure or the list indicator instead.
  const last = history.rows.at(0)?.user_operation;
  // With a last donation of 50 and nothing typed this is "50"; after typing 20 it is "20". `??`
  // falls back only on undefined or null, so an emptied field doesn't bring the old amount back.
  const amount = typed ?? String(last?.amount_operation ?? '');
  const finish = () => reset([{ name: 'MainDonation' }, { name: 'DonationTransferFinishing' }]);

  // A donation already in hand is checked first, so it stays on screen during a reload or after
  // one that failed. The failure shows only when there is no row and no reload is running, so a
  // retry changes it to the indicator.
  return (
    <FormPage
      contentContainerStyle={styles.page}
      refreshControl={<RefreshControl {...control} colors={[primary.main]} tintColor={primary.main} />}
    >
      <FoundationHeader {...foundation} />
      {last ? (
        <>
          <SectionLabel label={`${t('donation_payment_date')} ${shortDay(last.created_at)}`} />
          {isChanging ? (
            <AmountField amount={amount} onChange={setTyped} />
          ) : (
            <View style={styles.last}>
              <Text style={[font(16), { color: neutral.darkGray }]}>
                {t('amount')}: {last.amount_operation} {last.currency}
              </Text>
              <LinkButton
                label={t('change_amount')}
                labelStyle={font(14)}
                onPress={() => setIsChanging(true)}
              />
            </View>
          )}
          <DonateButton foundation={foundation} amount={amount} onPaid={finish} />
        </>
      ) : history.isFailed && !history.isReloading ? (
        <LoadFailure onRetry={control.onRefresh} />
      ) : (
        <ListIndicator show={history.isLoading || history.isReloading} text={t('no_recent_payments')} />
      )}
    </FormPage>
  );
}

/**
 * An emptied field is reported as NO_AMOUNT rather than as an empty text, in both tabs.
 */
function AmountField({ amount, onChange }: { amount: string; onChange: (amount: string) => void }) {
  const t = useText();
  return (
    <AmountInput
      value={amount}
      onChangeText={(text: string) => onChange(text || NO_AMOUNT)}
      maxLength={8}
      monetaryUnit="PLN"
      placeholder={t('type_amount')}
    />
  );
}

function DonateButton({
  foundation: { id, name },
  amount,
  onPaid,
}: {
  foundation: Foundation;
  amount: string;
  onPaid: () => void;
}) {
  const t = useText();
  // The amount is the one at the moment of the press, and the confirmation and the later sending
  // both use it. The foundation's name serves as title and recipient alike.
  const donate = () => {
    recordAction(ACTION_NAMES.DONATIONS, ACTION_SUB_NAMES.INIT_PAYMENT_CLICK, id);
    openConfirmation('DonationTransferConfirmation', {
      currency: 'PLN',
      amountOperation: amount,
      title: name,
      recipient: name,
      // Runs from the confirmation, not from this button, and passes on what the confirmation
      // hands over. `onPaid` travels along, so each tab decides where a paid donation ends.
      sendData: (confirmation) => {
        recordAction(ACTION_NAMES.DONATIONS, ACTION_SUB_NAMES.PAYMENT_CLICK, id);
        void sendDonation(confirmation, { id, amount, onPaid });
      },
    });
  };
  // Disabled for as long as `canDonate` turns the amount down, so `donate` itself doesn't check it
  // again.
  return (
    <ButtonNext
      inverted
      label={t('go_to_payment')}
      disabled={!canDonate(amount)}
      onPress={donate}
      style={styles.button}
    />
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 5 },
  last: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 10,
  },
  button: { marginTop: 20 },
});
