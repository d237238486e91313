/*
 * Checks the rules behind the change of a number and of a PIN: when a repetition counts, what
 * stops a PIN from being sent, how refusals are told and what becomes of the PIN stored on the
 * phone. The first tests call plain functions, while the later ones go through a prepared answer
 * of the service and through the phone's storage.
 */
import { newForm } from '#/app/services/changes';
import { Country } from '#/app/services/country';
import { storedPin } from '#/features/onboarding';
import { t } from '#/i18n';
import { biometrics } from '#/platform/device/biometrics';
import { answerAll } from '#/test/answers';
import { confirms } from './newNumber';
import { isReady, objectionTo, refusalOf } from './pinChange';
import { updatePin } from './requests';

test.each([
  ['the same number', '48', '600700800', true],
  ['another digit', '48', '600700801', false],
  ['the same digits in a country whose numbers are as long', '420', '600700800', false],
])('a new number is repeated as %s', (_, areaCode, mobilePhone, isConfirmed) => {
  // Every country gets nine digits here, so the case with 420 can fail only by its area code and
  // not by its length.
  jest.spyOn(Country, 'getValidatorsByAreaCode').mockReturnValue({ mobilePhoneLength: '9' });
  expect(confirms({ areaCode, mobilePhone }, { areaCode: '48', mobilePhone: '600700800' })).toBe(isConfirmed);
});

/**
 * The new PIN begins with a zero on purpose: treated as a number it would become 852 and lose its
 * fourth digit.
 */
const PINS = { pin: '1234', newPin: '0852', confirmNewPin: '0852' };

test('a new PIN is sent only when it is repeated, and is another than the old one', () => {
  expect([isReady(PINS), objectionTo(PINS)]).toEqual([true, undefined]);
  expect(isReady({ ...PINS, confirmNewPin: '0853' })).toBe(false);
  expect(isReady({ ...PINS, pin: '123' })).toBe(false);
  // Only the new PIN and its repetition are emptied, so the old one needn't be typed again.
  expect(objectionTo({ ...PINS, pin: '0852' })?.emptied).toEqual({ newPin: '', confirmNewPin: '' });
});

test.each([
  [1008, t('pin_change__validation'), ['newPin', 'confirmNewPin']],
  [1039, undefined, ['pin']],
  [900, t('wrong_pin'), []],
])('the refusal %i has its text, and empties what was wrong', (code, content, emptied) => {
  // A refusal that empties nothing has no `emptied` at all, hence the empty object when the keys
  // are read below.
  const outcome = refusalOf({ code });
  expect([outcome.isSuccess, outcome.content, Object.keys(outcome.emptied ?? {})]).toEqual([
    false,
    content,
    emptied,
  ]);
});

test.each([
  ['ok', 'done'],
  ['failed', 'refused'],
])('a new PIN of which the service says "%s" is %s', async (status, kind) => {
  // Both cases answer with HTTP 200, so only the `status` in the body can tell a saved PIN from a
  // refused one.
  answerAll(200, JSON.stringify({ status }));
  expect(await updatePin(newForm(), '1234', '0852')).toMatchObject({ kind });
});

test("the finger's PIN follows a change only where the phone holds one", async () => {
  jest.spyOn(biometrics, 'isSupported').mockResolvedValue(true);
  await storedPin.keep('1234');
  const putBack = await storedPin.takeAway();
  // Who is logged out before the answer has none, and no old one.
  expect(await storedPin.read()).toBeNull();
  await putBack('0852');
  expect(await storedPin.read()).toBe('0852');
  await storedPin.forget();
  // Biometrics are allowed again, but no PIN is kept. What was not there to be taken away must not
  // appear afterwards, so 7310 is not stored.
  await storedPin.allow();
  await (await storedPin.takeAway())('7310');
  expect(await storedPin.read()).toBeNull();
});
