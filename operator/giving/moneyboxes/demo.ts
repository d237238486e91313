/*
 * Fills a new state with moneyboxes that seem to have been in use for weeks. They go through the
 * same handIn, decide and bookPayout as live ones, but with a clock set back, so each step carries
 * a past date. The steps must follow in time: handed in, decided, paid into, withdrawn from. Only
 * the started public boxes get money in their purses; the private ones merely list their payments.
 */
import { putInOrder } from '../../home/history';
import { accountNumber } from '../../shared/accounts';
import type { Demo } from '../../shared/area';
import { DAY, dayText, readTimeText } from '../../shared/clock';
import { book, type Cents, nextId } from '../../shared/ledger';
import { bookPayment } from '../../shared/operations';
import type { Motif, Picture } from '../../shared/pictures';
import type { Account } from '../../shared/state';
import { addMoneybox, collected, handIn, type Moneybox, purseOf } from './records';
import { bookPayout, decide } from './staff';

/**
 * Nine names and seven amounts run out of step, so the same pair returns only after 63 payments.
 * The empty name puts a nameless payer in any list of six or more.
 */
const PAYERS = [
  'Ewa Mazur',
  'Tomasz Lis',
  'Katarzyna Wiśniewska-Dąbrowska',
  'Jakub Sowa',
  'Maria Król',
  '',
  'Olga Baran',
  'Łukasz Sikora',
  'Natalia Wilk',
];
const AMOUNTS = [20_00, 50_00, 35_50, 100_00, 25_00, 10_00, 75_00];

/**
 * The public descriptions below are each shorter than the 150 characters that the form requires;
 * with this added they are long enough.
 */
const PLEDGE =
  'Każdą złotówkę rozliczymy, a zdjęcia i rachunki pokażemy wszystkim, którzy się dołożą. Liczy się nawet najmniejsza wpłata. Dziękujemy!';

/**
 * A title and a description are required; any other field given replaces the default set by add.
 */
type Facts = Pick<Moneybox, 'title' | 'description'> & Partial<Moneybox>;

/** Anna has a moneybox in each status; Piotr has two that she can pay into. */
export const moneyboxDemo: Demo = ({ state, clock }, { anna, piotr }) => {
  // Just the state and a clock that runs the given number of days behind.
  const daysAgo = (days: number) => ({ state, clock: { now: () => clock.now() - days * DAY } });
  // Ends at 23:59 of the day, as the form does. A negative number gives a day already past.
  const inDays = (days: number) => readTimeText(`${dayText(clock.now() + days * DAY)} 23:59`)!;
  // Every third payment, at index 2, 5, 8 and so on, is already thanked.
  const payments = (count: number) =>
    Array.from({ length: count }, (_, index) => ({
      id: nextId(state),
      name: PAYERS[index % PAYERS.length],
      amount: AMOUNTS[index % AMOUNTS.length],
      isThanked: index % 3 === 2,
    }));

  const add = ({ uuid }: Account, facts: Facts) =>
    addMoneybox(state, { owner: uuid, type: 'private', status: 'active', endsAt: inDays(30), ...facts });

  // The description has to follow ...facts, or the one without the pledge would overwrite it.
  // Handing in 21 days ago comes before every decision made below.
  function addPublic(owner: Account, motif: Motif, palette: Picture['palette'], facts: Facts) {
    const box = add(owner, {
      type: 'public',
      image: { motif, palette, seed: facts.title, shape: 'square' },
      endsAt: inDays(60),
      ...facts,
      description: `${facts.description} ${PLEDGE}`,
    });
    handIn(daysAgo(21), box);
    return box;
  }

  // The payments are set before collected reads them, so the purse receives what the list shows.
  // The 25 payments of the shelter, for example, add up to 1152.00, booked as one sum seven days
  // ago.
  function start(box: Moneybox, count: number) {
    decide(daysAgo(20), box, 'accept');
    box.payments = payments(count);
    const paidIn = { from: 'bank', to: purseOf(box), amount: collected(box) };
    book(state, daysAgo(7).clock.now(), { ...paidIn, reason: 'outgoingTransferMoneybox' });
  }

  /** She spends it at once on what it was collected for, so her balance stays as it is. */
  function withdrawForTimber(box: Moneybox, amount: Cents) {
    // The request, the payout and the purchase share this day, one day after the money came in.
    const then = daysAgo(6);
    box.withdrawals.push({ id: nextId(state), at: then.clock.now(), amount, status: 'dispatched' });
    bookPayout(then, anna, box, amount);
    bookPayment(then, anna, {
      type: 'outgoingTransferAny',
      title: 'Deski na budy',
      amount,
      receiver: { name: 'Tartak Pod Lasem', accountNumber: accountNumber(90213) },
      to: 'bank',
    });
    // The two new entries are six days old but were added last, so the history has to be put in
    // order again.
    putInOrder(state);
  }

  // The number is fixed, so this box can be reached as 1 without looking it up.
  add(piotr, {
    id: 1,
    title: 'Rower dla Kuby',
    description: 'Kuba kończy dziesięć lat i marzy o rowerze. Złóżmy się razem!',
    icon: '🎁',
    suggested: 20_00,
    target: 900_00,
    payments: payments(8),
  });
  start(
    addPublic(piotr, 'mdiSailBoat', 'ocean', {
      title: 'Żaglówka dla harcerzy',
      description: 'Nasza drużyna pływa na łodzi starszej od druha. Zbieramy na nowe żagle i remont kadłuba.',
      suggested: 25_00,
      target: 6000_00,
    }),
    12,
  );

  // Already inactive, and its end lies 40 days back.
  add(anna, {
    title: 'Wigilia w biurze',
    description: 'Pierogi, barszcz i choinka.',
    icon: '🎄',
    status: 'inactive',
    endsAt: inDays(-40),
    suggested: 30_00,
    target: 300_00,
    payments: payments(6),
  });
  add(anna, {
    title: 'Weekend w górach',
    description: 'Domek na sześć osób i bilety na kolejkę.',
    icon: '⛰️',
    suggested: 50_00,
    target: 1200_00,
    payments: payments(3),
  });

  const shelter = addPublic(anna, 'mdiPaw', 'sunset', {
    title: 'Ciepłe budy na zimę',
    description: 'W schronisku pod lasem czterdzieści psów śpi w budach bez ocieplenia. Zbudujemy im nowe.',
    suggested: 20_00,
    target: 4000_00,
  });
  start(shelter, 25);
  // Leaves 1152.00 - 400.00 = 752.00 in the purse.
  withdrawForTimber(shelter, 400_00);

  // Handed in but not decided, so others can neither read it nor pay into it.
  addPublic(anna, 'mdiBookOpenPageVariant', 'violet', {
    title: 'Książki do świetlicy',
    description:
      'Dzieci z osiedlowej świetlicy przeczytały już wszystko. Chcemy zapełnić im dwa nowe regały.',
    target: 1500_00,
  });
  // Sent back with a question, so it is the box whose organizer can answer.
  decide(
    daysAgo(2),
    addPublic(anna, 'mdiFlower', 'forest', {
      title: 'Ogród sąsiedzki',
      description: 'Na pustym placu między blokami założymy grządki, posadzimy jabłonie i postawimy ławki.',
      target: 2500_00,
    }),
    'send-back',
    'Dzień dobry! Prosimy dopisać, do kogo należy plac, i dołączyć zgodę właściciela.',
  );
  decide(
    daysAgo(15),
    addPublic(anna, 'mdiGuitarElectric', 'night', {
      title: 'Płyta naszego zespołu',
      description: 'Gramy razem od pięciu lat i mamy dwanaście piosenek. Brakuje nam tylko studia.',
      target: 9000_00,
    }),
    'reject',
    'Zbiórki publiczne nie mogą finansować działalności zarobkowej.',
  );
};
