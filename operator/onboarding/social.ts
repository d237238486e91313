/*
 * Lets people sign in through one of three providers' pages and gives them an account with neither
 * a phone number nor a PIN. A page learns an email address, `letIn` puts a new token for it into a
 * redirect, and the check-by-phone route trades that token for an account, a session and the next
 * token. The routes share `providerTokens` in the state, which is keyed by a token's hash, so the
 * token itself isn't kept there. The empty PIN must be stored before the login route lets an
 * account in.
 */
import type { Context } from 'hono';
import { getCookie, setCookie } from 'hono/cookie';
import { html } from 'hono/html';
import { z } from 'zod';
import { startSession } from '../profile/user';
import { addAccount } from '../shared/accounts';
import type { Demo, Language } from '../shared/area';
import { frame, notice } from '../shared/frame';
import { language, type Operator, Refusal } from '../shared/http';
import { loginOf } from '../shared/logins';
import { hashToken, newToken } from '../shared/secrets';
import { type Account, fullName, isInUse, part } from '../shared/state';
import { ACCOUNT_BLOCKED, ATTEMPT_UNKNOWN, attemptOf, beginAttempt, device, login } from './attempts';

const PROVIDERS: Record<string, string> = { google: 'Google', apple: 'Apple', facebook: 'Facebook' };
const BASE = '/laravel-wallet/api/auth/socialite';
/**
 * The pattern admits just the keys of `PROVIDERS`, so the handlers can use the parameter without a
 * check. A new provider has to be added in both places.
 */
const PAGE = `${BASE}/:provider{(?:google|apple|facebook)}/redirect`;

/** Whom a provider has given a token. */
type Person = Required<Pick<Account, 'provider' | 'email'>>;

/** A provider remembers who has signed in, but browsers withhold its cookie from a frame in somebody else's page. */
const isFramed = (context: Context) => context.req.header('Sec-Fetch-Dest') === 'iframe';

const texts = {
  pl: {
    title: (provider: string) => `Logowanie przez ${provider}`,
    standIn: (provider: string) => `To strona zastępcza. Nie należy do ${provider} i nie pyta o hasło.`,
    email: 'Adres e-mail',
    any: 'Nowy adres zakłada nowe konto.',
    go: 'Dalej',
    refuse: 'Odmów',
    back: 'Wróć do aplikacji.',
  },
  en: {
    title: (provider: string) => `Sign in with ${provider}`,
    standIn: (provider: string) =>
      `This page is a stand-in. It isn't ${provider}'s, and asks for no password.`,
    email: 'Email address',
    any: 'A new address makes a new account.',
    go: 'Continue',
    refuse: 'Refuse',
    back: 'Go back to the app.',
  },
};

/**
 * The buttons of known accounts and the form for a typed address both post a field called `email`
 * to the page's own address, so one handler serves them. Refusing is a plain GET of the reject
 * page.
 */
function signInPage(provider: string, known: Account[], reader: Language) {
  const t = texts[reader];
  const name = PROVIDERS[provider];
  const choice = (account: Account) => html`
    <form method="post" class="card row">
      <span class="soft">${account.email}</span>
      <button name="email" value="${account.email}">${fullName(account)}</button>
    </form>`;
  return frame(
    t.title(name),
    html`<h1>${t.title(name)}</h1>
      <p class="soft">${t.standIn(name)}</p>
      ${known.map(choice)}
      <form method="post" class="card">
        <label>${t.email}<input name="email" type="email" maxlength="100" required /></label>
        <p class="soft">${t.any}</p>
        <p><button>${t.go}</button></p>
      </form>
      <form action="${BASE}/reject"><button class="second">${t.refuse}</button></form>`,
  );
}

/** Accounts without a number and a PIN, and the pages of the three providers who vouch for them. */
export function socialSignIn(operator: Operator) {
  const { state, clock, service, app } = operator;
  const main = service('laravel-wallet');
  /** By the hash of the token; `former` is that of the token which it has replaced. */
  const vouchedFor = () =>
    part<Record<string, Person & { former?: string }>>(state, 'providerTokens', () => ({}));
  // Of three neighbouring bytes one is always the last of its Base64 group. A tilde there is
  // 01111110, whose low six bits, 111110, are 62, the "+".
  const vouch = ({ provider, email }: Person, former?: string) => {
    // Three tildes always make a "+" in Base64, which the address carries as it is.
    const token = `~~~${newToken()}`;
    vouchedFor()[hashToken(token)] = { provider, email, former };
    return token;
  };
  const accountOf = ({ provider, email }: Person) =>
    state.accounts.find((account) => account.provider === provider && account.email === email);

  // Ends both ways through a provider's page. The names are those of the account if there is one,
  // else empty. The 303 makes the browser fetch the next page with GET, even after a posted form.
  const letIn = (context: Context, person: Person) => {
    const { firstName = '', lastName = '' } = accountOf(person) ?? {};
    const socialite_data = {
      provider: person.provider,
      email: person.email,
      first_name: firstName,
      last_name: lastName,
      external_id: hashToken(person.email).slice(0, 16),
      access_token: vouch(person),
    };
    const data = Buffer.from(JSON.stringify({ socialite_data })).toString('base64');
    return context.redirect(`${BASE}/tmp?data=${data}`, 303);
  };

  app.get(PAGE, (context) => {
    const provider = context.req.param('provider');
    // The cookie bears the provider's name and holds a token of its own, so trading in the app's
    // token doesn't sign the person out at the provider.
    const person = vouchedFor()[hashToken(getCookie(context, provider) ?? '')];
    if (person && !isFramed(context)) return letIn(context, person);
    const known = state.accounts.filter((account) => account.provider === provider && account.isDemo);
    return context.html(signInPage(provider, known, language(context)));
  });

  app.post(PAGE, async (context) => {
    const typed = z
      .email()
      .max(100)
      .safeParse((await context.req.parseBody()).email);
    // A refused address, be it missing, malformed or longer than 100 characters, ends like a press
    // of the refuse button.
    if (!typed.success) return context.redirect(`${BASE}/reject`, 303);
    const person = { provider: context.req.param('provider'), email: typed.data.toLowerCase() };
    if (!isFramed(context))
      setCookie(context, person.provider, vouch(person), { path: BASE, httpOnly: true, secure: true });
    return letIn(context, person);
  });

  app.on('GET', [`${BASE}/tmp`, `${BASE}/reject`], (context) =>
    context.html(notice('Zelvora', texts[language(context)].back)),
  );

  const told = z.object({
    ...device,
    fcn_token: z.string().nullish(),
    socialite_data: z.object({ first_name: z.string(), last_name: z.string(), access_token: z.string() }),
  });

  main.key('/auth/socialite/check-by-phone', told, ({ body: { socialite_data: given } }) => {
    // Only the provider can say who it is, whatever else the request claims.
    const sent = hashToken(given.access_token);
    // Suppose token A is sent and B comes back with A as its `former`. A still works, so a lost
    // answer can be asked for again; once B is sent, A is deleted.
    const person = vouchedFor()[sent];
    if (!person) throw new Refusal(401, null, 401);
    // The token before it ends only now: the answer that brought this one might have got lost.
    if (person.former) delete vouchedFor()[person.former];
    // Provider and email come from the token's record. The names in the request count only when an
    // account is opened, and never rename an existing one.
    const account =
      accountOf(person) ??
      addAccount(state, clock, {
        provider: person.provider,
        email: person.email,
        mobilePhone: '',
        firstName: given.first_name,
        lastName: given.last_name,
      });
    // An account in registration must pass, since it can't store its PIN without the session that
    // this answer starts.
    if (account.status !== 'registration' && !isInUse(account)) throw new Refusal(ACCOUNT_BLOCKED);
    const { attempt, unique_token } = beginAttempt(operator, account);
    // There is no number to send a code to, so the provider's token takes the place of the SMS
    // code.
    attempt.isConfirmed = true;
    return {
      data: {
        uuid: account.uuid,
        token: startSession(operator, account),
        access_token: vouch(person, sent),
        unique_token,
        mobile_phone: null,
        status: account.status,
        user_device: { token: newToken() },
      },
    };
  });

  const withoutPin = z.object({ ...login, pin: z.literal('') });

  main.user('/wallet/auth/socialite/login', withoutPin, ({ body, account, context }) => {
    // The attempt must belong to the very user who signed the request. The provider check keeps
    // accounts with a phone number from entering by an empty PIN. The three failures share one
    // refusal, which doesn't tell them apart.
    if (attemptOf(state, body).account !== account || !account.provider || !isInUse(account))
      throw new Refusal(ATTEMPT_UNKNOWN);
    // No second session is started: the app gets back the token of the login it already has.
    return { status: 'ok', data: { token: loginOf(context).token } };
  });
}

/** Lena signs in with Google; Jonas, with Facebook, is let in no more. */
export const socialDemo: Demo = ({ state, clock }) => {
  // `isDemo` is what puts these accounts on the provider's page as buttons.
  const common = { mobilePhone: '', isDemo: true, agreements: { general: true } };
  const people = [
    { provider: 'google', firstName: 'Lena', lastName: 'Vogel', status: 'active' },
    { provider: 'facebook', firstName: 'Jonas', lastName: 'Weber', status: 'disabled' },
  ] as const;
  for (const person of people) {
    const email = `${person.firstName}.${person.lastName}@example.com`.toLowerCase();
    addAccount(state, clock, { ...common, ...person, email });
  }
};
