import { Hono } from 'hono';
import { createOperator } from './createOperator';
import { keptState } from './keptState';

/** The operator that runs beside the app. What it knows survives a restart. */
export const operator = new Hono();

const { state, refresh, keep } = keptState();

operator.use(async (_context, next) => {
  refresh();
  await next();
  keep();
});
operator.route('/', createOperator({ state, isForTests: process.env.ZELVORA_FAULTS === '1' }));
