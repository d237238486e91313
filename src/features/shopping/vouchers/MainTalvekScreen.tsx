/*
 * Puts the voucher shop and the user's two lists under one header with tabs. The open tab lives in
 * the route's `tabIndex`: the header and the tabs both report through `showTab`, and the parameter
 * comes back as the index. The filter is kept here because the header sets it and the list beside
 * it reads it.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useNavigation } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import { useText } from '#/i18n';
import { Tabs } from '#/ui/tabs/Tabs';
import { FavoriteVouchersScreen, MyVouchersScreen } from './mine/lists';
import { SearchForm, TalvekHeader, TitleForm } from './shop/TalvekHeader';
import { type Filter, NO_FILTER } from './shop/VoucherFilterModal';
import { VoucherListScreen } from './shop/VoucherListScreen';
import { TABS, type TabIndex } from './ways';
import { webShopOf } from './webShop/addresses';
import { WebShop } from './webShop/WebShop';

interface Props {
  /**
   * When it is left out, `Tabs` gets undefined and settles the first page itself.
   */
  tabIndex?: TabIndex;
  /** The order of the web shop that was paid last. */
  paidOrder?: string | number;
}

/** The voucher shop, the user's own vouchers and favourites. */
export default function MainTalvekScreen({ tabIndex, paidOrder }: Props) {
  const t = useText();
  const navigation = useNavigation<Props>();
  // Decides both the header and the first page, so that the search form never stands over a web
  // shop, which takes no filter.
  const webShop = useScreenProps((props) => webShopOf(props.TalvekConfig));
  const [filter, setFilter] = useState(NO_FILTER);

  // The parameter follows the finger too, so that naming the same tab again is a change.
  const showTab = (index: TabIndex) => navigation.setParams({ tabIndex: index });
  // Showing the list belongs to the search: started from another tab, its results would otherwise
  // stay out of sight.
  const search = (wanted: Filter) => {
    setFilter(wanted);
    showTab(TABS.VoucherList);
  };

  // `paidOrder` is the web shop's key: another paid order mounts a new `WebShop` with fresh state,
  // while the same one keeps the shop as it stands.
  return (
    <View style={{ flex: 1 }}>
      <TalvekHeader>
        {webShop ? <TitleForm onTab={showTab} /> : <SearchForm filter={filter} onSearch={search} />}
      </TalvekHeader>
      <Tabs
        index={tabIndex}
        onChange={(name) => showTab(TABS[name as keyof typeof TABS])}
        pages={[
          {
            name: 'VoucherList',
            label: t('vouchers'),
            content: webShop ? (
              <WebShop key={paidOrder} site={webShop} hasPaid={paidOrder !== undefined} />
            ) : (
              <VoucherListScreen filter={filter} />
            ),
          },
          { name: 'MyVouchers', label: t('my_vouchers'), content: <MyVouchersScreen /> },
          { name: 'FavoriteVouchers', label: t('favorites'), content: <FavoriteVouchersScreen /> },
        ]}
      />
    </View>
  );
}
