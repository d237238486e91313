import type { IncomingMessage } from 'node:http';
import { isIPv6 } from 'node:net';
import type { Context, Hono, HonoRequest } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { z } from 'zod';
import type { Clock } from './clock';
import { readForm } from './files';
import { LackOfFunds, toCents } from './ledger';
import { basicOf, basicUser, bearerOf, bearerUser } from './logins';
import { repeats } from './repeats';
import type { Account, State } from './state';

/** What a service file gets to register its routes with. */
export interface Operator {
  state: State;
  clock: Clock;
  /**
   * The routes of one service: `service('laravel-wallet')` answers under "/laravel-wallet/api". One that has an
   * address for each of its modes takes all its names.
   */
  service: (name: string | string[], manners?: Manners) => Service;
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

/** The answer's body, a `Reply`, or a whole response for what is no JSON. */
type Answer = object | Promise<object>;

/** A path, with GET, PUT or DELETE in front when it isn't POST: "GET /v2/wallet/moneyboxes/:id". */
type Route = string;

type Add<Signed> = <Schema extends z.ZodType>(
  route: Route,
  schema: Schema,
  answer: (request: Request<z.output<Schema>> & Signed) => Answer,
) => void;

export interface Service {
  /** Signed with uuid and token of a user who is logged in. */
  user: Add<{ account: Account }>;
  /** Signed with the app's own key, before anybody has logged in. */
  key: Add<unknown>;
  /** Signed in one of the two ways. */
  either: Add<{ account?: Account }>;
  /** Signed with a token that `grantBearer` has given to a user for this service. */
  bearer: Add<{ account: Account }>;
  /** Not signed: a request for a token, or what a browser opens by its address. */
  open: Add<unknown>;
}

/** Where a service differs from the wallet's own. */
interface Manners {
  /** The Bearer token that the app has as its key, instead of a key pair. */
  keyToken?: string;
  /** Puts a refusal into the service's own form, also one of the shared code, such as that of a payment. */
  refuse?: (refusal: Refusal) => Reply;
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

/** The address that the app says it reaches the operator by: for answers to whoever asks, never for messages. */
export const origin = (context: Context): string => new URL(context.req.url).origin;

/** ZELVORA_ADDRESS, if it is set, without a slash at its end: as browsers tell an origin. */
export const publicAddress = () => process.env.ZELVORA_ADDRESS?.replace(/\/+$/, '');

/** The operator's address for messages to others: its public one, or where the request has arrived. */
export function ownAddress({ env }: Context): string {
  const { localAddress = 'localhost', localPort = 80 } =
    (env as { incoming?: IncomingMessage } | undefined)?.incoming?.socket ?? {};
  // Where a port is passed on to another machine, only the name leads there.
  const host = localAddress.replace('::ffff:', '').replace(/^(::1|127\.0\.0\.1)$/, 'localhost');
  return publicAddress() ?? new URL(`http://${isIPv6(host) ? `[${host}]` : host}:${localPort}`).origin;
}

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
    readonly status: 400 | 401 | 403 | 404 | 422 = 400,
  ) {
    super(`Refused with ${code}`);
  }
}

/** For what no schema can tell: the named field holds something wrong. */
export const wrongField = (field: string) => new Refusal(WRONG_BODY, { field });

export const refusalBody = (code: number, data: unknown) => ({ status: 'error', code, data });

/** Returned or thrown by an answer: any status with any body, such as `new Reply(422, { error })`. */
export class Reply extends Error {
  constructor(
    readonly status: ContentfulStatusCode,
    readonly body: object,
  ) {
    super(`Replied with ${status}`);
  }
}

const refuseAsWallet = ({ status, code, data }: Refusal) => new Reply(status, refusalBody(code, data));

export function services(app: Hono, state: State): Operator['service'] {
  const once = repeats(state);
  return (name, { keyToken, refuse = refuseAsWallet } = {}) => {
    const names = [name].flat();

    /** `signed` tells who has signed a request, and nothing when that isn't good enough. */
    const adder =
      <Signed extends object>(signed: (context: Context) => Signed | undefined): Add<Signed> =>
      (route, schema, answer) => {
        const [, method = 'POST', path] = /^(?:(GET|POST|PUT|DELETE) )?(\/.*)$/.exec(route)!;
        const answerTo = async (context: Context, sent: unknown) => {
          const signer = signed(context);
          if (!signer) throw new Refusal(401, null, 401);
          const parsed = schema.safeParse(sent);
          if (!parsed.success) {
            const [{ path: field, message }] = parsed.error.issues;
            throw new Refusal(WRONG_BODY, { field: field.join('.'), message });
          }
          const params = context.req.param() as Record<string, string>;
          return answer({ body: parsed.data, params, query: context.req.query(), context, ...signer });
        };
        const paths = names.map((one) => `/${one}/api${path}`);
        app.on(method, paths, async (context) => {
          const sent = await readBody(context.req);
          return once(context, async () => {
            const result = await answerTo(context, sent).catch((error) => {
              if (error instanceof Refusal) return refuse(error);
              if (error instanceof LackOfFunds) return { lackOfFunds: true };
              if (error instanceof Reply) return error;
              throw error;
            });
            if (result instanceof Reply) return context.json(result.body, result.status);
            return result instanceof Response ? result : context.json(result);
          });
        });
      };

    const known = (account: Account | undefined) => account && { account };
    const user = (context: Context) => known(basicUser(state, context));
    const key = (context: Context) =>
      (keyToken ? bearerOf(context) === keyToken : KEYS.includes(basicOf(context))) ? {} : undefined;
    return {
      user: adder(user),
      key: adder(key),
      either: adder<{ account?: Account }>((context) => user(context) ?? key(context)),
      bearer: adder((context) => known(bearerUser(state, context, names))),
      open: adder(() => ({})),
    };
  };
}

export async function readBody(request: HonoRequest): Promise<unknown> {
  if (request.header('Content-Type')?.startsWith('multipart/'))
    return readForm(request).catch(() => undefined);
  const text = await request.text();
  try {
    return text ? JSON.parse(text) : {};
  } catch {
    return text;
  }
}
