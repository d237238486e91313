/*
 * Serves the wallet's spending categories: the fixed groups, the names that users add to them, and
 * the splits that put parts of a payment under a category. Own categories are kept in the state
 * under the account's uuid, while splits sit on the operations themselves. A split refers to its
 * category by group and name, not by an id, so adding one checks the name against what the account
 * can pick, and a rename has to walk through the account's splits. The demos at the end write
 * straight into the state, without the routes' checks.
 */
import { randomUUID } from 'node:crypto';
import { z } from 'zod';
import type { Demo } from '../shared/area';
import { money, NOT_FOUND, type Operator, Refusal, wrongField } from '../shared/http';
import { isIncoming, isRequest } from '../shared/operationTypes';
import { type Account, part, type State } from '../shared/state';
import { operationsOf, ownOperation, splitSum } from './operations';

/** The categories of spending by their groups, named as the app's texts know them. */
const CATEGORIES: Record<string, string[]> = {
  daily_expenses: [
    'Food and home chemia',
    'Restaurants',
    'Eating out',
    'Alcohol',
    'Pets',
    'Mail and phone orders',
    'Daily expenses other',
  ],
  house: [
    'Rent and rent',
    'Electricity',
    'Gas',
    'Heating',
    'Water and sewerage',
    'TV internet and telephone',
    'Renovation and garden',
    'House other',
  ],
  car_and_transport: [
    'Fuel',
    'Local transport',
    'Parking and fees',
    'Service and parts',
    'Car insurance',
    'Car and transport other',
  ],
  personal: [
    'Clothing and footwear',
    'Health and beauty',
    'Education',
    'Electronics',
    'Digital',
    'Gifts and support',
    'Personal other',
  ],
  entertainment: [
    'Howls and events',
    'Travels and trips',
    'Sport and hobby',
    'Multimedia books and press',
    'Games and more',
    'Entertainment other',
  ],
  children: [
    'Children articles and toys',
    'Kindergarten and babysitter',
    'School and layette',
    'Children other',
  ],
  payments: ['Installment payments', 'Insurance', 'Taxes', 'Fees and interest', 'Payments other'],
  savings_and_investments: [
    'Regular saving',
    'Deposits and savings account',
    'Funds',
    'Savings and investments other',
  ],
  corporate: ['Company shopping', 'Business services', 'Corporate other'],
  not_important: ['Own transfer', 'Cash withdrawal', 'Not important other'],
};

interface OwnCategory {
  uuid: string;
  name: string;
  group: string;
}

/**
 * Hands out the list kept under the account's uuid, not a copy, so pushing to it or splicing it
 * changes what later calls see. The first call for an account stores an empty list.
 */
function ownCategories(state: State, account: Account): OwnCategory[] {
  const byOwner = part<Record<string, OwnCategory[]>>(state, 'ownCategories', () => ({}));
  return (byOwner[account.uuid] ??= []);
}

/** What a user can pick in a group: their own categories come first. */
function namesIn(state: State, account: Account, group: string): string[] {
  // The group must be a key of CATEGORIES, because spreading undefined below would throw. Callers
  // pass one that groupName has checked or that comes from the keys themselves.
  const own = ownCategories(state, account).filter((category) => category.group === group);
  // The Set drops repeats: a user's own 'Fuel' in car_and_transport is listed once, at its place
  // among their own names.
  return [...new Set([...own.map(({ name }) => name), ...CATEGORIES[group]])];
}

/**
 * Object.hasOwn keeps inherited keys out. With a plain lookup 'constructor' would pass as a group,
 * and namesIn would then try to spread a function.
 */
const groupName = z.string().refine((group) => Object.hasOwn(CATEGORIES, group));

/** The categories there are, and the parts of a payment that a user puts into them. */
export function categories(operator: Operator) {
  const { state, clock, service } = operator;
  const wallet = service('wallet');

  // Two shapes of answer: without a type, each group maps to plain names, the built-in ones
  // included; with 'user', the whole own records come, whose uuid the change and remove routes ask
  // for.
  wallet.user(
    '/wallet/categories/get',
    z.object({ type: z.literal('user').optional() }),
    ({ account, body }) => {
      const groups = Object.keys(CATEGORIES);
      if (!body.type)
        return {
          categories: Object.fromEntries(groups.map((group) => [group, namesIn(state, account, group)])),
        };
      const own = ownCategories(state, account);
      const filled = groups
        .map((group) => [group, own.filter((category) => category.group === group)] as const)
        .filter(([, list]) => list.length);
      // The service writes an empty record as a list.
      return { categories: filled.length ? Object.fromEntries(filled) : [] };
    },
  );

  // A negative amount would lower the sum that the add route compares with the payment, and so
  // make room for parts that are too big.
  const position = z.object({
    operationUuid: z.string(),
    groupName,
    categoryName: z.string(),
    amount: money.refine((amount) => amount > 0),
    description: z.string().max(250).nullish(),
  });
  wallet.user('/wallet/operation/category/add', position, ({ account, body }) => {
    const { groupName: group, categoryName: category, amount } = body;
    const operation = ownOperation(operator, account, { uuid: body.operationUuid });
    // Parts describe spending, so neither money that came in nor a request can be split.
    if (isIncoming(operation.type) || isRequest(operation.type)) throw wrongField('operationUuid');
    // The name has to belong to this very group: 'Fuel' under house is refused unless the user has
    // added a Fuel there.
    if (!namesIn(state, account, group).includes(category)) throw wrongField('categoryName');
    // The parts may fill the payment exactly but not go over it: with 10000 paid and 6500 split
    // already, 3500 fits and 3501 is refused.
    if (splitSum(operation) + amount > operation.amount) throw wrongField('amount');
    const description = body.description ?? '';
    // An operation has no splits until its first part, so readers must allow for undefined.
    (operation.splits ??= []).push({
      uuid: randomUUID(),
      at: clock.now(),
      group,
      category,
      amount,
      description,
    });
    return { status: 'ok' };
  });

  wallet.user('/wallet/operation/category/remove', z.object({ uuid: z.string() }), ({ account, body }) => {
    // The request names only the part, so the account's operations are searched for the one that
    // holds it.
    const operation = operationsOf(operator, account).find(({ splits }) =>
      splits?.some(({ uuid }) => uuid === body.uuid),
    );
    if (!operation) throw new Refusal(NOT_FOUND);
    // The search above matched inside splits, so the array exists. Taking the last part out leaves
    // an empty array.
    operation.splits = operation.splits!.filter(({ uuid }) => uuid !== body.uuid);
    return { status: 'ok' };
  });
}

/** Users add, rename and delete categories of their own. */
export function userCategories(operator: Operator) {
  const { state, service } = operator;
  const wallet = service('wallet');
  // At least one character must not be white space, but nothing is trimmed: ' Kawa' and 'Kawa' are
  // two names.
  const categoryName = z.string().max(250).regex(/\S/);

  const find = (account: Account, uuid: string) => {
    const category = ownCategories(state, account).find((one) => one.uuid === uuid);
    if (!category) throw new Refusal(NOT_FOUND);
    return category;
  };
  // Compares exactly, letter case included, and only with the user's own names, so a built-in name
  // can still be added.
  const has = (account: Account, group: string, name: string) =>
    ownCategories(state, account).some((one) => one.group === group && one.name === name);

  wallet.user(
    '/wallet/user/category/add',
    z.object({ name: categoryName, groupName }),
    ({ account, body }) => {
      if (has(account, body.groupName, body.name)) throw wrongField('name');
      ownCategories(state, account).push({ uuid: randomUUID(), name: body.name, group: body.groupName });
      return { status: 'ok' };
    },
  );

  const one = z.object({ uuid: z.string() });
  wallet.user('/wallet/user/category/change', one.extend({ newName: categoryName }), ({ account, body }) => {
    const own = find(account, body.uuid);
    // The category itself is in the list too, so a rename to its present name is refused as well.
    if (has(account, own.group, body.newName)) throw wrongField('newName');
    // Splits are matched by the old name, so this loop has to run before own.name changes;
    // afterwards nothing would match and the history would keep the old name.
    for (const split of operationsOf(operator, account).flatMap(({ splits = [] }) => splits))
      if (split.group === own.group && split.category === own.name) split.category = body.newName;
    own.name = body.newName;
    return { status: 'ok' };
  });

  // What was put into it keeps its name in the history.
  wallet.user('/wallet/user/category/remove', one, ({ account, body }) => {
    const own = ownCategories(state, account);
    // For an unknown uuid find throws before splice runs. Otherwise indexOf would give -1, and
    // splice would delete the last category.
    own.splice(own.indexOf(find(account, body.uuid)), 1);
    return { status: 'ok' };
  });
}

export const userCategoryDemo: Demo = ({ state }, { anna }) => {
  ownCategories(state, anna).push(
    { uuid: randomUUID(), group: 'daily_expenses', name: 'Kawa na mieście' },
    { uuid: randomUUID(), group: 'entertainment', name: 'Żagle' },
  );
};

/** Of Anna's last shopping, a part was for the cat. */
export const splitDemo: Demo = (books, { anna }) => {
  const shopping = operationsOf(books, anna).find(({ title }) => title === 'Zakupy spożywcze');
  if (!shopping) return;
  // The groceries that history.ts makes cost at least 8 zlotys, so a part of 6.50 fits into them.
  const forCat = { group: 'daily_expenses', category: 'Pets', amount: 650, description: '' };
  shopping.splits = [{ uuid: randomUUID(), at: shopping.at, ...forCat }];
};
