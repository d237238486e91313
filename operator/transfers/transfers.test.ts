/*
 * Tests transfers and money requests through the operator's own HTTP routes, from login to the
 * balance in the ledger. Each test calls setUp for fresh books with a rich Zofia, and an open
 * request in which Anna asks her for 100.00. The helpers it returns send signed calls, and the
 * expected refusals are told apart by their codes.
 */
import { createOperator } from '../createOperator';
import { newState } from '../seed';
import { callerOf } from '../shared/callerOf';
import { systemClock } from '../shared/clock';
import { balance, book, holder } from '../shared/ledger';
import { receive, request } from '../shared/operations';

/** Zofia, who has spent nothing yet, with more money than any limit. */
async function setUp() {
  const books = { state: newState(systemClock), clock: systemClock };
  const [anna, , , , zofia] = books.state.accounts;
  zofia.status = 'verified';
  receive(books, zofia, { type: 'incomingTransferAny', title: 'Spadek', amount: 50000_00 });
  const operator = createOperator(books);
  const { post, logIn } = callerOf(operator);
  const [own, annas] = [await logIn(zofia.mobilePhone), await logIn(anna.mobilePhone)];
  const ask = async (action: string, body: object, signature = own) =>
    (await post(`/laravel-wallet/api/wallet/user-operations/${action}-to-user-with-app`, body, signature))
      .body;
  const send = (amountOperation: number, foundationAmount = 0) => {
    // Anna's wallet has room for each of them.
    const amount = balance(books.state, holder(anna), 'PLN');
    book(books.state, 0, { from: holder(anna), to: 'bank', amount, reason: 'test' });
    return ask('send-transfer', {
      mobilePhone: anna.mobilePhone,
      title: 'Lody',
      amountOperation,
      foundationId: 1,
      foundationAmount,
    });
  };
  // One request makes two records: sent is Anna's side of it and asked is Zofia's, each accepted
  // below under its own uuid.
  const { sent, received: asked } = request(books, anna, zofia, { title: 'Kino', amount: 100_00 });
  const accept = () => ask('accept-transfer-request', { uuid: asked.uuid });
  const acceptOwn = () => ask('accept-transfer-request', { uuid: sent.uuid }, annas);
  const funds = () => balance(books.state, holder(zofia), 'PLN');
  return { operator, zofia, asked, send, accept, acceptOwn, funds };
}

test('a donation counts for the limit of its transfer and for that of the day', async () => {
  const { send } = await setUp();
  // Together 8000.01, one grosz over what a single payment may be; the next line's 8000.00 passes.
  expect(await send(7999, 1.01)).toMatchObject({ code: 1044 });
  expect(await send(1, 7999)).toEqual({ sent: true });
  // After the 8000.00 already sent, 7000.01 would make 15000.01 for the day and is refused, while
  // 7000.00 reaches 15000.00 exactly. The refused attempts add nothing to the day's sum.
  expect(await send(6999, 1.01)).toMatchObject({ code: 1094 });
  expect(await send(6999, 1)).toEqual({ sent: true });
});

test('accepting a request is a payment like any other, and a refused one stays open', async () => {
  const { operator, zofia, asked, send, accept } = await setUp();
  zofia.status = 'active';
  expect(await accept()).toMatchObject({ code: 1026 });
  zofia.status = 'verified';
  await send(8000);
  // The day now stands at 14950.00, so the request for 100.00 would pass 15000.00.
  await send(6950);
  expect(await accept()).toMatchObject({ code: 1094 });
  const body = new URLSearchParams({ answer: 'accepted' });
  expect((await operator.request(`/operator/requests/${asked.uuid}`, { method: 'POST', body })).status).toBe(
    400,
  );
  // Neither the refusal in the app nor the one on the operator page has closed the request.
  expect(asked.status).toBe('forAcceptance');
});

test('a request is paid once, and never by the word of who asks', async () => {
  const { accept, acceptOwn, funds } = await setUp();
  const before = funds();
  // Anna signs this call and names her own record, yet she cannot accept on Zofia's behalf.
  expect(await acceptOwn()).toMatchObject({ code: 1021 });
  expect(funds()).toBe(before);
  // The calls run one after the other, and the balance below shows that only the first one took
  // money.
  expect([await accept(), await accept()]).toMatchObject([{ status: 'ok' }, { code: 1021 }]);
  expect(funds()).toBe(before - 100_00);
});
