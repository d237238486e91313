import type { Context } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { basicUser, bearerUser } from './logins';
import { hashToken, seal, unseal } from './secrets';
import { part, type State } from './state';

/** In characters, for each who signs, so that nobody can push out another's. Nobody repeats a request much later. */
const MOST_KEPT = 200_000;

/** Anybody can make up signatures, so all without a login have one place together. */
const STRANGERS = '';
/** In characters. The app sends a number. */
const LONGEST_ID = 40;

interface Answer {
  /** The `Request-Id` of what was done or refused. */
  to?: string;
  isRefusal: boolean;
  status: ContentfulStatusCode;
  /** The lines that it has written into histories. */
  operations?: string[];
  /** Only the request's own key opens it: an answer may hold a token or a card's number. */
  sealed: string;
}

/** The services' ways of saying no with status 200. */
function isRefusal(text: string): boolean {
  const { lackOfFunds, code, status, sent, seted, return: returned } = JSON.parse(text) ?? {};
  // Payment operators have a word of their own, such as "dotpayError".
  const isError = /error$/i.test(status);
  return (
    lackOfFunds !== undefined || Boolean(code) || isError || [sent, seted, returned?.positive].includes(false)
  );
}

/**
 * Browsers and phones send a request again by themselves when its connection breaks, even if it had arrived, and
 * so does a user who never saw the answer. What was done under an `Idempotency-Key` is done once: whoever sends that
 * key again reads what was done, also after a restart, with a new login, or with a changed form, and by which of its
 * requests. What has failed is not kept: it may succeed the next time.
 *
 * A `Request-Id` counts the requests of a key. What was refused, or taken back since, is done by a later one, never by
 * one from before that arrives late: its user was told that nothing has happened.
 */
export function repeats(state: State) {
  const bySigner = part<Record<string, Record<string, Answer>>>(state, 'answers', () => ({}));
  const underWay = new Map<string, Promise<void>>();

  const isDone = ({ isRefusal, operations }: Answer) =>
    !isRefusal &&
    !state.operations.some(
      // An answer that was kept by an older version tells none.
      ({ uuid, status }) => operations?.includes(uuid) && ['canceled', 'rejected'].includes(status),
    );

  const keep = (owner: string, name: string, answer: Answer) => {
    bySigner[owner] ??= {};
    const answers = bySigner[owner];
    answers[name] = answer;
    let size = 0;
    for (const [one, { sealed }] of Object.entries(answers).reverse()) {
      size += sealed.length;
      if (size > MOST_KEPT && one !== name) delete answers[one];
    }
  };

  return async (context: Context, act: () => Promise<Response>): Promise<Response> => {
    const key = context.req.header('Idempotency-Key');
    const signature = context.req.header('Authorization');
    if (!key || !signature) return act();

    // A new PIN ends the login that it was sent with. From then on the signature tells whose it was.
    const place = () => {
      const account = basicUser(state, context) ?? bearerUser(state, context);
      const signer = account?.uuid ?? hashToken(signature);
      return { owner: account?.uuid ?? STRANGERS, name: hashToken(`${signer} ${key}`) };
    };
    while (underWay.has(place().name)) await underWay.get(place().name);
    const { owner, name } = place();
    const known = Object.values(bySigner).find((answers) => answers[name])?.[name];
    const id = context.req.header('Request-Id')?.slice(0, LONGEST_ID);
    if (known && (isDone(known) || !(Number(id) > Number(known.to))))
      return context.body(unseal(known.sealed, key), known.status, {
        'Content-Type': 'application/json',
        'Idempotent-Replayed': known.to ?? '',
      });

    let end = () => {};
    underWay.set(name, new Promise((resolve) => (end = resolve)));
    try {
      const before = state.operations.length;
      const acting = act();
      // Nobody else's: it pays before it first waits for anything.
      const operations = state.operations.slice(before).map(({ uuid }) => uuid);
      const response = await acting;
      // What is no JSON is a document or a stream, and changes nothing.
      const isJson = response.headers.get('Content-Type')?.startsWith('application/json');
      if (!isJson || response.status === 401 || response.status >= 500) return response;
      const text = await response.clone().text();
      const isRefused = !response.ok || isRefusal(text);
      if (id || !isRefused)
        keep(owner, place().name, {
          to: id,
          isRefusal: isRefused,
          operations,
          status: response.status as ContentfulStatusCode,
          sealed: seal(text, key),
        });
      return response;
    } finally {
      underWay.delete(name);
      end();
    }
  };
}
