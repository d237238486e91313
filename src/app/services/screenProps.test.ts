/*
 * Checks the shared user record against a `fetch` that each test answers by hand. Every request
 * leaves its resolver in `answers`; a test calls one with a body, lets the promises run with
 * `settle`, then looks at the store or at storage. The store lives as long as the module, so what
 * one test leaves there reaches the next unless `beforeEach` or the test sets it back.
 */
import { Country } from './country';
import { type LoginMode, screenProps } from './screenProps';
import { session } from './session';
import { settingsStorage, walletStorage } from './storage';

jest.useFakeTimers();

/** Answers each request by hand, in any order. */
let answers: ((body: object) => void)[];
/**
 * Turns only the promise queue: with fake timers, waiting on a timeout would never end.
 */
const settle = async () => {
  for (let turn = 0; turn < 20; turn++) await Promise.resolve();
};

beforeEach(async () => {
  answers = [];
  global.fetch = jest.fn(
    () =>
      new Promise((resolve) => {
        answers.push((body) => resolve({ status: 200, ok: true, text: async () => JSON.stringify(body) }));
      }),
  ) as any;
  jest.spyOn(Country, 'getMonetaryUnitByAreaCode').mockReturnValue('PLN');
  await walletStorage.setItem('areaCode', '48');
  session.login();
  // Balances are asked for only in this mode or an undefined one, and a unit left from an earlier
  // test would be kept if the new balances had it.
  screenProps().setState({ loginMode: 'sms', monetaryUnit: undefined });
});

const shown = () => {
  const { monetaryUnit, availableResources } = screenProps();
  return [monetaryUnit, Object.entries(availableResources.resources).flat().join(' ')];
};

test('balances begin with the home currency; another main one stays as long as there is one', async () => {
  const hear = async (balances: object) => {
    screenProps().getAvailableResources();
    answers.pop()!(balances);
    await settle();
    return shown();
  };
  expect(await hear({ USD: '3', EUR: '2', PLN: '10' })).toEqual(['PLN', 'PLN 10 EUR 2 USD 3']);
  screenProps().setState({ monetaryUnit: 'EUR' });
  expect(await hear({ EUR: '2', PLN: '9' })).toEqual(['EUR', 'PLN 9 EUR 2']);
  // EUR is gone from the balances, so the main unit falls back to the first one, PLN.
  expect(await hear({ PLN: '9' })).toEqual(['PLN', 'PLN 9']);
  expect(await hear({})).toEqual([undefined, '']);
});

test('a balance from before a payment never comes back; without a newer one it counts', async () => {
  screenProps().getAvailableResources();
  screenProps().getAvailableResources();
  const [before, after] = answers;
  after({ PLN: '50' });
  await settle();
  before({ PLN: '100' });
  await settle();
  expect(shown()).toEqual(['PLN', 'PLN 50']);

  screenProps().getAvailableResources();
  screenProps().getAvailableResources();
  // The older of the second pair; `answers[3]` stays open. Its order is above that of the last
  // answer taken, so 40 replaces 50.
  answers[2]({ PLN: '40' });
  await settle();
  expect(shown()).toEqual(['PLN', 'PLN 40']);
});

test('a social account changes nothing about whom the kept number greets', async () => {
  const logIn = async (loginMode: LoginMode, first_name: string) => {
    screenProps().setState({ loginMode });
    void screenProps().getUser();
    await settle();
    answers.pop()!({ data: { private_user: { first_name } } });
    await settle();
    return settingsStorage.read('firstName');
  };
  expect(await logIn('sms', 'Ola')).toBe('Ola');
  expect(await logIn('social', 'Lena')).toBe('Ola');
});

test.each([
  [[{ service: 'legalAssistance', status: 'accepted' }], { legalAssistance: 'accepted' }],
  [{}, {}],
  [null, {}],
])('a user whose services come as %j gets in', async (user_services, services) => {
  void screenProps().getUser();
  await settle();
  answers.pop()!({ data: { status: 'verified', user_services } });
  await settle();
  expect(screenProps()).toMatchObject({ status: 'verified', services });
  // Otherwise the next row would find "verified" already there, even if its own answer were
  // dropped.
  screenProps().setState({ status: '', services: {} });
});

// An undefined mode isn't among these rows: it does ask, as "sms" does.
test.each<[string, LoginMode | undefined | null, boolean]>([
  ['with a social login', 'social', true],
  ['before the mode is known', null, true],
  ['without a login', 'sms', false],
])('nobody asks for balances %s', (_name, loginMode, isLoggedIn) => {
  if (!isLoggedIn) session.logout();
  screenProps().setState({ loginMode });
  screenProps().getAvailableResources();
  expect(fetch).not.toHaveBeenCalled();
});
