import type { TextKey } from '#/i18n';

/** Parameters that nobody checks. `screen` and `state` would be orders to the library that holds the state. */
export type Params = { [name: string]: any; isPresent?: boolean; screen?: never; state?: never };

/** A text key, or words that are the same in every language. */
export type Words = TextKey | { text: string };

type Header =
  /** Back button and title; the default. */
  | 'standard'
  | 'none'
  /** The back button alone. */
  | 'barless'
  /** The banner that leads to the verification while the user still has to be verified, else none. */
  | 'verify'
  /** The banner that leads to the verification while the user still has to be verified, else the standard header. */
  | 'verifyOrStandard';

/** Where the header's button, the phone's back key and the browser's back lead. */
type WayBack<Name extends string = string> =
  /** Nowhere: the user has to finish what they began. */
  | 'none'
  /** The first screen of the stack. */
  | 'first'
  /** The login, after the end of the session. */
  | 'logout'
  | { to: Name; params?: Params }
  /** A component of a feature, registered like a screen, asks first and gets `with` as properties. */
  | { ask: string; with: Record<string, unknown> };

interface Shared<Name extends string> {
  title?: Words | ((params: Params) => Words);
  header?: Header;
  /** Absent: one step. */
  back?: WayBack<Name> | ((params: Params) => WayBack<Name>);
}

/** One route of a navigator. */
export type Row<Name extends string = string, Child extends string = string> =
  | (Shared<Name> & {
      /** The name under which a feature registers the screen. */
      screen: string;
      child?: undefined;
      /** What it has where the caller passes nothing else. */
      params?: Params;
      /** The parameters that make it another record. "all": any other parameters do. */
      identity?: 'all' | readonly string[];
      /** A later step of what the user has begun on the screen before: they are one form. */
      isStep?: true;
    })
  // A mount has no header: the screens within it bring their own.
  | (Shared<Name> & {
      child: Child;
      header: 'none';
      title?: undefined;
      screen?: undefined;
      params?: undefined;
      identity?: undefined;
      isStep?: undefined;
    });

export interface Table<
  Own extends string = string,
  Name extends string = string,
  Child extends string = string,
> {
  /** A switch holds exactly one route and forgets the one it leaves. */
  kind: 'stack' | 'tabs' | 'switch';
  initial: Own;
  routes: Record<Own, Row<Name, Child>>;
}

const table =
  (kind: Table['kind']) =>
  <const Rows extends Record<string, Row>, Initial extends keyof Rows & string>(
    initial: Initial,
    routes: Rows,
  ) => ({
    kind,
    initial,
    routes,
  });

export const stack = table('stack');
export const tabs = table('tabs');
export const siteSwitch = table('switch');

/** The title that the caller gives, else these words. */
export const titled =
  (parameter: string, otherwise: Words = { text: '' }) =>
  (params: Params): Words =>
    params[parameter] ? { text: String(params[parameter]) } : otherwise;
