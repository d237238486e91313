import { useState } from 'react';
import { t } from '#/i18n';
import { clock } from './clock';
import type { Response } from './dataSource';
import { toast } from './notices';
import { signer } from './signing';

interface Attempt {
  key: string;
  /** What was sent under it, as names, by content. */
  sent: Map<string, string>;
}

/**
 * What is done once, however often it is sent and whatever is changed in it meanwhile: as long as nobody knows what
 * became of a form, another content is no other wish. By service and path, since a form may also fetch or upload.
 */
export type Form = Map<string, Attempt>;

export const newForm = (): Form => new Map();

/** The form that this component is. It goes with its screen. */
export const useForm = (): Form => useState(newForm)[0];

const newKey = () => `${clock.now()}-${Math.random().toString(36).slice(2)}`;

/** The latest change of each service that nobody knows to be done. */
const latest = new Map<string, { content: string; form: Form }>();

/** Without a form, the same change sent once more before its outcome is known is no second one. */
function formFor(service: string, content: string): Form {
  const last = latest.get(service);
  if (last?.content === content) return last.form;
  const form = newForm();
  latest.set(service, { content, form });
  return form;
}

/** The header by which the operator says that it had done this already, and with another content. */
export const REPLAYED = 'Idempotent-Replayed';
const OTHER = 'other';

/** Gives a change its key, and takes its end. */
export function beginChange(
  service: string,
  path: string,
  { body, form: ownForm, name = t('transfers__info__done') }: { body?: object; form?: Form; name?: string },
) {
  const content = JSON.stringify([signer.session(), path, body]);
  const form = ownForm ?? formFor(service, content);
  const place = `${service} ${path}`;
  const attempt: Attempt = form.get(place) ?? { key: newKey(), sent: new Map() };
  form.set(place, attempt);
  attempt.sent.set(content, name);
  return {
    key: attempt.key,
    end(answer: Response | Error): void {
      if (answer instanceof Error) return;
      answer.form = ownForm;
      // A refusal ends nothing: who tries again still means the same thing.
      if (answer.status !== 200 || saysNo(answer.data)) return;
      if (form.get(place) === attempt) form.delete(place);
      if (latest.get(service)?.form === form) latest.delete(service);
      if (answer.replayed !== OTHER) return;
      attempt.sent.delete(content);
      toast([t('more__done_before'), ...attempt.sent.values()].join('\n'), 'long');
    },
  };
}

/** The services' ways of saying no with status 200. */
const saysNo = (body: any): boolean =>
  body?.lackOfFunds !== undefined ||
  body?.status === 'error' ||
  [body?.sent, body?.seted, body?.return?.positive].includes(false);

/** Nothing was done, and the user may try again. */
export interface Refused {
  kind: 'refused';
  status: number;
  code?: unknown;
  data?: unknown;
  body: any;
}

/** What has become of a change. Only the operator's own words say that it wasn't made. */
export type Outcome<Body = any> =
  | { kind: 'done'; body: Body }
  | Refused
  /** Nobody knows, neither after a missing answer nor after a failure of the server. */
  | { kind: 'unknown' };

export function outcomeOf<Body>(response: Response<Body> | undefined): Outcome<Body> {
  const { status = 0, data: body } = response ?? {};
  if (status === 200 && !saysNo(body)) return { kind: 'done', body: body as Body };
  // A gateway on the way says 400 too, but in no words of the operator, who may have done it meanwhile.
  const isRefused = status === 200 || (status >= 400 && status < 500 && body != null);
  if (!isRefused) return { kind: 'unknown' };
  const { code, data } = body as { code?: unknown; data?: unknown };
  return { kind: 'refused', status, code, data, body };
}

const listeners = new Set<() => void>();

/** Runs whenever this app has changed something at the operator, or may have. */
export function onChange(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const tellChange = () => [...listeners].forEach((listener) => listener());
