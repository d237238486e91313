import { createOperator } from './createOperator';
import { newState } from './seed';
import { callerOf } from './shared/callerOf';

/** For tests: a fresh operator with its demo users. Its clock stands at `start` until `time.now` is changed. */
export function operatorAt(start: string) {
  const time = { now: Date.parse(start) };
  const clock = { now: () => time.now };
  const state = newState(clock);
  const [anna, piotr] = state.accounts;
  const operator = createOperator({ state, clock });
  return { time, clock, state, anna, piotr, operator, ...callerOf(operator) };
}
