/*
 * Checks that the different views of a user's spending agree with one another and with the ledger.
 * `setUp` builds a seeded operator, logs Anna in and changes two of her operations, so the figures
 * must also hold after a cancellation and a paid request. The tests then ask the same questions
 * through several services and compare the answers in cents.
 */
import { createOperator } from '../createOperator';
import { newState } from '../seed';
import { callerOf } from '../shared/callerOf';
import { dayText } from '../shared/clock';
import { balance, holder, toCents } from '../shared/ledger';
import { operationsOf } from './operations';

/**
 * Stands still, so the seeded history and the months below fall on the same days in every run.
 */
const clock = { now: () => Date.parse('2027-01-20T12:00:00Z') };
/**
 * Compares whole cents, which avoids rounding trouble with amounts that arrive as text or as
 * fractions.
 */
const cents = (amount: string | number) => toCents(amount)!;
const sum = (amounts: (string | number)[]) => amounts.reduce<number>((all, one) => all + cents(one), 0);

/** Anna, who has split one payment, and now cancels another and pays a request. */
async function setUp() {
  const books = { state: newState(clock), clock };
  const [anna] = books.state.accounts;
  const { post, logIn } = callerOf(createOperator(books));
  const signature = await logIn(anna.mobilePhone);
  // Checks the status on each call, so a refused request fails here and not later as a puzzling
  // difference in sums.
  const ask = async (service: string, path: string, body?: object) => {
    const answer = await post(`/${service}/api/wallet${path}`, body, signature);
    expect(answer.status).toBe(200);
    return answer.body;
  };
  // Follows the next page until there is none. The part of the address up to /api/wallet is cut
  // off, because `ask` puts it in front again.
  const allPages = async (path: string, body: object): Promise<any[]> => {
    const { data, next_page_url: next } = (await ask('laravel-wallet', path, body)).data;
    return next ? [...data, ...(await allPages(next.split('/api/wallet')[1], body))] : data;
  };
  const totals = async (dateFrom: string, dateTo: string) => {
    const [{ income, expenses }] = await ask('wallet', '/operations/evidence', { dateFrom, dateTo });
    return { income: cents(income.amount), expenses: cents(expenses.amount) };
  };
  for (const [title, action] of [
    ['Kurs pływania', 'cancel'],
    ['Składka na prezent dla Ewy', 'accept-transfer-request-to-user-with-app'],
  ]) {
    // Throws if the seed no longer has a line with this title, so renaming it there breaks the
    // setup.
    const { uuid } = operationsOf(books, anna).find((line) => line.title === title)!;
    await ask('laravel-wallet', `/user-operations/${action}`, { uuid });
  }
  return { books, anna, ask, allPages, totals };
}

test('income less expenses of the whole history is the balance', async () => {
  const { books, anna, totals } = await setUp();
  expect(operationsOf(books, anna).length).toBeGreaterThan(300);
  const { income, expenses } = await totals('2000-01-01', dayText(clock.now()));
  expect(income - expenses).toBe(balance(books.state, holder(anna), 'PLN'));
});

// The clock stands in January 2027, so these are the current month, one from the year before, and
// February 2026, the oldest of the twelve months that the budget covers.
test.each([
  [1, '2027-01-01', '2027-01-31'],
  [12, '2026-12-01', '2026-12-31'],
  [2, '2026-02-01', '2026-02-28'],
])('in month %i the totals, the categories and the budget tell the same', async (month, from, to) => {
  const { ask, allPages, totals } = await setUp();
  const period = { date_from: from, date_to: to };
  const { expenses } = await totals(from, to);
  const summaries = await allPages('/operation-categories/index', period);
  const { data: budget } = await ask('budget', '/expenses/index');

  // Without this, a month with no spending would pass with zeros on all sides.
  expect(expenses).toBeGreaterThan(0);
  expect(sum(summaries.map(({ sum_amount }) => sum_amount))).toBe(expenses);
  expect(cents(budget.months_with_amount[month])).toBe(expenses);
  for (const { category, group, sum_amount, count_operations } of summaries) {
    // The budget sums by category alone and the summaries by group and category, so this also
    // needs a category to stay within one group.
    expect(cents(budget.categories[category].months[month])).toBe(cents(sum_amount));
    const entries = await allPages('/operation-categories/operations/index', { ...period, category, group });
    expect(entries).toHaveLength(count_operations);
  }
});
