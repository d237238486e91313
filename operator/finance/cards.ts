/*
 * Issues cards and handles what their owners do with them: listing, reading and changing codes,
 * blocking, ordering and activating. The cards of all users lie in one list in the state, and the
 * routes reach it through cardsOf or ownCard, so a request finds only its own user's cards. The
 * status decides what is possible: a virtual card starts ACTIVE, a plastic one INACTIVE until its
 * number is sent in, and most actions name the states they accept. The section at the end shows
 * the numbers of cards still waiting for activation.
 */
import { randomInt } from 'node:crypto';
import { html } from 'hono/html';
import { z } from 'zod';
import type { Demo, Section } from '../shared/area';
import { DAY, dayText } from '../shared/clock';
import { phoneText } from '../shared/frame';
import { anything, NOT_FOUND, type Operator, Refusal, Reply } from '../shared/http';
import { nextId } from '../shared/ledger';
import { MAKER } from '../shared/maker';
import type { Books } from '../shared/operations';
import { pay } from '../shared/payments';
import { newCode } from '../shared/secrets';
import { type Account, fullName, type Operation, part, type State } from '../shared/state';

const TOO_MANY_CARDS = 1027;
const NOT_POSSIBLE = 1076;

type Status = 'ACTIVE' | 'INACTIVE' | 'LOST' | 'DO_NOT_HONOR' | 'DESTROYED' | 'STOLEN';

interface Card {
  id: number;
  owner: string;
  type: 'VIRTUAL' | 'PLASTIC';
  status: Status;
  pan: string;
  cvv: string;
  /**
   * The month and the last two digits of the year, as in "03/29".
   */
  expiry: string;
  pin: string;
  epin: string;
  /** The ids of the operations that it has paid. */
  transactions: number[];
}

/**
 * Blocking and unblocking both accept these states, so a card can be brought back from them.
 * DESTROYED is not among them and is final for both routes.
 */
const FROZEN: Status[] = ['LOST', 'DO_NOT_HONOR'];
/** Who holds such a card gets no other. */
const HELD: Status[] = ['ACTIVE', 'INACTIVE', 'LOST'];

const allCards = (state: State) => part<Card[]>(state, 'cards', () => []);
const cardsOf = (state: State, account: Account) =>
  allCards(state).filter(({ owner }) => owner === account.uuid);

/**
 * Also takes a number sent as text, so "17" is read as 17. The transaction list uses the same
 * schema.
 */
export const cardId = z.coerce.number();

/** One of the user's own, and in one of these states where they are given. */
export function ownCard(state: State, account: Account, id: number, states?: Status[]): Card {
  // Another user's card is refused exactly like one that does not exist.
  const card = cardsOf(state, account).find((one) => one.id === id);
  if (!card) throw new Refusal(NOT_FOUND);
  if (states && !states.includes(card.status)) throw new Refusal(NOT_POSSIBLE);
  return card;
}

/**
 * Matching the end takes in every direction of such a transfer. The purchase of a card has a type
 * that ends in "RozozedoCard", so it does not count.
 */
export const isByCard = ({ type }: Operation) => type.endsWith('TransferRozozedo');

/**
 * The upper bound is exclusive, so three digits run from 000 to 999 and a 7 becomes "007".
 * randomInt needs a range below 2 to the 48th, so count can be 14 at most.
 */
const digits = (count: number) => String(randomInt(10 ** count)).padStart(count, '0');

export function issueCard(
  { state, clock }: Books,
  account: Account,
  facts: Pick<Card, 'type'> & Partial<Card>,
): Card {
  // Three times 365 days takes no account of a leap day: a card issued on 2026-03-01 reaches
  // 2029-02-28 and so expires "02/29".
  const [year, month] = dayText(clock.now() + 3 * 365 * DAY).split('-');
  // The given facts are spread last and win over every default, which lets the demo data fix a
  // number or a status.
  const card: Card = {
    id: nextId(state),
    owner: account.uuid,
    status: facts.type === 'PLASTIC' ? 'INACTIVE' : 'ACTIVE',
    // No payment network has numbers that begin so.
    pan: `9999${digits(12)}`,
    cvv: digits(3),
    expiry: `${month}/${year.slice(2)}`,
    pin: newCode(),
    epin: newCode(),
    transactions: [],
    ...facts,
  };
  allCards(state).push(card);
  return card;
}

/** The codes come only one at a time, when they are asked for. */
const cardForm = ({ id, type, status, pan, cvv, expiry }: Card) => ({
  id,
  program: 'Zelvora',
  pan,
  cvv,
  expire_date: expiry,
  status,
  card_type: type,
  pin: '****',
  epin: '****',
});

const OK = { status: 'ok' };

/** The card issuer, as the wallet's service passes it on. */
export function cards(operator: Operator) {
  const { state } = operator;
  const wallet = operator.service('laravel-wallet');
  const at = (name: string) => `/wallet/rozozedo/card/${name}`;

  wallet.user(at('index'), anything, ({ account }) => ({ data: cardsOf(state, account).map(cardForm) }));

  // Both codes get the same pair of routes, and the new value comes in the field "pin" even when
  // it is the epin. Only an ACTIVE card shows or changes its codes.
  for (const code of ['pin', 'epin'] as const) {
    wallet.user(at(`${code}/show`), z.object({ cardId }), ({ account, body }) => ({
      data: ownCard(state, account, body.cardId, ['ACTIVE'])[code],
    }));
    wallet.user(
      at(`update-${code}`),
      z.object({ cardId, pin: z.string().regex(/^\d{4}$/) }),
      ({ account, body }) => {
        ownCard(state, account, body.cardId, ['ACTIVE'])[code] = body.pin;
        return OK;
      },
    );
  }

  // Asked twice, as phones do when a connection breaks, each of the two answers the same.
  wallet.user(
    at('block'),
    z.object({ cardId, reason: z.enum(['LOST', 'DESTROYED']) }),
    ({ account, body }) => {
      // Allowing the requested reason itself lets a repeated DESTROYED through. A destroyed card
      // reported as LOST is refused, so it cannot return to a state that can be unblocked.
      ownCard(state, account, body.cardId, ['ACTIVE', ...FROZEN, body.reason]).status = body.reason;
      return OK;
    },
  );
  wallet.user(at('unblock'), z.object({ cardId }), ({ account, body }) => {
    // ACTIVE is accepted so that a repeated request succeeds. INACTIVE is not, so a posted card
    // cannot get round its activation this way.
    ownCard(state, account, body.cardId, ['ACTIVE', ...FROZEN]).status = 'ACTIVE';
    return OK;
  });

  wallet.user(
    at('store-with-plan'),
    z.object({ cardType: z.literal('VIRTUAL'), currencyCode: z.literal('PLN') }),
    ({ account, body }) => {
      if (account.status !== 'verified') throw new Refusal(NOT_POSSIBLE);
      // A destroyed card is not in HELD and does not stand in the way of a new one.
      if (cardsOf(state, account).some(({ status }) => HELD.includes(status)))
        throw new Refusal(TOO_MANY_CARDS);
      // Comes after both checks and before the card is issued, so a payment that throws leaves no
      // card behind.
      pay(operator, account, {
        type: 'outgoingTransferBuyingRozozedoCard',
        title: 'Karta wirtualna',
        amount: 0,
        receiver: MAKER,
        to: 'cards',
      });
      issueCard(operator, account, { type: body.cardType });
      return OK;
    },
  );

  // These failures are answered with a Reply that carries a text, not with the numbered Refusal of
  // the other card routes.
  operator
    .service('m-bank')
    .user('/cards/activate', z.object({ card_number: z.string().regex(/^\d{16}$/) }), ({ account, body }) => {
      const refuse = (status: 400 | 404, error: string) => new Reply(status, { status: 'error', error });
      const own = cardsOf(state, account);
      // Asked before the number is looked up, so a user with nothing to activate gets this answer
      // whatever number they send, even if they have no card at all.
      if (!own.some(({ status }) => status === 'INACTIVE')) return refuse(400, 'User has only active cards');
      const card = own.find(({ pan }) => pan === body.card_number);
      if (!card) return refuse(404, 'Card not exist');
      // Reached only when the number belongs to one of the user's other cards while a different
      // one is still INACTIVE.
      if (card.status !== 'INACTIVE') return refuse(400, 'Card is already activated or locked');
      card.status = 'ACTIVE';
      return OK;
    });
}

const texts = {
  pl: { heading: 'Karty wysłane pocztą', hint: 'Numer do aktywacji w aplikacji' },
  en: { heading: 'Cards sent by post', hint: 'The number to activate it with in the app' },
};

/** Stands in for the letter with the plastic card. */
export const postedCards: Section = ({ state }, reader) => {
  // A space follows each group of four digits that has another digit after it, so 9999000011112222
  // reads "9999 0000 1111 2222". The activation route wants the 16 digits without spaces. Once
  // activated, a card drops out of this list.
  const posted = state.accounts.flatMap((owner) =>
    cardsOf(state, owner)
      .filter(({ status }) => status === 'INACTIVE')
      .map(({ pan }) => ({ owner, number: pan.replace(/\d{4}(?=\d)/g, '$& ') })),
  );
  // Without waiting cards the whole section is left out, heading included.
  if (!posted.length) return '';
  return html`<h2>${texts[reader].heading}</h2>
    ${posted.map(
      ({ owner, number }) =>
        html`<div class="card">
          <div class="soft">${fullName(owner)} ${phoneText(owner.mobilePhone)}</div>
          <p>${texts[reader].hint}: <strong>${number}</strong></p>
        </div>`,
    )}`;
};

/** Anna pays with a virtual card and has a plastic one in the post; Piotr has just removed his, and may order one. */
export const cardDemo: Demo = (books, { anna, piotr }) => {
  // Collects the card operations already in the books, so those have to be entered before this
  // runs, or the cards start with no transactions.
  const paidBy = (account: Account) =>
    books.state.operations
      .filter((line) => line.owner === account.uuid && isByCard(line))
      .map(({ id }) => id);
  issueCard(books, anna, { type: 'VIRTUAL', pan: '9999104277310058', transactions: paidBy(anna) });
  issueCard(books, anna, { type: 'PLASTIC', pan: '9999000011112222' });
  // The status given here replaces the ACTIVE that a virtual card would start with.
  issueCard(books, piotr, { type: 'VIRTUAL', status: 'DESTROYED', transactions: paidBy(piotr) });
};
