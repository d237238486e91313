import type { Operator } from './http';
import { nextId } from './ledger';

type Sender = Pick<Operator, 'state' | 'clock'>;

/** Messages that would reach a phone or a mailbox; the operator's page shows them. */
const MOST_KEPT = 300;

export function sendSms({ state, clock }: Sender, to: string, text: string): void {
  state.sms = [{ id: nextId(state), at: clock.now(), to, text }, ...state.sms].slice(0, MOST_KEPT);
}

export function sendMail({ state, clock }: Sender, to: string, subject: string, text: string): void {
  state.mails = [{ id: nextId(state), at: clock.now(), to, subject, text }, ...state.mails].slice(
    0,
    MOST_KEPT,
  );
}
