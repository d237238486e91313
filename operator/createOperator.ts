import { type Context, Hono } from 'hono';
import { bodyLimit } from 'hono/body-limit';
import { NONCE } from 'hono/secure-headers';
import { AREAS } from './areas';
import { controls, faults } from './forTests';
import { newState } from './seed';
import { type Clock, systemClock } from './shared/clock';
import { keptFiles } from './shared/files';
import { type Operator, publicAddress, services } from './shared/http';
import { pictures } from './shared/pictures';
import { safeHeaders } from './shared/safeHeaders';
import type { State } from './shared/state';
import { contactPage } from './site/contact';
import { documentPages } from './site/documents';
import { home } from './site/home';
import { kitUploads } from './site/kit';

const ROUTES = [
  ...AREAS.flatMap((area) => area.routes),
  home,
  documentPages,
  contactPage,
  pictures,
  keptFiles,
  kitUploads,
];

/** In bytes: room for photographs and documents, not for filling the memory. */
const LARGEST_BODY = 32 * 1024 * 1024;

/** Somebody else's page has sent it. Apps tell no `Origin`, and a proxy may ask for another host than the browser. */
function isForeign({ req }: Context): boolean {
  const from = req.header('Origin');
  // Without https browsers don't tell the site.
  if (!from || req.header('Sec-Fetch-Site') === 'same-origin' || from === publicAddress()) return false;
  return from.replace(/^https?:\/\//, '') !== new URL(req.url).host;
}

interface Settings {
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
  app.use(async (context, next) => {
    const isReading = ['GET', 'HEAD'].includes(context.req.method);
    return isReading || !isForeign(context) ? next() : context.text('Forbidden', 403);
  });
  app.use((context, next) => {
    // A body that tells no length is counted by copying its request. The Node server's own can't be copied, its
    // clone can.
    if (!context.req.header('Content-Length')) context.req.raw = context.req.raw.clone();
    return next();
  });
  app.use(bodyLimit({ maxSize: LARGEST_BODY }));
  if (isForTests) faults(app, state);
  // Its pages stand on the wallet's own origin, and the app runs scripts in those that it frames.
  app.use(safeHeaders([NONCE, "'unsafe-eval'"]));
  const operator: Operator = { state, clock, app, service: services(app, state) };
  for (const register of ROUTES) register(operator);
  if (isForTests) controls(operator);
  return app;
}
