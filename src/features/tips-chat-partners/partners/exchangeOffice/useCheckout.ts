import { useRef, useState } from 'react';
import { navigate, useFocus, useNavigation } from '#/app/services/navigation';
import { toast } from '#/app/services/notices';
import { useGuard } from '#/app/services/paymentGuard';
import type { Confirmation } from '#/features/transfers';
import { orderAt } from './checkout';
import { type ConfirmedOrder, payOrder } from './requests';

/** Watches the partner's page for an order, and has it paid: one in a visit. */
export function useCheckout(site: string, isTest: boolean, onInvalid: () => void) {
  const navigation = useNavigation();
  const [paidAt, setPaidAt] = useState<string>();
  // Phones tell an address several times, sooner than anything is drawn.
  const confirming = useGuard();
  useFocus(confirming.release);
  const isSent = useRef(false);

  const sendData = async (confirmation: Confirmation<ConfirmedOrder>) => {
    isSent.current = true;
    const { kind } = await payOrder(confirmation, isTest);
    if (kind === 'done') setPaidAt(confirmation.requestBody.urlCheckout);
    else isSent.current = false;
  };

  const watch = (address: string, { isLoading }: { isLoading: boolean }) => {
    if (isLoading || isSent.current || !navigation.isFocused()) return;
    const order = orderAt(site, address);
    if (order === 'invalid') return onInvalid();
    if (order === 'empty') return isTest ? toast('Error token is ') : undefined;
    if (order && confirming.take())
      navigate('OrvaneTransferConfirmation', { data: order, urlCheckout: address, sendData });
  };

  return { watch, /** The address of the checkout, once its order is paid. */ paidAt };
}
