import { APINames, DataSource } from './dataSource';

/** Where the operator sends the user's pushes; an empty text ends them. */
export const tellPushToken = (fcmToken: string, onEnd?: () => void) =>
  DataSource.use(APINames.WALLET).post(
    '/wallet/user/fcmtoken/set-if-different',
    { body: { fcmToken }, isUnseen: true },
    { onEnd },
  );
