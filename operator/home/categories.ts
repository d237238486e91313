import { randomUUID } from 'node:crypto';
import { z } from 'zod';
import type { Demo } from '../shared/area';
import { anything, money, NOT_FOUND, type Operator, Refusal, wrongField } from '../shared/http';
import { isIncoming, isRequest } from '../shared/operationTypes';
import { operationsOf, ownOperation, splitSum } from './operations';

/** The categories of spending by their groups, named as the app's texts know them. */
export const CATEGORIES: Record<string, string[]> = {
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

/** The categories there are, and the parts of a payment that a user puts into them. */
export function categories(operator: Operator) {
  const { clock, service } = operator;
  const wallet = service('wallet');

  wallet.user('/wallet/categories/get', anything, () => ({ categories: CATEGORIES }));

  const position = z.object({
    operationUuid: z.string(),
    groupName: z.string().refine((group) => Object.hasOwn(CATEGORIES, group)),
    categoryName: z.string(),
    amount: money.refine((amount) => amount > 0),
    description: z.string().max(250).nullish(),
  });
  wallet.user('/wallet/operation/category/add', position, ({ account, body }) => {
    const { groupName: group, categoryName: category, amount } = body;
    const operation = ownOperation(operator, account, { uuid: body.operationUuid });
    if (isIncoming(operation.type) || isRequest(operation.type)) throw wrongField('operationUuid');
    if (!CATEGORIES[group].includes(category)) throw wrongField('categoryName');
    if (splitSum(operation) + amount > operation.amount) throw wrongField('amount');
    const description = body.description ?? '';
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
    const operation = operationsOf(operator, account).find(({ splits }) =>
      splits?.some(({ uuid }) => uuid === body.uuid),
    );
    if (!operation) throw new Refusal(NOT_FOUND);
    operation.splits = operation.splits!.filter(({ uuid }) => uuid !== body.uuid);
    return { status: 'ok' };
  });
}

/** Of Anna's last shopping, a part was for the cat. */
export const splitDemo: Demo = (books, { anna }) => {
  const shopping = operationsOf(books, anna).find(({ title }) => title === 'Zakupy spożywcze');
  if (!shopping) return;
  const part = { group: 'daily_expenses', category: 'Pets', amount: 650, description: '' };
  shopping.splits = [{ uuid: randomUUID(), at: shopping.at, ...part }];
};
