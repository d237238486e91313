import { polishTime } from '#/app/services/dates';

const WITHOUT_ZONE = /^(\d{4}-\d\d-\d\d)[ T](\d\d:\d\d[\d:.]*)$/;

/** A time of the bills' services, which mean UTC where they name no zone, as Poland's clocks show it. */
export const billsTime = (text: string | null | undefined, pattern: string): string =>
  polishTime(text?.replace(WITHOUT_ZONE, '$1T$2Z'), pattern);

export const billsDay = (text: string | null | undefined): string => billsTime(text, 'DD.MM.YYYY');
