/*
 * Shows what is to be paid, takes consents and a discount code, and pays through `usePayment`,
 * which keeps the lock, the error and the waiting. A press goes from `onConfirm` to
 * `paying.confirm`, back into the local `sendData`, and from there to the caller's
 * `payment.sendData`. The summary is derived on every render from `amount` and the code, so the
 * card, the payment's name and the button agree.
 */
import { useEffect, useRef, useState } from 'react';
import { clock } from '#/app/services/clock';
import { readOrNothing } from '#/app/services/dataSource';
import { moneyText, readMoney } from '#/app/services/money';
import { preload } from '#/app/services/navigation';
import { failureText } from '#/app/services/notices';
import { useText } from '#/i18n';
import { AgreementRow } from '#/ui/forms/AgreementRow';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import DiscountCode from '../discounts/DiscountCode';
import { ConfirmationPage } from './ConfirmationPage';
import type { Confirmation, Payment } from './contract';
import { Failure } from './Failure';
import { SummaryCard } from './SummaryCard';
import { refuse } from './sendPayment';
import { type Discount, nameOf, summaryOf } from './summary';
import { usePayment } from './usePayment';

/** The one place where money is let go: what it is, for whom, and a button that pays once. */
export default function TransferConfirmationScreen(payment: Payment) {
  const t = useText();
  const { neutral } = usePalette();

  const [agreements, setAgreements] = useState(payment.agreements ?? []);
  // Leaving out `required` makes a consent compulsory: `{ value: 0 }` blocks, `{ value: 0,
  // required: false }` doesn't, and an empty list lets the user pay.
  const isAgreed = agreements.every(({ value, required }) => value || required === false);

  // An empty id stands for no code; `price` is then ignored, so clearing the id alone brings the
  // full amount back.
  const [codeId, setCodeId] = useState<Discount['id']>('');
  const [price, setPrice] = useState<Discount['price']>(0);
  const [isChecking, setIsChecking] = useState(false);
  /** A press on "confirm" right after one on the code must not pay the old price. */
  const checking = useRef(false);

  const [amount, setAmount] = useState(payment.amountOperation);
  const summary = summaryOf(
    { ...payment, amountOperation: amount },
    codeId === '' ? undefined : { id: codeId, price },
  );
  const sendData = async (confirmation: Confirmation) => {
    // Without `priceNow` nothing is awaited, so the request leaves synchronously within the press,
    // as the contract of `sendData` asks.
    if (payment.priceNow) {
      const latest = readMoney(await readOrNothing(payment.priceNow));
      // Nothing has been sent yet, so this can be a refusal that unlocks the button, and not an
      // unknown outcome.
      if (latest === null) return refuse(confirmation, failureText());
      if (latest !== readMoney(amount)) {
        // Say 50 was shown and 55 comes back: the card changes to 55, nothing is sent, and the
        // next press compares 55 with a fresh answer.
        setAmount(moneyText(latest));
        // It counted for the old price.
        setCodeId('');
        return refuse(confirmation, t('more__price_changed'));
      }
    }
    payment.sendData(confirmation);
  };
  const paying = usePayment({
    sendData: (confirmation) => void sendData(confirmation),
    name: [nameOf(summary), payment.detail].filter(Boolean).join(' · '),
    linkedOrder: payment.linkedOrder,
  });

  const { validUntil } = payment;
  const [isOver, setIsOver] = useState(false);
  // What `clock.after` returns is the effect's cleanup, run when `validUntil` changes or the
  // screen goes. Without a `validUntil` no timer starts and `isOver` stays false.
  useEffect(
    () => (validUntil ? clock.after(validUntil - clock.now(), () => setIsOver(true)) : undefined),
    [validUntil],
  );

  // Without a network it could not be fetched any more.
  useEffect(() => preload('TransferFinishing'), []);

  return (
    <ConfirmationPage
      state={paying}
      isReady={isAgreed && !isChecking && !isOver && summary.total !== ''}
      hint={isAgreed ? undefined : t('accept_required_consents')}
      onConfirm={() => {
        if (!checking.current) paying.confirm(codeId === '' ? {} : { discount_code_id: codeId });
      }}
    >
      <SummaryCard {...summary} />
      {summary.total === '' && <Failure>{t('the_service_is_temporarily_unavailable')}</Failure>}
      {isOver && !paying.isLocked && <Failure>{t('more__ticket_time_over')}</Failure>}
      {payment.linkedOrder !== undefined && (
        <Text style={[font(14, 'medium'), { color: neutral.darkGray, textAlign: 'center' }]}>
          {t('more__payment_from_link')}
        </Text>
      )}
      {payment.discountType && (
        <DiscountCode
          operationType={payment.discountType}
          originalPrice={amount}
          setDiscountCodeId={(id) => {
            // Within this call `codeId` is still the one last rendered, so the comparison below
            // tells a new code from a repeated one.
            setCodeId(id);
            // A new price begins the field anew, and its own notice stays.
            if (id !== codeId) paying.forgetRefusal();
          }}
          setDiscountPrice={setPrice}
          setIsLoading={(isLoading) => {
            // The ref changes at once, the state only with the next render: `onConfirm` reads the
            // ref, `isReady` the state.
            checking.current = isLoading;
            setIsChecking(isLoading);
          }}
          isDisabled={paying.isLocked}
        />
      )}
      {agreements.map((agreement, index) => (
        <AgreementRow
          key={index}
          content={agreement.content}
          value={agreement.value}
          required={agreement.required !== false}
          onChangeValue={(value) =>
            setAgreements(agreements.map((one) => (one === agreement ? { ...one, value } : one)))
          }
        />
      ))}
    </ConfirmationPage>
  );
}
