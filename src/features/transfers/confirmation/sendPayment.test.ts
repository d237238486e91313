import { APINames, DataSource } from '#/app/services/dataSource';
import { t } from '#/i18n';
import type { Confirmation } from './contract';
import { anyAnswer, hasSent, readPayment, sendPayment } from './sendPayment';

const answer = (status: number, data?: unknown) => ({ status, data });

test.each([
  ['sent', answer(200, { sent: null }), 'done'],
  ['not sent', answer(200, { sent: false }), 'unknown'],
  ['no word of a payment', answer(200, {}), 'unknown'],
  ['too little money', answer(200, { lackOfFunds: true }), t('lack_of_funds')],
  [
    'a refusal with its code',
    answer(400, { status: 'error', code: 1094 }),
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
  expect(outcome.kind === 'refused' ? outcome.message : outcome.kind).toBe(expected);
});

test.each([
  [{}, 'done'],
  [{ lackOfFunds: true }, 'refused'],
  [{ status: 'error', code: 1021 }, 'refused'],
  [{ status: 'error' }, 'unknown'],
  [{ sent: false }, 'unknown'],
  [{ seted: false }, 'refused'],
])('where every 200 means "paid" and the service has its own sign of refusal, %j is %s', (body, kind) => {
  const signs = { isPaid: anyAnswer, isRefused: ({ seted }: any) => seted === false };
  expect(readPayment(answer(200, body), signs).kind).toBe(kind);
});

test('a request keeps its key until it is known to be done; another request or form has its own', async () => {
  const post = jest.spyOn(DataSource.use(APINames.LARAVEL_WALLET), 'post');
  const nothing = () => {};
  const keyOf = async (response: ReturnType<typeof answer> | undefined, item = 1, form = 'shop') => {
    post.mockResolvedValueOnce(response);
    const confirmation: Confirmation<{ item: number }> = {
      form,
      requestBody: { item },
      setError: nothing,
      setErrorCode: nothing,
      setErrorData: nothing,
      setIsLoading: nothing,
      setIsDisabled: nothing,
      finish: nothing,
    };
    await sendPayment(confirmation, {
      path: '/buy',
      body: (added) => ({ id: added.item }),
      isPaid: hasSent,
      onPaid: nothing,
    });
    const { body, headers } = post.mock.lastCall![1]!;
    expect(body).toEqual({ id: item });
    return headers!['Idempotency-Key'];
  };
  const done = answer(200, { sent: true });
  const key = await keyOf(undefined);
  expect(await keyOf(done, 2)).not.toBe(key);
  expect(await keyOf(done, 1, 'reopened shop')).not.toBe(key);
  expect(await keyOf(answer(400, { code: 1021 }))).toBe(key);
  expect(await keyOf(done)).toBe(key);
  expect(await keyOf(done)).not.toBe(key);
});
