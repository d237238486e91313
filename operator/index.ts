/*
 * Routes operator pages and service APIs to an inner app bound to one state object. That app is
 * built on the first request and again whenever the current state is another object, so no route
 * keeps working on an old one.
 */
import { type Context, Hono } from 'hono';
import { createOperator } from './createOperator';
import { keptState } from './shared/keptState';
import type { State } from './shared/state';

/** The operator that runs beside the app. What it knows survives a restart. */
export const operator = new Hono();

const kept = keptState();
let running: { state: State; app: Hono } | undefined;

const answer = async (context: Context) => {
  const state = kept.current();
  if (running?.state !== state)
    running = { state, app: createOperator({ state, isForTests: process.env.ZELVORA_FAULTS === '1' }) };
  const response = await running.app.fetch(context.req.raw, context.env);
  kept.save();
  return response;
};

operator.all('/operator/*', answer);
operator.all('/:service/api/*', answer);
