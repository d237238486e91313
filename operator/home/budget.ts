/*
 * Answers how much a user has spent, by category and by month, and keeps the monthly limit that
 * they set. Each route starts from the same steps: the user's operations go through `spending`,
 * which gives places with a category and an amount, and `spentIn` keeps those within a range of
 * days. They are then gathered and summed for the form that the route needs. The budget service
 * answers with numbers in whole units, and the category lists with text.
 */
import { z } from 'zod';
import type { Demo } from '../shared/area';
import { dayText } from '../shared/clock';
import { anything, money, type Operator } from '../shared/http';
import { type Cents, toText } from '../shared/ledger';
import { numberedPage, page } from '../shared/paging';
import { type Account, part, type State } from '../shared/state';
import { listForm, mentions, operationsOf, spending } from './operations';

type Spent = ReturnType<typeof spending>[number];

/** What each user wants to spend in a month at most, by their uuid. */
const budgets = (state: State) => part<Record<string, Cents>>(state, 'budgets', () => ({}));

const sumOf = (places: Spent[]): Cents => places.reduce((sum, { amount }) => sum + amount, 0);

/** Those with the same name together, the highest sum first. */
function gathered(places: Spent[], nameOf: (place: Spent) => string): Spent[][] {
  const named = new Map<string, Spent[]>();
  for (const place of places) {
    const name = nameOf(place);
    if (!named.has(name)) named.set(name, []);
    named.get(name)!.push(place);
  }
  return [...named.values()].sort((one, other) => sumOf(other) - sumOf(one));
}

const byCategory = (places: Spent[]) => gathered(places, ({ category }) => category);

/** The sums by the number of the month, 1 to 12. */
function byMonth(places: Spent[]): Record<string, number> {
  const sums: Cents[] = Array(12).fill(0);
  // The month is cut out of the day's text: '2027-01-20' gives '01', so index 0. The year is
  // ignored, so places more than a year apart would fall into the same month.
  for (const { operation, amount } of places) sums[Number(dayText(operation.at).slice(5, 7)) - 1] += amount;
  // The keys run from 1 to 12 and months without spending are 0. The sums are kept in cents until
  // here and divided only once.
  return Object.fromEntries(sums.map((sum, index) => [index + 1, sum / 100]));
}

/** Spending by categories and by months, and the budget that it is held against. */
export function budget(operator: Operator) {
  const { state, clock, service } = operator;
  const [main, expenses] = [service('laravel-wallet'), service('budget')];

  const spentIn = (account: Account, from: string, to: string) =>
    spending(operationsOf(operator, account)).filter(({ operation }) => {
      // Days written as year, month and day sort as text just as they do in time, so plain
      // comparison works. Both ends belong to the range.
      const day = dayText(operation.at);
      return day >= from && day <= to;
    });

  /** In this month and so many before it. */
  const spentLately = (account: Account, earlier: number) => {
    const today = dayText(clock.now());
    const [year, month] = today.split('-').map(Number);
    // `Date.UTC` carries a negative month into the year before: in January 2027 with 11 earlier
    // months, 1 - 1 - 11 = -11 leads to February 2026. Noon keeps a shift of a few hours from
    // turning the first of the month into another day.
    return spentIn(account, dayText(Date.UTC(year, month - 1 - earlier, 1, 12)), today);
  };

  /** For the arcs around the balance. */
  expenses.user('/wallet/expenses/show', anything, ({ account }) => {
    const spent = spentLately(account, 0);
    return {
      data: {
        expenses: byCategory(spent).map((same) => ({
          category: same[0].category,
          amount: sumOf(same) / 100,
        })),
        current_amount: sumOf(spent) / 100,
      },
    };
  });

  expenses.user('/wallet/expenses/index', anything, ({ account }) => {
    // Eleven earlier months and this one make twelve, so each month number occurs once and
    // `byMonth` can't mix two years.
    const spent = spentLately(account, 11);
    const now = Number(dayText(clock.now()).slice(5, 7));
    const categories = byCategory(spent).map((same) => {
      const months = byMonth(same);
      return [same[0].category, { months, current_month_amount: months[now] }];
    });
    const months = byMonth(spent);
    return {
      data: {
        categories: Object.fromEntries(categories),
        months_with_amount: months,
        max_amount_per_date: (budgets(state)[account.uuid] ?? 0) / 100,
        current_amount: months[now],
      },
    };
  });

  const limit = z.object({ amount: money });
  expenses.user('/wallet/expenses/max-amount-per-month/update', limit, ({ account, body }) => {
    // Replaces the earlier limit. A user who has set none is shown 0 by the index route.
    budgets(state)[account.uuid] = body.amount;
    return { status: 'ok' };
  });

  const period = z.object({ date_from: z.iso.date(), date_to: z.iso.date() });

  const search = period.extend({ search: z.string().nullish() });
  main.user('/wallet/operation-categories/index', search, (request) => {
    const { account, body } = request;
    const found = spentIn(account, body.date_from, body.date_to).filter(({ operation }) =>
      mentions(operation, body.search ?? ''),
    );
    // The group is part of the name, so categories that are called the same in two groups stay
    // apart in the list.
    const categories = gathered(found, ({ group, category }) => `${group}/${category}`);
    return {
      data: numberedPage(request, categories, (same) => ({
        category: same[0].category,
        group: same[0].group,
        sum_amount: toText(sumOf(same)),
        count_operations: same.length,
      })),
    };
  });

  const ofCategory = period.extend({ category: z.string(), group: z.string().optional() });
  main.user('/wallet/operation-categories/operations/index', ofCategory, (request) => {
    const { account, body, context } = request;
    const found = spentIn(account, body.date_from, body.date_to)
      .filter(({ category, group }) => category === body.category && group === (body.group ?? group))
      .map(({ operation }) => operation);
    return {
      data: page(request, [...new Set(found)], (operation) => ({
        uuid: operation.uuid,
        user_operation: listForm(operation, context),
      })),
    };
  });
}

/** Anna has set herself a budget; Piotr hasn't. */
export const budgetDemo: Demo = ({ state }, { anna }) => {
  budgets(state)[anna.uuid] = 2000_00;
};
