import { randomUUID } from 'node:crypto';
import type { Demo } from '../../shared/area';
import { DAY } from '../../shared/clock';
import { balance, type Cents, holder, moneyText, nextId, toText } from '../../shared/ledger';
import { MAKER } from '../../shared/maker';
import { notify } from '../../shared/messages';
import { type Books, bookPayment, receive } from '../../shared/operations';
import { type Account, part, type State } from '../../shared/state';
import { SHOPS, type Shop, shopByUuid } from './shops';

/** So much is paid out before the shops have confirmed it. */
const LIMIT = 100_00;
const PAID = 'incomingTransferFromAvailableDiscount';

interface Purchase {
  id: number;
  /** The order's own, so that a form sent twice is one purchase. */
  uuid: string;
  owner: string;
  shop: string;
  at: number;
  amount: Cents;
  cashback: Cents;
  /** While the shop hasn't confirmed it: "waiting_merchant" is paid in advance, "waiting" isn't paid. */
  status: 'waiting' | 'waiting_merchant' | 'accepted' | 'close' | 'rejected';
}

/** Newest first. */
export const purchases = (state: State) => part<Purchase[]>(state, 'cashbackPurchases', () => []);

export const isOpen = ({ status }: Purchase) => status.startsWith('waiting');

const frozen = (state: State, account: Account): Cents =>
  purchases(state)
    .filter(({ owner, status }) => owner === account.uuid && status === 'waiting_merchant')
    .reduce((sum, { cashback }) => sum + cashback, 0);

/** The app reads both sums from the user's configuration. */
function publishLimit(state: State, account: Account): void {
  const sum = frozen(state, account);
  account.configs.cashback_user_current_limit_amount = toText(LIMIT - sum);
  account.configs.cashback_user_current_freeze_amount = toText(sum);
}

const cashbackOf = ({ percent }: Shop, amount: Cents): Cents => Math.round((amount * percent) / 100);

function payOut(books: Books, account: Account, { cashback, shop }: Purchase): void {
  const { name } = shopByUuid(shop)!;
  const operation = receive(books, account, {
    type: PAID,
    title: `Cashback: ${name}`,
    amount: cashback,
    sender: { name: MAKER, business: MAKER },
    from: 'rewards',
  });
  if (account.configs['notifications:cashback'] === '0') return;
  notify(
    books,
    account,
    {
      pl: ['Cashback', `${name}: wraca do Ciebie ${moneyText(cashback, 'PLN', 'pl')}.`],
      en: ['Cashback', `${name}: you get ${moneyText(cashback, 'PLN', 'en')} back.`],
    },
    operation,
  );
}

/** A shop reports an order. A verified user gets the cashback at once, as far as their limit reaches. */
export function report(books: Books, account: Account, shop: Shop, amount: Cents, uuid: string): void {
  const { state, clock } = books;
  if (purchases(state).some((known) => known.uuid === uuid)) return;
  const cashback = cashbackOf(shop, amount);
  const isAdvanced = account.status === 'verified' && frozen(state, account) + cashback <= LIMIT;
  const purchase: Purchase = {
    id: nextId(state),
    uuid,
    owner: account.uuid,
    shop: shop.uuid,
    at: clock.now(),
    amount,
    cashback,
    status: isAdvanced ? 'waiting_merchant' : 'waiting',
  };
  purchases(state).unshift(purchase);
  if (isAdvanced) payOut(books, account, purchase);
  publishLimit(state, account);
}

/** The shop confirms an order, or tells that it came back. Only its first word counts. */
export function decide(books: Books, purchase: Purchase, isConfirmed: boolean): void {
  const { state } = books;
  const account = state.accounts.find(({ uuid }) => uuid === purchase.owner);
  if (!account || !isOpen(purchase)) return;
  const isAdvanced = purchase.status === 'waiting_merchant';
  purchase.status = isConfirmed ? 'accepted' : 'rejected';
  if (isConfirmed && !isAdvanced) payOut(books, account, purchase);
  // A wallet can't be overdrawn: what is spent already is the programme's loss.
  const back = Math.min(purchase.cashback, balance(state, holder(account), 'PLN'));
  if (!isConfirmed && isAdvanced && back > 0)
    bookPayment(books, account, {
      type: 'rejectTransferFromAvailableDiscount',
      title: `Wycofany cashback: ${shopByUuid(purchase.shop)!.name}`,
      amount: back,
      receiver: { name: MAKER, business: MAKER },
      to: 'rewards',
    });
  publishLimit(state, account);
}

/** The purchases behind the cashback in the demo users' histories, and some of Anna's that have earned none yet. */
export const cashbackDemo: Demo = ({ state, clock }, { anna, piotr }) => {
  const shop = SHOPS[0];
  const paid = [anna, piotr].flatMap(({ uuid }) =>
    state.operations
      .filter(({ owner, type }) => owner === uuid && type === PAID)
      .map(({ owner, at, amount: cashback }, index, all) => ({
        owner,
        at,
        shop: shop.uuid,
        amount: Math.round((cashback * 100) / shop.percent),
        cashback,
        status: index === all.length - 1 ? ('waiting_merchant' as const) : ('close' as const),
      })),
  );
  const unpaid = (
    [
      [2, 'truchcik', 2899_00, 'waiting'],
      [6, 'tuszownik', 3499_00, 'waiting'],
      [21, 'zakladka', 89_00, 'rejected'],
    ] as const
  ).map(([days, uuid, amount, status]) => ({
    owner: anna.uuid,
    at: clock.now() - days * DAY,
    shop: uuid,
    amount,
    cashback: cashbackOf(shopByUuid(uuid)!, amount),
    status,
  }));
  for (const purchase of [...paid, ...unpaid].sort((one, other) => one.at - other.at))
    purchases(state).unshift({ id: nextId(state), uuid: randomUUID(), ...purchase });
  for (const account of [anna, piotr]) publishLimit(state, account);
};
