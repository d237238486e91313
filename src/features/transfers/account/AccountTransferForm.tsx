/*
 * Fills the shared transfer form for a payment to an account number. The starting values come from
 * a read bill or from the single values given, and are worked out once. The account number and the
 * address are held here, while the name, title and amount start in `TransferForm` and come back
 * through `payment` and `request`. The request then goes either to any account or to the approval
 * of a stored bill.
 */
import { useState } from 'react';
import { useText } from '#/i18n';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { isEmpty } from '#/ui/forms/validity';
import { AccountNumberField } from '../form/AccountNumberField';
import { type Prefilled, startingAmount } from '../form/prefilled';
import { billApproval, TO_ANYBODY } from '../form/requests';
import { bankCountry, bankText, bareAccountNumber, isAccountNumber } from '../form/rules';
import { TransferForm } from '../form/TransferForm';

/** What was read from a bill. */
export interface BillData {
  /** 1: it could be read. */
  parsed: number;
  recipient_name?: string;
  recipient_address?: string;
  transfer_title?: string;
  recipient_account_number?: string;
  /**
   * Can be a number as well, so it is turned into text before the form gets it.
   */
  transfer_amount?: string | number;
}

export interface AccountTransfer extends Prefilled {
  address?: string;
  accountNumber?: string;
  /** Where it could be read, it counts instead of the single values. */
  transferData?: BillData;
  /**
   * Without this flag `documentId` is ignored and the transfer is an ordinary one.
   */
  document?: boolean;
  documentId?: string | number;
}

/**
 * Cuts a prefilled address and limits the typed one, so both obey the same length.
 */
const LONGEST_ADDRESS = 50;

/** Money to any bank account. With `document` it approves the payment of a stored bill instead. */
export function AccountTransferForm({
  isAmongBills = false,
  ...given
}: AccountTransfer & {
  /** It stands in the bills' stack, which has a confirmation of its own, and no survey follows. */
  isAmongBills?: boolean;
}) {
  const t = useText();
  // Without a known country the currency is PLN. It is used for the starting amount, the payment's
  // details and the body of an ordinary transfer.
  const currency = bankCountry()?.monetaryUnit ?? 'PLN';
  // Runs for the first drawing only, so values that arrive later don't overwrite what the user has
  // typed.
  const [start] = useState(() => {
    const bill = given.transferData;
    // It is all or nothing: once the bill could be read, its gaps aren't filled from the single
    // values. With a bill that lacks a title and a given title of "Rent", the form starts with an
    // empty title.
    const [name, address, title, number, amount] =
      bill?.parsed === 1
        ? [
            bill.recipient_name,
            bill.recipient_address,
            bill.transfer_title,
            bill.recipient_account_number,
            bill.transfer_amount,
          ]
        : [given.recipient, given.address, given.title, given.accountNumber, startingAmount(given, currency)];
    // A missing amount becomes '0', and a number such as 12.5 becomes '12.5'. The address is
    // cleaned before it is cut, so the 50 characters are counted in the cleaned text.
    return {
      transfer: { receiverName: name ?? '', title: title ?? '', amount: String(amount ?? '0') },
      address: bankText(address ?? '').slice(0, LONGEST_ADDRESS),
      accountNumber: bareAccountNumber(number),
    };
  });
  const [accountNumber, setAccountNumber] = useState(start.accountNumber);
  const [recipientAddress, setRecipientAddress] = useState(start.address);
  // Undefined means an ordinary transfer; both the form's type and the request are chosen by it.
  const documentId = given.document ? given.documentId : undefined;
  const survey = isAmongBills ? undefined : 'transfer_any';

  return (
    <TransferForm
      // Nothing can be donated with a bill.
      type={documentId === undefined && !isAmongBills ? 'transferAny' : ''}
      prefix={isAmongBills ? 'Document_' : undefined}
      start={start.transfer}
      cleanText={bankText}
      isComplete={isAccountNumber(accountNumber)}
      payment={({ receiverName }) => ({
        currency,
        accountNumber,
        recipientName: receiverName,
        recipientAddress,
      })}
      request={({ amountOperation, title, receiverName }) => {
        // The part that both requests have in common. The currency is added only for the ordinary
        // transfer.
        const transfer = {
          accountNumber,
          amountOperation,
          title,
          receiverName,
          receiverAddress: recipientAddress,
        };
        // The approval's own values are spread first, then the action and the survey are set on
        // top.
        return documentId === undefined
          ? { path: TO_ANYBODY, body: { ...transfer, currency }, action: 'SendAnyTransferClick', survey }
          : { ...billApproval(documentId, transfer), action: 'SendDocumentsTransferClick', survey };
      }}
    >
      <AccountNumberField value={accountNumber} onChange={setAccountNumber} showRequired={!isAmongBills} />
      <FormTextInput
        label={t('the_recipient_s_address')}
        maxLength={LONGEST_ADDRESS}
        value={recipientAddress}
        onChangeText={(text) => setRecipientAddress(bankText(text))}
        isValid={isEmpty(recipientAddress) ? 'empty' : true}
      />
    </TransferForm>
  );
}
