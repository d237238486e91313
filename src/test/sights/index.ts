import type { APINames } from '#/app/services/appConfig';
import type { Params, ParamsOf, RouteName } from '#/app/services/navigation';

type ClientName = (typeof APINames)[keyof typeof APINames];

/** Asks the operator as the sight's user, through the app's clients. Gives the answer's body; a refusal fails. */
export interface Ask {
  get: (client: ClientName, path: string, headers?: Record<string, string>) => Promise<any>;
  post: (client: ClientName, path: string, body?: object, headers?: Record<string, string>) => Promise<any>;
}

/** In English. A text is the whole name, in capitals or not; for a row that says several things, take a pattern. */
export type Name = string | RegExp;

export interface Press {
  press: Name;
  /** Absent: a button. Of several with this role and name, the first. */
  role?: 'link' | 'tab' | 'radio' | 'checkbox' | 'switch' | 'menuitem' | 'combobox' | 'option';
}

export interface Typing {
  type: string;
  /** The field's label. */
  into: Name;
}

/** Plain data. A screen that takes functions is reached by `steps` from the one before. */
type Given<Taken> = Taken | ((ask: Ask) => Promise<Taken>);

type Opening<Route> = Route extends RouteName
  ? { route: Route } & ({} extends ParamsOf<Route>
      ? { params?: Given<ParamsOf<Route>> }
      : { params: Given<ParamsOf<Route>> })
  : never;

interface Way {
  /** Absent: Anna. Zofia is not verified and has nothing yet. Lena has a social account. */
  user?: 'anna' | 'piotr' | 'zofia' | 'lena' | 'nobody';
  /** The user has a token, but stands before the member area still. */
  isLoggingIn?: boolean;
  steps?: (Press | Typing)[];
  /** The route in front at the end, where that is another. */
  leadsTo?: RouteName;
  /** A text, or part of one, that proves that the data are there. */
  shows?: Name;
  /** Part of a path that the operator refuses on purpose. Any other refusal is a fault. */
  refused?: string;
  /** A spinner belongs to it: the screen waits for somebody else. */
  keepsWaiting?: boolean;
}

/** Something that a user gets to see, and the way to it. It has an operator of its own, so it may pay or delete. */
export type Sight = Opening<RouteName> & Way;

/** A sight of whatever route, as the walks take it. */
export interface AnySight extends Way {
  /** Its flow's folder and its own name: "transfers/topUp: in cash". */
  title: string;
  route: RouteName;
  params?: Given<Params>;
}

/** What a flow's `sights.ts` exports as `sights`, by their names. That file imports nothing but types. */
export type Sights = Record<string, Sight>;
