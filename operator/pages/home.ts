/*
 * Shows the operator's staff the messages sent to users, the open transfer requests and the
 * accounts that wait for verification, and carries out the buttons beside them. `content` builds
 * the part that changes, both for the full page and for requests that ask for this part alone. The
 * buttons post to two routes, which change the shared state and lead back to the page, where the
 * result is read from the state again. Texts follow the reader's language.
 */
import type { Context } from 'hono';
import { html, raw } from 'hono/html';
import { timeText } from '../clock';
import { language, type Operator } from '../http';
import { LackOfFunds, moneyText } from '../ledger';
import { answerRequest, openRequests } from '../operations';
import type { Message } from '../state';
import { documents, documentTitle } from './documents';
import { frame, notice } from './frame';

const texts = {
  pl: {
    title: 'Operator portfela',
    about: 'Tu widać to, co poza aplikacją zobaczyliby jej użytkownicy. Strona odświeża się sama.',
    sms: 'SMS-y',
    mails: 'E-maile',
    noMessages: 'Nie ma jeszcze żadnej wiadomości. Kod z SMS-a pojawi się tutaj.',
    accounts: 'Nowe konta',
    noAccounts: 'Każde konto jest zweryfikowane.',
    verify: 'Zweryfikuj',
    requests: 'Prośby o przelew',
    asks: (from: string, to: string) => `${from} prosi: ${to}`,
    accept: 'Zaakceptuj',
    reject: 'Odrzuć',
    lackOfFunds: 'Na koncie brakuje pieniędzy.',
    answered: 'Na tę prośbę już odpowiedziano.',
    documents: 'Dokumenty',
  },
  en: {
    title: 'Wallet operator',
    about: 'What users would see outside the app. This page reloads itself.',
    sms: 'Text messages',
    mails: 'Emails',
    noMessages: 'No message yet. The code from the SMS will appear here.',
    accounts: 'New accounts',
    noAccounts: 'Every account is verified.',
    verify: 'Verify',
    requests: 'Transfer requests',
    asks: (from: string, to: string) => `${from} asks ${to}`,
    accept: 'Accept',
    reject: 'Reject',
    lackOfFunds: 'The account lacks the money.',
    answered: 'This request has been answered already.',
    documents: 'Documents',
  },
};

/** Asks for the page's content again and replaces it only when it has changed, so that nothing jumps. */
const RELOAD = `
  let shown = '';
  setInterval(async () => {
    const answer = await fetch(location.pathname + '?content').catch(() => undefined);
    const content = answer?.ok ? await answer.text() : shown;
    if (content !== shown && !document.activeElement?.matches('#content button')) {
      document.getElementById('content').innerHTML = content;
      shown = content;
    }
  }, 2000);
`;

/**
 * Splitting by a pattern with a group keeps the matches, so links stand at the odd places: "see
 * LINK now" gives "see ", the link and " now". A text that begins with a link yields an empty
 * piece first, which keeps the count right.
 */
const withLinks = (text: string) =>
  text
    .split(/(https?:\/\/[^\s<>"]+)/)
    .map((piece, index) => (index % 2 ? html`<a href="${piece}">${piece}</a>` : piece));

/**
 * 48700100900 becomes "+48 700 100 900". Digits of another length or country only get the plus.
 */
const phoneText = (digits: string) => `+${digits.replace(/^(48)(\d{3})(\d{3})(\d{3})$/, '$1 $2 $3 $4')}`;

/**
 * A recipient made of digits alone is a phone number; others, such as email addresses, are shown
 * as they are. Text messages and emails share this card, and the subject is left out when there is
 * none.
 */
const message = ({ to, at, subject, text }: Message) => html`
  <div class="card">
    <div class="row soft"><span>${/^\d+$/.test(to) ? phoneText(to) : to}</span><span>${timeText(at)}</span></div>
    ${subject ? html`<strong>${subject}</strong>` : ''}
    <p>${withLinks(text)}</p>
  </div>`;

/** The operator's own page: what reaches people outside the app, and what the operator's staff would do. */
export function home(operator: Operator) {
  const { state, app } = operator;
  // Reads the state anew on each call and keeps nothing between calls, so a reload shows what has
  // changed since.
  const content = (context: Context) => {
    const t = texts[language(context)];
    // The same two statuses as in the verify route below. If they differed, a button could appear
    // that does nothing.
    const unverified = state.accounts.filter(
      ({ status }) => status === 'active' || status === 'pre_verified',
    );
    const requests = openRequests(state).reverse();
    return html`
      <h2>${t.sms}</h2>
      ${state.sms.length ? state.sms.slice(0, 20).map(message) : html`<p class="soft">${t.noMessages}</p>`}
      ${state.mails.length ? html`<h2>${t.mails}</h2>${state.mails.slice(0, 20).map(message)}` : ''}
      ${requests.length ? html`<h2>${t.requests}</h2>` : ''}
      ${requests.map(
        ({ uuid, sender, receiver, amount, currency, title }) => html`
          <div class="card">
            <div class="soft">${t.asks(sender.name ?? '', receiver.name ?? '')}</div>
            <p><strong>${moneyText(amount, currency, language(context))}</strong> ${title}</p>
            <form method="post" action="/operator/requests/${uuid}" class="row start">
              <button name="answer" value="accepted">${t.accept}</button>
              <button name="answer" value="rejected" class="second">${t.reject}</button>
            </form>
          </div>`,
      )}
      <h2>${t.accounts}</h2>
      ${
        unverified.length
          ? unverified.map(
              ({ uuid, mobilePhone, firstName, lastName }) => html`
                <div class="card row">
                  <span>${phoneText(mobilePhone)} <span class="soft">${firstName} ${lastName}</span></span>
                  <form method="post" action="/operator/accounts/${uuid}/verify">
                    <button aria-label="${t.verify} ${phoneText(mobilePhone)}">${t.verify}</button>
                  </form>
                </div>`,
            )
          : html`<p class="soft">${t.noAccounts}</p>`
      }`;
  };

  app.get('/operator', (context) => context.redirect('/operator/'));
  app.get('/operator/', (context) => {
    // A bare `?content` has an empty string as its value, so the test is for `undefined`; a test
    // for truth would send the whole page instead.
    if (context.req.query('content') !== undefined) return context.html(content(context));
    const t = texts[language(context)];
    return context.html(
      frame(
        t.title,
        html`<h1>${t.title}</h1>
          <p class="soft">${t.about}</p>
          <div id="content">${content(context)}</div>
          <h2>${t.documents}</h2>
          <div class="card links">
            ${documents.map(
              (name) =>
                html`<p><a href="/operator/documents/${name}">${documentTitle(name, language(context))}</a></p>`,
            )}
          </div>
          <script>${raw(RELOAD)}</script>`,
      ),
    );
  });

  app.post('/operator/requests/:uuid', async (context) => {
    const t = texts[language(context)];
    // Searches the open requests only, so one that was answered in another tab or in the app is no
    // longer found and can't be answered twice.
    const request = openRequests(state).find(({ uuid }) => uuid === context.req.param('uuid'));
    if (!request) return context.html(notice(t.answered, ''), 404);
    const { answer } = await context.req.parseBody();
    try {
      // Only the exact word accepts. A missing or unknown answer counts as a rejection, so no
      // money moves by mistake.
      answerRequest(operator, request, answer === 'accepted' ? 'accepted' : 'rejected');
    } catch (error) {
      // Lacking money is an outcome that the reader should be told of; other errors are passed on.
      if (!(error instanceof LackOfFunds)) throw error;
      return context.html(notice(t.lackOfFunds, ''), 400);
    }
    // The 303 turns the posted form into a GET, so reloading the page doesn't send the answer
    // again.
    return context.redirect('/operator/', 303);
  });

  app.post('/operator/accounts/:uuid/verify', (context) => {
    const account = state.accounts.find(({ uuid }) => uuid === context.req.param('uuid'));
    // An unknown account, or one with another status, is left alone and the reader is led back all
    // the same. A second press therefore changes nothing.
    if (account && ['active', 'pre_verified'].includes(account.status)) {
      account.status = 'verified';
      // An identity check tells the name, which a registration doesn't ask for.
      account.firstName ||= 'Maria';
      // Fills the name only where it is empty: an account with a last name keeps its own.
      account.lastName ||= 'Przykładowa';
    }
    return context.redirect('/operator/', 303);
  });
}
