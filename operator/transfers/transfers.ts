import { z } from 'zod';
import { FOUNDATIONS } from '../giving/donations';
import { operationsOf, ownOperation } from '../home/operations';
import { fullPhone } from '../onboarding/countries';
import { isAccountNumber } from '../shared/accounts';
import { dayText } from '../shared/clock';
import { language, money, type Operator, Refusal, wrongField } from '../shared/http';
import { type Cents, LackOfFunds, moneyText } from '../shared/ledger';
import { sendSms, tellReceiver } from '../shared/messages';
import {
  answerRequest,
  CANNOT_PAY_NOW,
  cancelPayment,
  pay,
  request,
  requireFunds,
  transfer,
} from '../shared/operations';
import { type Account, accountByPhone, fullName, isInUse } from '../shared/state';

const TRANSFER_LIMIT = 1044;
const DAILY_LIMIT = 1094;
const NO_FUNDS_TO_ACCEPT = 1053;

const HIGHEST_TRANSFER = 8000_00;
const HIGHEST_DAY = 15000_00;

/** Sending money, and asking for it. */
export function transfers(operator: Operator) {
  const { state, clock, service } = operator;
  const main = service('laravel-wallet');

  const line = {
    currency: z.string().length(3).nullish(),
    amountOperation: money.refine((amount) => amount > 0),
    title: z.string().trim().min(1).max(200),
    receiverName: z.string().max(50).nullish(),
    foundationId: z.coerce.number().optional(),
    foundationAmount: money.optional(),
  };
  type Sent = { amountOperation: Cents; foundationId?: number; foundationAmount?: Cents };

  /** Everything that could refuse is asked here, before any money moves. */
  const checkSender = (account: Account, body: Sent, currency: string) => {
    const { amountOperation: amount, foundationAmount = 0, foundationId } = body;
    if (account.status !== 'verified') throw new Refusal(CANNOT_PAY_NOW);
    if (foundationAmount && !FOUNDATIONS.some(({ id }) => id === foundationId))
      throw wrongField('foundationId');
    if (amount > HIGHEST_TRANSFER) throw new Refusal(TRANSFER_LIMIT);
    const today = dayText(clock.now());
    const sentToday = operationsOf(operator, account)
      .filter(
        ({ type, at }) => /^outgoingTransfer(WithApp|WithOutApp|Any)$/.test(type) && dayText(at) === today,
      )
      .reduce((sum, sent) => sum + sent.amount, 0);
    if (sentToday + amount > HIGHEST_DAY) throw new Refusal(DAILY_LIMIT);
    requireFunds(operator, account, amount + (currency === 'PLN' ? foundationAmount : 0), currency);
    if (currency !== 'PLN') requireFunds(operator, account, foundationAmount);
  };

  const donate = (account: Account, { foundationId, foundationAmount }: Sent) => {
    const foundation = FOUNDATIONS.find(({ id }) => id === foundationId);
    if (!foundation || !foundationAmount) return;
    pay(operator, account, {
      type: 'outgoingTransferToFoundation',
      title: 'Darowizna przy przelewie',
      amount: foundationAmount,
      receiver: { business: foundation.name, name: foundation.name },
      to: 'foundations',
      details: { foundation: { id: foundation.id } },
    });
  };

  const receiverByPhone = (account: Account, mobilePhone: string) => {
    const receiver = accountByPhone(state, fullPhone(mobilePhone, account));
    if (!receiver || receiver === account || !isInUse(receiver)) throw new Refusal(CANNOT_PAY_NOW);
    return receiver;
  };

  const toUser = z.object({ ...line, mobilePhone: z.string() });

  main.user('/wallet/user-operations/send-transfer-to-user-with-app', toUser, ({ account, body }) => {
    const currency = body.currency ?? 'PLN';
    const receiver = receiverByPhone(account, body.mobilePhone);
    checkSender(account, body, currency);
    const { received } = transfer(operator, account, receiver, {
      amount: body.amountOperation,
      currency,
      title: body.title,
    });
    donate(account, body);
    tellReceiver(operator, receiver, received);
    return { sent: true };
  });

  main.user('/wallet/user-operations/send-transfer-request-to-user-with-app', toUser, ({ account, body }) => {
    if (account.status !== 'verified') throw new Refusal(CANNOT_PAY_NOW);
    if (body.amountOperation > HIGHEST_TRANSFER) throw new Refusal(TRANSFER_LIMIT);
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
    accountNumber: z
      .string()
      .transform((number) => number.replace(/[\s-]/g, ''))
      .refine(isAccountNumber),
    receiverAddress: z.string().max(100).nullish(),
    sendBy: z.literal('accountNumber').optional(),
    mobilePhone: z.string().nullish(),
    email: z.string().nullish(),
  });

  main.user('/wallet/user-operations/send-transfer-any-with-sms', toAccount, ({ account, body, context }) => {
    const currency = body.currency ?? 'PLN';
    const { accountNumber, amountOperation: amount, title, mobilePhone } = body;
    // A wallet has a bank account number too, and then the money stays here.
    const user = state.accounts.find((one) => one.accountNumber === accountNumber);
    if (user && (user === account || !isInUse(user))) throw new Refusal(CANNOT_PAY_NOW);
    checkSender(account, body, currency);
    const type = body.sendBy ? 'outgoingTransferWithOutApp' : 'outgoingTransferAny';
    const receiver = {
      name: body.receiverName ?? undefined,
      address: body.receiverAddress ?? undefined,
      accountNumber,
      mobilePhone: mobilePhone ?? undefined,
    };
    if (user) {
      const types: [string, string] = [type, 'incomingTransferAny'];
      const { received } = transfer(operator, account, user, { amount, currency, title, receiver, types });
      tellReceiver(operator, user, received);
    } else {
      pay(operator, account, { type, amount, currency, title, receiver, to: 'bank' });
    }
    donate(account, body);
    if (body.sendBy && mobilePhone && /\d{7}/.test(mobilePhone.replace(/\D/g, ''))) {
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
      if (operation.type !== 'incomingTransferRequestWithApp') throw new Refusal(CANNOT_PAY_NOW);
      try {
        answerRequest(operator, operation, 'accepted');
      } catch (error) {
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
      mobilePhones: body.mobilePhones.filter((typed) => {
        const found = accountByPhone(state, fullPhone(typed, account));
        return found && found !== account && isInUse(found);
      }),
    }),
  );

  main.user('/wallet/surveys/store', z.object({ origin: z.string(), content: z.any().optional() }), () => ({
    status: 'ok',
  }));
}
