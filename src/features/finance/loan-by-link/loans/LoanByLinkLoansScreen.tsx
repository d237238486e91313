/*
 * Lists the loan requests of one shop with a search and a filter by decision. `useLoans` gets the
 * shop's id, the applied decision and the delayed phrase, and `PanelList` shows what it returns.
 */
import { navigate } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { type Choices } from '#/ui/forms/questions';
import { LoanByLinkListRow } from '../LoanByLinkListRow';
import { PanelList, useFilter, useSearch } from '../PanelList';
import { type InShop, may } from '../panel';
import { useLoans } from '../requests';
import { getLoanStatus } from '../rules';

/**
 * 'all' is an entry like the others, so it can serve as the first status and as the one clearing
 * goes back to.
 */
const DECISIONS: Choices = { accept: 'accepted', verification: 'identity', reject: 'rejected', all: 'all' };

export default function LoanByLinkLoansScreen(shop: InShop) {
  const t = useText();
  const { phrase, setTyped } = useSearch();
  const filter = useFilter(DECISIONS, 'all', phrase);
  const list = useLoans(shop.shopUuid, filter.status, phrase);
  // The detail page gets `item` alone, because it leads nowhere that would need the shop's ids or
  // permissions.
  return (
    <PanelList
      list={list}
      onSearch={setTyped}
      filter={filter}
      emptyText={t('no_loan_requests')}
      rowKey={({ loan_id }) => loan_id}
      renderRow={(item) => (
        <LoanByLinkListRow
          leftTop={`${t('loan_request_id')} ${item.loan_id ?? ''}`}
          leftBottom={getLoanStatus(t, item.loan_status)}
          rightTop={item.amount_to_pay_formated}
          rightBottom={item.loan_created}
          onPress={may(shop, 'LOAN_SHOW') ? () => navigate('LoanByLinkLoansDetail', { item }) : undefined}
        />
      )}
    />
  );
}
