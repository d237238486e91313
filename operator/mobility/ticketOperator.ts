/*
 * Sets up the service that ticket requests go through, and a small site where a user sees their
 * ticket payments. A signed-in user first asks for a temporary login and password; the site then
 * checks them against the hash kept in the state and shows that user's payments, from the newest.
 * There is no session: the list is the direct answer to the login form.
 */
import { randomInt } from 'node:crypto';
import { html } from 'hono/html';
import { MINUTE, timeText } from '../shared/clock';
import { frame, notice } from '../shared/frame';
import { anything, type Operator, Reply } from '../shared/http';
import { moneyText } from '../shared/ledger';
import { pictureUrl } from '../shared/pictures';
import { hashToken } from '../shared/secrets';
import { type Account, part, type State } from '../shared/state';

/** The service behind public transport and parking, in both its modes. Its refusals have their code in `error`. */
export const ticketService = ({ service }: Operator) =>
  service(['mobilet-prod', 'mobilet-dev'], {
    refuse: ({ status, code, data }) => new Reply(status, { status: 'error', error: { code, data } }),
  });

const SITE = '/operator/ticket-site';

/**
 * Account 12 logs in as "700012"; it is text because the form sends text.
 */
const loginOf = ({ id }: Account) => String(700_000 + id);

/** The latest temporary password of each user, by their id. */
const passwords = (state: State) =>
  part<Record<string, { hash: string; validTo: number }>>(state, 'ticketSitePasswords', () => ({}));

/** The ticket operator's own site, and the way into it. */
export function ticketSite(operator: Operator) {
  const { state, clock, app } = operator;

  ticketService(operator).user('/wallet/mobilet/generate-tmp-code-for-account', anything, ({ account }) => {
    // The upper bound is excluded, so the code has eight digits and can't begin with 0.
    const code = String(randomInt(10_000_000, 100_000_000));
    const validTo = clock.now() + 15 * MINUTE;
    // Replaces the user's earlier password. The state keeps the hash, and the code itself goes out
    // in this answer.
    passwords(state)[account.id] = { hash: hashToken(code), validTo };
    return { return: { internalId: loginOf(account), code, validTo: new Date(validTo).toISOString() } };
  });

  // Without an `action`, the form posts to the address it came from, which the handler below
  // takes.
  app.get(SITE, (context) =>
    context.html(
      frame(
        'Faktury za bilety',
        html`<h1>Faktury za bilety</h1>
          <form method="post" class="card">
            <p><label>Nazwa użytkownika <input name="login" required /></label></p>
            <p><label>Hasło <input name="password" type="password" required /></label></p>
            <button>Zaloguj</button>
          </form>`,
      ),
    ),
  );

  app.post(SITE, async (context) => {
    const { login, password } = await context.req.parseBody();
    const account = state.accounts.find((one) => loginOf(one) === login);
    const given = account && passwords(state)[account.id];
    // An unknown login, a missing or expired password and a wrong one get the same answer. At
    // exactly 15 minutes the password is over.
    if (!given || given.validTo <= clock.now() || given.hash !== hashToken(String(password)))
      return context.html(
        notice('Nie udało się zalogować', 'Wygeneruj w aplikacji nowe dane logowania.'),
        401,
      );
    // Parking is paid under this type as well, so it shows up here. `filter` makes a new list, and
    // sorting it leaves the order of `state.operations` alone.
    const bought = state.operations
      .filter(({ owner, type }) => owner === account.uuid && type === 'outgoingTransferMobilet')
      .sort((one, other) => other.at - one.at);
    return context.html(
      frame(
        'Twoje bilety',
        html`<h1>Twoje bilety</h1>
          ${bought.map(
            ({ at, title, amount, currency }) =>
              html`<div class="card">
                <div class="soft">${timeText(at)}</div>
                <strong>${moneyText(amount, currency, 'pl')}</strong> ${title}
              </div>`,
          )}`,
      ),
    );
  });

  app.get(`${SITE}/vignette`, (context) =>
    context.redirect(
      pictureUrl(context, { motif: 'mdiParking', seed: 'vignette', shape: 'card', title: 'Płacę telefonem' }),
    ),
  );
}
