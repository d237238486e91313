/*
 * Turns the operator's answer about a phone number into the next route, keeping no state. Status
 * 200 is judged by the account, 400 by the error code and then by the device; other statuses give
 * no route.
 */
import type { Destination } from '#/app/services/navigation';
import { type AccountAnswer } from './requests';

const NOT_THIS_DEVICE = [1061, 1119];

type AccountRoute = Destination<'NonMemberTokenStatus' | 'NonMemberCodeEnter' | 'NonMemberPinEnter'>;

const message = (status: string): AccountRoute => ({ name: 'NonMemberTokenStatus', params: { status } });

/** Where the answer to a number leads; nothing where the user stays. */
export function accountRoute({ status, data }: AccountAnswer): AccountRoute | undefined {
  const account = data?.data;
  if (status === 200 && account) {
    const { second_status: reset } = account;
    if (account.status === 'inactive' || account.status === 'disabled') {
      if (!reset) return message('inactive');
      return message(reset === 'inProcessResettingPin' ? reset : 'failedResetPin');
    }
    return { name: account.status === 'registration' ? 'NonMemberCodeEnter' : 'NonMemberPinEnter' };
  }
  // A 200 without an account ends here too.
  if (status !== 400) return undefined;
  // Comes before the device: code 1119 with a device in `registration` gives `blackList`, not
  // `blocked`.
  if (NOT_THIS_DEVICE.includes(data?.code ?? 0)) return message('blackList');
  const device = account?.user_device?.token && account.user_device.status;
  if (device === 'registration') return message('blocked');
  if (device === 'disabled') return message('blackList');
  return undefined;
}
