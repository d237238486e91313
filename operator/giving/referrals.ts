/*
 * Runs the referral links: gives each user who asks a code, shows the invitation behind it and
 * remembers which number was invited by whom. An invitation waits in `inviters` under the
 * newcomer's number until an account with that number is verified, and then appears among the due
 * rewards. Paying the reward books it in the inviter's history and removes the waiting entry. The
 * report therefore adds the two sources together: rewards already booked and invitations still
 * waiting.
 */
import type { Context } from 'hono';
import { html } from 'hono/html';
import { rootConfig } from '../home/configs';
import { fullPhone } from '../onboarding/countries';
import type { Demo, Section } from '../shared/area';
import { frame, notice, phoneText } from '../shared/frame';
import { anything, language, type Operator, origin, phone } from '../shared/http';
import { roomOf, toCents, toText } from '../shared/ledger';
import { MAKER } from '../shared/maker';
import { tellReceiver } from '../shared/messages';
import { receive } from '../shared/operations';
import { newToken } from '../shared/secrets';
import { type Account, accountByPhone, fullName, part, type State } from '../shared/state';

/**
 * Marks the booked rewards. `rewardsOf` finds them by this type alone, so booking them under
 * another one would drop them from the report.
 */
const REWARD = 'incomingTransferForAffiliate';

/**
 * How often each user's invitation was opened, by the uuid of the one who shared it.
 */
const clicks = (state: State) => part<Record<string, number>>(state, 'referralClicks', () => ({}));

/** Who has brought whom, by the newcomer's number, until the reward is paid. */
const inviters = (state: State) => part<Record<string, string>>(state, 'referrals', () => ({}));

/** Those of the invited who have an account by now. */
const newcomers = (state: State) =>
  Object.entries(inviters(state)).flatMap(([mobilePhone, uuid]) => {
    // Both sides are looked up at each call, so an invitation starts to count as soon as an
    // account with that number exists. If either account is missing, the entry is passed over but
    // stays stored.
    const account = accountByPhone(state, mobilePhone);
    const inviter = state.accounts.find((one) => one.uuid === uuid);
    return account && inviter ? { account, inviter } : [];
  });

/**
 * No mark is kept for a paid reward: an entry is due for as long as it stands in `inviters` and
 * its account is verified.
 */
const dueRewards = (state: State) => newcomers(state).filter(({ account }) => account.status === 'verified');

/**
 * Read at each use, so a changed setting also applies to rewards that are already due. Without a
 * usable amount it is 10_00.
 */
const rewardAmount = (state: State) => toCents(rootConfig(state, 'affiliate_amount_per_user') ?? '') ?? 10_00;

/** A reward that the account can't hold stays due. */
const hasRoom = (state: State, inviter: Account) => rewardAmount(state) <= roomOf(state, inviter);

const rewardsOf = (state: State, { uuid }: Account) =>
  state.operations.filter(({ owner, type }) => owner === uuid && type === REWARD);

/** By uuid. Its page names the user, so nobody guesses it. */
const codes = (state: State) => part<Record<string, string>>(state, 'referralCodes', () => ({}));
/**
 * Made when first asked for and the same from then on, so links already shared keep working. The
 * code is the first 12 characters of a new token.
 */
const codeOf = (state: State, { uuid }: Account) => (codes(state)[uuid] ??= newToken().slice(0, 12));

/**
 * Paid invitations have left `inviters`, so they are counted by their rewards. With two rewards
 * paid, one verified newcomer still due and one 'active', the report gives 4 registrations, 3
 * verified and 1 in verification.
 */
function reportOf(state: State, user: Account) {
  const rewards = rewardsOf(state, user);
  // Compares the account objects themselves, so `user` must be the very object in `state.accounts`
  // and not a copy of it.
  const brought = newcomers(state).filter(({ inviter }) => inviter === user);
  // Counts only those whose reward hasn't been paid; the callers add the paid ones where they
  // belong.
  const countOf = (...statuses: string[]) =>
    brought.filter(({ account }) => statuses.includes(account.status)).length;
  return [
    { type: 'click', count: clicks(state)[user.uuid] ?? 0 },
    { type: 'registration', count: rewards.length + brought.length },
    { type: 'in_verification', count: countOf('active', 'pre_verified') },
    { type: 'verified', count: rewards.length + countOf('verified') },
    {
      type: 'money',
      count: rewards.length,
      amount: toText(rewards.reduce((sum, { amount }) => sum + amount, 0)),
    },
  ];
}

const texts = {
  pl: {
    invites: 'zaprasza Cię do aplikacji Zelvora',
    number: 'Twój numer telefonu',
    accept: 'Przyjmij zaproszenie',
    accepted: 'Zaproszenie przyjęte',
    next: 'Zainstaluj aplikację i podaj w niej ten sam numer.',
    wrongNumber: 'To nie jest numer telefonu.',
    due: 'Nagrody za polecenia',
    brought: 'polecenie:',
    pay: 'Wypłać nagrodę',
    noRoom: 'Czeka, aż na koncie będzie miejsce.',
  },
  en: {
    invites: 'invites you to Zelvora',
    number: 'Your phone number',
    accept: 'Accept the invitation',
    accepted: 'Invitation accepted',
    next: 'Install the app and enter the same number there.',
    wrongNumber: 'This is not a phone number.',
    due: 'Referral rewards',
    brought: 'has brought',
    pay: 'Pay the reward',
    noRoom: 'It waits until there is room in the account.',
  },
};

/**
 * Serves both the first visit and a rejected number. The second shows the form again with an alert
 * and status 400.
 */
function invitationPage(context: Context, { firstName }: Account, isWrong = false) {
  const text = texts[language(context)];
  const title = `${firstName} ${text.invites}`;
  const form = html`<h1>${title}</h1>
    <form method="post" class="card">
      <p><label>${text.number} <input name="number" type="tel" autocomplete="tel" required /></label></p>
      ${isWrong ? html`<p role="alert">${text.wrongNumber}</p>` : ''}
      <button>${text.accept}</button>
    </form>`;
  return context.html(frame(title, form), isWrong ? 400 : 200);
}

/** The link that users share, whom it has brought, and their rewards. */
export function referrals(operator: Operator) {
  const { state, app } = operator;
  const main = operator.service('laravel-wallet');
  // Only codes that `codeOf` has already handed out can match. A user who never asked for a link
  // has none, and undefined equals no code from a path.
  const ownerOf = (code: string) => state.accounts.find(({ uuid }) => codes(state)[uuid] === code);

  main.user('/wallet/affiliates/link', anything, ({ account, context }) => ({
    data: { link: `${origin(context)}/operator/zelvora/${codeOf(state, account)}` },
  }));

  main.user('/wallet/affiliates/report', anything, ({ account }) => ({ data: reportOf(state, account) }));

  app.get('/operator/zelvora/:code', (context) => {
    const inviter = ownerOf(context.req.param('code'));
    if (!inviter) return context.notFound();
    // Counts openings and not people, so a reload adds one more. The first opening starts from 0.
    clicks(state)[inviter.uuid] = (clicks(state)[inviter.uuid] ?? 0) + 1;
    return invitationPage(context, inviter);
  });

  app.post('/operator/zelvora/:code', async (context) => {
    const inviter = ownerOf(context.req.param('code'));
    if (!inviter) return context.notFound();
    // `String` also turns a missing field into text, so the checks after it have a string to work
    // on. The inviter's account is passed along to help complete the number.
    const number = fullPhone(String((await context.req.parseBody()).number), inviter);
    if (!phone.safeParse(number).success) return invitationPage(context, inviter, true);
    // Only a newcomer counts, and for who was first. The page tells nobody which numbers have an account.
    if (!accountByPhone(state, number)) inviters(state)[number] ??= inviter.uuid;
    const { accepted, next } = texts[language(context)];
    return context.html(notice(accepted, next));
  });

  // The number in the path is only used to search the due rewards, so the amount and the receiver
  // come from the state and not from the request.
  app.post('/operator/referrals/:number/reward', (context) => {
    const due = dueRewards(state).find(({ account }) => account.mobilePhone === context.req.param('number'));
    if (due && hasRoom(state, due.inviter)) {
      const reward = receive(operator, due.inviter, {
        type: REWARD,
        from: 'rewards',
        title: 'Nagroda za polecenie',
        amount: rewardAmount(state),
        sender: { name: MAKER, business: MAKER },
      });
      tellReceiver(operator, due.inviter, reward);
      // Removing the entry is what keeps a reward from being paid twice: a second press finds
      // nothing due and just goes back to the page.
      delete inviters(state)[due.account.mobilePhone];
    }
    return context.redirect('/operator/', 303);
  });
}

/**
 * Shows nothing at all when no reward is due. A reward without room is still listed, with a note
 * in place of the button, and the route checks the room again on its own.
 */
export const rewardSection: Section = ({ state }, reader) => {
  const due = dueRewards(state);
  if (!due.length) return '';
  const text = texts[reader];
  return html`<h2>${text.due}</h2>
    ${due.map(
      ({ account: { mobilePhone }, inviter }) => html`
        <form method="post" action="/operator/referrals/${mobilePhone}/reward" class="card row">
          <span><strong>${fullName(inviter)}</strong> ${text.brought} ${phoneText(mobilePhone)}</span>
          ${hasRoom(state, inviter) ? html`<button class="second">${text.pay}</button>` : html`<span class="soft">${text.noRoom}</span>`}
        </form>`,
    )}`;
};

/** Beside those whose rewards stand in her history, Anna has brought Zofia. */
export const referralDemo: Demo = ({ state }, { anna, piotr, zofia }) => {
  inviters(state)[zofia.mobilePhone] = anna.uuid;
  // Makes the clicks fit the rewards that are already booked: a user with two gets 4 * 2 + 3 = 11,
  // and one with none gets 3.
  for (const user of [anna, piotr]) clicks(state)[user.uuid] = 4 * rewardsOf(state, user).length + 3;
};
