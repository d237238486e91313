/*
 * Shows the staff the accounts that wait to be verified and carries out their decisions. The
 * section picks the unverified accounts and draws a full card where photos were sent, or a bare
 * row where none were. The buttons are plain forms that post to the routes registered below. Those
 * look the account up again by the same condition, leave the change of state to accept or refuse,
 * and redirect to the operator's page, which is then drawn anew.
 */
import { html } from 'hono/html';
import type { Language, Section } from '../shared/area';
import { timeText } from '../shared/clock';
import { phoneText } from '../shared/frame';
import type { Operator } from '../shared/http';
import { type Account, fullName } from '../shared/state';
import { accept, checkOf, REASONS, type Reason, refuse, type Submission } from './identity';

/**
 * Several keys are looked up by values from elsewhere: the document types, the sides of the photos
 * and the reasons in REASONS. A new one of these needs a text here in both languages.
 */
const texts = {
  pl: {
    accounts: 'Nowe konta',
    noAccounts: 'Każde konto jest zweryfikowane.',
    verify: 'Zweryfikuj',
    accept: 'Zaakceptuj',
    unreadable: 'Odrzuć: nieczytelne zdjęcia',
    different: 'Odrzuć: inne dane',
    ID_CARD: 'Dowód osobisty',
    PASSPORT: 'Paszport',
    front: 'Przód dokumentu',
    back: 'Tył dokumentu',
    selfie: 'Selfie',
  },
  en: {
    accounts: 'New accounts',
    noAccounts: 'Every account is verified.',
    verify: 'Verify',
    accept: 'Accept',
    unreadable: 'Refuse: unreadable photos',
    different: 'Refuse: other details',
    ID_CARD: 'Identity card',
    PASSPORT: 'Passport',
    front: 'Front of the document',
    back: 'Back of the document',
    selfie: 'Selfie',
  },
};

/**
 * Active covers both those who have sent nothing yet and those who were refused. Providers are
 * never listed.
 */
const isUnverified = ({ status, provider }: Account) =>
  !provider && (status === 'active' || status === 'pre_verified');

/**
 * The visible label repeats from card to card, so the phone number in the aria-label tells the
 * buttons apart.
 */
const button = ({ uuid, mobilePhone }: Account, action: string, label: string, look = '') => html`
  <form method="post" action="/operator/accounts/${uuid}/${action}">
    <button class="${look}" aria-label="${label} ${phoneText(mobilePhone)}">${label}</button>
  </form>`;

const owner = (account: Account) =>
  html`<span>${phoneText(account.mobilePhone)} <span class="soft">${fullName(account)}</span></span>`;

function submissionCard(account: Account, { at, documentType, photos }: Submission, reader: Language) {
  const t = texts[reader];
  // House 12 with apartment 3 is shown as "12/3". Without an apartment the filter drops the gap,
  // which leaves "12" and no stray slash.
  const { address, houseNumber, apartmentNumber, zipCode, city } = account.personalData;
  return html`
    <div class="card">
      <div class="row">${owner(account)}<span class="soft">${timeText(at)}</span></div>
      <p>${t[documentType]} · ${address} ${[houseNumber, apartmentNumber].filter(Boolean).join('/')}, ${zipCode} ${city}</p>
      <div class="row start">
        ${Object.entries(photos).map(
          ([side, { id }]) => html`
            <a href="/operator/files/${id}">
              <img src="/operator/files/${id}" alt="${t[side as keyof typeof photos]}" height="110" style="max-width: 100%; object-fit: contain" />
            </a>`,
        )}
      </div>
      <div class="row start">
        ${button(account, 'verify', t.accept)}
        ${(Object.keys(REASONS) as Reason[]).map((reason) => button(account, `refuse/${reason}`, t[reason], 'second'))}
      </div>
    </div>`;
}

/** Accounts that wait to be verified, with what their owners have sent. */
export const accountSection: Section = ({ state }, reader) => {
  const t = texts[reader];
  const cards = state.accounts.filter(isUnverified).map((account) => {
    // For an account seen for the first time this also stores an empty check, so drawing the page
    // can write to the state.
    const { submission } = checkOf(state, account);
    return submission
      ? submissionCard(account, submission, reader)
      : html`<div class="card row">${owner(account)}${button(account, 'verify', t.verify)}</div>`;
  });
  // The length is tested because an empty array is truthy.
  return html`
      <h2>${t.accounts}</h2>
      ${cards.length ? cards : html`<p class="soft">${t.noAccounts}</p>`}`;
};

export function accountButtons(operator: Operator) {
  const { state, app } = operator;
  // Searched anew for each post, as the page may be out of date: an account verified in the
  // meantime isn't found, and the post changes nothing.
  const waiting = (uuid: string) =>
    state.accounts.find((account) => account.uuid === uuid && isUnverified(account));

  app.post('/operator/accounts/:uuid/verify', (context) => {
    const account = waiting(context.req.param('uuid'));
    if (account) {
      accept(operator, account);
      // Without a submission nobody has told the name, which a registration doesn't ask for.
      account.firstName ||= 'Maria';
      // An empty string is replaced too, which ??= would keep.
      account.lastName ||= 'Przykładowa';
    }
    // With 303 the browser fetches the page by GET, so reloading it doesn't send the form again.
    return context.redirect('/operator/', 303);
  });

  app.post('/operator/accounts/:uuid/refuse/:reason', (context) => {
    const { uuid, reason } = context.req.param();
    const account = waiting(uuid);
    // An active account also passes the search, but has no submission to refuse. Going on would
    // count a refusal towards its daily limit. Object.hasOwn keeps out inherited names such as
    // "toString", for which REASONS has no text.
    if (account?.status === 'pre_verified' && Object.hasOwn(REASONS, reason))
      refuse(operator, account, reason as Reason);
    return context.redirect('/operator/', 303);
  });
}
