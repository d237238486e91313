import { act, renderHook } from '@testing-library/react-native';
import { Contact } from '#/platform/device/contacts';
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
