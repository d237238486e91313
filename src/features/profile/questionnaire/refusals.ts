/*
 * Turns the refusal of a save into the text that the user reads and the fields that are emptied.
 * The refusal's code picks a handler from a table, the handler reads the details sent along with
 * it, and a code without a handler falls back to the general message.
 */
import type { PersonalData } from '#/app/services/personalData';
import { t } from '#/i18n';
import type { SaveRefusal } from './requests';

interface Consequence {
  message: string;
  /** The fields that the user has to fill in anew. */
  cleared?: PersonalData;
  /** No try is left. */
  isFinal?: boolean;
}

type Facts = NonNullable<SaveRefusal['data']>;

const NUMBERS = [
  { sent: 'identity_card', field: 'identityCard', message: 'incorrect_identity_number' },
  { sent: 'passport', field: 'passport', message: 'incorrect_passport' },
  { sent: 'pesel', field: 'pesel', message: 'incorrect_pesel' },
] as const;

/**
 * NaN when either count is absent, which callers have to allow for. A maximum of 5 with 3 wrong
 * entries gives 2.
 */
const triesLeft = (facts: Facts) =>
  Number(facts.max_count_enter_incorrect_pesel) - Number(facts.count_enter_incorrect_pesel);

const PERSONAL_DATA_ERROR_CODES: Record<number, (facts: Facts) => Consequence> = {
  1008: (facts) => {
    // Several numbers may be wrong at once. All of them are cleared, but the message names only
    // the last in the order of NUMBERS: with `identity_card` and `pesel` both set, it is the one
    // about the pesel.
    const wrong = NUMBERS.filter(({ sent }) => facts[sent]);
    return {
      message: t(wrong.at(-1)?.message ?? 'incorrect_data_check'),
      cleared: Object.fromEntries(wrong.map(({ field }) => [field, ''])),
    };
  },
  1034: (facts) => {
    const left = triesLeft(facts);
    // Without both counts the sentence about the tries is left out, or it would read "NaN".
    const remaining = Number.isNaN(left) ? '' : ` ${t('pin_change__remaining')} ${left}.`;
    return { message: `${t('pesel_taken')}.${remaining}`, cleared: { pesel: '' } };
  },
  1035: () => ({ message: t('identity_card_taken'), cleared: { identityCard: '' } }),
  // NaN <= 0 is false, so absent counts give the ordinary message and not the final one.
  1036: (facts) =>
    triesLeft(facts) <= 0
      ? { message: t('data_change_disabled'), isFinal: true }
      : { message: t('incorrect_data_check') },
  1038: () => ({ message: t('pesel_mature_check') }),
  1054: () => ({ message: t('passport_taken'), cleared: { passport: '' } }),
};

/** What the user is told when their answers are refused, and what becomes of them. */
export const consequenceOf = ({ code = 0, data }: SaveRefusal = {}): Consequence =>
  PERSONAL_DATA_ERROR_CODES[code]?.(data ?? {}) ?? { message: t('incorrect_data_check') };
