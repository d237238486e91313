/*
 * Follows bills through the operator's HTTP services: paying them, keeping them from other users,
 * binning, restoring, deleting and paging. `setUp` logs Anna in, finds her electricity bill by a
 * search and reads its details, which then serve as the payment form. The numbers expected rest on
 * what the demo data lays out, and `wait` moves the clock so that the bin's thirty days can pass.
 */
import { operatorAt } from '../../operatorAt';
import { DAY } from '../../shared/clock';
import { balance, holder } from '../../shared/ledger';
import { deliverBill } from './invoices';

async function setUp() {
  const { time, clock, state, operator, post, logIn } = operatorAt('2026-07-15T10:00:00Z');
  const as = async (mobilePhone: string) => {
    const signature = await logIn(mobilePhone);
    const ask = async (service: string, path: string, body?: object) =>
      (await post(`/${service}/api${path}`, body, signature)).body;
    // The file route is asked outside `post`, because it answers with base64 text and not with
    // JSON.
    const fetch = (address: string) =>
      operator.request(address, { method: 'POST', headers: { Authorization: `Basic ${btoa(signature)}` } });
    return Object.assign(ask, { fetch });
  };
  const anna = await as('48600100200');
  const names = async (path: string, body = {}): Promise<string[]> =>
    (await anna('documents', path, body)).data.data.map(({ name }: any) => name);
  // "prad" has to find "Prąd", so this also tests that a search ignores Polish accents.
  const [bill] = (await anna('documents', '/index', { search: 'prad' })).data.data;
  const { data: details } = await anna('documents', `/show/${bill.id}`, { document_id: bill.id });
  // Sends back what `/show` gave, under the id asked for. With the receipt's id it tries to pay an
  // attachment with a bill's data.
  const approval = (id: number) =>
    ['document-transfer', `/approve/${id}`, { ...details, document_id: id }] as const;
  return { state, clock, as, anna, names, bill, approval, wait: (ms: number) => (time.now += ms) };
}

test('a bill is paid once, whatever the second payment says, and no longer counts', async () => {
  const { state, anna, bill, approval } = await setUp();
  const funds = () => balance(state, holder(state.accounts[0]), 'PLN');
  const open = async () => (await anna('wallet', '/wallet/notifications/check')).bills;
  const [before, counted] = [funds(), await open()];
  const [service, path, body] = approval(bill.id);

  // Too large a sum is refused and leaves the bill payable, as the next line shows.
  expect(await anna(service, path, { ...body, transfer_amount: 2999 })).toEqual({ lackOfFunds: true });
  expect(await anna(service, path, body)).toEqual({ status: 'ok' });
  // Another amount doesn't make it another payment: the order is named after the document alone.
  expect(await anna(service, path, { ...body, transfer_amount: 1 })).toMatchObject({ code: 1095 });
  // Only the one good payment has left the account: 184.37, counted in cents.
  expect([before - funds(), counted - (await open())]).toEqual([184_37, 1]);

  const documents = await anna('laravel-wallet', '/wallet/user-operations/search', {
    filterOperationType: 'invoice',
  });
  expect(documents.data.data[0].operationTitle).toBe(body.transfer_title);
});

test("nobody reads, pays or throws away another's bill, and an attachment is no bill", async () => {
  const { state, as, anna, names, bill, approval } = await setUp();
  const piotr = await as('48600100300');
  expect(atob(await (await anna.fetch(bill.path)).text())).toMatch(/^%PDF-/);
  expect((await piotr.fetch(bill.path)).status).toBe(400);
  expect(await piotr(...approval(bill.id))).toMatchObject({ code: 1001 });
  // Both this and the next request change nothing: Piotr's shelf doesn't hold the bill, and the
  // attachments' delete passes over a document without an operation.
  await piotr('documents', '/trash', { ids: [bill.id] });
  await anna('attachments', '/delete', { ids: [bill.id] });
  expect(await names('/index')).toContain(bill.name);

  const asked = { user_operation_id: state.operations.findLast(({ title }) => title === 'Pamiątki')!.id };
  const [receipt] = (await anna('attachments', '/index', asked)).data;
  expect((await piotr('attachments', '/index', asked)).data).toEqual([]);
  expect(await names('/index')).not.toContain(receipt.name);
  expect(await anna(...approval(receipt.id))).toMatchObject({ code: 1001 });
});

test('only what lies in the bin is deleted for good: by its owner, or after thirty days', async () => {
  const { anna, names, bill, wait } = await setUp();
  // Has no effect, since a document outside the bin can't be deleted. That is why the bill can
  // still be binned on the next line.
  await anna('documents', '/delete', { ids: [bill.id] });
  await anna('documents', '/trash', { ids: [bill.id] });
  expect(await names('/recycle-bin')).toEqual([bill.name, 'Pralnia.png']);
  // Pralnia.png was binned a day before the start, so it reaches 30.5 days and goes, while the
  // bill stands at 29.5 and stays.
  wait(29.5 * DAY);
  expect(await names('/recycle-bin')).toEqual([bill.name]);
  await anna('documents', '/delete', { ids: [bill.id] });
  await anna('documents', '/restore', { ids: [bill.id] });
  expect([...(await names('/recycle-bin')), ...(await names('/index'))]).not.toContain(bill.name);
});

test('a long list comes in pages, and a bin of mail whole', async () => {
  const { state, clock, anna, names } = await setUp();
  // With Anna's three demo bills and the plumber's photo, 21 more make 25 rows: a page of 20 and
  // one of 5. The binned photo and the receipt aren't listed.
  const ids = Array.from({ length: 21 }, () => deliverBill({ state, clock }, state.accounts[0]).mail.id);
  const pages = [await names('/index', { limit: 20 }), await names('/index', { limit: 20, page: 2 })];
  expect(pages.map(({ length }) => length)).toEqual([20, 5]);
  // The 21 mails join the one binned by the demo, and without a `limit` all 22 come on one page.
  await anna('emails', '/trash', { ids });
  expect((await anna('emails', '/recycle-bin')).data.data).toHaveLength(22);
});
