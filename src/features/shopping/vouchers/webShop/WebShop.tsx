/*
 * Runs the shop's site in the in-app browser and follows its navigation. On a page that waits for
 * a payment it fetches the sum and opens the confirmation screen, or shows an error when there is
 * none to be had. Once an order is paid, a result is laid over the site and its button leads to
 * the bought vouchers.
 */
import { useRef, useState } from 'react';
import { isOpen, useNavigation } from '#/app/services/navigation';
import { session } from '#/app/services/session';
import { getCurrentLanguage, useText } from '#/i18n';
import { ConfirmModal } from '#/ui/sheets/ConfirmModal';
import { InAppBrowser, type NavigationState } from '../../browser/InAppBrowser';
import { VoucherResultModal } from '../VoucherResultModal';
import { returnToShop, TABS } from '../ways';
import { startAddress, waitingOrder } from './addresses';
import { fetchPayment } from './requests';

/** The voucher service's own site. When it waits for a payment, the wallet asks the user for it. */
export function WebShop({ site, hasPaid }: { site: string; hasPaid: boolean }) {
  const t = useText();
  const navigation = useNavigation();
  // Held in state, so the address stays that of the first render even if the session or the
  // language changes.
  const [start] = useState(() => {
    const { email, uuid } = session.getData() ?? {};
    return startAddress(site, {
      lang: getCurrentLanguage(),
      email: email ?? '',
      user_uuid: uuid ?? session.getUuid(),
    });
  });
  const [isFailed, setIsFailed] = useState(false);
  // A ref, because a call still waiting for its answer must see what later calls have written.
  const latest = useRef<string>(undefined);

  const follow = async (place: NavigationState) => {
    // Written before the early return, so a page without an order clears it. If a1 is being
    // fetched and the user moves on, the value is no longer a1 and the late answer is dropped.
    const order = (latest.current = waitingOrder(site, place));
    if (!order) return;
    const data = await fetchPayment(order);
    // Meanwhile the user may have gone on, or be paying already.
    if (latest.current !== order || !navigation.isFocused() || isOpen('VoucherTransferConfirmation')) return;
    if (data) navigation.navigate('VoucherTransferConfirmation', { data });
    else setIsFailed(true);
  };

  return (
    <>
      <InAppBrowser url={start} hideUrl onExternalNavigationChange={follow} />
      {hasPaid && <VoucherResultModal result="ok" buttonClicked={() => returnToShop(TABS.MyVouchers)} />}
      <ConfirmModal
        isVisible={isFailed}
        setIsVisible={setIsFailed}
        label={t('error_occured')}
        content={t('data_processing_error')}
        onConfirmLabel="OK"
        hideCancelButton
      />
    </>
  );
}
