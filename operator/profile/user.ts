/*
 * Opens and ends sessions and answers with the user's own record and balances. `startSession`
 * keeps a session under the hash of its token, and logout finds it again by hashing the token of
 * the request. The record is put together anew for each request from the account and the shared
 * state.
 */
import { z } from 'zod';
import { anything, type Operator, phone, Refusal } from '../shared/http';
import { holder, toText } from '../shared/ledger';
import { loginOf } from '../shared/logins';
import { hashToken, newToken } from '../shared/secrets';
import { type Account, accountByPhone } from '../shared/state';
import { servicesOf } from './legalAssistance';
import { currentPlan } from './plans';

const NOT_ALLOWED = 1061;

/** The token that signs a user's requests from now on. */
export function startSession({ state, clock }: Operator, account: Account, device?: string): string {
  // The caller gets the plain token, while the state holds just its hash, so a lost token can't be
  // read back from there.
  const token = newToken();
  state.sessions[hashToken(token)] = { uuid: account.uuid, startedAt: clock.now(), device };
  return token;
}

/**
 * Order matters in `personal_data`: `editable` comes after the spread, so no kept answer of that
 * name can replace it.
 */
const userRecord = ({ state, clock }: Operator, account: Account) => ({
  user_id: account.userId,
  uuid: account.uuid,
  status: account.status,
  email: account.email,
  first_name: account.firstName,
  last_name: account.lastName,
  mobile_phone: account.mobilePhone,
  mobilePhone: account.mobilePhone,
  private_user: { first_name: account.firstName, last_name: account.lastName },
  user_services: servicesOf(state, account),
  current_plan: currentPlan(clock, account),
  user_accounts: [{ account_number: account.accountNumber }],
  personal_data: {
    firstName: account.firstName,
    lastName: account.lastName,
    email: account.email,
    mobilePhone: account.mobilePhone,
    ...account.personalData,
    // What the staff is checking stays as it was sent.
    editable: account.status !== 'pre_verified',
  },
});

/** The user's own record, balances and counters, and the end of the session. */
export function user(operator: Operator) {
  const { state, service } = operator;
  const main = service('laravel-wallet');

  for (const name of ['wallet', 'laravel-wallet']) {
    // `PLN: 0` comes first and a real balance overwrites it, so a user without balances still gets
    // a PLN line; other currencies show only when there is an entry for them.
    service(name).user('/wallet/available-resources/get', anything, ({ account }) =>
      Object.fromEntries(
        Object.entries({ PLN: 0, ...state.balances[holder(account)] }).map(([currency, amount]) => [
          currency,
          toText(amount),
        ]),
      ),
    );
  }

  main.user('/wallet/users/show', anything, ({ account }) => ({ data: userRecord(operator, account) }));
  main.user('/wallet/users/is-valid', anything, () => ({ status: 'ok' }));
  main.user('/wallet/users/need-reset-endpoints', anything, () => ({ data: { reset: false } }));

  main.user('/wallet/users/logout', anything, ({ context }) => {
    // Ends this session only; the user's others go on.
    delete state.sessions[hashToken(loginOf(context).token)];
    return { status: 'ok' };
  });

  const actions = z.array(
    z.object({ action_name: z.string(), action_sub_name: z.string().nullish(), data: z.any().optional() }),
  );
  main.either('/wallet/user-actions/store', actions, () => ({ status: 'ok' }));

  main.key('/users/demo-login', z.object({ mobilePhone: phone }), ({ body }) => {
    const account = accountByPhone(state, body.mobilePhone);
    // An unknown number, an account that is no demo and one with another status, such as the
    // blocked one of the seed, all get the same refusal.
    if (!account?.isDemo || !['active', 'verified'].includes(account.status)) throw new Refusal(NOT_ALLOWED);
    return { data: { uuid: account.uuid, token: startSession(operator, account) } };
  });
}
