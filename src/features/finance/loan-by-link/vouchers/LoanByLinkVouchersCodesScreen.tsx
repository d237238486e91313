/*
 * Lists the codes of one voucher offer and lets the user set the status of each. A pick in a row
 * goes up to the screen, which saves it and then patches the loaded list, so the list isn't asked
 * for again. The button below opens the form for a new code with the params of this screen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigate } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { useItems } from '#/ui/forms/Fields';
import { SelectField } from '#/ui/forms/SelectField';
import { Spinner } from '#/ui/Spinner';
import { usePalette } from '#/ui/theme';
import { LoanByLinkListRow } from '../LoanByLinkListRow';
import { AddButton, PanelList } from '../PanelList';
import { type InCompany } from '../panel';
import { type ShopVoucherCode, type ShopVoucherOffer, saveCodeStatus, useCodes } from '../requests';

export default function LoanByLinkVouchersCodesScreen(params: InCompany & { item: ShopVoucherOffer }) {
  const t = useText();
  const list = useCodes(params.item.id);
  // The list changes after a successful save; otherwise the row keeps its old status. With codes 7
  // and 8, mark(7, 'used') replaces 7 and leaves 8 as it was.
  async function mark(id: number, status: string) {
    if (await saveCodeStatus(id, status)) list.change((code) => (code.id === id ? { id, status } : code));
  }
  return (
    <>
      <PanelList
        list={list}
        emptyText={t('no_codes')}
        rowKey={({ id }) => id}
        renderRow={(code) => (
          <LoanByLinkVoucherCodeRow code={code} onSelect={(status) => mark(code.id, status)} />
        )}
      />
      <AddButton onPress={() => navigate('LoanByLinkAddVoucherCode', params)} />
    </>
  );
}

function LoanByLinkVoucherCodeRow({
  code,
  onSelect,
}: {
  code: ShopVoucherCode;
  onSelect: (status: string) => Promise<void>;
}) {
  const t = useText();
  const { primary } = usePalette();
  const items = useItems({ used: 'used', unused: 'unused' });
  // Kept per row, so one code being saved doesn't block the others.
  const [isBusy, setIsBusy] = useState(false);
  async function pick(status: string | null) {
    // The field reports a status that it doesn't know as none, which is no choice of the user.
    if (!status) return;
    // Until the save ends, a spinner stands in for the field, which keeps a second status from
    // being picked meanwhile.
    setIsBusy(true);
    await onSelect(status);
    setIsBusy(false);
  }
  return (
    <LoanByLinkListRow leftTop={String(code.id)}>
      <View style={styles.status}>
        {isBusy ? (
          <Spinner size={15} color={primary.main} />
        ) : (
          <SelectField
            aria-label={`${t('voucher_status')} ${code.id}`}
            labelPick={t('voucher_status')}
            items={items}
            selectedValue={code.status}
            onValueChange={pick}
          />
        )}
      </View>
    </LoanByLinkListRow>
  );
}

const styles = StyleSheet.create({ status: { width: '70%', alignItems: 'center' } });
