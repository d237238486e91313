import { logIn } from '../pin/logIn';
import type { Provider } from './callback';
import { keepLogin, keptLogin, logoutSocial } from './keptLogin';
import { accountOf, checkAccount, isRefusal } from './requests';

/** Lets in who has signed in on this phone before, `by` one provider only. True when the user has been led on. */
export async function socialAutologin(isHere: () => boolean, by?: Provider): Promise<boolean> {
  const [provider, kept] = (await keptLogin()) ?? [];
  if (!provider || !kept || (by && by !== provider)) return false;
  const answer = await checkAccount(kept, isHere);
  if (isRefusal(answer)) await logoutSocial();
  const account = accountOf(answer);
  if (!account) return false;
  await keepLogin(provider, kept, account.access_token);
  // Who has left the registration half-way chooses again.
  if (account.status === 'registration') return false;
  return (await logIn({ pin: '', isHere })) === 'left';
}
