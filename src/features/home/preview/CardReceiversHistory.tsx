/*
 * Lists the card transactions that share a title with the one on screen. They are loaded by title,
 * the current one is filtered out, and the rest are reshaped into operations so that the ordinary
 * history row can draw them. Until the answer is there the list is empty and nothing is drawn.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { navigate, prefixed } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { SectionLabel } from '#/ui/blocks/SectionLabel';
import { OperationRow } from '../operations/OperationRow';
import type { UserOperation } from '../operations/userOperation';
import { type CardTransaction, loadCardTransactions } from './requests';

/**
 * The title serves as the receiver's name too. The uuid is made from the id, so transaction 7
 * becomes card-7, and a missing status becomes an empty string because the row's type demands one.
 */
const asOperation = (transaction: CardTransaction): UserOperation => ({
  operationId: transaction.id,
  operationUuid: `card-${transaction.id}`,
  operationType: transaction.type,
  operationStatus: transaction.status ?? '',
  operationAmountOperation: transaction.amount_operation,
  operationCurrency: transaction.currency,
  operationCreatedAt: transaction.transaction_created_at,
  operationReceiverName: transaction.title,
  operationTitle: transaction.title,
});

/** The other card transactions that carry the same title; nothing when there are none. */
export function CardReceiversHistory({
  title,
  operationId,
  routeName,
}: {
  title: string;
  /**
   * The transaction already on screen, which is left out of the list.
   */
  operationId: number;
  /** The prefix of the stack in which a transaction opens. */
  routeName: string;
}) {
  const t = useText();
  const [transactions, setTransactions] = useState<CardTransaction[]>([]);
  useEffect(() => {
    void loadCardTransactions(title).then(setTransactions);
  }, [title]);

  // Compared as strings, so that 12 and '12' count as the same transaction.
  const others = transactions.filter(({ id }) => String(id) !== String(operationId));
  if (!others.length) return null;
  return (
    <View>
      <SectionLabel label={t('receivers_history')} />
      {others.map((transaction) => (
        <OperationRow
          key={transaction.id}
          item={asOperation(transaction)}
          navigateTo={prefixed(routeName, 'PreviewOperation')}
          navigate={() => navigate(prefixed(routeName, 'CardPreviewOperation'), { id: transaction.id })}
        />
      ))}
    </View>
  );
}
