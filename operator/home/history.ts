/*
 * Writes the past of two demo accounts: shopping, monthly bills, rarer operations, old requests
 * and payments between the two. liveThrough goes day by day from the oldest, and each person books
 * what falls on that day by a clock of their own, so a payment sees the balance of its time. The
 * last days' payments are drawn beforehand, which lets settle set the balance that they will bring
 * down to the sum wanted. As the lives are written in turns, the operations are finally sorted,
 * and their balances and ids are set anew.
 */
import { accountNumber } from '../shared/accounts';
import { type Clock, DAY, MINUTE } from '../shared/clock';
import { dice } from '../shared/dice';
import { balance, type Cents, holder } from '../shared/ledger';
import { MAKER } from '../shared/maker';
import { bookPayment, bookTransfer, type Line, receive, writeLine } from '../shared/operations';
import { isIncoming, isRequest } from '../shared/operationTypes';
import { type Account, fullName, type State } from '../shared/state';

/**
 * A kind of payment that live turns into a booking. Apart from who, account and price, the fields
 * go into the booked line as they stand.
 */
interface Habit {
  type: Line['type'];
  who?: string;
  title: string;
  /** Whole zlotys, from and to. */
  price: [number, number];
  category?: Line['category'];
  details?: Record<string, unknown>;
  /**
   * Already in hundredths, unlike price: 50 is half a zloty.
   */
  fee?: Cents;
  /** The other side's bank account, to which it can be sent again. */
  account?: string;
}

/** Card payments and transfers of everyday life. */
const EVERYDAY: Habit[] = [
  {
    type: 'outgoingTransferRozozedo',
    who: 'Sklep Pod Lipą',
    title: 'Zakupy spożywcze',
    price: [12, 140],
    category: ['daily_expenses', 'Food and home chemia'],
  },
  {
    type: 'outgoingTransferRozozedo',
    who: 'Sklep Pod Lipą',
    title: 'Zakupy spożywcze',
    price: [8, 90],
    category: ['daily_expenses', 'Food and home chemia'],
  },
  {
    type: 'outgoingTransferRozozedo',
    who: 'Piekarnia Kłos',
    title: 'Pieczywo',
    price: [6, 28],
    category: ['daily_expenses', 'Food and home chemia'],
  },
  {
    type: 'outgoingTransferRozozedo',
    who: 'Bistro Zielony Kąt',
    title: 'Obiad',
    price: [24, 68],
    category: ['daily_expenses', 'Restaurants'],
  },
  {
    type: 'outgoingTransferRozozedo',
    who: 'Kawiarnia Ziarenko',
    title: 'Kawa',
    price: [11, 32],
    category: ['daily_expenses', 'Eating out'],
  },
  {
    type: 'outgoingTransferRozozedo',
    who: 'Apteka Rumianek',
    title: 'Apteka',
    price: [15, 85],
    category: ['personal', 'Health and beauty'],
  },
  {
    type: 'outgoingTransferRozozedo',
    who: 'Stacja Paliw Dębowa',
    title: 'Paliwo',
    price: [90, 260],
    category: ['car_and_transport', 'Fuel'],
  },
  {
    type: 'outgoingTransferRozozedo',
    who: 'Księgarnia Zakładka',
    title: 'Książki',
    price: [25, 95],
    category: ['entertainment', 'Multimedia books and press'],
  },
  { type: 'outgoingTransferMobilet', who: 'Komunikacja miejska', title: 'Bilet 75-minutowy', price: [4, 6] },
  {
    type: 'outgoingTransferMobilet',
    who: 'Strefa parkowania',
    title: 'Parkowanie, strefa A',
    price: [3, 14],
    category: ['car_and_transport', 'Parking and fees'],
  },
];

/** Once a month, on a day of its own. */
const MONTHLY: (Habit & { day: number })[] = [
  {
    day: 5,
    type: 'outgoingTransferAny',
    who: 'Wspólnota Mieszkaniowa Kwiatowa 8',
    account: accountNumber(90301),
    title: 'Czynsz',
    price: [620, 620],
    category: ['house', 'Rent and rent'],
  },
  {
    day: 12,
    type: 'outgoingTransferOnInvoice',
    who: 'Energia Pomorze',
    title: 'Prąd',
    price: [95, 160],
    category: ['house', 'Electricity'],
  },
  {
    day: 17,
    type: 'outgoingTransferOnInvoice',
    who: 'Sieć Domowa',
    title: 'Internet i telefon',
    price: [79, 79],
    category: ['house', 'TV internet and telephone'],
  },
];

/** What else a wallet sees; each stands in every history at least once. */
const NOW_AND_THEN: Habit[] = [
  { type: 'loadUp', who: 'Dpay', title: 'Doładowanie konta', price: [100, 100] },
  { type: 'incomingTransferRozozedo', who: 'Księgarnia Zakładka', title: 'Zwrot: książka', price: [30, 60] },
  {
    type: 'incomingTransferToFoundation',
    who: 'Fundacja Ciepły Dom',
    title: 'Zwrot darowizny',
    price: [10, 20],
  },
  { type: 'incomingTransferOnInvoice', who: 'Energia Pomorze', title: 'Nadpłata za prąd', price: [15, 60] },
  { type: 'incomingTransferForAffiliate', who: MAKER, title: 'Nagroda za polecenie', price: [10, 10] },
  { type: 'incomingTransferInsurance', who: MAKER, title: 'Zwrot składki', price: [20, 45] },
  {
    type: 'incomingTransferMoneybox',
    who: 'Zbiórka: rower dla Kuby',
    title: 'Wypłata ze zbiórki',
    price: [80, 200],
  },
  { type: 'incomingTransferWithOutApp', who: 'Jan Kowalczyk', title: 'Za bilety', price: [30, 90] },
  { type: 'incomingLoan', who: MAKER, title: 'Pożyczka', price: [500, 500] },
  {
    type: 'incomingTransferWithPayPlugin',
    who: 'Sklep Rowerowy Szprycha',
    title: 'Zwrot za zamówienie',
    price: [40, 120],
  },
  {
    type: 'incomingTransferFromAvailableDiscount',
    who: MAKER,
    title: 'Cashback za zakupy',
    price: [4, 22],
  },
  { type: 'paysafecashLoadUp', who: 'Paysafecash', title: 'Doładowanie gotówką', price: [100, 200] },
  { type: 'incomingTransferCorrect', who: MAKER, title: 'Korekta salda', price: [1, 9] },
  { type: 'incomingTransferFromCampaign', who: MAKER, title: 'Nagroda z promocji', price: [10, 25] },
  { type: 'incomingTransferFromTwirlo', who: 'Bistro Zielony Kąt', title: 'Napiwek', price: [5, 20] },
  {
    type: 'incomingTransferFromTwirloDotPay',
    who: 'Bistro Zielony Kąt',
    title: 'Napiwek z karty',
    price: [5, 20],
  },
  { type: 'returnMoneyAfterReject', who: MAKER, title: 'Zwrot po odrzuceniu przelewu', price: [20, 60] },
  { type: 'incomingTransferEtoll', who: 'e-TOLL', title: 'Niewykorzystany bilet', price: [10, 26] },
  { type: 'outgoingTransferEtoll', who: 'e-TOLL', title: 'Bilet autostradowy A2', price: [10, 26] },
  { type: 'outgoingTransferTalvekGroupedOrders', who: MAKER, title: 'Bony, 2 szt.', price: [40, 100] },
  { type: 'outgoingTransferRepaymentLoan', who: MAKER, title: 'Rata 1 z 6', price: [88, 88] },
  {
    type: 'outgoingTransferKinguin',
    who: MAKER,
    title: 'Gra: Wyspa Latarników',
    price: [35, 90],
    details: { kinguinOrder: { product_id: 1, name: 'Wyspa Latarników' } },
  },
  {
    type: 'outgoingTransferCardsServices',
    who: MAKER,
    title: 'Karta podarunkowa: Księgarnia Zakładka',
    price: [50, 50],
    details: { cardService: { id: 1 } },
  },
  {
    type: 'outgoingTransferToFoundation',
    who: 'Fundacja Ciepły Dom',
    title: 'Darowizna',
    price: [5, 30],
    details: { foundation: { id: 1 } },
  },
  {
    type: 'outgoingTransferMoneybox',
    who: 'Zbiórka: rower dla Kuby',
    title: 'Wpłata na zbiórkę',
    price: [20, 50],
  },
  {
    type: 'outgoingTransferWithOutApp',
    who: 'Jan Kowalczyk',
    account: accountNumber(90302),
    title: 'Oddaję za obiad',
    price: [25, 70],
  },
  {
    type: 'outgoingTransferWithPayPlugin',
    who: 'Sklep Rowerowy Szprycha',
    title: 'Zamówienie 20417',
    price: [60, 240],
    details: { recommendationCashback: { uuid: 'szprycha' } },
  },
  {
    type: 'outgoingTransferInsurance',
    who: MAKER,
    title: 'Ubezpieczenie w podróży',
    price: [34, 58],
  },
  { type: 'rejectTransferFromAvailableDiscount', who: MAKER, title: 'Zwrócone zakupy', price: [3, 9] },
  { type: 'outgoingTransferCorrect', who: MAKER, title: 'Korekta salda', price: [1, 9] },
  {
    type: 'outgoingTransferInpost',
    who: 'InPost',
    title: 'Paczka, rozmiar A',
    price: [15, 19],
    details: {
      inpostReceiver: { name: 'Jan Kowalczyk', phone: '600200300', email: 'jan.kowalczyk@example.com' },
    },
  },
  { type: 'outgoingTransferBuyingPlan', who: MAKER, title: 'Plan Plus, 30 dni', price: [15, 15] },
  { type: 'outgoingTransferBuyingChatAIPlan', who: MAKER, title: 'Asystenci, 30 dni', price: [19, 19] },
  { type: 'outgoingTransferBuyingRozozedoCard', who: MAKER, title: 'Karta wirtualna', price: [10, 10] },
  { type: 'outgoingTransferTalvekServices', who: MAKER, title: 'Bon: Kino Iskra', price: [25, 50] },
  {
    type: 'outgoingTransferPaymentForOrderTwirlo',
    who: 'Bistro Zielony Kąt',
    title: 'Stolik 4',
    price: [45, 120],
    fee: 50,
  },
  { type: 'moneyRelease', who: 'Hotel Pod Klonem', title: 'Blokada na karcie', price: [30, 90] },
];

/** Requests that were settled long ago; they moved no money of their own. */
const REQUESTS: [type: Line['type'], status: string, who: string, title: string][] = [
  ['incomingTransferRequestWithOutApp', 'rejected', 'Jan Kowalczyk', 'Składka na prezent'],
  ['outgoingTransferRequestWithOutApp', 'expired', 'Jan Kowalczyk', 'Za paliwo'],
  ['incomingTransferRequestWithPayPlugin', 'canceled', 'Sklep Rowerowy Szprycha', 'Zamówienie 19982'],
  ['outgoingTransferRequestWithPayPlugin', 'expired', 'Sklep Rowerowy Szprycha', 'Zwrot za dzwonek'],
  ['incomingTransferRequestWithApp', 'rejected', 'Ewa Mazur', 'Bilety do kina'],
  ['outgoingTransferRequestWithApp', 'canceled', 'Ewa Mazur', 'Za lody'],
];

/**
 * liveThrough counts from here down to 0, which is today.
 */
const DAYS = 420;
/** From here on only small payments follow, all known before, so that the balance ends where it should. */
const LAST_DAYS = 8;

const FRIENDS = ['Za obiad', 'Kino', 'Zakupy', 'Prezent dla mamy', 'Paliwo na pół'];
/**
 * Where settle sends what a person has too much of.
 */
const SAVINGS = { name: 'Konto oszczędnościowe', accountNumber: accountNumber(90211) };

interface Life {
  person: Account;
  /**
   * Each person has dice of their own, so a change in one life's draws doesn't shift the other's.
   */
  seed: number;
  /** The balance at the end. */
  until: Cents;
}

/** More than a year of ordinary wallets, which end an hour ago with exactly the balances given. */
export function liveThrough(state: State, clock: Clock, lives: [Life, Life]): void {
  // The start of today in UTC, as are the hours and dates below.
  const midnight = Math.floor(clock.now() / DAY) * DAY;
  const people = lives.map((life) => new Person(state, life));
  const [first, second] = people;

  for (let day = DAYS; day >= 0; day--) {
    for (const person of people) {
      // The time is worked out at each call, so raising person.minute moves the clock on. Day 3
      // with minute 540 is 9:00 three days ago. The limit of an hour ago keeps today's lines out
      // of the future; several of them may then share one time, and only their ids tell their
      // order.
      person.books.clock.now = () =>
        Math.min(midnight - day * DAY + person.minute * MINUTE, clock.now() - 60 * MINUTE);
      // The day begins between 7:00 and 8:30.
      person.minute = 7 * 60 + person.dice.between(0, 90);
      if (day >= LAST_DAYS) person.liveOrdinaryDay(day);
      else person.liveLastDay(day);
    }
    // In the evening, when both have lived their day, one pays the other.
    for (const [from, to] of [people, [second, first]]) {
      // Later than all that either has done today, so the transfer follows both their days. The
      // second round sees the minute raised by the first: 900 and 800 give 910, then 920.
      from.minute = Math.max(first.minute, second.minute) + 10;
      const { chance, between, pick } = from.dice;
      // At most 60 zlotys go out of more than 100, so the payer needs no top-up. In the last days
      // nothing is sent, as it would upset the balance that settle has prepared.
      if (day >= LAST_DAYS && chance(0.04) && from.balance() > 10000)
        bookTransfer(from.books, from.account, to.account, {
          amount: between(10, 60) * 100,
          title: pick(FRIENDS),
        });
    }
    // Comes after this day's transfers, which still change both balances, and before the first of
    // the payments it reckons with.
    if (day === LAST_DAYS) for (const person of people) person.settle();
  }
  // Two lives were written side by side.
  const ids = state.operations.map(({ id }) => id).sort((one, other) => one - other);
  // Has to run before the ids change, since it uses the old ones to order lines of the same time.
  putInOrder(state);
  for (const [index, operation] of state.operations.entries()) operation.id = ids[index];
}

/**
 * One account being lived through, with its own dice, clock and minute of the day. The order of
 * draws matters: the constructor draws the last days and the dates of rare events first, so a
 * longer table or an extra draw shifts all that follows.
 */
class Person {
  readonly account: Account;
  readonly dice: ReturnType<typeof dice>;
  readonly books: { state: State; clock: Clock };
  minute = 0;
  /**
   * Habits and prices are fixed in advance, because settle needs their sum before they are paid.
   */
  private readonly lastDays: { habit: Habit; price: Cents }[];
  /**
   * How many days ago each rare event falls, at the same index as in NOW_AND_THEN followed by
   * REQUESTS.
   */
  private readonly days: number[];

  constructor(
    state: State,
    private readonly life: Life,
  ) {
    this.account = life.person;
    this.dice = dice(life.seed);
    // liveThrough replaces now before the first day. It does so on this same clock object, so the
    // books follow.
    this.books = { state, clock: { now: () => 0 } };
    // Leaves out fuel and the groceries of up to 140 zlotys; those of up to 90 stay.
    const small = EVERYDAY.filter(({ price }) => price[1] < 100);
    this.lastDays = Array.from({ length: LAST_DAYS }, () => {
      const habit = this.dice.pick(small);
      return { habit, price: this.priceOf(habit) };
    });
    // From 9 to 400 days ago, so each event happens once, on an ordinary day, and is over before
    // settle looks at the balance.
    this.days = [...NOW_AND_THEN, ...REQUESTS].map(() => this.dice.between(LAST_DAYS + 1, DAYS - 20));
  }

  balance = () => balance(this.books.state, holder(this.account), 'PLN');

  private ownBank = () => ({
    name: fullName(this.account),
    accountNumber: accountNumber(90210 + this.account.id),
  });

  /** Round prices stay round, others end in hundredths. */
  private priceOf({ price: [from, to] }: Habit): Cents {
    // Hundredths are added only to ranges wider than 20 zlotys: [620, 620] gives 62000, while [8,
    // 90] may give 3745. They come on top of the upper end, so 9099 is possible too.
    return this.dice.between(from, to) * 100 + (to - from > 20 ? this.dice.between(0, 99) : 0);
  }

  /**
   * Books one habit: money coming in is received, and money going out is paid, after a top-up if
   * the balance is too low. price is taken out just to keep it from the booked line.
   */
  private live({ who, account, price: _price, ...line }: Habit, amount: Cents): void {
    this.minute += this.dice.between(15, 90);
    const other = { name: who, business: who, accountNumber: account };
    if (isIncoming(line.type)) {
      // Without its first letter the ending fits both loadUp and paysafecashLoadUp.
      const from = line.type.endsWith('oadUp') ? 'payments:dpay' : 'shops';
      receive(this.books, this.account, { ...line, amount, sender: other, from });
      return;
    }
    // Keeps a payment from taking the balance below zero. The top-up is in whole hundreds of
    // zlotys and leaves at least 200 to spare: with 3500 missing, 23500 is rounded up to 30000.
    const missing = amount + (line.fee ?? 0) - this.balance();
    if (missing > 0) {
      receive(this.books, this.account, {
        type: 'loadUp',
        title: 'Doładowanie konta',
        amount: Math.ceil((missing + 20000) / 10000) * 10000,
        sender: { business: 'Dpay' },
        from: 'payments:dpay',
      });
      // Puts the payment after the top-up that covers it.
      this.minute += 2;
    }
    // Only outgoingTransferAny and outgoingTransferWithOutApp go to the bank; other payments go to
    // the shops.
    const to = /Any|WithOutApp/.test(line.type) ? 'bank' : 'shops';
    bookPayment(this.books, this.account, { ...line, amount, receiver: other, to });
  }

  liveOrdinaryDay(day: number): void {
    const { chance, between, pick } = this.dice;
    const date = new Date(this.books.clock.now()).getUTCDate();
    // Between 1700 and 2000 zlotys arrive on the first, ahead of the month's bills.
    if (date === 1)
      receive(this.books, this.account, {
        type: 'incomingTransferAny',
        title: 'Na codzienne wydatki',
        amount: between(17, 20) * 10000,
        sender: this.ownBank(),
      });
    // habit.day is a day of the month, so it is compared with date; day itself counts backwards to
    // today.
    for (const habit of MONTHLY) if (habit.day === date) this.live(habit, this.priceOf(habit));
    this.days.forEach((itsDay, index) => {
      if (itsDay !== day) return;
      // Past the end of NOW_AND_THEN there is no habit, and the rest of the index points into
      // REQUESTS: the first index after the habits is REQUESTS[0].
      const habit = NOW_AND_THEN[index];
      if (habit) this.live(habit, this.priceOf(habit));
      else this.request(REQUESTS[index - NOW_AND_THEN.length]);
    });
    if (chance(0.6)) {
      const habit = pick(EVERYDAY);
      this.live(habit, this.priceOf(habit));
    }
  }

  private request([type, status, name, title]: (typeof REQUESTS)[number]): void {
    const other = { name };
    const parties = isIncoming(type) ? { sender: other } : { receiver: other };
    // Only a line is written, with neither receive nor bookPayment, and putInOrder counts it as no
    // change.
    writeLine(this.books, this.account, {
      type,
      status,
      title,
      amount: this.dice.between(10, 80) * 100,
      ...parties,
    });
  }

  /** What must be there now, for the last days' payments to leave the balance wanted. */
  settle(): void {
    const spending = this.lastDays.reduce((sum, { price }) => sum + price, 0);
    // With 150000 wanted, 30000 still to be spent and 200000 there, the result is -20000, so 200
    // zlotys go to savings. With 100000 there, 80000 come in. At exactly zero nothing is booked.
    const missing = this.life.until + spending - this.balance();
    // Later than the evening's transfers, which are already in the balance just read.
    this.minute += 30;
    if (missing > 0)
      receive(this.books, this.account, {
        type: 'incomingTransferAny',
        title: 'Na codzienne wydatki',
        amount: missing,
        sender: this.ownBank(),
      });
    if (missing < 0)
      bookPayment(this.books, this.account, {
        type: 'outgoingTransferAny',
        title: 'Oszczędności',
        amount: -missing,
        receiver: SAVINGS,
        to: 'bank',
        category: ['savings_and_investments', 'Regular saving'],
      });
  }

  liveLastDay(day: number): void {
    // Days 7 to 0 use each prepared payment once, from the last index to the first. After settle
    // the balance covers them all, so live adds no top-up as long as the final balance isn't
    // negative.
    const { habit, price } = this.lastDays[day];
    this.live(habit, price);
  }
}

/** Lines that were written out of turn get their places and balances in the order of time. */
export function putInOrder(state: State): void {
  // Lines of the same time keep the order of their ids, so a lower id comes first.
  state.operations.sort((one, other) => one.at - other.at || one.id - other.id);
  // Sums start from zero for each owner and currency, so the operations must hold an owner's whole
  // past for the balances to be right.
  const balances: Record<string, Cents> = {};
  for (const operation of state.operations) {
    const { type, owner, currency, amount, fee } = operation;
    // The fee counts only on the way out: 4500 paid with a fee of 50 changes the balance by -4550.
    // A request changes nothing, whatever its status.
    const change = isRequest(type) ? 0 : isIncoming(type) ? amount : -amount - fee;
    const key = `${owner} ${currency}`;
    balances[key] = (balances[key] ?? 0) + change;
    operation.balanceAfter = balances[key];
  }
}
