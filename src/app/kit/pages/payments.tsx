import { hasSent, openConfirmation, openFinishing, sendPayment, TRANSFER_TYPES } from '#/features/transfers';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import type { KitPageProps } from '..';
import { Case } from '../Case';
import { startApp } from '../demoLogin';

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

/** Payments in the whole app, for those who don't want to click their way there. */
export default function Payments({ openApp }: KitPageProps) {
  const open = async () => {
    if (await startApp(openApp)) sendMoney();
  };
  return (
    <Case title="Confirmation">
      <PrimaryButton label="Send money" onPress={() => void open()} />
    </Case>
  );
}
