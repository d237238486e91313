/*
 * Offers a virtual card, shows the holder's name read-only, and hands the order to the shared
 * confirmation screen as a payment of zero. Once that is paid, the navigation is rebuilt with this
 * screen on top and `justBought` set. The screen then opens the success message, keeps the order
 * button disabled, and leads to the card list when the message is confirmed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Documents, MAKER } from '#/app/services/appConfig';
import { useNavigation } from '#/app/services/navigation';
import { session } from '#/app/services/session';
import { recordAction, recordEvent } from '#/app/services/userActions';
import { isOk, openConfirmation, sendPayment, TRANSFER_TYPES } from '#/features/transfers';
import { useText } from '#/i18n';
import { SectionLabel } from '#/ui/blocks/SectionLabel';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { RegulationConsent } from '#/ui/forms/AgreementRow';
import { FormPage } from '#/ui/forms/FormPage';
import { FormRadio } from '#/ui/forms/FormRadio';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { InfoModal } from '#/ui/sheets/InfoModal';
import { EDGE_COLOR } from '#/ui/theme';
import { CARD_ORDER } from './requests';

/**
 * Goes into the request and also into the recorded action, which becomes `OrderVIRTUALCardClick`.
 */
const CARD_TYPE = 'VIRTUAL';

/** Orders a virtual card and, opened anew with `justBought`, tells that it is there. */
export default function CreditCardAddScreen({ justBought = false }: { justBought?: boolean }) {
  const t = useText();
  const { navigate, reset } = useNavigation();
  // Read once, on the first render. The holder can be absent, and then the two name fields have no
  // value.
  const [holder] = useState(() => session.getPersonalData());
  // `justBought` only sets the starting value, so the message can be closed although the parameter
  // stays true.
  const [isTold, setIsTold] = useState(justBought);

  // Pressing the button orders nothing yet: it opens the confirmation, and the request is made in
  // `sendData`.
  const order = (): void => {
    recordAction('CARDS', 'InitOrderClick');
    openConfirmation('CreditCardTransferConfirmation', {
      currency: 'PLN',
      amountOperation: '0',
      title: t('credit_cards__virtual_card'),
      recipient: MAKER,
      type: TRANSFER_TYPES.ROZOZEDO,
      agreements: [{ content: <RegulationConsent url={Documents.RULE_CARDS} />, value: 0 }],
      sendData: async (confirmation) => {
        recordAction('CARDS', `Order${CARD_TYPE}CardClick`);
        const { kind } = await sendPayment(confirmation, {
          path: CARD_ORDER,
          body: { cardType: CARD_TYPE, currencyCode: 'PLN' },
          isPaid: isOk,
          // A reset, not a plain navigation, so that going back from the success message reaches
          // the card list and not the confirmation of an order already made.
          onPaid: () =>
            reset([{ name: 'CreditCard' }, { name: 'CreditCardAdd', params: { justBought: true } }]),
        });
        // Other outcomes leave no `card_order` event; the click above is recorded whatever comes
        // of it.
        if (kind === 'done') recordEvent('card_order');
      },
    });
  };

  // The label serves as the React key too, so the two texts have to differ.
  const names = [
    [t('first_name'), holder?.firstName],
    [t('last_name'), holder?.lastName],
  ];
  return (
    <FormPage>
      <Heading label={t('credit_card__card_type_choose')} />
      <FormRadio data={[{ value: CARD_TYPE, text: t('credit_card__virtual') }]} value={CARD_TYPE} />
      <Heading label={t('credit_card__form')} />
      {names.map(([label, name]) => (
        <FormTextInput key={label} label={label} placeholder={label} value={name} editable={false} />
      ))}
      <ButtonNext inverted label={t('order')} disabled={justBought} onPress={order} />
      <InfoModal
        isVisible={isTold}
        setIsVisible={setIsTold}
        content={t('credit_card__create_success')}
        onConfirm={() => navigate('CreditCard')}
      />
    </FormPage>
  );
}

const Heading = ({ label }: { label: string }) => (
  <View style={styles.heading}>
    <SectionLabel label={label} />
  </View>
);

const styles = StyleSheet.create({
  heading: { marginBottom: 8, borderBottomWidth: 1, borderColor: EDGE_COLOR },
});
