import type { Context, Hono } from 'hono';
import { z } from 'zod';
import type { Clock } from './clock';
import { LackOfFunds, toCents } from './ledger';
import { hashToken } from './secrets';
import type { Account, State } from './state';

/** What a service file gets to register its routes with. */
export interface Operator {
  state: State;
  clock: Clock;
  /** The routes of one service: `service('laravel-wallet')` answers under "/laravel-wallet/api". */
  service: (name: string) => Service;
  /** For pages and everything else that is no service. */
  app: Hono;
}

export interface Request<Body> {
  /** What the schema lets through. */
  body: Body;
  /** Named parts of the path, such as `:id`. */
  params: Record<string, string>;
  query: Record<string, string>;
  context: Context;
}

/** The answer's body, or a whole response for what is no JSON. */
type Answer = object | Promise<object>;

/** A path, with GET, PUT or DELETE in front when it isn't POST: "GET /v2/wallet/moneyboxes/:id". */
type Route = string;

export interface Service {
  /** Signed with uuid and token of a user who is logged in. */
  user: <Schema extends z.ZodType>(
    route: Route,
    schema: Schema,
    answer: (request: Request<z.output<Schema>> & { account: Account }) => Answer,
  ) => void;
  /** Signed with the app's own key pair, before anybody has logged in. */
  key: <Schema extends z.ZodType>(
    route: Route,
    schema: Schema,
    answer: (request: Request<z.output<Schema>>) => Answer,
  ) => void;
  /** Signed in one of the two ways. */
  either: <Schema extends z.ZodType>(
    route: Route,
    schema: Schema,
    answer: (request: Request<z.output<Schema>> & { account?: Account }) => Answer,
  ) => void;
}

/** For requests that have no body, or whose body doesn't matter. */
export const anything = z.any();

/** An amount as number or text, read as whole hundredths; anything finer is refused. */
export const money = z.union([z.string(), z.number()]).transform((amount, context) => {
  const cents = toCents(amount);
  if (cents === undefined) context.addIssue({ code: 'custom', message: 'No amount of money' });
  return cents ?? z.NEVER;
});

/** Digits of a phone number with its area code. */
export const phone = z.string().regex(/^\d{5,15}$/);

/** The reader's language, as far as the operator speaks it. */
export const language = (context: Context): 'pl' | 'en' =>
  /^\s*(pl|$)/i.test(context.req.header('Accept-Language') ?? '') ? 'pl' : 'en';

/** The address that the app reaches the operator by. */
export const origin = (context: Context): string => new URL(context.req.url).origin;

/** Key pairs that the app signs with; the same ones stand in its settings. */
const KEYS = ['stand-in:stand-in-secret', 'stand-in-paypal:stand-in-secret'];

export const WRONG_BODY = 900;
/** The user has no such thing. */
export const NOT_FOUND = 1001;

/** Thrown by an answer to refuse a request. Refuse before anything has changed. */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    readonly data: unknown = null,
    readonly status: 400 | 401 | 403 | 404 = 400,
  ) {
    super(`Refused with ${code}`);
  }
}

/** For what no schema can tell: the named field holds something wrong. */
export const wrongField = (field: string) => new Refusal(WRONG_BODY, { field });

export const refusalBody = (code: number, data: unknown) => ({ status: 'error', code, data });

export function services(app: Hono, state: State): Operator['service'] {
  const credentials = (context: Context) => {
    const [, encoded] = /^Basic (.+)$/.exec(context.req.header('Authorization') ?? '') ?? [];
    return encoded ? Buffer.from(encoded, 'base64').toString() : '';
  };

  const userOf = (context: Context): Account | undefined => {
    const [uuid, token = ''] = credentials(context).split(':');
    const session = state.sessions[hashToken(token)];
    if (session?.uuid !== uuid) return undefined;
    return state.accounts.find((account) => account.uuid === uuid && isOpen(account));
  };

  return (name) => {
    const add = (
      route: Route,
      schema: z.ZodType,
      answer: (context: Context, request: Request<any>) => Answer,
    ): void => {
      const [, method = 'POST', path] = /^(?:(GET|POST|PUT|DELETE) )?(\/.*)$/.exec(route)!;
      app.on(method, `/${name}/api${path}`, async (context) => {
        const parsed = schema.safeParse(await readBody(context));
        if (!parsed.success) {
          const [{ path: field, message }] = parsed.error.issues;
          return context.json(refusalBody(WRONG_BODY, { field: field.join('.'), message }), 400);
        }
        try {
          const body = await answer(context, {
            body: parsed.data,
            params: context.req.param() as Record<string, string>,
            query: context.req.query(),
            context,
          });
          return body instanceof Response ? body : context.json(body);
        } catch (error) {
          if (error instanceof Refusal)
            return context.json(refusalBody(error.code, error.data), error.status);
          if (error instanceof LackOfFunds) return context.json({ lackOfFunds: true });
          throw error;
        }
      });
    };

    return {
      user: (route, schema, answer) =>
        add(route, schema, (context, request) => {
          const account = userOf(context);
          if (!account) throw new Refusal(401, null, 401);
          return answer({ ...request, account });
        }),
      key: (route, schema, answer) =>
        add(route, schema, (context, request) => {
          if (!KEYS.includes(credentials(context))) throw new Refusal(401, null, 401);
          return answer(request);
        }),
      either: (route, schema, answer) =>
        add(route, schema, (context, request) => {
          const account = userOf(context);
          if (!account && !KEYS.includes(credentials(context))) throw new Refusal(401, null, 401);
          return answer({ ...request, account });
        }),
    };
  };
}

const isOpen = (account: Account) =>
  account.isRecovering || !['blocked', 'inactive', 'disabled'].includes(account.status);

async function readBody(context: Context): Promise<unknown> {
  if (context.req.header('Content-Type')?.startsWith('multipart/'))
    return context.req.parseBody({ all: true }).catch(() => undefined);
  const text = await context.req.text();
  try {
    return text ? JSON.parse(text) : {};
  } catch {
    return text;
  }
}

/**
 * One page of a list, newest first, with the full address of the next. The address carries the first row's
 * id, so that rows which come in between don't push others onto a second page.
 */
export function page<Row extends { id: number }, Shown>(
  { query, context }: Pick<Request<unknown>, 'query' | 'context'>,
  rows: Row[],
  show: (row: Row) => Shown,
  more: Record<string, string> = {},
): { data: Shown[]; next_page_url: string | null } {
  const limit = Math.min(Number(query.limit) || 20, 100);
  const number = Math.max(Number(query.page) || 1, 1);
  const known = query.until ? rows.filter((row) => row.id <= Number(query.until)) : rows;
  const data = known.slice((number - 1) * limit, number * limit);
  const address = new URL(context.req.url);
  address.search = new URLSearchParams({
    ...more,
    ...(query.limit && { limit: query.limit }),
    until: query.until ?? String(Math.max(0, ...rows.map((row) => row.id))),
    page: String(number + 1),
  }).toString();
  return { data: data.map(show), next_page_url: known.length > number * limit ? address.href : null };
}
