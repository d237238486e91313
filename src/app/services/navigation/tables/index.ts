import { homeTables } from './home';
import { menuTables } from './menu';
import { moneyTables } from './money';
import { operationTables } from './operations';
import { partnerTables } from './partners';
import type { Row, Table } from './row';
import { serviceTables } from './services';
import { siteTables } from './site';

export type { Params, Table, Words } from './row';

const all = {
  ...siteTables,
  ...homeTables,
  ...menuTables,
  ...operationTables,
  ...moneyTables,
  ...serviceTables,
  ...partnerTables,
};

export type Tables = typeof all;

export type NavigatorName = keyof Tables;

/** Every name that `navigate` knows. */
export type RouteName = { [Name in NavigatorName]: keyof Tables[Name]['routes'] }[NavigatorName];

type RowIn<Rows, Name> = Rows extends unknown ? Rows[Name & keyof Rows] : never;

/** The rows as they are written, by their names. */
export type Routes = { [Name in RouteName]: RowIn<Tables[NavigatorName]['routes'], Name> };

/** Every screen that a route shows. */
export type ScreenName = Extract<Routes[RouteName], { screen: string }>['screen'];

export type RouteRow = Row<RouteName, NavigatorName>;

/** All navigators of the app. The type checks that children and ways back exist. */
export const tables: Record<NavigatorName, Table<any, RouteName, NavigatorName>> = all;

export const rowOf = (navigator: NavigatorName, name: string): RouteRow => tables[navigator].routes[name];
