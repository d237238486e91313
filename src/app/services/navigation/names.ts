import { type RouteName, tables } from './tables';

const names = new Set(Object.values(tables).flatMap(({ routes }) => Object.keys(routes)));

/** For names that come from outside. */
export const isRouteName = (name: string): name is RouteName => names.has(name);

/** Screens that stand in several stacks under a prefix each. */
type SharedName = {
  [Name in RouteName]: Name extends `${string}_${infer Base}` ? Base : never;
}[RouteName];

type CopyOf<Name extends string> = Extract<RouteName, Name | `${string}_${Name}`>;

/** "Home_AnyTransfer" gives "Home_", "AnyTransfer" gives "". */
export const routePrefix = (name: string): string => {
  const end = name.indexOf('_');
  return end > 0 ? name.slice(0, end + 1) : '';
};

/** The copy of a shared screen that belongs to the stack of `prefix`, so that a flow stays in its stack. */
export function prefixed<Name extends SharedName>(prefix: string, name: Name): CopyOf<Name> {
  const candidates = [prefix + name, name, `Home_${name}`, `Recent_${name}`];
  return (candidates.find((candidate) => names.has(candidate)) ?? name) as CopyOf<Name>;
}
