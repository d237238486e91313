/*
 * Checks how spending becomes arcs, and how the labels of crowded arcs are spread. `spend` names
 * each category by its index, so a missing name tells which one was left out.
 */
import { arcsOf, labelPlaces } from './spending';

const spend = (amounts: (number | string)[], current_amount: number | string) =>
  arcsOf({ expenses: amounts.map((amount, index) => ({ category: `${index}`, amount })), current_amount });

// The 0.99 gets no arc but still moves the end on: 50 + 0.99 + 20 = 70.99.
test('arcs follow one another; what can not be seen takes no colour', () => {
  expect(
    spend([50, '0.99', 20, 29.01], 100).map(({ category, color, end }) => [category, color, end]),
  ).toEqual([
    ['0', '#00D793', 50],
    ['2', '#FFCF5C', 70.99],
    ['3', '#2FBEFB', 100],
  ]);
  expect(spend([3, 3, 3, 3, 3, 3, 3], 21)[6].color).toBe('#00D793');
  expect(spend([5, 0], 5)).toHaveLength(1);
  expect([0, ''].map((all) => spend([5], all)[0]?.end)).toEqual([100, 100]);
});

test('names of many small categories lie beside one another, near their arcs', () => {
  const arcs = spend([40, 30, 3, 3, 3, 3, 3, 3, 3, 3, 3, 3], 100);
  const places = labelPlaces(arcs, 90);
  expect(places[0].side).toBe('left');
  const lines = places
    .filter(({ side }) => side === 'right')
    .map(({ y }) => y)
    .sort((one, other) => one - other);
  expect(lines).toHaveLength(11);
  // Eleven labels share 172, so they stand 172 / 10 = 17.2 apart.
  lines.slice(1).forEach((line, index) => expect(line - lines[index]).toBeGreaterThan(17));
});
