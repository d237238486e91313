/*
 * Seals two texts, loads the module anew as a restart would, and opens them with the key from the
 * secure store.
 */
import { cipher } from './cipher';

test('on a phone, what was sealed opens after a restart, and not once it is changed', async () => {
  const [sealed, other] = await Promise.all([cipher.seal('Żeglarska 5'), cipher.seal('90051412343')]);
  expect(atob(other)).not.toContain('90051412343');

  const keychain = require('expo-secure-store');
  jest.resetModules();
  // The new module has to meet the same store, as the key outlives the old one only there.
  jest.doMock('expo-secure-store', () => keychain);
  const restarted: typeof cipher = require('./cipher').cipher;
  expect([await restarted.open(sealed), await restarted.open(other)]).toEqual(['Żeglarska 5', '90051412343']);
  // One byte more no longer fits the authentication tag, so opening raises.
  await expect(restarted.open(btoa(`${atob(sealed)}x`))).rejects.toThrow();
});
