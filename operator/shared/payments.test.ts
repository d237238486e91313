/*
 * Checks `pay` against a newly seeded state: what payer, receiver and fees hold afterwards, how
 * far a wallet can be filled, and that several parts are paid together or not at all. Each test
 * builds its own books through `setUp` and varies the shared `parcel`, so used codes and paid
 * orders don't leak between tests.
 */
import { newState } from '../seed';
import { systemClock } from './clock';
import { balance, book, HIGHEST_BALANCE, holder, roomOf, sums } from './ledger';
import { type Payment, pay } from './payments';

/**
 * Given as `discount`, it turns the price of 20.00 into 15.00.
 */
const MINUS5 = 3;
const parcel: Payment = {
  type: 'outgoingTransferInpost',
  title: 'Paczka',
  amount: 20_00,
  receiver: 'Kurier',
};

function setUp() {
  const books = { state: newState(systemClock), clock: systemClock };
  // Taken by position, so the order of the seeded accounts matters here.
  const [anna, piotr, blocked] = books.state.accounts;
  return { books, anna, piotr, blocked, funds: balance(books.state, holder(anna), 'PLN') };
}

test('a code lowers the price and not the fee, and the receiving user gets the price', () => {
  const { books, anna, piotr, funds } = setUp();
  const owners = [holder(anna), holder(piotr), 'fees'];
  const held = () => owners.map((owner) => balance(books.state, owner, 'PLN'));
  const [, piotrs, fees] = held();
  const tip: Payment = {
    ...parcel,
    to: piotr,
    receivedAs: 'incomingTransferFromTwirlo',
    fee: 1_00,
    discount: MINUS5,
  };
  expect(pay(books, anna, tip)).toMatchObject({ type: parcel.type, amount: 15_00, fee: 1_00 });
  // The payer loses 15.00 + 1.00 = 16.00; the fee goes to its own holder, not to the receiver.
  expect(held()).toEqual([funds - 16_00, piotrs + 15_00, fees + 1_00]);
  expect(books.state.operations.at(-1)).toMatchObject({ owner: piotr.uuid, type: tip.receivedAs, fee: 0 });
  expect(sums(books.state).PLN).toBe(0);
  expect(() => pay(books, anna, tip)).toThrow('521');
});

test('a user is paid up to what a wallet holds, all parts counted together; other currencies still come in', () => {
  const { books, anna, piotr, funds } = setUp();
  const { state } = books;
  // Leaves room for exactly 20.00, so one hundredth more must fail.
  book(state, 0, { from: 'bank', to: holder(piotr), amount: roomOf(state, piotr) - 20_00, reason: 'test' });
  const transfer = (amount: number) => ({ ...parcel, to: piotr, amount });
  expect(() => pay(books, anna, transfer(20_01))).toThrow('1045');
  // Each part would fit alone; together they make 20.01.
  expect(() => pay(books, anna, transfer(15_00), transfer(5_01))).toThrow('1045');
  expect(balance(state, holder(anna), 'PLN')).toBe(funds);
  pay(books, anna, transfer(20_00));
  pay(books, anna, { ...transfer(50_00), currency: 'EUR' });
  expect(state.balances[holder(piotr)]).toEqual({ PLN: HIGHEST_BALANCE, EUR: 50_00 });
});

test.each<[string, (given: ReturnType<typeof setUp>) => Partial<Payment>]>([
  ['a fee that the funds do not cover', ({ funds }) => ({ amount: funds - 15_00, fee: 1 })],
  ['a currency that she lacks', () => ({ currency: 'USD' })],
  ['an order that is paid', () => ({ order: 'parcel:1' })],
  ['a blocked receiver', ({ blocked }) => ({ to: blocked })],
  ['herself as the receiver', ({ anna }) => ({ to: anna })],
  ['a part of a hundredth', () => ({ amount: 0.5 })],
])('nothing is booked and no code used up when a part has %s', (_, fault) => {
  const given = setUp();
  const { books, anna, piotr } = given;
  pay(books, piotr, { ...parcel, order: 'parcel:1' });
  const first = { ...parcel, discount: MINUS5, order: 'parcel:2' };
  const booked = books.state.bookings.length;
  expect(() => pay(books, anna, first, { ...parcel, ...fault(given) })).toThrow();
  expect(books.state.bookings).toHaveLength(booked);
  // Succeeds at the lowered price only if the failed attempt used up neither the code nor the
  // order.
  expect(pay(books, anna, first).amount).toBe(15_00);
});
