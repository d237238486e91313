import type { Hono } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { refusalBody, WRONG_BODY } from './http';
import { hashToken } from './secrets';
import { part, type State } from './state';

/** Nobody repeats a request much later than that. */
const MOST_KEPT = 1000;

interface Answer {
  /** Hash of the request's body. */
  to: string;
  status: ContentfulStatusCode;
  body: string;
}

/**
 * Browsers and phones send a request again by themselves when its connection breaks, even if it had arrived, and
 * so does a user who never saw the answer. One with the same `Idempotency-Key` gets the same answer, also after a
 * restart, and nothing is done twice. Another request with that key is refused.
 */
export function repeats(app: Hono, state: State) {
  const answers = part<Record<string, Answer>>(state, 'answers', () => ({}));
  const underWay = new Map<string, Promise<void>>();

  app.use(async (context, next) => {
    const { path } = context.req;
    const key = context.req.header('Idempotency-Key');
    if (!key) return next();

    const name = hashToken([context.req.header('Authorization'), path, key].join(' '));
    const to = hashToken(await context.req.raw.clone().text());
    while (underWay.has(name)) await underWay.get(name);
    const known = answers[name];
    if (known?.to === to)
      return context.body(known.body, known.status, { 'Content-Type': 'application/json' });
    if (known) return context.json(refusalBody(WRONG_BODY, { field: 'Idempotency-Key' }), 400);

    let end = () => {};
    underWay.set(name, new Promise((resolve) => (end = resolve)));
    try {
      await next();
      const { status } = context.res;
      // What has failed may succeed the next time.
      if (status < 500)
        answers[name] = {
          to,
          status: status as ContentfulStatusCode,
          body: await context.res.clone().text(),
        };
      const [oldest, ...others] = Object.keys(answers);
      if (others.length >= MOST_KEPT) delete answers[oldest];
    } finally {
      underWay.delete(name);
      end();
    }
  });
}
