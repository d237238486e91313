/*
 * Tries a table of requests to the business routes as two users and compares the status of each
 * answer. The test holds the same state as the operator, so it can take the uuids of shops, links,
 * orders and offers straight from it.
 */
import { createOperator } from '../../createOperator';
import { newState } from '../../seed';
import { callerOf } from '../../shared/callerOf';
import { voucherOffers } from '../../shopping/vouchers/records';
import { type Shop, shops } from './records';

test('nobody does more in a shop than they may, and links keep its limits', async () => {
  // The clock stands still, so 2026-03-08 in the cases below is yesterday.
  const clock = { now: () => Date.parse('2026-03-09T12:00:00Z') };
  const state = newState(clock);
  const { post, logIn } = callerOf(createOperator({ state, clock }));
  const [anna, piotr] = [await logIn('48600100200'), await logIn('48600100300')];
  // Relies on the demo opening Anna's shop first and Piotr's second.
  const [hers, his] = shops(state);
  const business = '/laravel-wallet/api/wallet/business';
  const links = ({ company, uuid }: Shop) => `${business}/${company.uuid}/shops/${uuid}/paylinks`;
  // 50 is exactly the lowest amount that the demo shop takes (50_00 in cents), so 49.99 is one
  // cent too little.
  const link = { status: '', description: 'Dzwonek', amount: 50, valid_to: '2026-04-09' };
  const generate = '/talvek/api/wallet/lbl/talvek-services-stocks/generate-stocks';
  const talvekServiceId = voucherOffers(state).find(({ shop }) => shop === hers.uuid)!.id;

  // In a shop where he has no part Piotr gets 400; in his own, where he may only look, 403.
  const cases: [who: string, path: string, body: object, status: number][] = [
    [anna, links(hers), link, 200],
    [anna, links(hers), { ...link, amount: 49.99 }, 400],
    [anna, links(hers), { ...link, valid_to: '2026-03-08' }, 400],
    [anna, generate, { talvekServiceId, quantity: 10 }, 200],
    [anna, generate, { talvekServiceId, quantity: 11 }, 400],
    [piotr, generate, { talvekServiceId, quantity: 1 }, 400],
    [piotr, links(hers), link, 400],
    [piotr, links(his), link, 403],
    [piotr, `${links(his)}/${his.links[0].uuid}`, { ...link, status: 'active' }, 403],
    [piotr, `${business}/client-shop-orders/edit`, { order_uuid: hers.orders[0].uuid, status: 'sent' }, 400],
  ];
  // Path and body are compared along with the status only so that a failure tells which case it
  // was.
  for (const [who, path, body, status] of cases)
    expect([path, body, (await post(path, body, who)).status]).toEqual([path, body, status]);
});
