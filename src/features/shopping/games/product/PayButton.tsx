/*
 * Takes a press to an order, by PayPal or from the wallet. The wallet way goes through a
 * confirmation screen, which can look the price up anew, while PayPal places the order at once.
 * Both send what `orderRequest` builds and end in `followOrder`, which opens the payment page or
 * the order.
 */
import { useRef } from 'react';
import { Documents, MAKER } from '#/app/services/appConfig';
import { isAmount } from '#/app/services/money';
import { useNavigation } from '#/app/services/navigation';
import { showFailure } from '#/app/services/notices';
import { useScreenProps } from '#/app/services/screenProps';
import { ACTION_SUB_NAMES, recordAction } from '#/app/services/userActions';
import { useSave } from '#/app/services/useSave';
import {
  type Confirmation,
  DISCOUNT_TYPES,
  handleErrorCodes,
  openConfirmation,
  sendPayment,
} from '#/features/transfers';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { RegulationConsent } from '#/ui/forms/AgreementRow';
import { followOrder } from '../orders/followOrder';
import { fetchProduct, type GameProduct, orderByPayPal, orderRequest, type PlacedOrder } from '../requests';

/** Buys the product: by PayPal, or from the wallet where the operator has switched that off. */
export function PayButton({ product }: { product: GameProduct }) {
  const t = useText();
  const navigation = useNavigation();
  const isFromWallet = useScreenProps((props) => props.userDisabledModules.paypal_games);
  const [isBusy, save] = useSave();

  const record = (step: string) => recordAction('GAMES_AND_SOFTWARE', step, product.productId);

  /** As it was when its price was looked at last: the order names that price. */
  const latest = useRef(product);

  // Reads `latest` when the user confirms, not when the screen is drawn. If the page showed 50 and
  // `priceNow` has since found 55, the order names 55.
  const sendData = (confirmation: Confirmation) => {
    record(ACTION_SUB_NAMES.PAYMENT_CLICK);
    void sendPayment(confirmation, {
      ...orderRequest(latest.current),
      // The order's number is the sign that it was placed; a `payment_link` beside it tells that
      // the money is still to be paid elsewhere.
      isPaid: (body: { data: PlacedOrder }) => Boolean(body?.data?.orderId),
      isPaidElsewhere: (body) => Boolean(body.data.payment_link),
      onPaid: (body) => followOrder(navigation, body.data),
    });
  };

  const payFromWallet = () =>
    openConfirmation('GamesAndSoftwareTransferConfirmation', {
      currency: 'PLN',
      amountOperation: product.ourPrice,
      // Keeps the whole product and not just its price, because the order also carries the
      // marketplace's `price`, which must belong to the same lookup. When nothing is found,
      // `latest` stays as it was and the answer is undefined.
      priceNow: async () => {
        const found = await fetchProduct(product.productId);
        if (found) latest.current = found;
        return found?.ourPrice;
      },
      title: product.name,
      recipient: MAKER,
      agreements: [
        <RegulationConsent key="terms" url={Documents.RULE_GAMES} />,
        <RegulationConsent key="withdrawal" regulationContent={t('virtual_product_agreement')} />,
      ].map((content) => ({ content, value: 0, required: true })),
      discountType: DISCOUNT_TYPES.GAMES_AND_SOFTWARE,
      sendData,
    });

  const payByPayPal = () => {
    record(ACTION_SUB_NAMES.PAYMENT_CLICK);
    return save(
      (form) => orderByPayPal(form, product),
      ({ data }) => {
        // Who has left isn't fetched back: the order waits in the history.
        if (navigation.isFocused()) followOrder(navigation, data);
      },
      ({ code }) => showFailure(handleErrorCodes(code)),
    );
  };

  return (
    <ButtonNext
      inverted
      label={t(isFromWallet ? 'go_to_payment' : 'pay_with_paypal')}
      disabled={!isAmount(product.ourPrice, 0)}
      isLoading={isBusy}
      onPress={() => {
        // Recorded on both ways. The payment click follows at once with PayPal, but from the
        // wallet only after the confirmation.
        record(ACTION_SUB_NAMES.INIT_PAYMENT_CLICK);
        if (isFromWallet) payFromWallet();
        else void payByPayPal();
      }}
    />
  );
}
