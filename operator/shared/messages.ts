import { randomUUID } from 'node:crypto';
import type { Operator } from './http';
import { moneyText, nextId } from './ledger';
import { type Account, type Operation, part } from './state';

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

export interface Notice {
  id: number;
  uuid: string;
  owner: string;
  at: number;
  readAt?: number;
  /** Title and content, in each language that the reader may have. */
  text: Record<'pl' | 'en', [title: string, content: string]>;
  operation?: string;
}

export const noticesOf = ({ state }: Pick<Operator, 'state'>): Notice[] =>
  part<Notice[]>(state, 'notices', () => []);

/** A message in the user's notification centre. */
export function notify(
  sender: Sender,
  account: Account,
  text: Notice['text'],
  operation?: Operation,
): Notice {
  const notice: Notice = {
    id: nextId(sender.state),
    uuid: randomUUID(),
    owner: account.uuid,
    at: sender.clock.now(),
    text,
    operation: operation?.uuid,
  };
  noticesOf(sender).unshift(notice);
  return notice;
}

/** Tells a user of money that another one has sent, or asks for. */
export function tellReceiver(sender: Sender, to: Account, operation: Operation): Notice {
  const { amount, currency, title, type } = operation;
  const name = operation.sender.name ?? '';
  const [pl, en] = (['pl', 'en'] as const).map((reader) => moneyText(amount, currency, reader));
  const text: Notice['text'] = type.includes('Request')
    ? {
        pl: ['Prośba o przelew', `${name} prosi o ${pl}: ${title}`],
        en: ['Transfer request', `${name} asks for ${en}: ${title}`],
      }
    : {
        pl: ['Nowy przelew', `${name} wysyła Ci ${pl}: ${title}`],
        en: ['New transfer', `${name} has sent you ${en}: ${title}`],
      };
  return notify(sender, to, text, operation);
}
