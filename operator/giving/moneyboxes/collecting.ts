/*
 * Serves what happens to a moneybox once it exists: it is listed, read, finished, answered for,
 * withdrawn from, paid into and thanked for. Payments and withdrawals are kept as lists on the box
 * itself, newest first, while the money moves through pay. Each handler makes its checks before
 * its changes, and a failed check throws a Refusal. Where it matters whether a box is open, the
 * handlers ask statusOf instead of reading the stored status.
 */
import { z } from 'zod';
import { anything, money, NOT_FOUND, type Operator, Refusal, type Request } from '../../shared/http';
import { nextId, roomOf } from '../../shared/ledger';
import { notify } from '../../shared/messages';
import { numberedPage } from '../../shared/paging';
import { pay } from '../../shared/payments';
import { type Account, fullName, isInUse } from '../../shared/state';
import {
  allMoneyboxes,
  available,
  closedRefusal,
  collected,
  findMoneybox,
  HIGHEST,
  handIn,
  isThanked,
  type Moneybox,
  moneyboxForm,
  openWithdrawal,
  organizerOf,
  ownMoneybox,
  paymentForm,
  purseOf,
  type Status,
  say,
  statusOf,
} from './records';

const NOT_ACTIVE = 1013;
const OWN_MONEYBOX = 1014;
const NO_ORGANIZER = 1015;
/**
 * Stands for two limits: what the moneybox may collect in all, and what a private organizer's
 * account has room for.
 */
const TOO_MUCH = 1083;

const MORE_THAN_AVAILABLE = 1000;
const ACCOUNT_LIMIT = 1001;
const ONE_IS_PENDING = 1002;

const OK = { status: 'ok' };
/**
 * Used both as the sorting order and as the default choice of statuses. A status missing here
 * would sort before the others, since indexOf gives -1, and would drop out of the owner's
 * unfiltered list.
 */
const ORDER: Status[] = ['active', 'user_edit', 'verification', 'inactive', 'rejected'];

/** The lists, one moneybox, and what its organizer does with it. */
export function managing(operator: Operator) {
  const { state, clock } = operator;
  const service = operator.service('moneybox');

  function list(request: Request<unknown> & { account: Account }, isListed: (box: Moneybox) => boolean) {
    const { query, context, account } = request;
    // With no phrase this is an empty string, which every title includes, so nothing is filtered
    // out.
    const phrase = (query.q ?? '').trim().toLowerCase();
    // filter makes a new array, so the sorting below doesn't reorder the stored moneyboxes.
    const rows = allMoneyboxes(state).filter(
      (box) => isListed(box) && box.title.toLowerCase().includes(phrase),
    );
    const place = (box: Moneybox) => ORDER.indexOf(statusOf(operator, box));
    // Boxes of equal status go by type, private before public. Without sortBy they keep the order
    // of the filtered list.
    if (query.sortBy === 'status')
      rows.sort((one, other) => place(one) - place(other) || one.type.localeCompare(other.type));
    return { data: numberedPage(request, rows, (box) => moneyboxForm(operator, context, account, box)) };
  }

  // Private moneyboxes are left out here and are reached by their number alone.
  service.user('GET /v2/moneyboxes', anything, (request) =>
    list(request, (box) => box.type === 'public' && statusOf(operator, box) === 'active'),
  );

  service.user('GET /v2/wallet/moneyboxes/auth-user', anything, (request) => {
    const wanted = request.context.req.queries('status[]') ?? ORDER;
    return list(
      request,
      (box) => box.owner === request.account.uuid && wanted.includes(statusOf(operator, box)),
    );
  });

  service.user('GET /v2/wallet/moneyboxes/:id', anything, ({ account, params, context }) => {
    // A box that may not be shown gets the same answer as one that doesn't exist.
    const box = findMoneybox(state, params.id);
    // Others see a public one only once the staff has accepted it.
    if (!box || !(box.owner === account.uuid || box.type === 'private' || box.isAccepted))
      throw new Refusal(NOT_FOUND);
    return { data: moneyboxForm(operator, context, account, box) };
  });

  service.user('GET /v2/wallet/moneyboxes/:id/operations', anything, (request) => {
    const { payments } = ownMoneybox(state, request.account, request.params.id);
    return { data: numberedPage(request, payments, (payment) => paymentForm(state, payment)) };
  });

  service.user('/v2/wallet/moneyboxes/:id/finish', anything, ({ account, params }) => {
    const box = ownMoneybox(state, account, params.id);
    // A rejected box stays rejected, though the answer is the same. Finishing twice changes
    // nothing more.
    if (box.status !== 'rejected') box.status = 'inactive';
    return OK;
  });

  service.user(
    '/v2/wallet/moneyboxes/:id/answer-on-rejection',
    z.object({ message: z.string().max(1000) }),
    ({ account, params, body }) => {
      const box = ownMoneybox(state, account, params.id);
      // Only a box that was sent back waits for an answer. The message is recorded before the box
      // is handed in again.
      if (statusOf(operator, box) !== 'user_edit') throw closedRefusal(box);
      say(operator, box, 'organizer', body.message);
      handIn(operator, box);
      return OK;
    },
  );

  service.user(
    '/v2/wallet/moneyboxes/:id/withdrawal-money-request',
    z.object({ amount: money.refine((amount) => amount >= 1_00) }),
    ({ account, params, body: { amount } }) => {
      const box = ownMoneybox(state, account, params.id);
      // The order decides the answer: a sum too high for both the box and the account is refused
      // as MORE_THAN_AVAILABLE.
      if (openWithdrawal(box)) throw new Refusal(ONE_IS_PENDING);
      if (amount > available(state, box)) throw new Refusal(MORE_THAN_AVAILABLE);
      if (amount > roomOf(state, account)) throw new Refusal(ACCOUNT_LIMIT);
      // Only the request is recorded here and no money is booked. The account may fill up before
      // the payout, so the room checked above isn't reserved.
      box.withdrawals.unshift({ id: nextId(state), at: clock.now(), amount, status: 'pending' });
      return OK;
    },
  );
}

/** Paying into a moneybox, and the organizer's thanks. */
export function collecting(operator: Operator) {
  const { state, service } = operator;

  service('laravel-wallet').user(
    '/wallet/user-operations/send-transfer-to-moneybox-with-app',
    z.object({ moneyboxId: z.coerce.string(), amountOperation: money.refine((amount) => amount > 0) }),
    ({ account, body: { moneyboxId, amountOperation: amount } }) => {
      const box = findMoneybox(state, moneyboxId);
      // Checked before the organizer, so a box past its end answers NOT_ACTIVE even if its
      // organizer is blocked.
      if (!box || statusOf(operator, box) !== 'active') throw new Refusal(NOT_ACTIVE);
      if (box.owner === account.uuid) throw new Refusal(OWN_MONEYBOX);
      const organizer = organizerOf(state, box);
      if (!organizer || !isInUse(organizer)) throw new Refusal(NO_ORGANIZER);
      if (collected(box) + amount > HIGHEST[box.type]) throw new Refusal(TOO_MUCH);
      // A private box pays straight into the organizer's account, which must have room for the
      // whole amount. A public one gathers money in its own purse, so that account doesn't matter
      // yet.
      if (box.type === 'private' && amount > roomOf(state, organizer)) throw new Refusal(TOO_MUCH);

      // Comes before the payment is added to the box, so one turned down for lack of funds leaves
      // the list untouched.
      const { id, pair } = pay(operator, account, {
        type: 'outgoingTransferMoneybox',
        title: box.title,
        amount,
        ...(box.type === 'public'
          ? { to: purseOf(box), receiver: { name: fullName(organizer) } }
          : { to: organizer, receivedAs: 'incomingTransferMoneybox' }),
      });
      box.payments.unshift({ id, pair, amount, name: fullName(account), payer: account.uuid });
      return { sent: true };
    },
  );

  service('moneybox').user(
    '/wallet/likes/store',
    z.object({ user_operation_id: z.coerce.number(), content: z.string() }),
    ({ account, body }) => {
      const isMeant = ({ id }: { id: number }) => id === body.user_operation_id;
      // Searches only the caller's own boxes, so the number of a payment into someone else's is
      // answered with NOT_FOUND.
      const box = allMoneyboxes(state).find(
        (one) => one.owner === account.uuid && one.payments.some(isMeant),
      );
      const payment = box?.payments.find(isMeant);
      if (!box || !payment) throw new Refusal(NOT_FOUND);
      // A repeated thank-you succeeds without a second notice to the payer.
      if (isThanked(state, payment)) return OK;

      payment.isThanked = true;
      for (const line of state.operations) if (line.pair === payment.pair) line.like = true;
      // The demo's payments have a name but no payer, so nobody is notified for those.
      const payer = state.accounts.find(({ uuid }) => uuid === payment.payer);
      if (payer)
        notify(operator, payer, {
          pl: ['Podziękowanie', `${fullName(account)} dziękuje za wpłatę: ${box.title}`],
          en: ['Thank you', `${fullName(account)} thanks you for your payment: ${box.title}`],
        });
      return OK;
    },
  );
}
