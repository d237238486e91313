import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { tellOpener, useNavigation } from '#/app/services/navigation';
import { ACTION_NAMES, recordAction } from '#/app/services/userActions';
import { useText } from '#/i18n';
import { AgreementRow } from '#/ui/forms/AgreementRow';
import { FormPage } from '#/ui/forms/FormPage';
import { ListIndicator } from '#/ui/ListIndicator';
import { Loaded } from '#/ui/Loaded';
import { ConfirmModal } from '#/ui/sheets/ConfirmModal';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, usePalette } from '#/ui/theme';
import { fetchStarterKit, orderStarterKit, type TipsCompany } from '../requests';
import { refreshed } from '../rules';
import { SaveButton } from '../SaveButton';
import { ProductGroupCard } from './ProductGroupCard';

export default function ProductsScreen({
  companyId,
  companyData,
}: {
  companyId: number;
  companyData: TipsCompany;
}) {
  const t = useText();
  const { neutral } = usePalette();
  const { navigate, state } = useNavigation();
  const [hasLeaflets, setHasLeaflets] = useState(false);
  const [wantsNone, setWantsNone] = useState(false);
  const [needsAddress, setNeedsAddress] = useState(false);
  const [panelsRecord] = useState(companyData);

  // Who saves the address and then orders nothing must not find the old one in the panel.
  useEffect(() => {
    if (companyData !== panelsRecord) tellOpener(state.key, refreshed({ companyId }));
  }, [companyData, panelsRecord, companyId, state.key]);

  const order = async () => {
    recordAction(ACTION_NAMES.TWIRLO, 'PlaceOrder');
    const outcome = await orderStarterKit(companyId, { hasLeaflets, wantsNone });
    setNeedsAddress(outcome === 'noAddress');
    return outcome === 'ordered';
  };

  return (
    <Loaded load={fetchStarterKit} waiting={<ListIndicator />} failureText={t('something_was_wrong')}>
      {(groups) => (
        <FormPage contentContainerStyle={{ paddingTop: 15 }}>
          {groups.map((group, index) => (
            <ProductGroupCard key={group.name} group={group} index={index} />
          ))}
          <Text style={[styles.note, { color: neutral.darkGray }]}>
            {t('make_sure_you_added_all_workers')}
          </Text>
          <AgreementRow
            content={t('my_company_received_flyers')}
            value={hasLeaflets}
            onChangeValue={setHasLeaflets}
          />
          <AgreementRow
            content={t('dont_want_to_get_flyer')}
            value={wantsNone}
            onChangeValue={setWantsNone}
          />
          <SaveButton
            label={t('order')}
            save={order}
            success={{
              label: t('order_successfully_placed__label'),
              content: t('order_successfully_placed__content'),
            }}
            onSaved={() => navigate('MainDovrin', refreshed({ companyId }))}
          />
          <ConfirmModal
            isVisible={needsAddress}
            setIsVisible={setNeedsAddress}
            label={t('complete_company_data_to_order')}
            onConfirm={() => navigate('CompanyInfo', { companyId, companyData, order: true })}
          />
        </FormPage>
      )}
    </Loaded>
  );
}

const styles = StyleSheet.create({
  note: {
    ...font(14, 'medium'),
    marginTop: 5,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderColor: EDGE_COLOR,
  },
});
