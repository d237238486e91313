import type { Hono } from 'hono';

/** Nobody repeats a request much later than that. */
const MOST_KEPT = 1000;

/**
 * Browsers and phones send a request again by themselves when its connection breaks, even if it had arrived. One
 * with the same `Idempotency-Key` gets the same answer, and nothing is done twice.
 */
export function repeats(app: Hono) {
  const answers = new Map<string, Promise<Response>>();

  app.use(async (context, next) => {
    const { path } = context.req;
    const key = context.req.header('Idempotency-Key');
    if (!key) return next();

    const name = [context.req.header('Authorization'), path, key].join(' ');
    const known = answers.get(name);
    if (known) return (await known).clone();

    let keep = (_answer: Response) => {};
    answers.set(name, new Promise((resolve) => (keep = resolve)));
    if (answers.size > MOST_KEPT) answers.delete(answers.keys().next().value!);
    await next();
    keep(context.res.clone());
    // What has failed may succeed the next time.
    if (context.res.status >= 500) answers.delete(name);
  });
}
