/*
 * Checks how `readPayment` sorts hand-made answers into done, refused and unknown, without any
 * request. The first table uses `hasSent`, where status 200 needs its own word of a payment; the
 * second uses `anyAnswer` with an extra sign of refusal, where it doesn't.
 */
import { t } from '#/i18n';
import { anyAnswer, hasSent, readPayment } from './sendPayment';

const answer = (status: number, data?: unknown) => ({ status, data });

// `sent: null` counts as sent, because `hasSent` turns down only a missing field and a "no" such
// as false or 0. Status 400 is a refusal only with a body: `answer(400)` has none and stays
// unknown.
test.each([
  ['sent', answer(200, { sent: null }), 'done'],
  ['sent, and nothing lacks', answer(200, { sent: true, lackOfFunds: false }), 'done'],
  ['not sent', answer(200, { sent: false }), 'unknown'],
  ['not sent, as a number', answer(200, { sent: 0 }), 'unknown'],
  ['no word of a payment', answer(200, {}), 'unknown'],
  ['too little money', answer(200, { lackOfFunds: true }), t('lack_of_funds')],
  ['too little money, so nothing was sent', answer(200, { sent: null, lackOfFunds: 1 }), t('lack_of_funds')],
  [
    'a refusal with its code',
    answer(400, { status: 'error', code: 1094 }),
    t('transfers__errors__daily_limit'),
  ],
  [
    'a refusal that has nothing to do with funds',
    answer(400, { status: 'error', code: 1094, lackOfFunds: false }),
    t('transfers__errors__daily_limit'),
  ],
  ['a code as text', answer(400, { status: 'error', code: '1094' }), t('something_was_wrong')],
  ['a code one level deeper', answer(400, { error: { code: 1021 } }), t('cant_finalize_operation_now')],
  ['a refusal with status 200', answer(200, { seted: false, code: 1044 }), t('transfers__errors__limit')],
  ['a refusal without a code', answer(400, { status: 'error' }), t('something_was_wrong')],
  ['a gateway that refuses', answer(400), 'unknown'],
  ['a failing server', answer(500, { status: 'error', code: 1021 }), 'unknown'],
  ['a gateway that gave up', answer(504), 'unknown'],
  ['no answer', undefined, 'unknown'],
])('%s', (_, response, expected) => {
  const outcome = readPayment(response, { isPaid: hasSent });
  // A refusal is compared by its text, so a wrong code mapping fails too; the other outcomes have
  // only their kind.
  expect(outcome.kind === 'refused' ? outcome.message : outcome.kind).toBe(expected);
});

// `anyAnswer` can't turn a "no" into a payment: `{ status: 'error' }` stays unknown, and a code
// beside it makes it a refusal.
test.each([
  [{}, 'done'],
  [{ lackOfFunds: true }, 'refused'],
  [{ lackOfFunds: 0 }, 'done'],
  [{ status: 'error', code: 1021 }, 'refused'],
  [{ status: 'error' }, 'unknown'],
  [{ sent: false }, 'unknown'],
  [{ seted: false }, 'refused'],
])('where every 200 means "paid" and the service has its own sign of refusal, %j is %s', (body, kind) => {
  const signs = { isPaid: anyAnswer, isRefused: ({ seted }: any) => seted === false };
  expect(readPayment(answer(200, body), signs).kind).toBe(kind);
});
