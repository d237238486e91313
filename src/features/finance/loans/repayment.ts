/*
 * Chains the three screens of a repayment by handing each step to the one before as a callback.
 * The form gets `confirm`, which opens the confirmation with the amount, and the confirmation gets
 * `sendData`, which sends the payment. The finishing screen is opened from the payment's `onPaid`.
 */
import { MAKER } from '#/app/services/appConfig';
import { navigate } from '#/app/services/navigation';
import { ACTION_SUB_NAMES, recordAction } from '#/app/services/userActions';
import { anyAnswer, openConfirmation, openFinishing, sendPayment } from '#/features/transfers';
import type { Amount } from './requests';

/** A repayment stays in the stack where it began. */
const ROUTES = {
  loan: ['HomeLoanPayment', 'LoanTransferConfirmation', 'LoanTransferFinishing'],
  limit: ['LimitsPayment', 'LimitsTransferConfirmation', 'LimitsTransferFinishing'],
} as const;

/** Leads through the form, which suggests the instalment, and the confirmation to the end. */
export function startRepayment(
  of: keyof typeof ROUTES,
  { installment, title, path, body }: { installment: Amount; title: string; path: string; body?: object },
): void {
  // Taken by position, so each entry of ROUTES must keep the order form, confirmation, finishing.
  const [form, confirmation, finishing] = ROUTES[of];
  const confirm = (amountOperation: string) => {
    recordAction('LOAN', ACTION_SUB_NAMES.INIT_PAYMENT_CLICK);
    openConfirmation(confirmation, {
      currency: 'PLN',
      amountOperation,
      title,
      recipient: MAKER,
      sendData: (asked) => {
        recordAction('LOAN', ACTION_SUB_NAMES.PAYMENT_CLICK);
        // The amount and currency are spread after the caller's `body`, so they win over fields of
        // the same name there.
        void sendPayment(asked, {
          path,
          body: { ...body, amountOperation, currency: 'PLN' },
          isPaid: anyAnswer,
          onPaid: () => openFinishing(finishing),
        });
      },
    });
  };
  navigate(form, { installment, title, onPress: confirm });
}
