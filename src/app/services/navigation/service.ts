import { create } from 'zustand';
import { endSession, onSessionEnd } from '../endSession';
import { beginForm, continueForm } from '../forms';
import { showFailure } from '../notices';
import { endPushes } from '../pushToken';
import { screenProps } from '../screenProps';
import { session } from '../session';
import {
  activePath,
  type Entry,
  go,
  holds,
  leave,
  popToTop,
  ROOT,
  type State,
  setParams,
  uncover,
} from './go';
import type { ParamsArgument, Target } from './params';
import { type NavigatorName, type Params, type RouteName, rowOf } from './tables';

/** The library's container, which holds the state and draws the screens. */
interface Container {
  getRootState: () => unknown;
  getState: () => unknown;
  dispatch: (action: { type: string; payload: object; target?: string }) => void;
}

let container: Container | null = null;

export const setTopLevelNavigator = (ref: Container | null) => void (container = ref);

/**
 * What is open, whole: the states that `drawn` navigators have made their own, which they want back, and for a mount
 * that isn't drawn yet what was `decided` for it.
 */
function complete<Part extends State>(drawn: Part, decided?: State): Part {
  const routes = drawn.routes.map((entry) => {
    const later = decided?.routes.find(({ key }) => key === entry.key)?.state;
    const state = entry.state ? complete(entry.state, later) : later;
    return state === entry.state ? entry : { ...entry, state };
  });
  // What is whole stays the same object, or all of it would be drawn again.
  return routes.every((entry, at) => entry === drawn.routes[at]) ? drawn : { ...drawn, routes };
}

function rootState(): (State & { key: string }) | undefined {
  const drawn = container?.getRootState() as (State & { key: string }) | undefined;
  return drawn && complete(drawn, container?.getState() as State | undefined);
}

const siteOf = (state: State) => activePath(state)[0].entry.name;

/** Whether the member area is open. Who has logged in may still have consents to give before. */
export function isInMemberArea(): boolean {
  const state = rootState();
  return state !== undefined && siteOf(state) === 'Member';
}

export function isOpen(name: RouteName): boolean {
  const state = rootState();
  return state !== undefined && holds(state, name);
}

const frontOf = (state: State) => activePath(state).at(-1)!;

const openers = new Map<string, string>();
onSessionEnd(() => openers.clear());

/**
 * The key of the screen that was in front when the screen `key` was opened, or of the one before where `key` has taken
 * its place, as by a second press. It may stand in another tab.
 */
export const openerOf = (key: string): string | undefined => openers.get(key);

/** Shows that screen again, if it is still open. */
export function returnToOpener(key: string): void {
  const opener = openerOf(key);
  if (opener) update((state) => uncover(state, opener));
}

/** Gives that screen more parameters, and leaves it where it stands. */
export function tellOpener(key: string, params: Params): void {
  const opener = openerOf(key);
  if (opener) update((state) => setParams(state, opener, params));
}

/** Closes that screen and what has led to it, but for the first screen of its stack. */
export const closeStackOf = (key: string) => void update((state) => popToTop(state, key));

const isThere = ({ routes }: State, key: string): boolean =>
  routes.some((entry) => entry.key === key || (entry.state !== undefined && isThere(entry.state, key)));

/** Hands the library the next state. Tells whether there was one. `wanted`: what the user has asked for. */
export function update(next: (state: State) => State | undefined, wanted?: RouteName): boolean {
  const present = rootState();
  const state = present && next(present);
  if (!state) return false;
  const isLeaving = ['Member', 'Errors'].includes(siteOf(present)) && siteOf(state) === 'NonMember';
  if (isLeaving && session.isLoggedIn()) endSession();
  const { navigator, entry } = frontOf(state);
  const [from, to] = [frontOf(present).entry.key, entry.key];
  const isReplaced = !isThere(state, from);
  const opener = isReplaced ? openers.get(from) : from;
  // A tab or a flow shows what was left there, and who is there already stays.
  const isNewWay = entry.name === wanted && from !== to;
  if (isNewWay && opener && rowOf(navigator, entry.name).isStep) continueForm(opener, to);
  // Who was led on from a screen and back to it is still at the same thing.
  else if (isNewWay && !isReplaced) beginForm(to);
  if (opener && !openers.has(to)) openers.set(to, opener);
  if (state !== present) container!.dispatch({ type: 'RESET', payload: state, target: present.key });
  return true;
}

/**
 * Opens a screen by its name, wherever it stands, or returns to it. `Error` is a sheet above the present
 * screen. Without a login nothing leads into the member area.
 */
export function navigate<Name extends Target>(name: Name, ...params: ParamsArgument<Name>): void;
export function navigate(name: Target, params?: Params): void {
  if (name === 'Error') showFailure(params?.message);
  else update((state) => go(ROOT, state, name, params, session.isLoggedIn()), name);
}

/**
 * Opens a screen for those who are led there by a link, or look there for a moment: what they were busy with stays
 * open below it.
 */
export function openAbove<Name extends RouteName>(name: Name, ...params: ParamsArgument<Name>): void;
export function openAbove(name: RouteName, params?: Params): void {
  update((state) => go(ROOT, state, name, params, session.isLoggedIn(), true), name);
}

/** A component that asks whether the user really wants to leave the screen `key`. */
interface BackQuestion {
  key: string;
  ask: string;
  with: Record<string, unknown>;
  isVisible: boolean;
}

export const useBackQuestion = create<{ question: BackQuestion | null }>(() => ({ question: null }));

/** The login of the user's mode. */
export const loginRoute = () => (screenProps().loginMode === 'sms' ? 'NonMemberPhone' : 'NonMemberSocial');

/** For who wants to leave: a finger or face lets them in again only after they have pressed for it. */
export function leaveWallet(): void {
  // Who only idles still learns of their money.
  endSession(session.credentials() ? endPushes() : undefined);
  navigate(loginRoute(), { asksOwner: false });
}

/** Goes the way back that the tables give for this screen. Tells whether there was anything to do. */
export function backFrom(navigator: NavigatorName, { key, name, params = {} }: Entry): boolean {
  const { back: given } = rowOf(navigator, name);
  const way = typeof given === 'function' ? given(params) : given;
  if (way === 'none') return true;
  if (way === 'logout') {
    leaveWallet();
    return true;
  }
  if (way === 'first') {
    return update((state) => {
      const first = popToTop(state, key);
      return first && activePath(first).at(-1)!.entry.key !== key ? first : leave(state, key);
    });
  }
  if (!way) return update((state) => leave(state, key));
  if ('ask' in way) useBackQuestion.setState({ question: { key, ...way, isVisible: true } });
  else {
    update((state) => {
      const next = go(ROOT, state, way.to, way.params, session.isLoggedIn());
      // The way back may lead to a screen that wasn't open, which must not stand above the one that was left.
      return next && (leave(next, key) ?? next);
    });
  }
  return true;
}

/** Back from the screen in front. Tells whether there was anything to do. */
export function back(): boolean {
  const state = rootState();
  const front = state && activePath(state).at(-1);
  return Boolean(front) && backFrom(front!.navigator, front!.entry);
}

/** From the first screen of another tab to the home's, as it was left. Tells whether there was anything to do. */
export function backToHome(): boolean {
  if (!isInMemberArea() || activeRoute().name === 'MemberHome') return false;
  navigate('HomeStackNavigator');
  return true;
}

export interface ActiveRoute {
  name: RouteName;
  key: string;
  params: Params;
}

/** The screen in front. */
export function activeRoute(): ActiveRoute {
  const state = rootState();
  if (!state) return useActiveRoute.getState();
  const { name, key, params = {} } = activePath(state).at(-1)!.entry;
  return { name: name as RouteName, key, params };
}

/** The screen in front, for components; `useActiveRoute.subscribe` watches it from elsewhere. */
export const useActiveRoute = create<ActiveRoute>(() => ({ name: 'Introduce', key: '', params: {} }));

export const reportStateChange = () => useActiveRoute.setState(activeRoute(), true);

// Whoever ends the session may lead the user elsewhere at once; if not, the login follows.
onSessionEnd(async () => {
  await Promise.resolve();
  if (isInMemberArea() && !session.isLoggedIn()) navigate(loginRoute());
});
