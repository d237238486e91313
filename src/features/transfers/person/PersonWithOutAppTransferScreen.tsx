/*
 * Fills the shared transfer form for a person reached by account number, phone or e-mail. The
 * chosen way, `sendBy`, drives the rest: which field is shown, whether the form counts as complete
 * and which detail goes into the request. The account number can be typed here, while phone and
 * e-mail come only from the props.
 */
import { useState } from 'react';
import { type TextKey, useText } from '#/i18n';
import { FormElementSelect } from '#/ui/forms/SelectField';
import { Validator } from '#/ui/forms/Validator';
import type { Payment } from '../confirmation/contract';
import { TRANSFER_TYPES } from '../errorCodes';
import { AccountNumberField } from '../form/AccountNumberField';
import { type Prefilled, startingAmount } from '../form/prefilled';
import { TO_ANYBODY } from '../form/requests';
import { bankCountry, bareAccountNumber, isAccountNumber } from '../form/rules';
import { TransferForm } from '../form/TransferForm';

type Channel = NonNullable<Payment['sendBy']>;

/**
 * The order of these keys is also the order of the choices in the select.
 */
const CHANNELS: Record<Channel, TextKey> = {
  accountNumber: 'account_number',
  mobilePhone: 'phone_number',
  email: 'email',
};

interface Props extends Prefilled {
  mobilePhone?: string;
  email?: string;
  accountNumber?: string;
  sendBy?: Channel;
  /** For the header: a text or its key. */
  screenTitle?: string;
}

/** Money to a person without the app. The operator tells them by SMS. */
export default function PersonWithOutAppTransferScreen({ mobilePhone, email, ...given }: Props) {
  const t = useText();
  const recipient = given.recipient ?? '';
  /** An earlier transfer that is sent again keeps its way, if it names whom that reaches. Others go to an account. */
  const [first] = useState<Channel>(() =>
    (given.sendBy === 'mobilePhone' && mobilePhone) || (given.sendBy === 'email' && email)
      ? given.sendBy
      : 'accountNumber',
  );
  // May become '' when the select is cleared, while `first` stays as it was on the first render.
  // The select offers the account and `first`, so a way that was dropped can be picked again.
  const [sendBy, setSendBy] = useState<Channel | ''>(first);
  // Kept here and not in the field, which is unmounted when another way is picked: the typed
  // number is still there on return.
  const [accountNumber, setAccountNumber] = useState(() => bareAccountNumber(given.accountNumber));
  const currency = bankCountry()?.monetaryUnit ?? 'PLN';

  // Completeness is judged for the chosen way alone. With 'email', a half-typed account number
  // doesn't hold the form back; with '' the form can't be sent.
  const isReachable: Record<Channel | '', boolean> = {
    accountNumber: isAccountNumber(accountNumber),
    mobilePhone: Boolean(mobilePhone),
    email: Validator.isValid(Validator.Types.Email, email),
    '': false,
  };
  // The request names the recipient's detail under the key of the chosen way: 'email' adds `email`
  // to the body and leaves out an account number typed before. `mobilePhone` goes along whichever
  // way is chosen. `payment`, unlike the body, gets all three details together with `sendBy`.
  return (
    <TransferForm
      type="transferWithOutApp"
      start={{
        amount: startingAmount(given, currency),
        receiverName: recipient,
        title: given.title ?? '',
      }}
      isNameNeeded={false}
      isComplete={isReachable[sendBy]}
      payment={({ receiverName }) => ({
        sendBy: sendBy || undefined,
        accountNumber,
        email,
        currency,
        mobilePhone,
        recipient,
        receiverName,
        type: TRANSFER_TYPES.TRANSFER,
      })}
      request={({ amountOperation, title, receiverName }) => ({
        path: TO_ANYBODY,
        body: {
          sendBy,
          receiverName,
          ...(sendBy && { [sendBy]: { accountNumber, mobilePhone, email }[sendBy] }),
          mobilePhone,
          amountOperation,
          currency,
          title,
        },
        action: 'SendWithoutAppTransferClick',
      })}
    >
      <FormElementSelect
        label={t('send_by')}
        required
        items={(Object.keys(CHANNELS) as Channel[])
          .filter((channel) => channel === 'accountNumber' || channel === first)
          .map((channel) => ({ value: channel, label: t(CHANNELS[channel]) }))}
        selectedValue={sendBy}
        isValid={sendBy ? true : 'empty'}
        onValueChange={(channel) => setSendBy(channel as Channel | '')}
      />
      {sendBy === 'accountNumber' && <AccountNumberField value={accountNumber} onChange={setAccountNumber} />}
    </TransferForm>
  );
}
