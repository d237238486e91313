import type { Demo } from '../../shared/area';
import { DAY } from '../../shared/clock';
import { addCode, addCompany, addMember, partners } from './records';

/** Anna has a café, still without an address, and helps out in somebody else's barber shop. */
export const tipsDemo: Demo = (books, { anna }) => {
  const { state, clock } = books;
  /** The first was given today, the others every ninth day before. */
  const tipsOf = (...amounts: number[]) =>
    amounts.map((amount, index) => ({ amount, at: clock.now() - index * 9 * DAY }));
  partners(state).push(anna.uuid);

  const cafe = addCompany(books, anna, { name: 'Kawiarnia Ziarenko', phone: '585000140' });
  const thanks = { above: 'Smakowało?', below: 'Dziękuję!' };
  cafe.codes[0].tips = tipsOf(10_00, 20_00, 5_00);
  addCode(state, cafe, {
    name: 'Kasia',
    texts: thanks,
    approved: thanks,
    tips: tipsOf(8_00, 12_50, 5_00, 20_00, 15_00),
  });
  addCode(state, cafe, { name: 'Marek', tips: tipsOf(5_00, 7_00, 10_00, 6_50) });
  addCode(state, cafe, { name: 'Ola' });

  const barber = addCompany(
    books,
    { uuid: 'barber', mobilePhone: '48600100950' },
    {
      name: 'Barber Pod Wąsem',
      phone: '585000150',
      address: { street: 'Portowa', building: '8', flat: '', zipCode: '81-350', city: 'Gdynia' },
    },
  );
  addMember(books, barber, anna, 'user');
  addCode(state, barber, { name: 'Tomek', tips: tipsOf(20_00, 15_00, 10_00) });
};
