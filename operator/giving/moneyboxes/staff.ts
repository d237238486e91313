/*
 * Lets the staff check new moneyboxes and settle withdrawals. `moneyboxSection` draws a card for
 * each moneybox that waits, and the buttons on the cards post to the one route in `staffButtons`,
 * which looks the moneybox up again and checks its state before it acts. A verdict changes the
 * status and the conversation, then notifies the organizer. A payout moves money from the purse to
 * the organizer's account, but only if the account has room for it.
 */
import { html } from 'hono/html';
import type { Language, Section } from '../../shared/area';
import type { Operator } from '../../shared/http';
import { type Cents, moneyText, roomOf } from '../../shared/ledger';
import { type Notice, notify } from '../../shared/messages';
import { type Books, receive } from '../../shared/operations';
import { type Account, fullName, type State } from '../../shared/state';
import {
  allMoneyboxes,
  findMoneybox,
  type Moneybox,
  openWithdrawal,
  organizerOf,
  purseOf,
  say,
  statusOf,
  type Withdrawal,
} from './records';

/**
 * The keys with a hyphen are also the last part of the button's address, so renaming one means
 * changing the route's checks as well.
 */
const texts = {
  pl: {
    title: 'Zbiórki',
    accept: 'Zaakceptuj',
    'send-back': 'Odeślij do poprawy',
    reject: 'Odrzuć',
    'pay-out': 'Wypłać',
    'refuse-payout': 'Odmów wypłaty',
    message: 'Wiadomość do organizatora',
    picture: 'Zdjęcie',
    noRoom: 'Przyjęta. Czeka, aż na koncie organizatora będzie miejsce.',
  },
  en: {
    title: 'Collections',
    accept: 'Accept',
    'send-back': 'Send back',
    reject: 'Reject',
    'pay-out': 'Pay out',
    'refuse-payout': 'Refuse the payout',
    message: 'Message to the organiser',
    picture: 'Photo',
    noRoom: "Accepted. It waits until there is room in the organiser's account.",
  },
};

/** What the staff decides of a new moneybox: its status, and what the organizer is told. */
const VERDICTS = {
  accept: ['active', 'Zbiórka została zaakceptowana.', 'The collection has been accepted.'],
  'send-back': ['user_edit', 'Zbiórka wymaga poprawek.', 'The collection needs corrections.'],
  reject: ['rejected', 'Zbiórka została odrzucona.', 'The collection has been rejected.'],
} as const;

/**
 * The verdicts come from the keys of VERDICTS, so a new verdict there also demands its label in
 * both languages.
 */
type Action = keyof typeof VERDICTS | 'pay-out' | 'refuse-payout';

/**
 * Each language gets a list that starts with the title, so the organizer sees which moneybox is
 * meant.
 */
const about = (box: Moneybox, pl: string, en: string): Notice['text'] => ({
  pl: [box.title, pl],
  en: [box.title, en],
});

/**
 * Writes the verdict into the moneybox and its conversation but sends no notice; the route does
 * that afterwards. It doesn't check the current status either, so the caller must.
 */
export function decide(books: Books, box: Moneybox, verdict: keyof typeof VERDICTS, message = ''): void {
  const [status, text] = VERDICTS[verdict];
  box.status = status;
  // Set to false by the other two verdicts, so a moneybox sent back gets the plain NOT_FOUND from
  // `closedRefusal`.
  box.isAccepted = verdict === 'accept';
  say(books, box, 'system', text);
  // The system's line comes first and the staff's own words follow it. An empty message adds no
  // line.
  if (message) say(books, box, 'administrator', message);
}

/**
 * Takes the amount out of the moneybox's purse and returns the new line of the organizer's
 * history. It checks neither the room in the account nor the withdrawal, which is left to the
 * caller.
 */
export const bookPayout = (books: Books, organizer: Account, box: Moneybox, amount: Cents) =>
  receive(books, organizer, {
    from: purseOf(box),
    type: 'incomingTransferMoneybox',
    title: box.title,
    amount,
    sender: { business: `Zbiórka: ${box.title}` },
  });

/** An account that has filled up since the request takes nothing: the withdrawal stays open. */
function payOut(books: Books, organizer: Account, box: Moneybox, withdrawal: Withdrawal): void {
  const { amount } = withdrawal;
  // With 500_00 asked and room for 300_00 the withdrawal becomes 'accepted' and nothing is booked;
  // pressing the button again later repeats the check. An amount exactly equal to the room is
  // paid.
  withdrawal.status = amount > roomOf(books.state, organizer) ? 'accepted' : 'dispatched';
  if (withdrawal.status === 'accepted') return;
  const operation = bookPayout(books, organizer, box, amount);
  const [pl, en] = [moneyText(amount, 'PLN', 'pl'), moneyText(amount, 'PLN', 'en')];
  notify(books, organizer, about(box, `Wypłaciliśmy ${pl}.`, `We have paid out ${en}.`), operation);
}

/**
 * The form has no action of its own: `formaction` on the pressed button decides where the shared
 * form goes. The label includes the title, so that equal buttons on several cards can be told
 * apart by a screen reader.
 */
const button = (box: Moneybox, action: Action, reader: Language, look = '') =>
  html`<button class="${look}" formaction="/operator/moneyboxes/${box.id}/${action}" aria-label="${texts[reader][action]}: ${box.title}">${texts[reader][action]}</button>`;

function heading(state: State, box: Moneybox, amount: number, reader: Language) {
  const organizer = organizerOf(state, box);
  return html`
    <div class="row">
      <span><strong>${box.title}</strong> <span class="soft">${organizer && fullName(organizer)}</span></span>
      <span>${moneyText(amount, 'PLN', reader)}</span>
    </div>`;
}

function reviewCard(state: State, box: Moneybox, reader: Language) {
  const t = texts[reader];
  // Only an image with an id can be opened under /operator/files, so an image without one gets no
  // link.
  const photo = box.image && 'id' in box.image ? [{ id: box.image.id, name: t.picture }] : [];
  // The conversation runs from old to new, so searching from the end finds the organizer's latest
  // reply, which matters after a moneybox was sent back.
  const answer = box.conversation.findLast(({ from }) => from === 'organizer');
  return html`
    <form class="card" method="post">
      ${heading(state, box, box.target ?? 0, reader)}
      <p>${box.description}</p>
      <p class="row start">${[...photo, ...box.attachments].map(({ id, name }) => html`<a href="/operator/files/${id}">${name}</a>`)}</p>
      ${answer && html`<p><q>${answer.text}</q></p>`}
      <p><input name="message" maxlength="1000" placeholder="${t.message}" aria-label="${t.message}: ${box.title}" /></p>
      <div class="row start">
        ${button(box, 'send-back', reader, 'second')} ${button(box, 'reject', reader, 'second')} ${button(box, 'accept', reader)}
      </div>
    </form>`;
}

/**
 * Both states of an open withdrawal look alike, except that an accepted one also says that it
 * waits for room. The buttons stay, so the staff can try again or still refuse.
 */
const withdrawalCard = (
  state: State,
  box: Moneybox,
  { amount, status }: Withdrawal,
  reader: Language,
) => html`
  <form class="card" method="post">
    ${heading(state, box, amount, reader)}
    ${status === 'accepted' ? html`<p class="soft">${texts[reader].noRoom}</p>` : ''}
    <div class="row start">${button(box, 'refuse-payout', reader, 'second')} ${button(box, 'pay-out', reader)}</div>
  </form>`;

/** Public moneyboxes that wait to be checked, and withdrawals that wait to be paid. */
export const moneyboxSection: Section = (operator, reader) => {
  const { state } = operator;
  const cards = allMoneyboxes(state).flatMap((box) => {
    // A moneybox gives one card at most, and the review comes first. One that ran out of time
    // unchecked reads as inactive, so it shows here only if it has an open withdrawal.
    if (statusOf(operator, box) === 'verification') return [reviewCard(state, box, reader)];
    const withdrawal = openWithdrawal(box);
    return withdrawal ? [withdrawalCard(state, box, withdrawal, reader)] : [];
  });
  return cards.length ? html`<h2>${texts[reader].title}</h2>${cards}` : '';
};

export function staffButtons(operator: Operator) {
  const { state, app } = operator;

  app.post('/operator/moneyboxes/:id/:action', async (context) => {
    const { message } = await context.req.parseBody();
    const { id, action } = context.req.param();
    const box = findMoneybox(state, id);
    const organizer = box && organizerOf(state, box);
    if (!box || !organizer) return context.notFound();

    // A button of a page that is out of date does nothing.
    const withdrawal = openWithdrawal(box);
    // `hasOwn` keeps inherited names such as 'toString' from passing as a verdict. The status is
    // read afresh, so a second press of 'accept' finds the moneybox active and changes nothing.
    if (Object.hasOwn(VERDICTS, action) && statusOf(operator, box) === 'verification') {
      const verdict = action as keyof typeof VERDICTS;
      const [, pl, en] = VERDICTS[verdict];
      decide(operator, box, verdict, typeof message === 'string' ? message.trim() : '');
      notify(operator, organizer, about(box, pl, en));
    } else if (withdrawal && action === 'pay-out') payOut(operator, organizer, box, withdrawal);
    else if (withdrawal && action === 'refuse-payout') withdrawal.status = 'rejected';
    // The answer is the same whether something was done or not. Status 303 makes the browser fetch
    // the page with GET, so reloading it doesn't send the form again.
    return context.redirect('/operator/', 303);
  });
}
