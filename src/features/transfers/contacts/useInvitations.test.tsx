/*
 * Checks that `useInvitations` drops a second press while the first is at work, with consent, text
 * and address replaced by fixed answers.
 */
import { act, renderHook } from '@testing-library/react-native';
import { openAddress } from '#/app/services/openAddress';
import { useInvitations } from './useInvitations';

jest.mock('#/app/services/openAddress', () => ({ openAddress: jest.fn() }));
// Value 1 stands for consent given, so `invite` goes on to the message.
jest.mock('#/features/onboarding', () => ({
  checkAgreements: async () => [{ name: 'affiliateProgram', value: 1 }],
}));
jest.mock('./invitation', () => ({ invitationText: async () => 'Come!', smsAddress: () => 'sms:' }));

test('two presses before the button is drawn anew open one message, a later press another', async () => {
  const { result } = renderHook(() => useInvitations(['48601234567']));
  // Taken once, so both calls use the function from the same drawing.
  const { invite } = result.current;
  await act(() => Promise.all([invite(), invite()]));
  expect(openAddress).toHaveBeenCalledTimes(1);
  await act(invite);
  expect(openAddress).toHaveBeenCalledTimes(2);
});
