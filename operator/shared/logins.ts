import type { Context } from 'hono';
import { hashToken, newToken } from './secrets';
import { type Account, part, type State } from './state';

/** A user's token for a service that doesn't take the wallet's login. */
interface Grant {
  service: string;
  /** The session that it ends with, by its key in `state.sessions`. */
  session: string;
}

/** By the hash of their token. */
const grants = (state: State) => part<Record<string, Grant>>(state, 'bearerTokens', () => ({}));

const signature = (context: Context, scheme: string) => {
  const [sent, text = ''] = context.req.header('Authorization')?.split(' ') ?? [];
  return sent === scheme ? text : '';
};

/** "name:password", or nothing. */
export const basicOf = (context: Context) => Buffer.from(signature(context, 'Basic'), 'base64').toString();
export const bearerOf = (context: Context) => signature(context, 'Bearer');

/** The uuid and the token that a request is signed with. */
export function loginOf(context: Context): { uuid: string; token: string } {
  const [uuid, token = ''] = basicOf(context).split(':');
  return { uuid, token };
}

const isOpen = (account: Account) =>
  account.isRecovering || !['blocked', 'inactive', 'disabled'].includes(account.status);

function ownerOf(state: State, session: string): Account | undefined {
  const owner = state.sessions[session]?.uuid;
  return state.accounts.find((account) => account.uuid === owner && isOpen(account));
}

/** Who is logged in with this uuid and token. */
export function userOf(state: State, { uuid, token }: { uuid: string; token: string }): Account | undefined {
  const account = ownerOf(state, hashToken(token));
  return account?.uuid === uuid ? account : undefined;
}

export const basicUser = (state: State, context: Context) => userOf(state, loginOf(context));

/** From which device the request's user has logged in. */
export const deviceOf = (state: State, context: Context) =>
  state.sessions[hashToken(loginOf(context).token)]?.device;

/** To whom a token was granted; with `services`, only if it was given for one of them. */
export function grantedUser(state: State, token: string, services?: string[]): Account | undefined {
  const grant = grants(state)[hashToken(token)];
  return grant && (!services || services.includes(grant.service)) ? ownerOf(state, grant.session) : undefined;
}

/** Whose Bearer token signs a request. */
export const bearerUser = (state: State, context: Context, services?: string[]) =>
  grantedUser(state, bearerOf(context), services);

/** A token for the `bearer` routes of one service, in exchange for the wallet's. It ends with that login. */
export function grantBearer(state: State, service: string, loginToken: string): string {
  const all = grants(state);
  for (const [key, { session }] of Object.entries(all)) if (!state.sessions[session]) delete all[key];
  const token = newToken();
  all[hashToken(token)] = { service, session: hashToken(loginToken) };
  return token;
}
