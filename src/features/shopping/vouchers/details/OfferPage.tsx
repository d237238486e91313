/*
 * Shows an offer with a button that buys it and, where there are instalment terms, a second one
 * that opens the monthly purchase. Buying only prepares a payment and hands it to the confirmation
 * screen; the request itself goes out later, when that screen calls `sendData`. `onPaid` travels
 * along with it, so the caller that rendered this page gets to show the result.
 */
import { StyleSheet, View } from 'react-native';
import { MAKER } from '#/app/services/appConfig';
import { navigate } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import { ACTION_NAMES, ACTION_SUB_NAMES, recordAction } from '#/app/services/userActions';
import { anyAnswer, DISCOUNT_TYPES, openConfirmation, type Payment, sendPayment } from '#/features/transfers';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import type { VoucherLimitOffer } from '../limit/requests';
import { fetchOffer, purchaseOf, type VoucherOffer } from '../requests';
import { VoucherPage } from './VoucherPage';

export function OfferPage({
  offer,
  limitsData,
  onPaid,
}: {
  offer: VoucherOffer;
  limitsData?: VoucherLimitOffer;
  onPaid: () => void;
}) {
  const t = useText();
  const isLimitOff = useScreenProps(({ userDisabledModules }) => userDisabledModules.lbl_limits);
  // Only an explicit `false` counts as sold out: an offer that leaves the field undefined can
  // still be bought.
  const isSoldOut = offer.available_for_buy === false;

  const buy = () => {
    recordAction(ACTION_NAMES.TALVEK, ACTION_SUB_NAMES.INIT_PAYMENT_CLICK, offer.id);
    const payment: Payment & { talvekId: VoucherOffer['id'] } = {
      currency: 'PLN',
      amountOperation: offer.price,
      // Asks for the offer anew instead of reusing `offer.price`, which dates from when the page
      // was loaded. Gives undefined when no offer comes back.
      priceNow: async () => (await fetchOffer(offer.uuid))?.price,
      title: offer.title,
      recipient: MAKER,
      discountType: DISCOUNT_TYPES.TALVEK,
      talvekId: offer.id,
      sendData: (confirmation) => {
        recordAction(ACTION_NAMES.TALVEK, ACTION_SUB_NAMES.PAYMENT_CLICK, offer.id);
        // The purchase is spread first, so `isPaid` and `onPaid` win over any fields of the same
        // name in it. The promise isn't awaited here.
        void sendPayment(confirmation, { ...purchaseOf(offer), isPaid: anyAnswer, onPaid });
      },
    };
    openConfirmation('TalvekTransferConfirmation', payment);
  };

  return (
    <VoucherPage offer={offer} heart="heart">
      <View style={styles.buttons}>
        {limitsData && !isLimitOff && !isSoldOut && (
          <ButtonNext
            inverted
            label={t('purchase_by_monthly')}
            onPress={() => navigate('VoucherLimit', { shopData: offer, limitsData })}
            {...button}
          />
        )}
        <ButtonNext
          inverted
          label={t(isSoldOut ? 'voucher_sold_out' : 'buy_voucher')}
          disabled={isSoldOut}
          onPress={buy}
          {...button}
        />
      </View>
    </VoucherPage>
  );
}

const styles = StyleSheet.create({
  // Side by side where their words leave room for it.
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  button: { width: 'auto', flexGrow: 1, marginVertical: 0 },
  label: { fontSize: 15 },
});

/**
 * Has to stand below `styles`, which it reads as the module loads. `OfferPage` above may use it
 * because it reads it only when rendering.
 */
const button = { style: styles.button, textStyle: styles.label };
