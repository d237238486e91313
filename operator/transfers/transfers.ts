/*
 * Serves the app's calls for sending money to another user or a bank account, asking for money,
 * and answering or cancelling what is open. Each handler turns the checked body into a Payment or
 * finds the caller's own operation, then leaves the booking and limits to the shared payment code.
 * Refusals travel as thrown errors, so a handler that reaches its return has done its work.
 */
import { z } from 'zod';
import { donationTo, foundationById } from '../giving/donations';
import { ownOperation } from '../home/operations';
import { fullPhone } from '../onboarding/countries';
import { bankAccount } from '../shared/accounts';
import { language, money, type Operator, Refusal, wrongField } from '../shared/http';
import { type Cents, LackOfFunds, moneyText } from '../shared/ledger';
import { sendSms, tellReceiver } from '../shared/messages';
import { CANNOT_PAY_NOW, cancelPayment, request, requireVerified } from '../shared/operations';
import { answerRequest, HIGHEST_PAYMENT, PAYMENT_LIMIT, type Payment, pay } from '../shared/payments';
import { type Account, accountByPhone, fullName, isInUse } from '../shared/state';

const NO_FUNDS_TO_ACCEPT = 1053;

/** What the sender has added to the transfer, if anything. */
function donationsOf({
  foundationId,
  foundationAmount,
}: {
  foundationId?: number;
  foundationAmount?: Cents;
}): Payment[] {
  // With no amount, or zero, there is no donation and the foundation's id is not even looked at.
  if (!foundationAmount) return [];
  const foundation = foundationById(foundationId);
  if (!foundation) throw wrongField('foundationId');
  // The title comes after the spread so that it replaces any title donationTo gives.
  return [{ ...donationTo(foundation, foundationAmount), title: 'Darowizna przy przelewie' }];
}

/** Sending money, and asking for it. */
export function transfers(operator: Operator) {
  const { state, service } = operator;
  const main = service('laravel-wallet');

  // Fields that both kinds of transfer share. The title is trimmed before its length is checked,
  // so one of blanks alone is refused.
  const line = {
    currency: z.string().length(3).nullish(),
    amountOperation: money.refine((amount) => amount > 0),
    title: z.string().trim().min(1).max(200),
    receiverName: z.string().max(50).nullish(),
    foundationId: z.coerce.number().optional(),
    foundationAmount: money.optional(),
  };

  const receiverByPhone = (account: Account, mobilePhone: string) => {
    const receiver = accountByPhone(state, fullPhone(mobilePhone, account));
    // An unknown number, the caller's own and an account not in use all get the same refusal, so
    // the answer does not tell which it was.
    if (!receiver || receiver === account || !isInUse(receiver)) throw new Refusal(CANNOT_PAY_NOW);
    return receiver;
  };

  const toUser = z.object({ ...line, mobilePhone: z.string() });

  main.user('/wallet/user-operations/send-transfer-to-user-with-app', toUser, ({ account, body }) => {
    const transfer: Payment = {
      type: 'outgoingTransferWithApp',
      to: receiverByPhone(account, body.mobilePhone),
      amount: body.amountOperation,
      currency: body.currency ?? 'PLN',
      title: body.title,
    };
    // The donation goes into the same call as the transfer, so the limits count their sum: 7999.00
    // with a donation of 1.01 is refused as 8000.01.
    pay(operator, account, transfer, ...donationsOf(body));
    return { sent: true };
  });

  main.user('/wallet/user-operations/send-transfer-request-to-user-with-app', toUser, ({ account, body }) => {
    requireVerified(account);
    // Asking moves no money and so does not pass through pay; the highest single payment is
    // therefore checked here. An amount equal to it is still allowed.
    if (body.amountOperation > HIGHEST_PAYMENT) throw new Refusal(PAYMENT_LIMIT);
    const asked = receiverByPhone(account, body.mobilePhone);
    const { received } = request(operator, account, asked, {
      amount: body.amountOperation,
      currency: body.currency ?? 'PLN',
      title: body.title,
    });
    tellReceiver(operator, asked, received);
    return { sent: true };
  });

  const toAccount = z.object({
    ...line,
    accountNumber: bankAccount,
    receiverAddress: z.string().max(100).nullish(),
    sendBy: z.literal('accountNumber').optional(),
    mobilePhone: z.string().nullish(),
    email: z.string().nullish(),
  });

  main.user('/wallet/user-operations/send-transfer-any-with-sms', toAccount, ({ account, body, context }) => {
    const currency = body.currency ?? 'PLN';
    const { accountNumber, amountOperation: amount, title, mobilePhone } = body;
    const transfer: Payment = {
      type: body.sendBy ? 'outgoingTransferWithOutApp' : 'outgoingTransferAny',
      // A wallet has a bank account number too, and then the money stays here.
      to: state.accounts.find((one) => one.accountNumber === accountNumber) ?? 'bank',
      receivedAs: 'incomingTransferAny',
      receiver: {
        name: body.receiverName ?? undefined,
        address: body.receiverAddress ?? undefined,
        accountNumber,
        mobilePhone: mobilePhone ?? undefined,
      },
      amount,
      currency,
      title,
    };
    pay(operator, account, transfer, ...donationsOf(body));
    // Comes after pay, so a refused transfer sends no message. The number needs seven digits once
    // all else is stripped: 600 100 200 passes as 600100200, while 12-34 does not. Without such a
    // number the transfer still succeeds, just silently.
    if (body.sendBy && mobilePhone && /\d{7}/.test(mobilePhone.replace(/\D/g, ''))) {
      // The sum and the text follow the language of the sender's call; nothing here tells the
      // receiver's.
      const sum = moneyText(amount, currency, language(context));
      const text = {
        pl: `${fullName(account)} wysyła Ci ${sum} z aplikacji Zelvora. Pieniądze idą na Twoje konto w banku.`,
        en: `${fullName(account)} is sending you ${sum} with Zelvora. The money is on its way to your bank account.`,
      };
      sendSms(operator, mobilePhone.replace(/\D/g, ''), text[language(context)]);
    }
    return { sent: true };
  });

  const byUuid = z.object({ uuid: z.string() });

  main.user(
    '/wallet/user-operations/accept-transfer-request-to-user-with-app',
    byUuid,
    ({ account, body }) => {
      const operation = ownOperation(operator, account, body);
      // Only the record of the one who is asked can be accepted. The asker owns one too, of the
      // outgoing type, and is stopped here.
      if (operation.type !== 'incomingTransferRequestWithApp') throw new Refusal(CANNOT_PAY_NOW);
      try {
        answerRequest(operator, operation, 'accepted');
      } catch (error) {
        // Gives a lack of money its own code for this route; other errors go on unchanged.
        throw error instanceof LackOfFunds ? new Refusal(NO_FUNDS_TO_ACCEPT) : error;
      }
      return { status: 'ok' };
    },
  );

  main.user(
    '/wallet/user-operations/reject-transfer-request-to-user-with-app',
    byUuid,
    ({ account, body }) => {
      const operation = ownOperation(operator, account, body);
      // Both sides use this route: the asker withdraws the request, which ends as canceled, and
      // the one asked turns it down, which ends as rejected.
      const isOwn = operation.type === 'outgoingTransferRequestWithApp';
      answerRequest(operator, operation, isOwn ? 'canceled' : 'rejected');
      return { status: 'ok' };
    },
  );

  main.user('/wallet/user-operations/cancel', byUuid, ({ account, body }) => {
    cancelPayment(operator, account, ownOperation(operator, account, body));
    return { status: 'ok' };
  });

  main.user(
    '/wallet/users/check-exist-mobile-phones/index',
    z.object({ mobilePhones: z.array(z.string()) }),
    ({ account, body }) => ({
      mobilePhones: body.mobilePhones.flatMap((typed) => {
        const found = accountByPhone(state, fullPhone(typed, account));
        // Numbers without a usable account drop out, and so does the caller's own, so the answer
        // can be shorter than the list sent and its places need not match.
        if (!found || found === account || !isInUse(found)) return [];
        // Digits with the area code; the app finds a number that began with 00 only with it.
        return /^\D*00/.test(typed) ? `00${found.mobilePhone}` : found.mobilePhone;
      }),
    }),
  );

  // The survey's shape is checked and ok is returned; its content is not kept.
  main.user('/wallet/surveys/store', z.object({ origin: z.string(), content: z.any().optional() }), () => ({
    status: 'ok',
  }));
}
