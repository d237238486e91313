import type { RouteName, Routes, Tables } from './tables';

/**
 * A screen's parameters are its component's properties. The app's table of screens adds its loaders here, so that
 * a service knows their types without importing a feature.
 */
export interface BuiltScreens {}

/** What every screen may be told. */
export interface CommonParams {
  /** Whether the operator has a campaign about the feature. */
  isPresent?: boolean;
}

/** The row of the screen that a route shows: a mount hands its parameters on to its first screen. */
type Shown<Row> = Row extends { child: infer Child extends keyof Tables }
  ? Shown<Routes[Tables[Child]['initial'] & RouteName]>
  : Row;

type PropsOf<Screen> = Screen extends keyof BuiltScreens
  ? BuiltScreens[Screen] extends () => Promise<{ default: (props: infer Props) => any }>
    ? Props & CommonParams
    : never
  : never;

/** What the row brings along, the caller may leave out. */
type TakenBy<Row> = Row extends { screen: infer Screen }
  ? Row extends { params: infer Given }
    ? Omit<PropsOf<Screen>, keyof Given> & Partial<PropsOf<Screen>>
    : PropsOf<Screen>
  : never;

type Taken = { [Name in RouteName]: TakenBy<Shown<Routes[Name]>> } & { Error: { message?: string } };

/** `Error` is a sheet, but it is opened like a route. */
export type Target = keyof Taken;

/** Of several names the parameters must suit each. */
type TakenByAll<Name extends Target> = (Name extends Target ? (params: Taken[Name]) => void : never) extends (
  params: infer All,
) => void
  ? All
  : never;

/** What a route is opened with. Of a name that may be any, nothing is known but what all take. */
export type ParamsOf<Name extends Target> = [RouteName] extends [Name] ? CommonParams : TakenByAll<Name>;

/** The arguments after a route's name: they may be missing only where the screen needs nothing. */
export type ParamsArgument<Name extends Target> =
  {} extends ParamsOf<Name> ? [params?: ParamsOf<Name>] : [params: ParamsOf<Name>];

/** The routes that show a screen, for whoever is told which of its copies to open. */
export type RouteTo<Screen extends string> = {
  [Name in RouteName]: Shown<Routes[Name]> extends { screen: Screen } ? Name : never;
}[RouteName];

export type WithParams<Name extends Target> =
  {} extends ParamsOf<Name> ? { params?: ParamsOf<Name> } : { params: ParamsOf<Name> };

/** One of these routes with its parameters, as one value. */
export type Destination<Name extends RouteName> = Name extends RouteName
  ? { name: Name } & WithParams<Name>
  : never;
