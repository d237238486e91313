import { logIn } from '../pin/logIn';
import { keptLogin, logoutSocial } from './keptLogin';
import { accountOf, checkAccount, isRefusal } from './requests';

/** Lets in who has signed in on this phone before. True when the user has been led on. */
export async function socialAutologin(isHere: () => boolean): Promise<boolean> {
  const kept = await keptLogin();
  if (!kept) return false;
  const answer = await checkAccount(kept, isHere);
  if (isRefusal(answer)) await logoutSocial();
  const account = accountOf(answer);
  // Who has left his registration half-way chooses again.
  if (!account || account.status === 'registration') return false;
  return (await logIn({ pin: '', isHere })) === 'left';
}
