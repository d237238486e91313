import * as Notifications from 'expo-notifications';
import { Platform } from 'react-native';

export interface Push {
  title?: string;
  body?: string;
  /** What it carries besides its text. */
  data: Record<string, any>;
}

/** On iOS `content` only has what Expo's own service has sent; the fields of the operator stand beside it. */
const toPush = ({ request: { content, trigger } }: Notifications.Notification): Push => ({
  title: content.title ?? undefined,
  body: content.body ?? undefined,
  data: content.data ?? (trigger && 'payload' in trigger ? trigger.payload : undefined) ?? {},
});

let lastOpened = '';

/** The system may tell of the push that opened the app in both ways: it counts once. */
const once =
  (handler: (push: Push) => void) =>
  ({ notification }: Notifications.NotificationResponse): void => {
    const { identifier } = notification.request;
    if (identifier === lastOpened) return;
    lastOpened = identifier;
    handler(toPush(notification));
  };

export const PushNotifications = {
  /** Whether the operator's pushes reach this device. */
  canArrive: true,
  init() {
    Notifications.setNotificationHandler({
      handleNotification: async () => ({
        shouldShowBanner: true,
        shouldShowList: true,
        shouldPlaySound: false,
        shouldSetBadge: false,
      }),
    });
  },

  setChannel() {
    if (Platform.OS !== 'android') return;
    const importance = Notifications.AndroidImportance.HIGH;
    void Notifications.setNotificationChannelAsync('default', { name: 'Zelvora', importance }).catch(
      () => {},
    );
  },

  /** Calls with the push that opened the app, if one did. */
  async getInitialNotification(handler: (push: Push) => void) {
    const opened = await Notifications.getLastNotificationResponseAsync().catch(() => null);
    if (opened) once(handler)(opened);
  },

  onNotificationOpenedListener(handler: (push: Push) => void): () => void {
    const subscription = Notifications.addNotificationResponseReceivedListener(once(handler));
    return () => subscription.remove();
  },

  onNotificationListener(callback: (push: Push) => void): () => void {
    const subscription = Notifications.addNotificationReceivedListener((push) => callback(toPush(push)));
    return () => subscription.remove();
  },

  /** Whether the user lets the app notify them. It doesn't ask them. */
  isPermitted: async (): Promise<boolean> =>
    (await Notifications.getPermissionsAsync().catch(() => null))?.granted ?? false,

  requestPermission: async (): Promise<boolean> =>
    (await Notifications.requestPermissionsAsync().catch(() => null))?.granted ?? false,

  getToken: async (): Promise<string> =>
    Notifications.getDevicePushTokenAsync().then(
      ({ data }) => String(data),
      () => '',
    ),
};
