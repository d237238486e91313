import { z } from 'zod';
import type { Operator } from '../shared/http';
import { part } from '../shared/state';

const MOST_KEPT = 100;

const report = z.object({
  service: z.string(),
  status_code: z.number(),
  endpoint: z.string(),
  /** The names of the failed request's fields. */
  data: z.array(z.string()),
  error_message: z.string(),
});

/** Where the app reports what has failed. */
export function errorLog({ state, service }: Operator) {
  service('service').key('/service/log-errors/store', report, ({ body }) => {
    const log = part<z.output<typeof report>[]>(state, 'errorLog', () => []);
    log.unshift(body);
    log.splice(MOST_KEPT);
    return { status: 'ok' };
  });
}
