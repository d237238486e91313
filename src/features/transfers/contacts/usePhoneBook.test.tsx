/*
 * Checks two rules of the phone book: when contacts come back as something other than a list, the
 * permission decides between "failed" and "refused", and contact clicks are stored per user. The
 * device's contacts are mocked; the clicks go through the real functions.
 */
import { act, renderHook } from '@testing-library/react-native';
import { session } from '#/app/services/session';
import { Contact } from '#/platform/device/contacts';
import { readClicks, trackUserContactClicks } from './clicks';
import { usePhoneBook } from './usePhoneBook';

jest.mock('#/platform/device/contacts', () => ({ Contact: { getAll: jest.fn(), isAllowed: jest.fn() } }));

test.each([
  [true, 'failed'],
  [false, 'refused'],
])('no contacts with the permission given: %p, the phone book is %s', async (isAllowed, status) => {
  jest.mocked(Contact.getAll).mockResolvedValue('denied');
  jest.mocked(Contact.isAllowed).mockResolvedValue(isAllowed);
  const { result } = renderHook(usePhoneBook);
  await act(() => result.current.reload());
  expect(result.current.book.status).toBe(status);
});

test('whom a user has chosen is kept from the next user of the device', async () => {
  session.setUuid('anna');
  await trackUserContactClicks('601');
  session.setUuid('piotr');
  expect(await readClicks()).toEqual([]);
  await trackUserContactClicks('602');
  session.setUuid('anna');
  // Returning to anna must show her own click once and nothing of 602, which was tracked under
  // piotr.
  expect(await readClicks()).toEqual([{ number: '601', occurrences: 1 }]);
});
