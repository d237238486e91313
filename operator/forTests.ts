import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import type { Context, Hono } from 'hono';
import { HonoRequest } from 'hono/request';
import { z } from 'zod';
import { allCredits } from './finance/credit';
import { financeControls } from './finance/forTests';
import { campaignChanges } from './home/campaigns';
import { rootConfigs } from './home/configs';
import { longHistory } from './home/longHistory';
import { addAccount } from './shared/accounts';
import { money, type Operator, phone, readBody, refusalBody } from './shared/http';
import { holder, sums } from './shared/ledger';
import { bearerUser, loginOf } from './shared/logins';
import { bookPayment, openRequests, receive } from './shared/operations';
import { hashPin } from './shared/secrets';
import { accountByPhone, type State } from './shared/state';

const fault = z.object({
  /** Part of the path that is struck. */
  path: z.string(),
  /** The uuid of the only user it strikes, so that tests can run side by side. */
  user: z.string().optional(),
  /**
   * "hold" answers late, "refuse" answers 400 with the code, "fail" answers 500; "loseRequest" and "loseAnswer"
   * end the connection before and after the operator has acted.
   */
  kind: z.enum(['hold', 'refuse', 'fail', 'loseRequest', 'loseAnswer']),
  /** How many requests are struck. */
  times: z.number().default(1),
  milliseconds: z.number().default(1000),
  code: z.number().default(1021),
  data: z.any().optional(),
  /** For a refusal in a service's own form. */
  status: z.literal([400, 401, 403, 404, 422]).default(400),
  body: z.any().optional(),
});

export type Fault = z.input<typeof fault>;

/** In whose name a request comes: by its signature or, where that is the app's own, by its `user_uuid`. */
async function senderOf(state: State, context: Context): Promise<unknown> {
  const { uuid } = loginOf(context);
  if (state.accounts.some((account) => account.uuid === uuid)) return uuid;
  const bearer = bearerUser(state, context);
  if (bearer) return bearer.uuid;
  const body = await readBody(new HonoRequest(context.req.raw.clone()));
  return (body as { user_uuid?: unknown } | null | undefined)?.user_uuid;
}

/** What a bad day of the network or the operator does to the app. */
export function faults(app: Hono, state: State) {
  const waiting: z.output<typeof fault>[] = [];

  app.use(async (context, next) => {
    const { path } = context.req;
    const onPath = waiting.filter((one) => one.times > 0 && path.includes(one.path));
    if (!onPath.length || path.startsWith('/operator/')) return next();
    const sender = await senderOf(state, context);
    const struck = onPath.find(({ times, user }) => times > 0 && (!user || user === sender));
    if (!struck) return next();
    struck.times--;

    const lose = () => {
      const { outgoing } = (context.env ?? {}) as { outgoing?: { destroy: () => void } };
      // Without a connection to end, the caller's own fetch fails; only what is no Error gets that far.
      if (!outgoing) throw 'The connection was lost';
      outgoing.destroy();
      return RESPONSE_ALREADY_SENT;
    };
    switch (struck.kind) {
      case 'hold':
        await new Promise((resolve) => setTimeout(resolve, struck.milliseconds));
        return next();
      case 'refuse':
        return context.json(struck.body ?? refusalBody(struck.code, struck.data ?? null), struck.status);
      case 'fail':
        return context.json({ status: 'error', code: 500, data: null }, 500);
      case 'loseRequest':
        return lose();
      case 'loseAnswer':
        await next();
        context.res = lose();
    }
  });

  app.get('/operator/faults', (context) => context.json(waiting.filter(({ times }) => times > 0)));
  app.post('/operator/faults', async (context) => {
    const parsed = fault.safeParse(await context.req.json());
    if (!parsed.success) return context.json({ error: parsed.error.issues }, 400);
    waiting.push(parsed.data);
    return context.json({ status: 'ok' });
  });
  app.delete('/operator/faults', (context) => {
    waiting.length = 0;
    return context.json({ status: 'ok' });
  });
}

/** Accounts and settings that a test makes for itself, so that tests can run side by side. */
export function controls(operator: Operator) {
  const { state, clock, app } = operator;
  // The welcome comes up or not, as two answers happen to overtake each other.
  campaignChanges(state).home = null;
  financeControls(operator);

  const wanted = z.object({
    mobilePhone: phone,
    pin: z.string().default('1234'),
    firstName: z.string().default('Jan'),
    lastName: z.string().default('Testowy'),
    status: z.enum(['active', 'pre_verified', 'verified', 'inactive', 'blocked']).default('verified'),
    email: z.string().default(''),
    personalData: z.record(z.string(), z.unknown()).default({}),
    balance: money.default(0),
    euros: money.default(0),
    configs: z.record(z.string(), z.string()).default({}),
    agreements: z.record(z.string(), z.boolean()).default({ general: true }),
  });
  app.post('/operator/accounts', async (context) => {
    const parsed = wanted.safeParse(await context.req.json());
    if (!parsed.success) return context.json({ error: parsed.error.issues }, 400);
    const { pin, balance, euros, ...facts } = parsed.data;
    if (accountByPhone(state, facts.mobilePhone)) return context.json({ error: 'The number is taken' }, 400);
    const account = addAccount(state, clock, {
      ...facts,
      pin: hashPin(pin),
      isDemo: true,
    });
    const start = { type: 'incomingTransferAny', title: 'Na start', sender: {} } as const;
    if (balance) receive(operator, account, { ...start, amount: balance });
    if (euros) receive(operator, account, { ...start, amount: euros, currency: 'EUR' });
    return context.json({
      uuid: account.uuid,
      user_id: account.userId,
      accountNumber: account.accountNumber,
    });
  });

  /** A transfer of the user that the bank hasn't taken yet, so that it can still be cancelled. */
  app.post('/operator/waiting-transfers/:uuid', async (context) => {
    const line = z.object({ title: z.string(), amount: money }).parse(await context.req.json());
    const account = state.accounts.find(({ uuid }) => uuid === context.req.param('uuid'));
    if (!account) return context.notFound();
    bookPayment(operator, account, {
      ...line,
      type: 'outgoingTransferAny',
      status: 'waitingForSend',
      to: 'bank',
    });
    return context.json({ status: 'ok' });
  });

  /** So many operations in the last 80 days, for a user who has none yet. */
  app.post('/operator/histories/:uuid', async (context) => {
    const { count } = z.object({ count: z.number().int().max(20_000) }).parse(await context.req.json());
    const account = state.accounts.find(({ uuid }) => uuid === context.req.param('uuid'));
    if (!account) return context.notFound();
    longHistory(operator, account, count);
    return context.json({ status: 'ok' });
  });

  /** Whether the books balance, what was booked for one user, and the sums that they have borrowed and ask for. */
  app.get('/operator/books/:uuid', (context) => {
    const uuid = context.req.param('uuid');
    const owner = holder({ uuid });
    const borrowed = allCredits(state).flatMap((credit) => (credit.owner === uuid ? credit.value : []));
    const asked = openRequests(state).flatMap(({ sender, amount }) => (sender.uuid === uuid ? amount : []));
    const bookings = state.bookings.filter(({ from, to }) => from === owner || to === owner);
    return context.json({
      sums: sums(state),
      balance: state.balances[owner] ?? {},
      bookings,
      borrowed,
      asked,
    });
  });

  /** Entries of the configuration without "root_" in front; null takes one away. */
  app.post('/operator/configs', async (context) => {
    Object.assign(
      rootConfigs(state),
      z.record(z.string(), z.string().nullable()).parse(await context.req.json()),
    );
    return context.json({ status: 'ok' });
  });
}
