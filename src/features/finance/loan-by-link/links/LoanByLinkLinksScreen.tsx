/*
 * Lists a shop's payment links with a search and a status filter. The delayed phrase and the
 * applied status go to `useLinks`, and `PanelList` draws the result. Permissions decide whether a
 * row can be opened and whether the add button appears.
 */
import { priceText } from '#/app/services/money';
import { navigate } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { usePalette } from '#/ui/theme';
import { LoanByLinkListRow } from '../LoanByLinkListRow';
import { AddButton, PanelList, useFilter, useSearch } from '../PanelList';
import { getStatusLabel, type InCompany, may } from '../panel';
import { type PayLink, useLinks } from '../requests';
import { LINK_STATUSES } from '../rules';

export default function LoanByLinkLinksScreen(shop: InCompany) {
  const t = useText();
  const { phrase, setTyped } = useSearch();
  // 'active' is both the status at the start and the one that clearing returns to, so the filter
  // counts as set only when another is applied.
  const filter = useFilter(LINK_STATUSES, 'active', phrase);
  const list = useLinks(shop, filter.status, phrase);
  // Gives undefined without `PAY_LINK_SHOW`, which makes the row one that can't be pressed.
  const opening = (item: PayLink) =>
    may(shop, 'PAY_LINK_SHOW') ? () => navigate('LoanByLinkLinksDetail', { ...shop, item }) : undefined;
  return (
    <>
      <PanelList
        list={list}
        onSearch={setTyped}
        filter={filter}
        emptyText={t('loan_by_link__no_links')}
        rowKey={({ uuid }) => uuid}
        renderRow={(link) => <LoanByLinkLinkRow link={link} onPress={opening(link)} />}
      />
      {may(shop, 'PAY_LINK_ADD') && <AddButton onPress={() => navigate('LoanByLinkAddLink', shop)} />}
    </>
  );
}

/**
 * The colour is chosen by the raw status, not by its translated label: 'active' and 'realized'
 * take `amount.in`, any other takes `amount.out`.
 */
function LoanByLinkLinkRow({ link, onPress }: { link: PayLink; onPress?: () => void }) {
  const { amount } = usePalette();
  return (
    <LoanByLinkListRow
      leftTop={link.order_info}
      leftBottom={getStatusLabel('loan_by_link__statuses__', link.status)}
      statusColor={['active', 'realized'].includes(link.status) ? amount.in : amount.out}
      rightTop={priceText(link.order_total, link.currency)}
      onPress={onPress}
    />
  );
}
