import { type Form, type Outcome, onlyOk, type Refused } from '#/app/services/changes';
import { APINames, DataSource } from '#/app/services/dataSource';
import { session } from '#/app/services/session';
import { type TextKey, t } from '#/i18n';

const TAKEN = 1062;
const REFUSALS: Record<number, TextKey> = {
  1000: 'the_code_is_incorrect',
  // Too many codes were sent to one number, or guessed for it.
  1029: 'the_service_is_temporarily_unavailable',
};

/** What the user asks to have in place of their number or address, and how the operator is told. */
export interface Move {
  path: string;
  body: object;
  /** What is said when it is somebody else's, and when it is refused for another reason. */
  taken: TextKey;
  wrong: TextKey;
}

export const phoneMove = (areaCode: string, mobilePhone: string): Move => ({
  path: '/wallet/users/phone-change',
  body: { mobile_phone: areaCode + mobilePhone },
  taken: 'the_new_phone_number_is_already_in_the_system',
  wrong: 'wrong_phone',
});

export const emailMove = (email: string): Move => ({
  path: '/wallet/users/email-change',
  body: { email },
  taken: 'more__email_taken',
  wrong: 'incorrect_email_address',
});

/** Nothing when it isn't known whether a code was sent, of which the user has been told already. */
export async function requestCode({
  path,
  body,
  taken,
  wrong,
}: Move): Promise<{ refusal?: TextKey } | undefined> {
  const options = { body, statusOnly: true, fromPress: true };
  const answer = await DataSource.use(APINames.LARAVEL_WALLET).post<{ code: number }>(path, options, {
    onStatus400: () => {},
  });
  if (answer?.status === 200) return {};
  if (answer?.status !== 400) return undefined;
  const code = answer.data?.code;
  return { refusal: code === TAKEN ? taken : (REFUSALS[code] ?? wrong) };
}

export async function verifyCode(form: Form, { path, body }: Move, code: string): Promise<Outcome> {
  const name = String(Object.values(body));
  const outcome = await DataSource.use(APINames.LARAVEL_WALLET).save(form, `${path}/verify-code`, {
    name,
    body: { ...body, code },
    statusOnly: true,
  });
  // With another code it is the same move.
  if (outcome.kind === 'earlier') return { kind: 'done', body: undefined };
  if (outcome.kind !== 'unknown') return outcome;
  // Perhaps only the answer got lost, and the next login would begin with a number that is no longer the user's.
  const { mobile_phone, email } = (await session.get())?.data.data ?? {};
  return [mobile_phone, email].includes(name) ? { kind: 'done', body: undefined } : outcome;
}

export const whyNotMoved = ({ code }: Refused): TextKey => REFUSALS[Number(code)] ?? 'something_was_wrong';

/** The last one that is sent holds, also where one that nobody has heard of was set before it. */
export async function updatePin(form: Form, oldPin: string, newPin: string): Promise<Outcome> {
  const body = { old_pin: oldPin, new_pin: newPin };
  const outcome = await DataSource.use(APINames.LARAVEL_WALLET).save(form, '/wallet/users/pin/update', {
    name: t('new_pin'),
    body,
    read: onlyOk,
  });
  if (outcome.kind !== 'earlier') return outcome;
  const set = outcome.body as typeof body;
  return updatePin(form, oldPin === set.old_pin ? set.new_pin : oldPin, newPin);
}
