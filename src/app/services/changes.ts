import { clock } from './clock';
import type { Response } from './dataSource';
import { isNo, isYes } from './rows';

interface Sent {
  /** What the user knows it by: "20.00 PLN · Pizza". */
  name: string;
  body?: object;
}

/**
 * What the user fills in and sends is one wish, whatever is changed in it and however often it is sent, until an
 * answer tells what became of it. The next press is the next wish.
 */
export interface Form {
  wish?: { key: string; sent: Map<string, Sent> };
  /** What was sent last, perhaps for the next wish already. */
  latest?: Sent;
}

export const newForm = (): Form => ({});

const unique = () => `${clock.now()}-${Math.random().toString(36).slice(2)}`;

/** The headers by which the operator knows a wish and the order of its requests, and tells which of them was done. */
export const KEY = 'Idempotency-Key';
export const REQUEST = 'Request-Id';
export const REPLAYED = 'Idempotent-Replayed';

/** For what is no form: each press is a wish of its own, which browsers and phones may still send twice. */
export const singleWish = () => ({ [KEY]: unique() });

/** Not this was done, but what the same wish had sent before it was changed. Another press does this. */
export interface Earlier extends Sent {
  kind: 'earlier';
  /** There can be both, and they have names of their own. */
  mayBeBoth: boolean;
}

/** Nothing was done, and the user may try again. */
export interface Refused {
  kind: 'refused';
  status: number;
  code?: unknown;
  data?: unknown;
  body: any;
}

/** What an answer says of a change. Only the operator's own words say that it wasn't made. */
export type Reading<Body = any> =
  | { kind: 'done'; body: Body }
  | Refused
  /** Nobody knows, neither after a missing answer nor after a failure of the server. */
  | { kind: 'unknown' };

/** What has become of a form. */
export type Outcome<Body = any> = Reading<Body> | Earlier;

interface Way<Body, End> {
  send: (headers: Record<string, string>) => Promise<Response<Body> | undefined>;
  read: (answer: Response<Body> | undefined) => End;
  /** What is sent last holds, whatever was done before it. */
  corrects?: boolean;
  once?: boolean;
}

/** Sends a form once more. Settles with what became of the wish, by what `read` makes of the answer. */
export async function sendForm<Body, End extends { kind: string }>(
  form: Form,
  sent: Sent,
  way: Way<Body, End>,
): Promise<End | Earlier> {
  form.wish ??= { key: unique(), sent: new Map() };
  const { wish } = form;
  const id = String(wish.sent.size + 1);
  wish.sent.set(id, sent);
  form.latest = sent;
  const answer = await way.send({ [KEY]: wish.key, [REQUEST]: id });
  const end = way.read(answer);
  // After a refusal the next press is still for the same.
  if (end.kind !== 'done') return end;
  if (form.wish === wish) form.wish = undefined;
  const done = wish.sent.get(answer?.replayed ?? id) ?? sent;
  if (JSON.stringify(done) === JSON.stringify(sent)) return end;
  if (way.corrects && form.latest === sent) return sendForm(form, sent, way);
  return { kind: 'earlier', ...done, mayBeBoth: !way.once && done.name !== sent.name };
}

/** Some name it in every answer, also where nothing lacks: it counts where nothing was sent. */
export function lacksFunds(body: any): boolean {
  const { sent, lackOfFunds } = body ?? {};
  if (lackOfFunds === undefined || isNo(lackOfFunds)) return false;
  return sent === undefined || isNo(sent) || (sent === null && isYes(lackOfFunds));
}

/** The services' ways of saying no with status 200. */
const saysNo = (body: any): boolean =>
  lacksFunds(body) ||
  body?.status === 'error' ||
  [body?.sent, body?.seted, body?.return?.positive].some(isNo);

export function outcomeOf<Body>(response: Response<Body> | undefined): Reading<Body> {
  const { status = 0, data } = response ?? {};
  if (status === 200 && !saysNo(data)) return { kind: 'done', body: data as Body };
  if (status !== 200 && (status < 400 || status > 499)) return { kind: 'unknown' };
  const body: any = data ?? {};
  return { kind: 'refused', status, code: body.code, data: body.data, body };
}

/** For services whose 200 says "ok" when it is done, and anything else when it isn't. */
export const onlyOk = <Body>(response: Response<Body> | undefined): Reading<Body> => {
  const isOk = (response?.data as { status?: unknown } | undefined)?.status === 'ok';
  return outcomeOf(response?.status === 200 && !isOk ? { ...response, status: 400 } : response);
};

const listeners = new Set<() => void>();

/** Runs whenever this app has changed something at the operator, or may have, and after a change of language. */
export function onChange(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const tellChange = () => [...listeners].forEach((listener) => listener());
