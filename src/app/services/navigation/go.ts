import { isSameRecord } from './identity';
import { type NavigatorName, type Params, rowOf, tables } from './tables';

/** A route that is open. */
export interface Entry {
  key: string;
  name: string;
  params?: Params;
  /** What the navigator that it mounts shows; missing until that has been shown. */
  state?: State;
}

/**
 * What a navigator holds. The library adds fields of its own, so a state that is mounted must be copied,
 * never rebuilt.
 */
export interface State {
  index?: number;
  routes: Entry[];
}

/** The navigator above all others. */
export const ROOT = 'SiteSwitch' satisfies NavigatorName;

export const topIndex = (state: State) => state.index ?? state.routes.length - 1;

const withEntryAt = (state: State, at: number, entry: Entry): State => ({
  ...state,
  routes: state.routes.map((own, index) => (index === at ? entry : own)),
});

const withStateAt = (state: State, at: number, inner: State): State =>
  withEntryAt(state, at, { ...state.routes[at], state: inner });

const hold = (state: State, routes: Entry[]): State => ({ ...state, routes, index: routes.length - 1 });

let opened = 0;

/** A screen of its own. What a mount is opened with reaches the first screen of its stack. */
export function open(navigator: NavigatorName, name: string, params?: Params): Entry {
  const row = rowOf(navigator, name);
  // The library tells screens apart by their key: a new key is a new screen. Sorted, they stand as they were opened.
  const entry: Entry = { key: `${String(++opened).padStart(9, '0')}-${name}`, name };
  if (row.child) entry.state = initialState(row.child, params);
  else if (params || row.params) entry.params = { ...row.params, ...params };
  return entry;
}

export function initialState(navigator: NavigatorName, params?: Params): State {
  const { kind, initial, routes } = tables[navigator];
  if (kind !== 'tabs') return { index: 0, routes: [open(navigator, initial, params)] };
  const names = Object.keys(routes);
  return {
    index: names.indexOf(initial),
    routes: names.map((name) => open(navigator, name, name === initial ? params : undefined)),
  };
}

/** An open screen is asked for again: with another record, or as a mount with parameters, it starts afresh. */
function reopen(navigator: NavigatorName, entry: Entry, params?: Params): Entry {
  if (!params) return entry;
  const { child, identity } = rowOf(navigator, entry.name);
  if (!isSameRecord(child ? 'all' : identity, entry.params, params))
    return open(navigator, entry.name, params);
  return child ? entry : { ...entry, params: { ...entry.params, ...params } };
}

/**
 * The state in which `name` is shown, or nothing when no navigator knows it. The navigators that are shown
 * are asked first, from the innermost outwards; each looks among its open screens, then in its own table,
 * then in the navigators that it can mount. What covers an open screen is closed, unless `keepsOthers`: then that
 * screen comes to the top.
 */
export function go(
  navigator: NavigatorName,
  state: State,
  name: string,
  params: Params | undefined,
  isLoggedIn: boolean,
  keepsOthers = false,
): State | undefined {
  const { kind, routes } = tables[navigator];
  const isClosed = (route: string) => route === 'Member' && !isLoggedIn;
  const top = topIndex(state);
  const shown = state.routes[top];
  const { child } = rowOf(navigator, shown.name);
  if (child && !isClosed(shown.name)) {
    const inner = go(child, shown.state ?? initialState(child), name, params, isLoggedIn, keepsOthers);
    if (inner) return withStateAt(state, top, inner);
  }

  if (isClosed(name)) return undefined;
  const at = state.routes.findLastIndex((entry) => entry.name === name);
  if (at >= 0) {
    const entry = reopen(navigator, state.routes[at], params);
    if (kind === 'tabs') return { ...withEntryAt(state, at, entry), index: at };
    if (!keepsOthers) return hold(state, [...state.routes.slice(0, at), entry]);
    if (entry.key !== state.routes[at].key) return hold(state, [...state.routes, entry]);
    // A first screen stays below the others: the user is where it leads to.
    if (at === 0) return withEntryAt(state, at, entry);
    return hold(state, [...state.routes.filter(({ key }) => key !== entry.key), entry]);
  }
  const add = (entry: Entry) => hold(state, kind === 'switch' ? [entry] : [...state.routes, entry]);
  if (name in routes) return add(open(navigator, name, params));

  for (const [route, row] of Object.entries(routes)) {
    if (!row.child || isClosed(route) || (kind !== 'stack' && route === shown.name)) continue;
    const tab = kind === 'tabs' ? state.routes.findIndex((entry) => entry.name === route) : -1;
    const present = state.routes[tab]?.state ?? initialState(row.child);
    const inner = go(row.child, present, name, params, isLoggedIn, keepsOthers);
    if (!inner) continue;
    return tab >= 0
      ? { ...withStateAt(state, tab, inner), index: tab }
      : add({ ...open(navigator, route), state: inner });
  }
  return undefined;
}

/** Changes the navigator that holds the screen `key`, wherever that is; nothing when it has been closed. */
function change(
  navigator: NavigatorName,
  state: State,
  key: string,
  make: (state: State, at: number, navigator: NavigatorName) => State,
): State | undefined {
  for (const [at, entry] of state.routes.entries()) {
    if (entry.key === key) return make(state, at, navigator);
    const { child } = rowOf(navigator, entry.name);
    const inner = child && entry.state && change(child, entry.state, key, make);
    if (inner) return withStateAt(state, at, inner);
  }
  return undefined;
}

export const setParams = (state: State, key: string, params: Params) =>
  change(ROOT, state, key, (own, at) => {
    const entry = own.routes[at];
    return withEntryAt(own, at, { ...entry, params: { ...entry.params, ...params } });
  });

export const replace = (state: State, key: string, name: string, params?: Params) =>
  change(ROOT, state, key, (own, at, navigator) =>
    name in tables[navigator].routes ? withEntryAt(own, at, open(navigator, name, params)) : own,
  );

export const reset = (
  state: State,
  key: string,
  screens: { name: string; params?: Params }[],
  index = screens.length - 1,
) =>
  change(ROOT, state, key, (own, _at, navigator) => {
    const known = screens.filter(({ name }) => name in tables[navigator].routes).slice(0, index + 1);
    return known.length
      ? hold(
          own,
          known.map(({ name, params }) => open(navigator, name, params)),
        )
      : own;
  });

/**
 * Closes the screen `key` and what has led to it, but for the first screen of its stack. What a link has opened above
 * it stays.
 */
export const popToTop = (state: State, key: string) =>
  change(ROOT, state, key, (own, at, navigator) =>
    tables[navigator].kind === 'stack'
      ? hold(
          own,
          own.routes.filter((_, index) => index === 0 || index > at),
        )
      : own,
  );

/** Shows the screen `key` again, in whichever tab it stands, and closes what covers it there. */
export function uncover(state: State, key: string, navigator: NavigatorName = ROOT): State | undefined {
  for (const [at, entry] of state.routes.entries()) {
    const { child } = rowOf(navigator, entry.name);
    const inner = child && entry.state && uncover(entry.state, key, child);
    if (!inner && entry.key !== key) continue;
    const own = inner ? withStateAt(state, at, inner) : state;
    return tables[navigator].kind === 'tabs' ? { ...own, index: at } : hold(own, own.routes.slice(0, at + 1));
  }
  return undefined;
}

/** Whether a route is open, in front or not. */
export const holds = (state: State, name: string): boolean =>
  state.routes.some(
    (entry) => entry.name === name || (entry.state !== undefined && holds(entry.state, name)),
  );

/** Closes the screen `key`. The first screen of a mounted stack takes the stack along. */
export function leave(state: State, key: string): State | undefined {
  const left = leaveWithin(ROOT, state, key);
  return left === 'whole' ? undefined : left;
}

function leaveWithin(navigator: NavigatorName, state: State, key: string): State | 'whole' | undefined {
  for (const [at, entry] of state.routes.entries()) {
    const { child } = rowOf(navigator, entry.name);
    const left = entry.key === key ? 'whole' : child && entry.state && leaveWithin(child, entry.state, key);
    if (!left) continue;
    if (left !== 'whole') return withStateAt(state, at, left);
    if (tables[navigator].kind !== 'stack') return undefined;
    if (at > 0)
      return hold(
        state,
        state.routes.filter((own) => own !== entry),
      );
    // A first screen under others stays: they still need a way back.
    return state.routes.length === 1 ? 'whole' : undefined;
  }
  return undefined;
}

/** The navigators' names and the open screen, from the root down to what the user sees. */
export function activePath(state: State): { navigator: NavigatorName; entry: Entry }[] {
  const path: { navigator: NavigatorName; entry: Entry }[] = [];
  let navigator: NavigatorName | undefined = ROOT;
  let within: State | undefined = state;
  while (navigator && within) {
    const entry: Entry = within.routes[topIndex(within)];
    path.push({ navigator, entry });
    navigator = rowOf(navigator, entry.name).child;
    within = entry.state ?? (navigator && initialState(navigator));
  }
  return path;
}
