/*
 * Drives the donation, referral and feeder routes through a complete operator and checks both the
 * answers and the books behind them. Every test calls setUp for a fresh state, so bookings and
 * groups don't carry over. The tests hold the same state object as the operator, which lets them
 * book money, add accounts or fill bowls directly between two requests.
 */
import { createOperator } from '../createOperator';
import { newState } from '../seed';
import { addAccount } from '../shared/accounts';
import { callerOf } from '../shared/callerOf';
import { systemClock as clock } from '../shared/clock';
import { balance, book, holder, roomOf, sums } from '../shared/ledger';
import { bowlsFilledBy } from './feeders';

async function setUp() {
  const state = newState(clock);
  const operator = createOperator({ state, clock });
  const { post, logIn } = callerOf(operator);
  // The first two accounts of the seed are taken as Anna and Piotr, so their order there matters.
  const [anna, piotr] = await Promise.all(
    state.accounts.slice(0, 2).map(async (account) => {
      const signature = await logIn(account.mobilePhone);
      // Gives back only the body, so the tests tell a refusal by its status or code field.
      const ask = async (path: string, body?: object) => (await post(path, body, signature)).body;
      return {
        account,
        wallet: (path: string, body?: object) => ask(`/laravel-wallet/api/wallet${path}`, body),
        donations: (path: string, body?: object) => ask(`/donations/api${path}`, body),
        money: () => balance(state, holder(account), 'PLN'),
      };
    }),
  );
  return { state, operator, anna, piotr };
}

test('a donation is booked as it was typed, and only for its giver and foundation', async () => {
  const { state, anna, piotr } = await setUp();
  const before = anna.money();
  const give = (amount_operation: string, foundation_id = 5) =>
    anna.donations('/create-payment', { amount_operation, foundation_id });
  // '0.' fails for being zero, not for its bare dot: '12.' below is accepted and listed as 12.00.
  for (const refused of ['0.00', '0.', '-5', '8000.01']) expect((await give(refused)).status).toBe('error');
  expect((await give('5', 99)).status).toBe('error');
  await give('12.');
  await give('0.5');

  const history = async (user: typeof anna, wanted: object) =>
    (await user.donations('/payment-history', wanted)).data.data.map(
      (one: any) => one.user_operation.amount_operation,
    );
  // The newest donation comes first, so 0.50 stands before 12.00.
  expect(await history(anna, { foundation_id: 5 })).toEqual(['0.50', '12.00']);
  expect(await history(anna, { search: 'RYTM' })).toEqual(['0.50', '12.00']);
  expect(await history(piotr, { foundation_id: 5 })).toEqual([]);
  // 12.00 and 0.50 leave the account as 12_50, and the whole ledger still adds up to zero.
  expect([before - anna.money(), sums(state).PLN]).toEqual([12_50, 0]);
});

test('a newcomer counts for who invited them first, and is rewarded once, after the verification', async () => {
  const { state, operator, anna, piotr } = await setUp();
  const accept = async (inviter: typeof anna, number: string) =>
    operator.request((await inviter.wallet('/affiliates/link')).data.link, {
      method: 'POST',
      body: new URLSearchParams({ number }),
    });
  const reward = (number: string) =>
    operator.request(`/operator/referrals/${number}/reward`, { method: 'POST' });
  const verified = async () =>
    (await piotr.wallet('/affiliates/report')).data.find(({ type }: any) => type === 'verified').count;
  const before = { piotr: piotr.money(), anna: anna.money(), verified: await verified() };

  // No account is added in this test for 600 100 200, and asking for its reward later changes no
  // balance.
  await accept(piotr, '600 100 200');
  await accept(piotr, '677 000 111');
  // The number Piotr has already invited, written another way. Anna comes second, so her balance
  // must stay as it was.
  await accept(anna, '+48 677000111');
  const newcomer = addAccount(state, clock, { mobilePhone: '48677000111', status: 'active' });
  // The newcomer is only active at this point, so the request must pay nothing.
  await reward('48677000111');
  expect(piotr.money()).toBe(before.piotr);

  newcomer.status = 'verified';
  // The newcomer's number stands here twice: a reward paid again would show as 20_00 instead of
  // 10_00.
  for (const number of ['48677000111', '48677000111', '48600100200']) await reward(number);
  expect({ piotr: piotr.money(), anna: anna.money(), verified: await verified() }).toEqual({
    ...before,
    piotr: before.piotr + 10_00,
    verified: before.verified + 1,
  });
});

test('a reward waits until the account has room for it', async () => {
  const { state, operator, anna } = await setUp();
  const zofia = state.accounts.find(({ firstName }) => firstName === 'Zofia')!;
  zofia.status = 'verified';
  const reward = () =>
    operator.request(`/operator/referrals/${zofia.mobilePhone}/reward`, { method: 'POST' });
  const own = holder(anna.account);
  // Leaves 9.99 of room, one grosz too little for a reward of 10.00, so the balance stays at
  // 7990.01.
  book(state, 0, { from: 'bank', to: own, amount: roomOf(state, anna.account) - 9_99, reason: 'test' });
  await reward();
  expect(anna.money()).toBe(7990_01);
  // With one grosz taken out the reward fits exactly: 7990.00 + 10.00 = 8000.00.
  book(state, 0, { from: own, to: 'bank', amount: 1, reason: 'test' });
  await reward();
  expect(anna.money()).toBe(8000_00);
});

test('a group counts the bowls of its members, and ends with the last of them', async () => {
  const { state, anna, piotr } = await setUp();
  const ask = (user: typeof anna, action: string, body?: object) =>
    user.wallet(`/campaignsAnimalFeeders/${action}`, body);
  const group_id = (await ask(piotr, 'create-group')).data.id;
  const join = () => ask(anna, 'assign-feeder-to-group', { group_id });
  // The demo has already put Anna in group 1, so she has to leave it before she can join Piotr's.
  expect((await join()).code).toBe(1106);
  await ask(anna, 'leave-group');
  await join();

  // 5.01 begins a second bowl, so it fills 2; 100.00 fills exactly 20.
  expect([bowlsFilledBy(state, anna.account, 5_01), bowlsFilledBy(state, piotr.account, 100_00)]).toEqual([
    2, 20,
  ]);
  // Anna's own count keeps the 14 bowls of the demo, 14 + 2 = 16, while the group counts only 2 +
  // 20 = 22. One full twenty gives 5 bonus bowls, and 20 - 2 = 18 are left to the next.
  expect((await ask(anna, 'info')).data).toMatchObject({
    members: 2,
    total_feeder_stats: { collected_bowls: 16 },
    total_group_stats: { collected_bowls: 22, bonus_bowls: 5 },
    total_to_bonus: 18,
  });

  // Piotr still holds the group after Anna leaves; it is removed when he goes too, so joining it
  // then finds nothing.
  await ask(anna, 'leave-group');
  await ask(piotr, 'leave-group');
  expect((await join()).code).toBe(1109);
});
