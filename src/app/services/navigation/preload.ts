import { tables } from './tables';

/** The app's table of screens fills this in. */
export const preloader = { load: (_screen: string): Promise<unknown> | undefined => undefined };

/** What a route shows first; other names stay as they are. */
function screenOf(name: string): string {
  const navigator = Object.values(tables).find(({ routes }) => name in routes);
  const { child, screen = name } = navigator?.routes[name] ?? {};
  return child ? screenOf(tables[child].initial) : screen;
}

/** Fetches screens, or those of routes, that are likely to come next while the user still reads or types. */
export const preload = (...names: string[]): void => {
  for (const name of names) void preloader.load(screenOf(name));
};

/** Fetches many screens one by one, so that one that is asked for in the meantime needn't queue. */
export async function preloadInTurn(names: string[]): Promise<void> {
  for (const name of names) await preloader.load(screenOf(name));
}
