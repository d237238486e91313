/*
 * Lists the plans with their benefits, sells a paid one and puts a user back on the free one. The
 * account holds just the plan that was bought and the time it ends; `currentPlan` weighs that
 * against the clock at each reading, so nothing has to clear a plan that ran out. The list, the
 * purchase and the user's record go by its answer, not by `account.plan` itself.
 */
import { z } from 'zod';
import type { Demo, Language } from '../shared/area';
import { type Clock, DAY, timeText } from '../shared/clock';
import { anything, NOT_FOUND, type Operator, Refusal, wrongField } from '../shared/http';
import { toText } from '../shared/ledger';
import { MAKER } from '../shared/maker';
import { pay } from '../shared/payments';
import type { Account } from '../shared/state';

const PAID_ALREADY = 1074;
const PERIOD = 30 * DAY;

type Words = string | Record<Language, string>;

const NO_LIMIT = { pl: 'Bez limitu', en: 'No limit' };

const PLANS = [
  { id: 1, name: 'Plan basic', fee: 0 },
  { id: 2, name: 'Plan medium', fee: 9_99 },
  { id: 3, name: 'Plan premium', fee: 24_99 },
];
/**
 * Taken by position, so the free plan has to stay first and the medium one second.
 */
const [FREE, MEDIUM] = PLANS;

/** Groups of rows: a benefit's name, then what each of the plans gives. */
const BENEFITS: [label: Words, ...byPlan: Words[]][][] = [
  [
    [{ pl: 'Przelewy w aplikacji', en: 'Transfers in the app' }, NO_LIMIT, NO_LIMIT, NO_LIMIT],
    [{ pl: 'Darmowe przelewy do banków', en: 'Free bank transfers' }, '5', '20', NO_LIMIT],
  ],
  [[{ pl: 'Darmowe karty', en: 'Free cards' }, '1', '3', '5']],
  [[{ pl: 'Odpowiedź na czacie', en: 'Answer in the chat' }, '24 h', '4 h', '15 min']],
];

/**
 * The column counts the plans from 0, in the order of `PLANS`: column 1 gives Plan medium, with 20
 * free bank transfers and 3 free cards. A new plan needs a new entry in each row of `BENEFITS`.
 */
function benefitsOf(column: number) {
  const inLanguage = (group: (typeof BENEFITS)[number], reader: Language) => {
    const say = (words: Words) => (typeof words === 'string' ? words : words[reader]);
    return group.map(([label, ...byPlan]) => ({ label: say(label), description: say(byPlan[column]) }));
  };
  // Each group goes out as JSON text within the JSON answer, in both languages.
  return BENEFITS.map((group) => ({
    data: JSON.stringify({ pl: inLanguage(group, 'pl'), en: inLanguage(group, 'en') }),
  }));
}

/** As the user's record names it. A paid plan isn't renewed: after its period the free one is back. */
export const currentPlan = (clock: Clock, { plan }: Account) =>
  plan && plan.validUntil > clock.now()
    ? { name: plan.name, plan_id: plan.planId, valid_until_at: timeText(plan.validUntil) }
    : { name: FREE.name, plan_id: FREE.id, valid_until_at: null };

export function plans(operator: Operator) {
  const { clock, service } = operator;
  const main = service('laravel-wallet');

  main.user('/wallet/plans/index', anything, ({ account }) => ({
    data: {
      plans: PLANS.map(({ id, name, fee }, column) => ({
        id,
        name,
        current_plan: id === currentPlan(clock, account).plan_id,
        charges_per_period: toText(fee),
        charges_per_day: toText(0),
        currency: 'PLN',
        plans_configs: benefitsOf(column),
      })),
    },
  }));

  const chosen = z.object({ planId: z.number() });
  main.user('/wallet/plans/back-on-free', chosen, ({ account, body }) => {
    if (body.planId !== FREE.id) throw wrongField('planId');
    account.plan = undefined;
    return { status: 'ok' };
  });

  main.user('/wallet/user-operations/send-transfer-buying-plan', chosen, ({ account, body }) => {
    // The free plan isn't for sale: id 1 ends as NOT_FOUND, like an unknown id.
    const plan = PLANS.find(({ id, fee }) => id === body.planId && fee > 0);
    if (!plan) throw new Refusal(NOT_FOUND);
    // Only the plan that is running is refused. Another paid one takes its place at once, and what
    // was left of the old period is gone.
    if (currentPlan(clock, account).plan_id === plan.id) throw new Refusal(PAID_ALREADY);
    // Payment comes first: if `pay` throws, the plan stays as it was.
    pay(operator, account, {
      type: 'outgoingTransferBuyingPlan',
      title: plan.name,
      amount: plan.fee,
      receiver: MAKER,
      to: 'fees',
    });
    account.plan = { name: plan.name, planId: plan.id, validUntil: clock.now() + PERIOD };
    return { status: 'ok' };
  });
}

export const planDemo: Demo = ({ clock }, { piotr }) => {
  piotr.plan = { name: MEDIUM.name, planId: MEDIUM.id, validUntil: clock.now() + 21 * DAY };
};
