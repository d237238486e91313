import { useState } from 'react';
import { useFocus, useNavigation } from '#/app/services/navigation';
import { toastText } from '#/app/services/notices';
import { webAddress } from '#/app/services/openAddress';
import { holdPayment } from '#/app/services/paying';
import { useGuard } from '#/app/services/paymentGuard';
import { session } from '#/app/services/session';
import { useText } from '#/i18n';
import { EmbeddedPage } from '#/ui/EmbeddedPage';
import { InfoModal } from '#/ui/sheets/InfoModal';
import type { Id } from '../requests';
import { followOrder } from './followOrder';
import { resultAt } from './status';

/** PayPal's page for an order. Its address only tells that it has ended; what is paid, the order's screen asks. */
export default function GamesAndSoftwarePayPalScreen({ link = '', orderId }: { link?: string; orderId: Id }) {
  const t = useText();
  const navigation = useNavigation();
  const address = webAddress(link);
  const [isFailed, setIsFailed] = useState(!address);
  const once = useGuard();
  useFocus(holdPayment);
  // Who leaves before it has ended may have paid, and the shop would sell them the same once more.
  useFocus(() => () => {
    if (address && !once.isTaken() && session.isLoggedIn()) toastText('more__payment_unknown', 'long');
  });

  const follow = (present: string) => {
    const now = resultAt(present);
    // Pages report an address several times.
    if (!now || !once.take()) return;
    if (now === 'success') followOrder(navigation, { orderId });
    else setIsFailed(true);
  };

  return (
    <>
      {address ? <EmbeddedPage address={address} title="PayPal" onAddress={follow} /> : null}
      <InfoModal
        isSuccess={false}
        isVisible={isFailed}
        setIsVisible={setIsFailed}
        content={t('payment_create_failure')}
        onConfirm={navigation.popToTop}
      />
    </>
  );
}
