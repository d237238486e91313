/*
 * Presents one gift card and takes its purchase from the button to the paid card. `buy` opens the
 * confirmation screen with the price, the recipient and two agreements, and hands it `pay` as the
 * step that sends the data. `pay` posts the purchase, and once it is paid the navigation is reset
 * to the bought card. The offer comes whole from the caller, so nothing is loaded to show the
 * page.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Documents, MAKER } from '#/app/services/appConfig';
import { sumText } from '#/app/services/money';
import { useNavigation } from '#/app/services/navigation';
import { ACTION_NAMES, ACTION_SUB_NAMES, recordAction } from '#/app/services/userActions';
import {
  type Confirmation,
  DISCOUNT_TYPES,
  hasSent,
  openConfirmation,
  sendPayment,
} from '#/features/transfers';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { ImageHeader } from '#/ui/cards/ImageHeader';
import { RegulationConsent } from '#/ui/forms/AgreementRow';
import { FIXED_FOOT } from '#/ui/insets';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, usePalette } from '#/ui/theme';
import { fetchPrice, type GiftCardOffer, PURCHASE, type Purchase } from './requests';

/** One gift card, and its purchase. */
export default function EntertainmentDetailScreen({ item }: { item: GiftCardOffer; screenTitle?: string }) {
  const t = useText();
  const { reset } = useNavigation();
  const { neutral } = usePalette();

  // Called with what the confirmation screen has gathered, not from this page directly. The click
  // is recorded before sending, so it counts attempts and not only payments that succeed.
  const pay = (confirmation: Confirmation) => {
    recordAction(ACTION_NAMES.ENTERTAINMENT, ACTION_SUB_NAMES.PAYMENT_CLICK, item.id);
    void sendPayment(confirmation, {
      path: PURCHASE,
      body: { cardServiceId: item.id },
      isPaid: hasSent,
      // The answer's id is that of the bought card, not of the offer, which is why it is passed on
      // as `couponId`. The reset leaves the gift card list beneath the new screen, so going back
      // does not return to a purchase already made. `justBought` makes that screen open with its
      // success message.
      onPaid: ({ cardServiceStockId: couponId }: Purchase) =>
        reset([
          { name: 'Entertainment' },
          {
            name: 'EntertainmentHistoryDetail',
            params: { justBought: true, couponId, screenTitle: item.name },
          },
        ]),
    });
  };

  // Opens the confirmation only; no payment is sent until it calls `sendData`.
  const buy = () => {
    recordAction(ACTION_NAMES.ENTERTAINMENT, ACTION_SUB_NAMES.INIT_PAYMENT_CLICK, item.id);
    openConfirmation('EntertainmentTransferConfirmation', {
      currency: 'PLN',
      amountOperation: item.value,
      // `item.value` may have aged since the list was loaded, so the price can be asked for
      // afresh. The result is undefined if the request fails or the card is no longer listed.
      priceNow: () => fetchPrice(item.id),
      title: `${t('top_ups__code')} ${item.name}`,
      recipient: MAKER,
      discountType: DISCOUNT_TYPES.CARD_SERVICES,
      agreements: [
        { content: <RegulationConsent url={Documents.RULE_GIFT_CARDS} />, value: 0 },
        { content: <RegulationConsent regulationContent={t('virtual_product_agreement')} />, value: 0 },
      ],
      sendData: pay,
    });
  };

  return (
    <>
      <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
        <ImageHeader
          imageUrl={item.thumb_url}
          label={item.name}
          labelFontSize={20}
          descriptionData={[sumText(item.value, item.currency)]}
          descriptionFontSize={20}
        />
        <Text role="heading" aria-level={2} style={[styles.heading, { color: neutral.darkGray }]}>
          {t('description')}
        </Text>
        <Text style={[styles.description, { color: neutral.darkGray }]}>{item.description}</Text>
        <Text style={[font(10), { color: neutral.infoGray }]}>{t('top_ups__clause')}</Text>
      </ScrollView>
      <View style={FIXED_FOOT}>
        <ButtonNext inverted label={t('buy_now')} onPress={buy} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingHorizontal: 20 },
  heading: { ...font(20, 'medium'), paddingVertical: 8, borderBottomWidth: 1, borderColor: EDGE_COLOR },
  description: { ...font(14), flexGrow: 1, paddingVertical: 12 },
});
