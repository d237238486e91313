/*
 * Checks the rules for the kit, the swipe hint and the company's data on plain values, then the
 * requests against a faked `fetch`. In the second part `answering` sets the next answer and gives
 * back a reader for what was sent. The session and the notices are shared by these tests, so each
 * test sets or clears what it relies on.
 */
import { useNotices } from '#/app/services/notices';
import { session } from '#/app/services/session';
import { t } from '#/i18n';
import { areAnswered } from '#/ui/forms/questions';
import { COMPANY, dataOf } from './questions';
import { fetchCodes, getApiToken, sendApiCompanyUserSMS, type TipsCode, type TipsCompany } from './requests';
import { badgeOf, mayOrderKit, nextHintCount } from './rules';

/**
 * Lets a test name only the facts it is about. Every other field is undefined at run time,
 * whatever the type says.
 */
const company = (facts: Partial<TipsCompany>) => facts as TipsCompany;

// The first row meets all conditions, and each further row breaks just one: not allowed, no codes,
// not the owner.
test.each([
  ['owner', 1, 1, true],
  ['owner', 0, 1, false],
  ['owner', 1, 0, false],
  ['user', 1, 1, false],
])('the starter kit for the %s, allowed %d, with %d codes: %s', (role, allowed, count, isOffered) => {
  // The array has a length but empty slots, so only the number of codes can decide.
  const codes = Array<TipsCode>(count);
  expect(mayOrderKit(company({ role, starter_kit_allowed: allowed }), codes)).toBe(isOffered);
});

// Each visit gets the count kept last, and undefined at first. After '5' the rule gives nothing
// more, so the remaining four of the ten visits keep nothing. The counts are texts, which is why
// '0' passes the check for a value.
test('the swipe hint plays six times', () => {
  const kept: string[] = [];
  for (let visit = 0; visit < 10; visit++) {
    const count = nextHintCount(kept.at(-1));
    if (count) kept.push(count);
  }
  expect(kept).toEqual(['0', '1', '2', '3', '4', '5']);
});

// The first row changes nothing and shows that a phone number may be missing, while the second
// shows that one that is given must be right.
test.each([
  [{}, true],
  [{ phone_number: '585' }, false],
  [{ house_number: '?' }, false],
  [{ street_number: null }, false],
  [{ postal_code: '81-35' }, false],
])("a company's data with %j can be saved: %s", (change, isComplete) => {
  const record = {
    name: 'Bar',
    address: 'Portowa',
    street_number: '8',
    postal_code: '81-350',
    city: 'Gdynia',
  };
  // The change is spread last, so it replaces the complete record's value.
  expect(areAnswered(COMPANY, dataOf(company({ ...record, ...change })))).toBe(isComplete);
});

describe('asking the service', () => {
  const answering = (status: number, body: object) => {
    const fetch = jest.fn(
      async (_address: unknown, _init?: RequestInit) => new Response(JSON.stringify(body), { status }),
    );
    global.fetch = fetch;
    // Reads the options of the first call only when asked, because no call has been made yet when
    // `answering` returns.
    return () => fetch.mock.calls[0][1]!;
  };

  test('the exchange goes unsigned, and its token signs what follows', async () => {
    // With an old token in place, a missing header proves that the exchange leaves it out, not
    // merely that there was none.
    session.setDovrinToken('old');
    const exchange = answering(200, { data: { token: 'new' } });
    expect(await getApiToken()).toBe('granted');
    expect(exchange().headers).not.toHaveProperty('Authorization');

    const invitation = answering(200, {});
    expect(await sendApiCompanyUserSMS(1, '600-100-300')).toBe(true);
    // The token comes from the exchange above, so this test also covers that it was stored. The
    // hyphens of the typed number are gone from the body.
    expect(invitation()).toMatchObject({
      headers: { Authorization: 'Bearer new', 'Content-Language': 'pl' },
      body: '{"phone_number":"600100300"}',
    });
  });

  test('texts that a code lacks are empty', async () => {
    // Two texts are null and `bottom_text` is missing altogether; both cases must end as an empty
    // text.
    answering(200, { data: [{ id: 1, type: '0', name: null, header_text: null }] });
    const [code] = (await fetchCodes(1))!;
    expect([code.name, code.header_text, code.bottom_text, badgeOf(code)]).toEqual(['', '', '', '']);
  });

  // A known code wins over the text beside it, a plain text is shown as it came, an object gives
  // the general message, and a complaint about the phone number gets the message for that field.
  test.each<[status: number, body: object, text: string]>([
    [400, { code: 1500, error: 'No such user' }, t('user_phone_number_not_exist')],
    [400, { error: 'Ma już dostęp' }, 'Ma już dostęp'],
    [400, { error: { odd: true } }, t('something_was_wrong')],
    [422, { error: { phone_number: ['Too short'] } }, t('phone_number_is_incorrect')],
  ])('an invitation refused with %d %j says why', async (status, body, text) => {
    // Notices left by an earlier row would break the match, which expects exactly one.
    useNotices.setState({ toasts: [] });
    answering(status, body);
    expect(await sendApiCompanyUserSMS(1, '600-100-300')).toBe(false);
    expect(useNotices.getState().toasts).toMatchObject([{ text }]);
  });
});
