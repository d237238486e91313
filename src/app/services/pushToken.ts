import { PushNotifications } from '#/platform/outside/push';
import { clock } from './clock';
import { APINames, DataSource } from './dataSource';

/** Where the operator sends the user's pushes; an empty text ends them. */
export const tellPushToken = (fcmToken: string, onEnd?: () => void) =>
  DataSource.use(APINames.WALLET).post(
    '/wallet/user/fcmtoken/set-if-different',
    { body: { fcmToken }, isUnseen: true },
    { onEnd },
  );

const LONGEST_WAIT = 1_000;

/** The last word of who logs out. A browser gets no pushes, and may be closed at once. */
export const endPushes = (): Promise<void> | undefined =>
  PushNotifications.canArrive
    ? new Promise((done) => {
        const cancel = clock.after(LONGEST_WAIT, done);
        void tellPushToken('', () => {
          cancel();
          done();
        });
      })
    : undefined;
