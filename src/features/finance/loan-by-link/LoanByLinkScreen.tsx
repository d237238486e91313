/*
 * The entry to the shop panel: it loads the user's companies, lets a company and one of its shops
 * be picked, and opens four lists for that shop. The picked ids live in a store outside the
 * components, and each render looks them up among the loaded companies. The lists receive both ids
 * and the permissions the shop grants.
 */
import { create } from 'zustand';
import { onSessionEnd } from '#/app/services/endSession';
import { navigate } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { MenuButton } from '#/ui/buttons/MenuButton';
import { FormPage } from '#/ui/forms/FormPage';
import { SelectField } from '#/ui/forms/SelectField';
import { ListIndicator } from '#/ui/ListIndicator';
import { Loaded } from '#/ui/Loaded';
import { PERMISSIONS_ARRAY } from './panel';
import { type Company, loadCompanies } from './requests';

/** Every save makes this screen anew: the choice outlasts it. */
const useChoice = create<{ company?: string; shop?: string }>(() => ({}));
// The second argument replaces the state instead of merging into it. Merging `{}` would change
// nothing, and the next user would start with the ids of the last one.
onSessionEnd(() => useChoice.setState({}, true));

const LISTS = [
  { route: 'LoanByLinkLinks', label: 'loan_by_link__payment_links', icon: 'link' },
  { route: 'LoanByLinkOrders', label: 'orders', icon: 'package' },
  { route: 'LoanByLinkLoans', label: 'loan_by_link__loan_requests', icon: 'loan' },
  { route: 'LoanByLinkVouchers', label: 'vouchers', icon: 'coupon' },
] as const;

const itemsOf = (all: { uuid: string; name: string }[]) =>
  all.map(({ uuid, name }) => ({ value: uuid, label: name }));

export default function LoanByLinkScreen() {
  const t = useText();
  return (
    <Loaded load={loadCompanies}>
      {(companies) =>
        companies.length ? (
          <Panel companies={companies} />
        ) : (
          <ListIndicator show={false} text={t('you_dont_have_companies')} />
        )
      }
    </Loaded>
  );
}

function Panel({ companies }: { companies: Company[] }) {
  const t = useText();
  const choice = useChoice();
  // A stored id that is no longer among the companies, or none at all, falls back to the first.
  // `companies[0]` exists because `Panel` is rendered only for a list that isn't empty.
  const company = companies.find(({ uuid }) => uuid === choice.company) ?? companies[0];
  // After a change of company the stored shop belongs to the former one, so `find` misses and the
  // first shop of the new company is taken. That is why picking a company need not clear `shop`.
  // For a company without shops, `at(0)` gives undefined.
  const shop = company.shops.find(({ uuid }) => uuid === choice.shop) ?? company.shops.at(0);
  // Stays undefined without a shop, and then the menu buttons are inactive and their presses do
  // nothing. Only permissions listed in `PERMISSIONS_ARRAY` are passed on; others the shop may
  // carry are dropped.
  const chosen = shop && {
    companyUuid: company.uuid,
    shopUuid: shop.uuid,
    userPermissions: PERMISSIONS_ARRAY.filter((one) => shop.permissions.includes(one)),
  };
  return (
    <FormPage>
      <SelectField
        label={t('loan_by_link__pick_company')}
        items={itemsOf(companies)}
        selectedValue={company.uuid}
        onValueChange={(uuid) => useChoice.setState({ company: uuid })}
      />
      <SelectField
        label={t('loan_by_link__pick_shop')}
        items={itemsOf(company.shops)}
        selectedValue={shop?.uuid}
        isDisabled={!shop}
        onValueChange={(uuid) => useChoice.setState({ shop: uuid })}
        wrapperStyle={{ marginBottom: 24 }}
      />
      {LISTS.map(({ route, label, icon }) => (
        <MenuButton
          key={route}
          label={t(label)}
          iconName={icon}
          isActive={!!chosen}
          onPress={() => chosen && navigate(route, chosen)}
        />
      ))}
    </FormPage>
  );
}
