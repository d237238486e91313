/*
 * Sends values through a device store and an in-memory container and checks what comes back. The
 * tests of the device store share one namespace.
 */
import { ObjectStorage, Storage } from './storage';

const store = Storage.use('quintaro');
/**
 * The promise of `getItem` gives the raw text, so this waits for the callback, which gets the
 * decoded value.
 */
const read = (key: string) => new Promise((done) => void store.getItem(key, (_error, value) => done(value)));

// Text that reads as a number stays text, so "0012" keeps its zeros. Null is stored as "null" and
// decoded to undefined.
test.each([
  ['48', '48'],
  ['0012', '0012'],
  ['1e3', '1e3'],
  ['yes', 'yes'],
  ['true', true],
  [{ a: [1] }, { a: [1] }],
  [null, undefined],
])('%p comes back as %p', async (value, expected) => {
  await store.setItem('value', value);
  expect(await read('value')).toEqual(expected);
});

test('a store tells its namespaces and missing things apart', async () => {
  await store.setItem('theme', 'dark');
  expect(await Storage.use('walletApi').hasItem('theme')).toBe(false);
  expect(await store.getItem('theme')).toBe('dark');
  // `setItem` throws before it makes a promise, hence the wrapping function instead of `rejects`.
  expect(() => store.setItem('theme', undefined)).toThrow('The Value of "theme" key is required!');
  expect(Storage.use('quintaro')).toBe(store);
});

test('a container hands out copies, and its values only on request', () => {
  const container = ObjectStorage.use('loan');
  container.setItem('offer', { price: 1 });
  container.getItem('offer').price = 2;
  expect(container.getItem('offer')).toEqual({ price: 1 });
  container.getItemWithReference('offer').price = 3;
  // Undefined is ignored, so the 3 written through the reference remains.
  container.setItem('offer', undefined);
  expect(container.getItem('offer')).toEqual({ price: 3 });
});

test('a missing name is reported, not raised', () => {
  const error = jest.spyOn(console, 'error').mockImplementation(() => {});
  expect(Storage.use('')).toBeUndefined();
  expect(error).toHaveBeenCalledWith('The User name is required!');
});
