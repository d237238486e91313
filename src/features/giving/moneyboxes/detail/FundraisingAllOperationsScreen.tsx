/*
 * Lists the payments of the moneybox with the given id as donor rows, with a text in their place
 * when there are none; `usePayments` supplies the list and `RefreshList` shows it.
 */
import { useText } from '#/i18n';
import { HELP_ROOM } from '#/ui/insets';
import { RefreshList } from '#/ui/RefreshList';
import { idOf, type Moneybox, type MoneyboxOperation, usePayments } from '../requests';
import { MoneyboxDonorRow } from './MoneyboxDonorRow';

/**
 * Defined outside the component, so its identity stays the same between renders.
 */
const renderRow = (payment: MoneyboxOperation) => <MoneyboxDonorRow payment={payment} />;

/** Every payment into one of the user's moneyboxes. */
export default function FundraisingAllOperationsScreen({ id }: Pick<Moneybox, 'id'>) {
  const t = useText();
  return (
    <RefreshList
      list={usePayments(id)}
      rowKey={idOf}
      renderRow={renderRow}
      emptyText={t('fundraising__no_payments')}
      contentContainerStyle={{ paddingHorizontal: 20, paddingTop: 10, paddingBottom: HELP_ROOM }}
    />
  );
}
