import type { AnySight, Press } from '.';
import { allSights } from './all';
import { phoneStage } from './phoneStage';
import { type Stage, visit } from './visit';

jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask'] });
const stage = phoneStage();

/** A stage whose operator sends this in a field wherever it stands. */
const sending = (field: string, sent: string | null): Stage => ({
  ...stage,
  start: (operator) =>
    stage.start(async (request) => {
      const answer = await operator(request);
      if (!answer.headers.get('Content-Type')?.includes('json')) return answer;
      const body = JSON.parse(await answer.text(), (name, value) => (name === field ? sent : value));
      return Response.json(body, { status: answer.status });
    }),
});

const sightCalled = (title: string): AnySight => allSights.find((sight) => sight.title === title)!;

const button = (press: Press['press']): Press => ({ press });
const tick = (press: RegExp): Press => ({ press, role: 'checkbox' });
const PAY = button('Go to payment');
const CONFIRM = button('Confirm');

/** Every place where users agree to a sum that they haven't typed: the way there, the sum, and what agrees. */
test.each<[sight: string, further: Press[], field: string, agrees: Press, sent?: string]>([
  ['home/preview: a request for money', [], 'operationAmountOperation', button('Accept')],
  ['shopping/parcels: size', [], 'cost', { press: /Insured amount/, role: 'radio' }, '?'],
  ['shopping/vouchers: paid', [], 'price', CONFIRM],
  ['shopping/vouchers: offer', [], 'pay_formated', button('Buy in instalments')],
  ['shopping/games: just bought', [], 'ourPrice', PAY],
  [
    'shopping/giftCards: a card',
    [button('Buy now'), tick(/terms/i), tick(/digital product/)],
    'value',
    CONFIRM,
  ],
  ['mobility/parking: summary', [], 'price', PAY],
  ['mobility/transport: just bought', [], 'price', PAY],
  ['mobility/motorways: summary', [], 'price', PAY],
  ['profile/plans: a paid plan', [], 'charges_per_period', button('Activate')],
  ['tips-chat-partners/assistants: plans', [], 'price', button('Activate')],
  ['insurance/travel: summary', [button(/^Zapłać/)], 'value', CONFIRM],
  ['insurance/life: summary', [button(/^Zapłać/)], 'value_base', CONFIRM],
  [
    'finance/lenders: Aasa, the chosen offer',
    [],
    'pay_formatted',
    { press: /Highest offer/i, role: 'radio' },
  ],
])("what can't be read can't be paid: %s", async (title, further, field, agrees, ...[sent = null]) => {
  const { steps = [], ...way } = sightCalled(title);
  const all = [...steps, ...further, agrees];
  const last = all.findIndex((step) => 'press' in step && String(step.press) === String(agrees.press));
  const there = { ...way, steps: all.slice(0, last + 1), shows: undefined };

  // Both phones have the same rules, so one proves that the way leads there as long as the sum can be read.
  const isReadable = process.env.EXPO_OS === 'android';
  const faults = await visit(isReadable ? stage : sending(field, sent), there);
  const isOutOfReach = faults.includes(`Can't reach the ${agrees.role ?? 'button'} ${agrees.press}`);
  expect({ isOutOfReach, faults }).toMatchObject({ isOutOfReach: !isReadable });
});

/** Services leave out a fee, a share or what was spent where it is nothing, or send an empty text. */
test.each<[sight: string, field: string, sent: string | null, shows?: RegExp]>([
  ['home/preview: asked before it is accepted', 'operationAmountFee', ''],
  ['home/preview: too much for a category', 'sumAmountFromCategories', ''],
  ['finance/limit: overview', 'limit_dostepny', null, /^0\.00 PLN$/],
  ['mobility/parking: summary', 'fee', '', /^4\.50 PLN$/],
  ['mobility/parking: summary', 'minimumPrice', null, /^\D*0 PLN$/],
  ['mobility/parking: summary', 'parkingTicket', null, /^\D*0 PLN$/],
  ['shopping/parcels: size', 'cost', '', /10000 PLN/],
])('what is left out is nothing: %s, %s', async (title, field, sent, shows = sightCalled(title).shows) => {
  expect(await visit(sending(field, sent), { ...sightCalled(title), shows })).toEqual([]);
});
