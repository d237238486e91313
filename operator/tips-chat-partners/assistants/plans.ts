/*
 * Shows the assistants' plans and sells the paid one in two ways: straight from the wallet, or
 * through a link to a payment page. Both ways refuse a user whose plan is still running, book the
 * same line of fees and then set the date until which the plan is paid. The page's way goes from a
 * link to a checkout kept in the state, then to one answer, then to a callback address that names
 * the result. The plan itself is never stored, only that date, from which the records work out
 * which plan applies.
 */
import type { Context } from 'hono';
import { html } from 'hono/html';
import { z } from 'zod';
import type { Language } from '../../shared/area';
import { DAY, dayText } from '../../shared/clock';
import { frame, notice } from '../../shared/frame';
import { anything, language, NOT_FOUND, type Operator, origin, Refusal } from '../../shared/http';
import { moneyText, toText } from '../../shared/ledger';
import { MAKER } from '../../shared/maker';
import { bookPayment, receive } from '../../shared/operations';
import { pay } from '../../shared/payments';
import { hashToken, newToken } from '../../shared/secrets';
import { type Account, part } from '../../shared/state';
import { askedToday, FREE, PAID, planOf, talker } from './records';

const PAID_ALREADY = 1074;
const PERIOD = 30 * DAY;
/**
 * Shared by both ways of paying, so the books show the same title, amount and target whichever was
 * used.
 */
const LINE = {
  type: 'outgoingTransferBuyingChatAIPlan',
  title: PAID.name,
  amount: PAID.price,
  to: 'fees',
} as const;

/** A payment on the service's page. */
interface Checkout {
  owner: string;
  /**
   * Missing until the page is answered. Once set it stays, so a refused checkout can't be paid
   * later and the user needs a new link.
   */
  result?: 'success' | 'reject';
}

const texts = {
  pl: {
    questions: 'Pytania dziennie',
    all: 'Wszyscy asystenci',
    history: 'Historia rozmów',
    standIn: 'To strona zastępcza. Nie pyta o kartę i nie pobiera pieniędzy.',
    period: '30 dni',
    pay: 'Zapłać',
    refuse: 'Zrezygnuj',
    back: 'Wróć do aplikacji.',
  },
  en: {
    questions: 'Questions a day',
    all: 'All assistants',
    history: 'History of conversations',
    standIn: 'This page is a stand-in. It asks for no card and takes no money.',
    period: '30 days',
    pay: 'Pay',
    refuse: 'Cancel payment',
    back: 'Go back to the app.',
  },
};

function benefitsOf({ questionsADay }: typeof FREE, reader: Language) {
  const t = texts[reader];
  return [
    { data: [{ label: t.questions, description: String(questionsADay) }] },
    { data: [t.all, t.history].map((label) => ({ label, description: '' })) },
  ];
}

/** The plans of the assistants, paid from the wallet or on the page of a payment service. */
export function chatPlans(operator: Operator) {
  const { state, clock, service } = operator;
  const payments = service(['stripe', 'stripe-dev']);
  const checkouts = () => part<Record<string, Checkout>>(state, 'planCheckouts', () => ({}));

  const chosen = z.object({ planId: z.number() });
  // An unknown plan and the free one are refused alike, since only the paid plan can be bought. A
  // lapsed plan counts as free, so it can be bought again.
  const requireUnpaid = (account: Account, planId: number) => {
    if (planId !== PAID.id) throw new Refusal(NOT_FOUND);
    if (planOf(operator, account) === PAID) throw new Refusal(PAID_ALREADY);
  };
  // Counts from now and doesn't add to an earlier date. Days that were left would be lost, so
  // callers first check that no paid plan is running.
  const activate = (account: Account) => {
    talker(state, account).paidUntil = clock.now() + PERIOD;
  };

  service(['chat', 'chat-dev']).user('/plans/index', anything, ({ account, context }) => {
    // One of the two shared plan objects, which is why it can be compared by identity below.
    const own = planOf(operator, account);
    const plans = [PAID, FREE].map((plan) => ({
      id: plan.id,
      name: plan.name,
      price: toText(plan.price),
      currency: 'PLN',
      is_free: plan === FREE,
      is_current: plan === own,
      valid_to: plan === PAID && own === PAID ? dayText(talker(state, account).paidUntil) : null,
      benefits: benefitsOf(plan, language(context)),
    }));
    return { data: { plans, query_limit: own.questionsADay, queries_used: askedToday(operator, account) } };
  });

  service('laravel-wallet').user(
    '/wallet/user-operations/send-transfer-buying-chat-ai-plan',
    chosen,
    ({ account, body }) => {
      requireUnpaid(account, body.planId);
      // Activation comes after the payment, so a payment that throws leaves the plan as it was.
      pay(operator, account, { ...LINE, receiver: MAKER });
      activate(account);
      return { status: 'ok' };
    },
  );

  /** The address of the mode that is asked. */
  const base = (context: Context) => `${origin(context)}/${context.req.path.split('/')[1]}/api`;

  payments.user('/create-payment-link', chosen, ({ account, body, context }) => {
    requireUnpaid(account, body.planId);
    const token = newToken();
    // Kept under the token's hash, so the state doesn't hold the token that opens the page. The
    // token itself appears only in the link.
    checkouts()[hashToken(token)] = { owner: account.uuid };
    // The first part of the path is kept: a request to /stripe-dev/api/create-payment-link gets a
    // link under /stripe-dev/api/pay/.
    return { data: { payment_link: `${base(context)}/pay/${token}` } };
  });

  const checkoutOf = (token: string) => {
    const checkout = checkouts()[hashToken(token)];
    // An unknown token gives no checkout, hence no owner and no account, so the one check below
    // covers both that and an owner who is gone.
    const account = state.accounts.find(({ uuid }) => uuid === checkout?.owner);
    if (!account) throw new Refusal(NOT_FOUND, null, 404);
    return { checkout, account };
  };

  payments.open('GET /pay/:token', anything, ({ params, context }) => {
    const { result } = checkoutOf(params.token).checkout;
    // An answered page shows no buttons again, and leads to the result it already has.
    if (result) return context.redirect(`${base(context)}/callback/${result}`);
    const t = texts[language(context)];
    const page = html`<h1>${PAID.name}, ${t.period}</h1>
      <p class="soft">${t.standIn}</p>
      <p class="big">${moneyText(PAID.price, 'PLN', language(context))}</p>
      <form method="post" class="row start">
        <button name="answer" value="pay">${t.pay}</button>
        <button name="answer" value="refuse" class="second">${t.refuse}</button>
      </form>`;
    return context.html(frame(PAID.name, page));
  });

  payments.open('/pay/:token', z.string(), ({ params, body, context }) => {
    const { checkout, account } = checkoutOf(params.token);
    // Only the first answer counts, and a plan that was paid on another page isn't paid again.
    if (!checkout.result) {
      // Anything but "pay" counts as a refusal, including a form without an answer.
      checkout.result = new URLSearchParams(body).get('answer') === 'pay' ? 'success' : 'reject';
      // The plan is checked again here, because it may have been paid since the link was made.
      // Such a checkout still ends as a success, but nothing is booked.
      if (checkout.result === 'success' && planOf(operator, account) === FREE) {
        // The money first comes into the wallet and then leaves it as the fee: plus 19.00 and
        // minus 19.00, so the balance ends where it began.
        receive(operator, account, {
          type: 'loadUp',
          title: PAID.name,
          amount: PAID.price,
          sender: {},
          from: 'payments:plans',
        });
        bookPayment(operator, account, { ...LINE, receiver: { business: MAKER } });
        activate(account);
      }
    }
    // With 303 the browser fetches the next page by GET, so reloading it doesn't post the answer
    // again.
    return context.redirect(`${base(context)}/callback/${checkout.result}`, 303);
  });

  payments.open('GET /callback/:result', anything, ({ context }) =>
    context.html(notice(PAID.name, texts[language(context)].back)),
  );
}
