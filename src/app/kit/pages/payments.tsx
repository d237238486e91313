import { Text, View } from 'react-native';
import { Documents } from '#/app/services/appConfig';
import { navigate } from '#/app/services/navigation';
import { DISCOUNT_TYPES } from '#/features/shopping';
import { hasSent, openConfirmation, openFinishing, sendPayment, TRANSFER_TYPES } from '#/features/transfers';
import { t } from '#/i18n';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { RegulationConsent } from '#/ui/forms/AgreementRow';
import { font, usePalette } from '#/ui/theme';
import type { KitPageProps } from '..';
import { Case } from '../Case';
import { startApp } from '../demoLogin';

const CARD = { id: 1, name: 'Księgarnia Zakładka', value: '50.00' };

/** Asks to confirm a gift card as the page of that card does. */
function buyGiftCard(): void {
  openConfirmation('EntertainmentTransferConfirmation', {
    currency: 'PLN',
    amountOperation: Number(CARD.value),
    title: `${t('top_ups__code')} ${CARD.name}`,
    recipient: 'Brellum',
    discountType: DISCOUNT_TYPES.CARD_SERVICES,
    agreements: [
      { content: <RegulationConsent url={Documents.RULE_GIFT_CARDS} />, value: 0 },
      { content: <RegulationConsent regulationContent={t('virtual_product_agreement')} />, value: 0 },
    ],
    sendData: (confirmation) =>
      void sendPayment(confirmation, {
        path: '/wallet/user-operations/send-transfer-to-cards-services',
        body: { cardServiceId: CARD.id },
        isPaid: hasSent,
        onPaid: ({ cardServiceStockId }) =>
          navigate('EntertainmentHistoryDetail', {
            justBought: true,
            couponId: cardServiceStockId,
            screenTitle: CARD.name,
          }),
      }),
  });
}

/** Asks to confirm a transfer to another demo user, with a donation, as the transfer form does. */
function sendMoney(): void {
  openConfirmation('Home_TransferConfirmation', {
    currency: 'PLN',
    amountOperation: 2.3,
    title: 'Lody',
    recipient: 'Piotr Zieliński',
    mobilePhone: '600100300',
    foundationName: 'Fundacja Ciepły Dom',
    foundationAmount: '0.12',
    type: TRANSFER_TYPES.TRANSFER,
    sendData: (confirmation) =>
      void sendPayment(confirmation, {
        path: '/wallet/user-operations/send-transfer-to-user-with-app',
        body: {
          currency: 'PLN',
          amountOperation: 2.3,
          mobilePhone: '600100300',
          title: 'Lody',
          receiverName: 'Piotr Zieliński',
          foundationId: 1,
          foundationAmount: '0.12',
        },
        isPaid: hasSent,
        onPaid: () => openFinishing('Home_TransferFinishing'),
      }),
  });
}

// Tests pay several times in one session.
Object.assign((globalThis as any).__zelvora, { buyGiftCard, sendMoney });

/** Payments in the whole app, for those who don't want to click their way there. */
export default function Payments({ openApp }: KitPageProps) {
  const { neutral } = usePalette();
  const open = async (pay: () => void) => {
    if (await startApp(openApp)) pay();
  };
  return (
    <Case title="Confirmation">
      <View style={{ gap: 8 }}>
        <PrimaryButton label="Buy a gift card" onPress={() => void open(buyGiftCard)} />
        <PrimaryButton label="Send money" onPress={() => void open(sendMoney)} />
        <Text style={[font(12), { color: neutral.infoGray }]}>
          Discount codes: TANIEJ (20 % off), MINUS5 (5 PLN off), GRATIS (free), ROZDAN, WYGASL
        </Text>
      </View>
    </Case>
  );
}
