import { z } from 'zod';
import { DAY, HOUR } from '../shared/clock';
import { dropFile, type KeptFile, keepFile, picture } from '../shared/files';
import { anything, NOT_FOUND, type Operator, Refusal } from '../shared/http';
import { notify } from '../shared/messages';
import { type Account, part, type State } from '../shared/state';
import { isAdult, isPesel, peselBirthDay } from './documentNumbers';
import { isTaken } from './questionnaire';

const TOO_YOUNG = 1023;
const TOO_MANY_TRIES = 1024;
/** The operator's own check of an identity begins inside the app. */
const VERIFY_IN_APP = 1026;
const NOTHING_TO_VERIFY = 1061;

/** Who is refused so often within a day has to wait. */
const MOST_REFUSALS = 3;

/** Why the staff refuses a submission, as the user reads it. */
export const REASONS = {
  unreadable: {
    pl: 'Na zdjęciach nie da się odczytać dokumentu. Zrób je jeszcze raz, przy dobrym świetle.',
    en: "The document can't be read in the photos. Take them again, in good light.",
  },
  different: {
    pl: 'Podane dane różnią się od tych w dokumencie. Popraw je i spróbuj ponownie.',
    en: 'The details you gave differ from those in the document. Correct them and try again.',
  },
};
export type Reason = keyof typeof REASONS;

export interface Submission {
  at: number;
  documentType: 'ID_CARD' | 'PASSPORT';
  photos: Partial<Record<'front' | 'back' | 'selfie', KeptFile>>;
}

interface Check {
  /** What waits for the staff. */
  submission?: Submission;
  /** The staff would read it off the document. Here it is the one that the app has asked about. */
  pesel?: string;
  /** Since the last acceptance. */
  refusals: { at: number; reason: Reason }[];
}

export function checkOf(state: State, { uuid }: Account): Check {
  const checks = part<Record<string, Check>>(state, 'identityChecks', () => ({}));
  checks[uuid] ??= { refusals: [] };
  return checks[uuid];
}

/** Photos of documents are kept no longer than the check takes. */
function dropSubmission(state: State, check: Check): void {
  for (const photo of Object.values(check.submission?.photos ?? {})) dropFile(state, photo);
  delete check.submission;
}

export function accept(operator: Operator, account: Account): void {
  const { state } = operator;
  const check = checkOf(state, account);
  dropSubmission(state, check);
  check.refusals = [];
  if (check.pesel && !isTaken(state, account, 'pesel', check.pesel))
    account.personalData.pesel ??= check.pesel;
  account.status = 'verified';
  notify(operator, account, {
    pl: ['Konto zweryfikowane', 'Możesz już korzystać ze wszystkich usług.'],
    en: ['Your account is verified', 'You can now use every service.'],
  });
}

export function refuse({ state, clock }: Operator, account: Account, reason: Reason): void {
  const check = checkOf(state, account);
  dropSubmission(state, check);
  check.refusals.push({ at: clock.now(), reason });
  account.status = 'active';
}

/** Title and content of the home's panel for a user whose last submission was refused. */
export function refusalNews(state: State, account: Account): Record<'pl' | 'en', string[]> | undefined {
  const last = account.status === 'active' ? checkOf(state, account).refusals.at(-1) : undefined;
  return (
    last && {
      pl: ['Nie udało się potwierdzić Twojej tożsamości', REASONS[last.reason].pl],
      en: ["We couldn't confirm your identity", REASONS[last.reason].en],
    }
  );
}

const photosOf = { user_uuid: z.string(), front: picture, selfie: picture };
const submission = z.discriminatedUnion('document_type', [
  z.strictObject({ ...photosOf, back: picture, document_type: z.literal('ID_CARD') }),
  z.strictObject({ ...photosOf, document_type: z.literal('PASSPORT') }),
]);

export function identity({ state, clock, service }: Operator) {
  /** Until when the user may not try again; a time in the past when they may. */
  const blockedUntil = (account: Account) =>
    (checkOf(state, account).refusals.at(-MOST_REFUSALS)?.at ?? 0) + DAY;

  service('dotpay').user('/idenfy/begin-verification', anything, ({ account }) => {
    if (account.status !== 'active') throw new Refusal(NOTHING_TO_VERIFY);
    const { pesel } = account.personalData;
    if (typeof pesel === 'string' && !isAdult(peselBirthDay(pesel), clock.now()))
      throw new Refusal(TOO_YOUNG);
    const hours = Math.ceil((blockedUntil(account) - clock.now()) / HOUR);
    throw hours > 0 ? new Refusal(TOO_MANY_TRIES, { block_on_hours: hours }) : new Refusal(VERIFY_IN_APP);
  });

  service('laravel-wallet').user(
    '/wallet/users/is-pesel-should-bonus',
    z.object({ pesel: z.string().refine(isPesel) }),
    ({ account, body: { pesel } }) => {
      checkOf(state, account).pesel = pesel;
      return { data: { is_pesel_should_bonus: !isTaken(state, account, 'pesel', pesel) } };
    },
  );

  service('identity', { keyToken: 'stand-in-identity' }).key('/identifications', submission, ({ body }) => {
    const { user_uuid: uuid, document_type: documentType, ...photos } = body;
    const account = state.accounts.find((one) => one.uuid === uuid);
    if (!account) throw new Refusal(NOT_FOUND, null, 422);
    // One that waits already is replaced: its sender may never have heard that it arrived.
    if (!['active', 'pre_verified'].includes(account.status)) throw new Refusal(NOTHING_TO_VERIFY, null, 422);
    if (blockedUntil(account) > clock.now()) throw new Refusal(TOO_MANY_TRIES, null, 422);

    const check = checkOf(state, account);
    dropSubmission(state, check);
    const kept = Object.entries(photos).map(([side, photo]) => [side, keepFile(state, photo)]);
    check.submission = { at: clock.now(), documentType, photos: Object.fromEntries(kept) };
    account.status = 'pre_verified';
    return { status: 'ok' };
  });
}
