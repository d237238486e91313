import type { Hono } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { refusalBody, WRONG_BODY } from './http';
import { hashToken } from './secrets';
import { part, type State } from './state';

/** For each who signs, so that nobody can push out another's. Nobody repeats a request much later than that. */
const MOST_KEPT = 1000;

interface Answer {
  /** Hash of the request's body. */
  to: string;
  status: ContentfulStatusCode;
  body: string;
}

/** The services' ways of saying no with status 200. */
function isRefusal(text: string): boolean {
  try {
    const { lackOfFunds, status, sent, seted, return: returned } = JSON.parse(text);
    return (
      lackOfFunds !== undefined || status === 'error' || [sent, seted, returned?.positive].includes(false)
    );
  } catch {
    return false;
  }
}

/**
 * Browsers and phones send a request again by themselves when its connection breaks, even if it had arrived, and
 * so does a user who never saw the answer. One with the same `Idempotency-Key` gets the same answer, also after a
 * restart, and nothing is done twice. Another request with that key is refused. What has failed or was refused is
 * not kept: it may succeed the next time.
 */
export function repeats(app: Hono, state: State) {
  const bySigner = part<Record<string, Record<string, Answer>>>(state, 'answersBySigner', () => ({}));
  const underWay = new Map<string, Promise<void>>();

  app.use(async (context, next) => {
    const { path } = context.req;
    const key = context.req.header('Idempotency-Key');
    const signature = context.req.header('Authorization');
    // Only the services check a signature.
    if (!key || !signature || !/^\/[^/]+\/api\//.test(path)) return next();

    const signer = hashToken(signature);
    const name = hashToken([signer, path, key].join(' '));
    const to = hashToken(await context.req.raw.clone().text());
    while (underWay.has(name)) await underWay.get(name);
    const known = bySigner[signer]?.[name];
    if (known?.to === to)
      return context.body(known.body, known.status, { 'Content-Type': 'application/json' });
    if (known) return context.json(refusalBody(WRONG_BODY, { field: 'Idempotency-Key' }), 400);

    let end = () => {};
    underWay.set(name, new Promise((resolve) => (end = resolve)));
    try {
      await next();
      const body = await context.res.clone().text();
      if (!context.res.ok || isRefusal(body)) return;
      bySigner[signer] ??= {};
      const answers = bySigner[signer];
      answers[name] = { to, status: context.res.status as ContentfulStatusCode, body };
      const [oldest, ...others] = Object.keys(answers);
      if (others.length >= MOST_KEPT) delete answers[oldest];
    } finally {
      underWay.delete(name);
      end();
    }
  });
}
