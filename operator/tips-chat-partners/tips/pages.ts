/*
 * Serves the page behind a scanned QR code and a section that lists the codes and the texts
 * awaiting approval. The guest's page first shows a form; sending it reloads the same address with
 * `amount` in the query, and an amount within the limits brings links that hand the payment to the
 * wallet. The tip is recorded later, in the payment route, which recognises the code by the order
 * id made here. Approving copies a code's texts to `approved`, which the printed stickers use.
 */
import { html } from 'hono/html';
import type { Section } from '../../shared/area';
import { frame, notice } from '../../shared/frame';
import { language, type Operator } from '../../shared/http';
import { moneyText, toCents, toText } from '../../shared/ledger';
import { isTipAmount, newTipOrder } from './paying';
import { type Code, codesInUse, companies, findCode, receiverOf, SERVICE } from './records';

const TEXTS = {
  pl: {
    tip: 'Napiwek',
    amount: 'Kwota w zł',
    wrongAmount: 'Wpisz kwotę od 1 do 500 zł.',
    next: 'Dalej',
    inBrowser: 'Zapłać w Zelvorze w przeglądarce',
    inApp: 'Zapłać w aplikacji Zelvora',
    gone: 'Ten kod nie przyjmuje już napiwków.',
    heading: 'Kody napiwków',
    hint: 'Link prowadzi tam, gdzie kod QR.',
    approve: 'Zatwierdź tekst',
  },
  en: {
    tip: 'Tip',
    amount: 'Amount in PLN',
    wrongAmount: 'Enter an amount from 1 to 500 PLN.',
    next: 'Continue',
    inBrowser: 'Pay with Zelvora in the browser',
    inApp: 'Pay in the Zelvora app',
    gone: 'This code takes no more tips.',
    heading: 'Tips codes',
    hint: 'A link leads where the QR code does.',
    approve: 'Approve the text',
  },
};

/** Where a code's QR leads. */
export const pathOfCode = ({ uuid }: Pick<Code, 'uuid'>) => `/operator/tips/${uuid}`;

/** The page of a guest who has scanned a code: it takes the amount, and hands them over to the wallet. */
export function tipsPages({ app, state }: Operator) {
  // Searches codes in use, so a removed code gets the same 404 page as an unknown one.
  const named = (wanted?: string) => findCode(state, ({ uuid }) => uuid === wanted);

  // Passing ':uuid' as the uuid turns the link builder into the route pattern, so links and route
  // keep the same shape.
  app.get(pathOfCode({ uuid: ':uuid' }), (context) => {
    const reader = language(context);
    const t = TEXTS[reader];
    const found = named(context.req.param('uuid'));
    if (!found) return context.html(notice(t.tip, t.gone), 404);
    const { company, code } = found;
    const receiver = receiverOf(company, code);
    const typed = context.req.query('amount');
    // A missing or unreadable amount becomes 0, which is below the lowest tip, so the form is
    // shown again.
    const amount = toCents(typed ?? '') ?? 0;

    // With no action or method, the form sends a GET to its own address. The alert is empty on the
    // first visit, when `typed` is undefined; an empty or rejected entry shows the message.
    const form = html`<form class="card">
      <label>${t.amount} <input name="amount" inputmode="decimal" value="${typed}" required autofocus /></label>
      <p role="alert">${typed === undefined ? '' : t.wrongAmount}</p>
      <button>${t.next}</button>
    </form>`;
    // Each rendering makes a new order id, so reloading the page gives a link that can be paid
    // separately. The amount travels in the link, and the payment route checks its limits again.
    const link = `zelvora://host/twirlo?${new URLSearchParams({
      from: 'qr',
      operation_uuid: newTipOrder(code),
      amount_operation: toText(amount),
      title: t.tip,
      recipent: receiver,
    })}`;
    // The browser variant carries the whole wallet link as one query value. It must be encoded, or
    // its own `&` would split it into several parameters.
    const handOver = html`<div class="card links">
      <div class="big">${moneyText(amount, 'PLN', reader)}</div>
      <p><a href="/?link=${encodeURIComponent(link)}">${t.inBrowser}</a></p>
      <p><a href="${link}">${t.inApp}</a></p>
    </div>`;
    return context.html(
      frame(t.tip, [
        html`<img src="/${SERVICE}/api/v1/codes/${code.id}/get-image" alt="" width="96" height="96"
          style="border-radius: 50%; object-fit: cover" />
          <h1>${t.tip}: ${receiver}</h1>`,
        isTipAmount(amount) ? handOver : form,
      ]),
    );
  });

  app.post(`${pathOfCode({ uuid: ':uuid' })}/approve`, (context) => {
    const code = named(context.req.param('uuid'))?.code;
    // Both fields now share one object. That works because editing a code assigns a new `texts`
    // object; changing it in place would alter the approved wording too.
    if (code) code.approved = code.texts;
    return context.redirect('/operator/', 303);
  });
}

/**
 * Missing texts and two empty ones both give '', so a code whose fields were saved empty isn't
 * offered for approval if nothing was approved before.
 */
const wording = (texts: Code['texts']) => [texts?.above, texts?.below].filter(Boolean).join(' / ');

export const tipsSection: Section = ({ state }, reader) => {
  const t = TEXTS[reader];
  if (!companies(state).length) return '';
  const toApprove = (code: Code) =>
    wording(code.texts) === wording(code.approved)
      ? ''
      : html`<form method="post" action="${pathOfCode(code)}/approve" class="row">
          <span>${code.name}: ${wording(code.texts) || '-'}</span><button>${t.approve}</button>
        </form>`;
  return html`<h2>${t.heading}</h2>
    <p class="soft">${t.hint}</p>
    ${companies(state).map(
      (company) => html`<div class="card links">
        <div class="soft">${company.name}</div>
        <div class="row start">
          ${codesInUse(company).map((code) => html`<a href="${pathOfCode(code)}">${code.name}</a>`)}
        </div>
        ${codesInUse(company).map(toApprove)}
      </div>`,
    )}`;
};
