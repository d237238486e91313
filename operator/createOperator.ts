import { Hono } from 'hono';
import { bodyLimit } from 'hono/body-limit';
import { type Clock, systemClock } from './clock';
import { controls, faults } from './forTests';
import { type Operator, services } from './http';
import { contactPage } from './pages/contact';
import { documentPages } from './pages/documents';
import { home } from './pages/home';
import { partnerPages } from './pages/partners';
import { repeats } from './repeats';
import { newState } from './seed';
import { campaigns } from './services/campaigns';
import { configs } from './services/configs';
import { consents } from './services/consents';
import { countries } from './services/countries';
import { discounts } from './services/discounts';
import { donations } from './services/donations';
import { giftCards } from './services/giftCards';
import { helpChat } from './services/helpChat';
import { identity } from './services/identity';
import { moneyboxes } from './services/moneyboxes';
import { notifications } from './services/notifications';
import { operations } from './services/operations';
import { referrals } from './services/referrals';
import { signIn } from './services/signIn';
import { tips } from './services/tips';
import { topUps } from './services/topUps';
import { transfers } from './services/transfers';
import { user } from './services/user';
import type { State } from './state';

/** Each adds the routes of one service or feature. */
const SERVICES: ((operator: Operator) => void)[] = [
  countries,
  signIn,
  consents,
  configs,
  user,
  operations,
  helpChat,
  notifications,
  transfers,
  topUps,
  campaigns,
  identity,
  moneyboxes,
  tips,
  referrals,
  donations,
  discounts,
  giftCards,
  home,
  documentPages,
  contactPage,
  partnerPages,
];

/** In bytes: room for photographs and documents, not for filling the memory. */
const LARGEST_BODY = 32 * 1024 * 1024;

export interface Settings {
  clock?: Clock;
  state?: State;
  /** Lets tests lose, refuse and hold back answers, and make accounts: see forTests.ts. */
  isForTests?: boolean;
}

/** An operator of one's own: without settings it starts afresh, keeps all in memory and obeys tests. */
export function createOperator({
  clock = systemClock,
  state = newState(clock),
  isForTests = true,
}: Settings = {}): Hono {
  const app = new Hono();
  app.use((context, next) => {
    // A body that tells no length is counted by copying its request. The Node server's own can't be copied, its
    // clone can.
    if (context.req.header('Transfer-Encoding')) context.req.raw = context.req.raw.clone();
    return next();
  });
  app.use(bodyLimit({ maxSize: LARGEST_BODY }));
  if (isForTests) faults(app);
  repeats(app, state);
  const operator: Operator = { state, clock, app, service: services(app, state) };
  for (const register of SERVICES) register(operator);
  if (isForTests) controls(operator);
  return app;
}
