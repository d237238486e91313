/*
 * Checks the arithmetic behind the budget charts: which months are listed, how the axis is
 * labelled and how long the bars are. The last test runs a service answer through the loading code
 * as well.
 */
import { answerAll } from '#/test/answers';
import { axisLabels, barWidth, highestByMonth, monthsOf } from './months';
import { loadBudget } from './requests';

test("months run backwards over the year's change, which comes at Poland's midnight", () => {
  const amounts = Object.fromEntries(Array.from({ length: 12 }, (_, index) => [index + 1, index + 1]));
  // Half past eleven at night in UTC is already 00:30 on 1 January 2029 in Poland, so the list
  // begins with January and ends eleven months earlier, in the leap year's February.
  const months = monthsOf(amounts, Date.parse('2028-12-31T23:30:00Z'));
  expect([0, 1, 11].map((at) => months[at])).toMatchObject([
    { name: 'budget__january_short', dateFrom: '2029-01-01', dateTo: '2029-01-31', amount: 1 },
    { name: 'budget__december_short', dateFrom: '2028-12-01', dateTo: '2028-12-31', amount: 12 },
    { name: 'budget__february_short', dateFrom: '2028-02-01', dateTo: '2028-02-29', amount: 2 },
  ]);
});

// The top label is the highest month times 8/7: 100.00 gives 114.29, cut to 114.00. The point
// counts among the three characters kept, so 11.43 becomes 11.00 and 8.57 becomes 8.50.
test.each([
  [100_00, '114.00 100.00 85.00 71.00 57.00 42.00 28.00 14.00 0.00'],
  [10_00, '11.00 10.00 8.50 7.10 5.70 4.20 2.80 1.40 0.00'],
  [1234_56, '1410.00 1234.56 1050.00 881.00 705.00 529.00 352.00 176.00 0.00'],
  [0, '0.00 0.00 0.00 0.00 0.00 0.00 0.00 0.00 0.00'],
])('the axis above a highest month of %i hundredths', (highest, labels) => {
  expect(axisLabels({ 1: 0, 2: highest }).join(' ')).toBe(labels);
});

test('a bar is measured against the highest category of its own month', () => {
  const food = { name: 'Food', thisMonth: 0, months: { 1: 300_00, 2: 10_00, 3: 0 } };
  const fuel = { name: 'Fuel', thisMonth: 0, months: { 1: 100_00, 2: 40_00, 3: 0 } };
  const highest = highestByMonth([food, fuel]);
  const widths = ([1, 2, 3] as const).map((month) => barWidth(fuel.months[month], highest[month]));
  expect(widths).toEqual([26.67, 80, 0]);
});

test('where nothing was spent, the service may leave the sum out', async () => {
  const months_with_amount = { 12: '80.00', 11: '?', 9: null, 1: '5.00' };
  answerAll(200, JSON.stringify({ data: { current_amount: null, months_with_amount } }));
  const { spent, months } = (await loadBudget())!;
  expect(spent).toBe(0);
  // Four keys give four months back from December, whichever months they name: October is absent
  // and counts as 0, and January is never reached. The unreadable November stays null, while
  // September's null reads as 0.
  expect(monthsOf(months, Date.parse('2028-12-05')).map(({ amount }) => amount)).toEqual([80_00, null, 0, 0]);
});
