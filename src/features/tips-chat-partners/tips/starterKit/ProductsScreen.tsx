/*
 * Loads the starter kit's groups, draws a card for each and places the order. The answers to both
 * agreements are held here, outside the loaded content, and `order` sends them along when the
 * button saves. A saved order leads on to `MainDovrin`. A refused one either opens the modal that
 * leads to the company's data or is reported in general words.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { Form } from '#/app/services/changes';
import { useNavigation } from '#/app/services/navigation';
import { ACTION_NAMES, recordAction } from '#/app/services/userActions';
import { useText } from '#/i18n';
import { AgreementRow } from '#/ui/forms/AgreementRow';
import { FormPage } from '#/ui/forms/FormPage';
import { SaveButton } from '#/ui/forms/SaveButton';
import { ListIndicator } from '#/ui/ListIndicator';
import { Loaded } from '#/ui/Loaded';
import { ConfirmModal } from '#/ui/sheets/ConfirmModal';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, usePalette } from '#/ui/theme';
import { fetchStarterKit, INCOMPLETE, orderStarterKit, sayWentWrong } from '../requests';
import { ProductGroupCard } from './ProductGroupCard';

export default function ProductsScreen({ companyId }: { companyId: number }) {
  const t = useText();
  const { neutral } = usePalette();
  const { navigate } = useNavigation();
  // The two agreements are separate: changing one leaves the other as it was, and both go with the
  // order as they stand.
  const [hasLeaflets, setHasLeaflets] = useState(false);
  const [wantsNone, setWantsNone] = useState(false);
  // Set by a refusal and handed to the modal together with its setter, so the modal can put it
  // back.
  const [needsAddress, setNeedsAddress] = useState(false);

  // Made anew with each drawing, so it sends the answers that are on the screen. The press is
  // recorded before the request starts, which means that refused orders are recorded too.
  const order = (form: Form) => {
    recordAction(ACTION_NAMES.TWIRLO, 'PlaceOrder');
    return orderStarterKit(form, companyId, { hasLeaflets, wantsNone });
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
            onSaved={() => navigate('MainDovrin', { companyId })}
            onRefused={({ code }) => {
              // Only `INCOMPLETE` is something the user can mend from here. With any other code
              // the modal stays shut, and the button gets whatever `sayWentWrong` returns.
              if (code !== INCOMPLETE) return sayWentWrong();
              // The order isn't repeated here. Confirming the modal opens `CompanyInfo` with
              // `order: true`, so that screen is told that an order was the reason for coming.
              setNeedsAddress(true);
              return t('complete_company_data_to_order');
            }}
          />
          <ConfirmModal
            isVisible={needsAddress}
            setIsVisible={setNeedsAddress}
            label={t('complete_company_data_to_order')}
            onConfirm={() => navigate('CompanyInfo', { companyId, order: true })}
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
