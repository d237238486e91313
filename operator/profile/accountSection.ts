import { html } from 'hono/html';
import type { Section } from '../shared/area';
import { phoneText } from '../shared/frame';
import type { Operator } from '../shared/http';

const texts = {
  pl: {
    accounts: 'Nowe konta',
    noAccounts: 'Każde konto jest zweryfikowane.',
    verify: 'Zweryfikuj',
  },
  en: {
    accounts: 'New accounts',
    noAccounts: 'Every account is verified.',
    verify: 'Verify',
  },
};

/** Accounts that wait to be verified. */
export const accountSection: Section = ({ state }, reader) => {
  const t = texts[reader];
  const unverified = state.accounts.filter(({ status }) => status === 'active' || status === 'pre_verified');
  return html`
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

export function accountButtons({ state, app }: Operator) {
  app.post('/operator/accounts/:uuid/verify', (context) => {
    const account = state.accounts.find(({ uuid }) => uuid === context.req.param('uuid'));
    if (account && ['active', 'pre_verified'].includes(account.status)) {
      account.status = 'verified';
      // An identity check tells the name, which a registration doesn't ask for.
      account.firstName ||= 'Maria';
      account.lastName ||= 'Przykładowa';
    }
    return context.redirect('/operator/', 303);
  });
}
