/*
 * Loads one card transaction by its id and shows it in the header that the home feature has for
 * its operations. `Loaded` runs the request and gives the result to the child function, where
 * `asOperation` renames the fields to those the header takes.
 */
import { useCallback } from 'react';
import { OperationPreviewHeader, type UserOperationDetails } from '#/features/home';
import { FormPage } from '#/ui/forms/FormPage';
import { Loaded } from '#/ui/Loaded';
import { type CardTransaction, type CardTransactionDetails, loadTransaction } from './requests';

/**
 * A transaction names no sender or receiver, so its title stands for both. The id may come as
 * text: '42' becomes 42, but one that isn't numeric would become NaN.
 */
const asOperation = (transaction: CardTransactionDetails): UserOperationDetails => ({
  operationId: Number(transaction.id),
  operationUuid: transaction.uuid,
  operationType: transaction.type,
  operationStatus: transaction.status,
  operationCreatedAt: transaction.transaction_created_at,
  operationTitle: transaction.title,
  operationReceiverName: transaction.title,
  operationSenderName: transaction.title,
  operationAmountOperation: transaction.amount_operation,
  operationAmountFee: transaction.amount_fee,
  operationCurrency: transaction.currency,
  operationAmountOperationOriginal: transaction.amount_operation_original,
  operationAmountFeeOriginal: transaction.amount_fee_original,
  operationCurrencyOriginal: transaction.currency_original,
  operationExchangeRate: transaction.exchange_rate,
  state_msg: transaction.state_msg,
});

/** One card transaction, opened from its card's list or from an operation with the same title. */
export default function CreditCardOperationsDetailsScreen({ id = 0 }: { id?: CardTransaction['id'] }) {
  // The loader keeps its identity between renders and changes only with the id.
  const load = useCallback(() => loadTransaction(id), [id]);
  return (
    <Loaded load={load}>
      {(transaction) => (
        <FormPage tabIndex={0}>
          <OperationPreviewHeader item={asOperation(transaction)} />
        </FormPage>
      )}
    </Loaded>
  );
}
