import { APINames, DataSource, serviceHeaders } from '#/app/services/dataSource';
import { navigate, useActiveRoute } from '#/app/services/navigation';
import { showFailure } from '#/app/services/notices';
import { type LoginMode, takeLoginMode } from '#/app/services/screenProps';
import { session } from '#/app/services/session';
import { walletStorage } from '#/app/services/storage';

/** Anna, the demo user with a verified account, money and a history. */
const ANNA = '48600100200';

interface Login {
  data: { uuid: string; token: string };
}

/**
 * Logs a demo user in without a PIN, for pages that show parts of the wallet with their data. Tells whether it
 * worked. In the whole app the home screen follows.
 */
async function demoLogin(mobilePhone: string, loginMode: LoginMode = 'sms'): Promise<boolean> {
  const answer = await DataSource.use(APINames.LARAVEL_WALLET).read<Login>('/users/demo-login', {
    body: { mobilePhone },
    headers: serviceHeaders(),
  });
  if (answer?.status !== 200) return false;
  await walletStorage.setItem('loginMode', loginMode);
  await walletStorage.setItem('areaCode', '48');
  await takeLoginMode();
  session.setUuid(answer.data.data.uuid);
  session.setToken(answer.data.data.token);
  session.login();
  navigate('MemberHome');
  return true;
}

/** `?kit=payments&phone=48600100300` opens the app for another demo user. */
const user = new URLSearchParams(globalThis.location?.search).get('phone') ?? ANNA;

/** For pages of the kit whose components ask the operator in a user's name. */
export const signIn = async () => (await demoLogin(user)) || undefined;

/**
 * Opens the whole app with a demo user logged in, and tells whether that worked. The start ends every session,
 * so the login waits until the app stands still.
 */
export async function startApp(openApp: () => void): Promise<boolean> {
  await walletStorage.setItem('loginMode', 'sms');
  const isThere = new Promise<void>((resolve) => {
    const stop = useActiveRoute.subscribe(({ name }) => {
      if (name !== 'NonMemberPhone') return;
      stop();
      resolve();
    });
  });
  openApp();
  await isThere;
  const isIn = await demoLogin(user);
  if (!isIn) showFailure();
  return isIn;
}

/** `?demo=social` opens the whole app with that user logged in that way, once its first screen has made room. */
export function startDemo(loginMode: string | null): void {
  const stop = useActiveRoute.subscribe(follow);
  function follow({ name }: { name: string }) {
    if (name === 'Introduce') return;
    stop();
    void demoLogin(user, loginMode === 'social' ? 'social' : 'sms');
  }
  follow(useActiveRoute.getState());
}
