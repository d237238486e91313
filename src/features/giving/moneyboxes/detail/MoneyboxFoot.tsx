/*
 * Offers up to two buttons under a moneybox, chosen by `actionsOf` from its state and the viewer's
 * role, and an amount field when the main one is a donation. A donation goes through a
 * confirmation screen before `sendPayment` runs; finishing goes through a question before
 * `finishMoneybox`. After a payment, a finish or a rejection the stack is reset to the list, so
 * the user can't step back to the old detail.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Documents } from '#/app/services/appConfig';
import { share } from '#/app/services/files';
import { navigate, useNavigation } from '#/app/services/navigation';
import { toastText } from '#/app/services/notices';
import { useScreenProps } from '#/app/services/screenProps';
import { hasSent, openConfirmation, sendPayment } from '#/features/transfers';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { RegulationConsent } from '#/ui/forms/AgreementRow';
import { FIXED_FOOT } from '#/ui/insets';
import { ConfirmModal } from '#/ui/sheets/ConfirmModal';
import { AmountField } from '../AmountField';
import { TYPES } from '../constants';
import { renewalOf } from '../form/draft';
import { finishMoneybox, type Moneybox, PAYMENT_PATH } from '../requests';
import { type Action, actionsOf, HIGHEST_PAYMENT, isPayable, organizerName } from '../rules';

/**
 * The same amount, title and receiver go to the confirmation and into the request body, so what
 * the user confirms is what is sent.
 */
function payIn(moneybox: Moneybox, typed: string, onPaid: () => void) {
  const { id: moneyboxId, title } = moneybox;
  // Drops a decimal point left at the end: "12." becomes "12", while "12.5" stays.
  const amountOperation = typed.replace(/\.$/, '');
  const receiverName = organizerName(moneybox);
  openConfirmation('FundraisingTransferConfirmation', {
    currency: 'PLN',
    amountOperation,
    title,
    recipient: receiverName,
    agreements: [{ content: <RegulationConsent url={Documents.RULE_MONEYBOX} />, value: 0 }],
    sendData: (confirmation) =>
      void sendPayment(confirmation, {
        path: PAYMENT_PATH,
        body: { moneyboxId, amountOperation, title, receiverName },
        isPaid: hasSent,
        onPaid,
      }),
  });
}

/** What the user can do with a moneybox: its organizer manages it, anybody else pays in. */
export function MoneyboxFoot({ moneybox, isOrganizer }: { moneybox: Moneybox; isOrganizer: boolean }) {
  const t = useText();
  const navigation = useNavigation();
  const isVerified = useScreenProps(({ status }) => status === 'verified');
  // Starts from the amount that the moneybox proposes and belongs to the user afterwards; a
  // reloaded moneybox doesn't overwrite what was typed.
  const [amount, setAmount] = useState(moneybox.amount_to_load_up ?? '');
  const [isAsking, setIsAsking] = useState(false);
  const [isFinishing, setIsFinishing] = useState(false);
  // Without `main` the foot shows no buttons at all; `other` is drawn only beside it, and then
  // both take half the width.
  const { other, main } = actionsOf(moneybox, isOrganizer);

  const toList = () => navigation.reset([{ name: 'AllFundraising' }]);

  const finish = async () => {
    setIsFinishing(true);
    const isFinished = await finishMoneybox(moneybox.id);
    setIsFinishing(false);
    // Resetting without this test would pull a user who has moved on during the request back to
    // the list.
    if (isFinished && navigation.isFocused()) toList();
  };

  // Typed as a full record, so a new `Action` doesn't compile until it has a handler here.
  const actions: Record<Action, () => void> = {
    edit: () => navigate('FundraisingCreate', { isEdit: true, id: moneybox.id }),
    // The later spread wins: a private moneybox loses the proposed amount of the old one, whereas
    // for a public one the spread of false adds nothing.
    renew: () =>
      navigate('FundraisingCreate', {
        ...renewalOf(moneybox),
        ...(moneybox.type === TYPES.PRIVATE && { amountToLoad: undefined }),
      }),
    // Only opens the question; the request starts from the confirm button of the modal.
    finish: () => setIsAsking(true),
    share: () =>
      void share(`${t('fundraising__add_up')} ${moneybox.title}: ${moneybox.payment_link}`, t('fundraising')),
    reject: toList,
    donate: () =>
      payIn(moneybox, amount, () => {
        toList();
        toastText('the_transfer_has_been_sent');
      }),
  };

  // Only the main button is given `look`, so an unverified user or an unready amount disables that
  // one and leaves the other usable.
  const button = (action: Action, look?: { inverted: true; disabled: boolean }) => (
    <ButtonNext
      {...look}
      label={t(action)}
      isLoading={action === 'finish' && isFinishing}
      onPress={actions[action]}
      isHalf={Boolean(other)}
    />
  );
  // Donating needs a payable amount and sharing needs a link; other actions are ready at once. At
  // "0" the field shows no error text, because that appears only for amounts above zero.
  const isReady =
    main === 'donate' ? isPayable(amount) : main !== 'share' || moneybox.payment_link !== undefined;

  return (
    <>
      {main === 'donate' && (
        <View style={styles.field}>
          <AmountField
            label={t('fundraising__load_up_amount')}
            placeholder={t('fundraising__target_amount__placeholder', { amount: HIGHEST_PAYMENT })}
            maxLength={7}
            value={amount}
            isValid={isPayable(amount)}
            error={Number(amount) > 0 && t('fundraising__error__load_up')}
            onChangeText={setAmount}
          />
        </View>
      )}
      {main && (
        <View style={[FIXED_FOOT, styles.buttons]}>
          {other && button(other)}
          {button(main, { inverted: true, disabled: !isVerified || !isReady })}
        </View>
      )}
      <ConfirmModal
        isVisible={isAsking}
        setIsVisible={setIsAsking}
        label={t('attention')}
        content={t('fundraising__remove_alert')}
        onConfirmLabel={t('finish')}
        onConfirm={() => void finish()}
      />
    </>
  );
}

const styles = StyleSheet.create({
  field: { paddingHorizontal: 20 },
  buttons: { flexDirection: 'row', gap: 10 },
});
