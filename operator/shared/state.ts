import type { Booking, Cents } from './ledger';

type UserStatus =
  'registration' | 'active' | 'pre_verified' | 'verified' | 'inactive' | 'disabled' | 'blocked';

export interface Account {
  id: number;
  /** Anybody who knows the phone number learns it. */
  uuid: string;
  /** What the app knows as `user_id`. Only its owner learns it, and services that know no login trust it. */
  userId: number;
  /** Area code and number, digits only. Empty for a social account. */
  mobilePhone: string;
  /** Where a social account signs in. It has no PIN. */
  provider?: string;
  firstName: string;
  lastName: string;
  email: string;
  status: UserStatus;
  /** Why an inactive account waits, as the phone screen shows it. */
  secondStatus?: string;
  accountNumber: string;
  createdAt: number;
  pin?: string;
  /** For each device that has logged in before, by its token's hash, and under "" for all others together. */
  pinTries: Record<string, PinTries>;
  /** The owner has opened the link that was sent to them, and may set a new PIN. */
  isRecovering?: boolean;
  pushToken?: string;
  /** Consents by their name. */
  agreements: Record<string, boolean>;
  /** Configuration entries of this user alone, without the user's id in front. */
  configs: Record<string, string>;
  /** The questionnaire. */
  personalData: Record<string, unknown>;
  plan?: { name: string; planId: number; validUntil: number };
  /** What the user wants to spend in a day at most. */
  dailyLimit?: Cents;
  isDemo?: boolean;
}

interface PinTries {
  /** Since the last right PIN or lock. */
  wrong: number;
  /** Since the last right PIN. */
  locks: number;
  lockedUntil: number;
}

interface Session {
  uuid: string;
  startedAt: number;
  /** The hash of the device's token. */
  device?: string;
}

export interface Message {
  id: number;
  at: number;
  /** A phone number or an e-mail address. */
  to: string;
  text: string;
  subject?: string;
}

/** One line in the history of one user; the other side of a transfer has a line of its own. */
export interface Operation {
  id: number;
  uuid: string;
  owner: string;
  /** Joins the lines of both sides of a transfer. */
  pair: string;
  type: string;
  status: string;
  amount: Cents;
  fee: Cents;
  currency: string;
  title: string;
  at: number;
  sender: Party;
  receiver: Party;
  like?: boolean;
  hidden?: boolean;
  balanceAfter?: Cents;
  /** Where it stands in the budget, when not at its type's place. */
  category?: [group: string, category: string];
  /** Parts of the amount that the user has put elsewhere in the budget. */
  splits?: Split[];
  /** More fields of the detail form, such as `cardService`. */
  details?: Record<string, unknown>;
}

interface Split {
  uuid: string;
  at: number;
  group: string;
  category: string;
  amount: Cents;
  description: string;
}

export interface Party {
  uuid?: string;
  name?: string;
  business?: string;
  mobilePhone?: string;
  email?: string;
  accountNumber?: string;
  address?: string;
}

/** Raise it when the seed or the shape of the state changes: a kept state of another version starts anew. */
export const VERSION = 15;

/** All that the operator remembers. Plain data, so that it can be written to a file as it is. */
export interface State {
  version: number;
  accounts: Account[];
  /** By the hash of their token. */
  sessions: Record<string, Session>;
  /** By holder and currency. */
  balances: Record<string, Record<string, Cents>>;
  bookings: Booking[];
  operations: Operation[];
  sms: Message[];
  mails: Message[];
  lastId: number;
  /** What a service keeps for itself, by its name: see `part`. */
  parts: Record<string, unknown>;
}

export const emptyState = (): State => ({
  version: VERSION,
  accounts: [],
  sessions: {},
  balances: {},
  bookings: [],
  operations: [],
  sms: [],
  mails: [],
  lastId: 1000,
  parts: {},
});

/** A service's own part of the state: made by `first` when it is first asked for. */
export function part<Part>(state: State, name: string, first: () => Part): Part {
  state.parts[name] ??= first();
  return state.parts[name] as Part;
}

export const accountByPhone = (state: State, mobilePhone: string) =>
  state.accounts.find((account) => !account.provider && account.mobilePhone === mobilePhone);

export const fullName = (account: Account) => `${account.firstName} ${account.lastName}`.trim();

/** A device that has logged in to the account is counted by itself, all others are strangers. */
export const knownDevice = (account: Account | undefined, device = '') =>
  account && device in account.pinTries ? device : '';

/** Whether somebody can log in to it: money sent there is seen. */
export const isInUse = ({ status }: Account) => ['active', 'pre_verified', 'verified'].includes(status);
