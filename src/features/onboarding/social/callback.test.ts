/*
 * Checks how endAt reads the addresses that a sign-in passes through. Each case of the table gives
 * an address that has finished loading and the end expected of it: the person, 'failed', or
 * undefined while the sign-in goes on. The last test covers what changes while a page still loads.
 */
import { APINames, serviceAddress } from '#/app/services/appConfig';
import { base64 } from '#/app/services/signing';
import { endAt } from './callback';

// Jest lifts this call above the imports, so the mock is in place before any of them is loaded.
jest.mock('#/platform/outside/operatorOrigin', () => ({ operatorOrigin: 'https://wallet.example' }));

const OWN = `${serviceAddress(APINames.LARAVEL_WALLET)}/auth/socialite/tmp`;
/**
 * What readData makes of an answer that names nobody: each of the six fields is there and empty.
 * toEqual passes over the mobilePhone that is undefined.
 */
const NOBODY = { provider: '', email: '', first_name: '', last_name: '', external_id: '', access_token: '' };
const person = { socialite_data: { ...NOBODY, first_name: 'Jürgen', access_token: '~~~secret' } };
const data = base64(JSON.stringify(person));

// Guards the table: without a "+" in the data, the cases would pass even if readData no longer
// turned blanks back into "+".
test('the data of these cases hold a "+"', () => expect(data).toContain('+'));

test.each([
  ['as it is', `${OWN}?data=${data}`, person],
  ['encoded', `${OWN}?data=${encodeURIComponent(data)}#_=_`, person],
  ['encoded twice', `${OWN}?a=1&data=${encodeURIComponent(encodeURIComponent(data))}`, person],
  ['with "reject" in it', `${OWN}?data=${data}&on_error=reject`, person],
  ['without an account', `${OWN}?data=${base64('{}')}`, { socialite_data: NOBODY }],
  ['without data', OWN, 'failed'],
  ['that is no JSON', `${OWN}?data=${base64('{')}`, 'failed'],
  ['of another host', `https://evil.example/laravel-wallet/api/auth/socialite/tmp?data=${data}`, undefined],
  ['of a host that begins alike', `${OWN.replace('.example', '.example.evil.io')}?data=${data}`, undefined],
  ['within another path', `https://wallet.example/files/auth/socialite/tmp?data=${data}`, undefined],
  ['as a parameter', `https://evil.example/?next=${OWN}&data=${data}`, undefined],
])('a callback %s', (_name, address, end) => expect(endAt(address, false)).toEqual(end));

test('a callback counts once it has loaded, a refusal at once', () => {
  // The address is the wallet's own, so the "reject" in its query isn't looked at; it only has to
  // finish loading.
  expect(endAt(`${OWN}?data=${data}&on_error=reject`, true)).toBeUndefined();
  // An address elsewhere that holds "reject" ends the sign-in even though isLoading is true.
  expect(endAt('https://provider.example/reject', true)).toBe('failed');
});
