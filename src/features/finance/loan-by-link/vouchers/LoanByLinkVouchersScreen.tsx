/*
 * Lists a shop's voucher offers with a search. What is typed goes through useSearch, and the
 * phrase that comes back selects the offers to load. The rights in the shop params decide which
 * actions appear, and those params are passed on to the next screen.
 */
import { StyleSheet } from 'react-native';
import { navigate } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { font } from '#/ui/theme';
import { LoanByLinkListRow } from '../LoanByLinkListRow';
import { AddButton, PanelList, useSearch } from '../PanelList';
import { type InCompany, may } from '../panel';
import { type ShopVoucherOffer, useOffers } from '../requests';

export default function LoanByLinkVouchersScreen(shop: InCompany) {
  const t = useText();
  const { phrase, setTyped } = useSearch();
  const list = useOffers(shop.shopUuid, phrase);
  return (
    <>
      <PanelList
        list={list}
        onSearch={setTyped}
        emptyText={t('no_vouchers')}
        rowKey={({ uuid }) => uuid}
        renderRow={(item) => <LoanByLinkVoucherRow shop={shop} item={item} />}
      />
      {may(shop, 'TALVEK_ADD') && <AddButton onPress={() => navigate('LoanByLinkAddVoucher', shop)} />}
    </>
  );
}

/**
 * Without TALVEK_SHOW the row gets no press handler and so doesn't open the details. The button
 * needs TALVEK_ADD and sends the item without isEdit, so the form starts from this offer without
 * being told to edit it.
 */
function LoanByLinkVoucherRow({ shop, item }: { shop: InCompany; item: ShopVoucherOffer }) {
  const t = useText();
  return (
    <LoanByLinkListRow
      leftTop={item.title}
      leftBottom={item.value_formatted}
      onPress={
        may(shop, 'TALVEK_SHOW') ? () => navigate('LoanByLinkVouchersDetail', { ...shop, item }) : undefined
      }
    >
      {may(shop, 'TALVEK_ADD') && (
        <PrimaryButton
          inverted
          label={t('create_similar')}
          onPress={() => navigate('LoanByLinkAddVoucher', { ...shop, item })}
          style={styles.similar}
          labelStyle={font(10, 'semiBold')}
        />
      )}
    </LoanByLinkListRow>
  );
}

const styles = StyleSheet.create({ similar: { maxWidth: '40%', paddingHorizontal: 14 } });
