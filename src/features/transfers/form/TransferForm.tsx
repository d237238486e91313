import { type ReactNode, useEffect, useState } from 'react';
import { Common } from '#/app/services/common';
import { isAmount, moneyNumber, readMoney } from '#/app/services/money';
import { prefixed, routePrefix, useNavigation } from '#/app/services/navigation';
import { payingBalance } from '#/app/services/resources';
import { screenProps, useScreenProps } from '#/app/services/screenProps';
import { ACTION_NAMES, recordAction } from '#/app/services/userActions';
import { capitals, useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormPage } from '#/ui/forms/FormPage';
import { isEmpty } from '#/ui/forms/validity';
import { LONGEST_NAME, LONGEST_TITLE, TransferAmountForm } from '../amount/TransferAmountForm';
import { openConfirmation, openFinishing, type Payment } from '../confirmation/contract';
import { hasSent, sendPayment } from '../confirmation/sendPayment';
import { TRANSFER_TYPES } from '../errorCodes';
import { isAmountFine } from './rules';

/** What every transfer has. */
interface Transfer {
  /** As typed: digits with at most one point. */
  amount: string;
  receiverName: string;
  title: string;
}

interface TransferRequest {
  client?: string;
  path: string;
  body: object;
  once?: boolean;
  /** Whether an answer with status 200 says that the money is on its way. */
  isPaid?: (body: any) => boolean;
  /** Names the press for the operator's statistics. */
  action: string;
  /** Where the satisfaction survey says it comes from. */
  survey?: string;
  onSent?: () => void;
}

/**
 * The form of a transfer: how much, to whom, what for, and what the kind of transfer adds. It leads to the
 * confirmation, which sends the request.
 */
export function TransferForm({
  type,
  start,
  cleanText = (text) => text,
  onType,
  isComplete = true,
  isNameNeeded = true,
  prefix: givenPrefix,
  payment,
  request,
  children,
}: {
  /** For the amount form. */
  type: string;
  start: Transfer;
  /** Goes over every name and title, also those that the form begins with. */
  cleanText?: (text: string) => string;
  /** Something has been filled in. */
  onType?: () => void;
  /** Whether the fields of `children` are filled in rightly. */
  isComplete?: boolean;
  isNameNeeded?: boolean;
  /** Of the confirmation's route, where the screen's own name doesn't tell it. */
  prefix?: string;
  payment: (transfer: Transfer) => Partial<Payment> & Pick<Payment, 'currency'>;
  request: (transfer: Transfer & { amountOperation: number }) => TransferRequest;
  children?: ReactNode;
}) {
  const t = useText();
  const navigation = useNavigation();
  useEffect(() => screenProps().getAvailableResources(), []);

  const [transfer, setTransfer] = useState<Transfer>(() => ({
    amount: Common.onlyMonetaryAsString(start.amount) || '0',
    receiverName: cleanText(start.receiverName).slice(0, LONGEST_NAME),
    title: cleanText(start.title).slice(0, LONGEST_TITLE),
  }));
  const [foundation, setFoundation] = useState({ id: 0 as number | string, name: '' });
  const [donation, setDonation] = useState<0 | string>(0);
  const hasDonation = isAmount(donation);

  const { currency } = payment(transfer);
  const balance = useScreenProps((props) => payingBalance(props.availableResources.resources, currency));

  const isRequest = type === TRANSFER_TYPES.TRANSFER_REQUEST;
  const canSend =
    isComplete &&
    isAmountFine(transfer.amount, balance, isRequest) &&
    !isEmpty(transfer.title) &&
    (!isNameNeeded || !isEmpty(transfer.receiverName));

  const openSummary = () => {
    const prefix = givenPrefix ?? routePrefix(navigation.state.routeName);
    const amountOperation = moneyNumber(readMoney(transfer.amount));
    const {
      client,
      path,
      body,
      once,
      isPaid = hasSent,
      action,
      survey,
      onSent,
    } = request({
      ...transfer,
      amountOperation,
    });
    openConfirmation(prefixed(prefix, 'TransferConfirmation'), {
      amountOperation,
      title: transfer.title,
      foundationName: foundation.name,
      foundationAmount: hasDonation ? donation : 0,
      ...payment(transfer),
      sendData: (confirmation) => {
        void sendPayment(confirmation, {
          client,
          path,
          once,
          body: { ...body, ...(hasDonation && { foundationId: foundation.id, foundationAmount: donation }) },
          isPaid,
          unknown: isRequest ? 'more__change_unknown' : undefined,
          onPaid: () => {
            if (survey) screenProps().setSurveyOrigin(survey);
            openFinishing(prefixed(prefix, 'TransferFinishing'));
          },
        }).then(({ kind }) => kind === 'done' && onSent?.());
        recordAction(ACTION_NAMES.TRANSFERS, action);
      },
    });
  };

  const set = (part: Partial<Transfer>) => {
    onType?.();
    setTransfer((before) => ({ ...before, ...part }));
  };
  return (
    <FormPage>
      <TransferAmountForm
        type={type}
        currentResources={balance}
        monetaryUnit={currency || undefined}
        amount={transfer.amount}
        amountOnChangeText={(amount) => set({ amount })}
        receiverName={transfer.receiverName}
        receiverOnChangeText={(text) => set({ receiverName: cleanText(text) })}
        title={transfer.title}
        titleOnChangeText={(text) => set({ title: cleanText(text) })}
        foundationOnChangeText={(id, name) => setFoundation({ id, name })}
        foundationAmountOperationOnChangeText={setDonation}
        onSubmit={() => canSend && openSummary()}
      />
      {children}
      <ButtonNext inverted label={capitals(t('send'))} disabled={!canSend} onPress={openSummary} />
    </FormPage>
  );
}
