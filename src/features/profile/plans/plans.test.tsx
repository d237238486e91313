/*
 * Tests the plan helpers as plain functions and TariffInfoModal as a rendered component. The modal
 * cases run on fake timers, so that the moment of the press and the moment after the modal has
 * gone can be checked apart.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { t } from '#/i18n';
import { timeMotion } from '#/test/timedMotion';
import { Layer } from '#/ui/layer/Layer';
import { benefitsOf, feeText, isFree, type Plan } from './plan';
import { TariffInfoModal } from './TariffInfoModal';

jest.useFakeTimers();
timeMotion();

/**
 * The cast lets a case name only the facts it needs; fields left out are undefined at run time.
 */
const plan = (facts: Partial<Plan>) => ({ currency: 'PLN', ...facts }) as Plan;

// The middle row guards the daily charge: 0.004 would vanish if rounded to hundredths, and the
// plan would wrongly pass as free.
test.each([
  ['0.00', '0.00', true, ''],
  ['0.00', '0.004', false, ''],
  ['9.99', '0.00', false, '9.99 PLN'],
])('a plan for %s a month and %s a day', (charges_per_period, charges_per_day, free, fee) => {
  const charged = plan({ charges_per_period, charges_per_day });
  expect([isFree(charged), feeText(charged)]).toEqual([free, fee]);
});

test('benefits are in Polish or else in English, and a broken group hides no other', () => {
  const [pl, en] = [[{ label: 'Karty', description: '3' }], [{ label: 'Cards', description: '3' }]];
  // '{' doesn't parse, 'null' can't be indexed, and '{"en":3}' holds no array in either language,
  // so they yield no rows. The last two groups have Polish rows but only one has English, hence
  // two groups for 'pl' and one for 'de'.
  const groups = ['', '{', 'null', '{"en":3}', JSON.stringify({ pl, en }), JSON.stringify({ pl })];
  const offered = plan({ plans_configs: groups.map((data) => ({ data })) });
  expect(benefitsOf(offered, 'pl')).toEqual([{ data: pl }, { data: pl }]);
  expect(benefitsOf(offered, 'de')).toEqual([{ data: en }]);
});

test.each([
  ['agree_and_pay', ['confirm']],
  ['tariff__plans', ['plans']],
  ['cancel', []],
] as const)('what follows "%s" waits until the question has gone', async (label, expected) => {
  const done: string[] = [];
  function Owner() {
    const [isVisible, setIsVisible] = useState(true);
    return (
      <Layer>
        <TariffInfoModal
          isVisible={isVisible}
          setIsVisible={setIsVisible}
          onConfirm={() => done.push('confirm')}
          onTariff={() => done.push('plans')}
        />
      </Layer>
    );
  }
  // The async variant also lets promises settle between timers, and act applies the state updates
  // that result.
  const wait = () => act(() => jest.advanceTimersByTimeAsync(1_000));
  render(<Owner />);
  await wait();
  fireEvent.press(screen.getByRole('button', { name: t(label) }));
  // Checked before time moves on: an action run directly by the press would already be in the
  // list.
  expect(done).toEqual([]);
  await wait();
  expect(done).toEqual(expected);
});
