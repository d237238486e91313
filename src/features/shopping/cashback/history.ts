import { tValue } from '#/i18n';
import type { ThemePalette } from '#/ui/theme';
import type { ConfigEntry } from './requests';

const CASHBACK_STATUSES = new Map<string, 'green' | 'yellow' | 'pink'>([
  ['accepted', 'green'],
  ['to_pay', 'green'],
  ['close', 'green'],
  ['waiting', 'yellow'],
  ['waiting_merchant', 'yellow'],
  ['rejected', 'pink'],
]);

export function statusColor(status: string, { other, neutral }: ThemePalette): string {
  const name = CASHBACK_STATUSES.get(status);
  return name ? other[name] : neutral.gray;
}

export const statusLabel = (status: string) => tValue('cashback__status_', status);

/** Marks where a run of events with one status begins. */
export const withHeadings = <Event extends { status: string }>(events: Event[]) =>
  events.map((event, at) => ({ ...event, isFirstAppearance: event.status !== events[at - 1]?.status }));

export interface Limit {
  kind: 'default' | 'frozen';
  value: string;
}

/** What is left of the user's limit and what is frozen of it, where that is a number and not nothing. */
export function limitsIn(config: ConfigEntry[], userId: number | string | undefined): Limit[] {
  const kinds = new Map<string, Limit['kind']>([
    [`${userId}_cashback_user_current_limit_amount`, 'default'],
    [`${userId}_cashback_user_current_freeze_amount`, 'frozen'],
  ]);
  return config.flatMap((entry) => {
    const kind = kinds.get(entry?.name);
    return kind && entry.value && Number(entry.value) ? [{ kind, value: entry.value }] : [];
  });
}
