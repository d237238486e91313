/*
 * Plays an opened notification in the shape of each platform and checks that the operator's fields
 * end up in `data`.
 */
import * as Notifications from 'expo-notifications';
import { PushNotifications } from './push';

jest.mock('expo-notifications', () => ({ addNotificationResponseReceivedListener: jest.fn() }));

const fields = { id: '5', cashback: '{"uuid":"c1"}' };

test.each([
  ['Android', { data: fields }, { type: 'push' }],
  ['iOS', { data: null }, { type: 'push', payload: { aps: { alert: 'New' }, ...fields } }],
])('what the operator sends along arrives on %s', (platform, content, trigger) => {
  const open = jest.fn();
  PushNotifications.onNotificationOpenedListener(open);
  const [tell] = jest.mocked(Notifications.addNotificationResponseReceivedListener).mock.lastCall!;
  // The platform serves as identifier because both rows share the module's `lastOpened`, which
  // would drop a repeated one.
  tell({ notification: { request: { identifier: platform, content, trigger } } } as any);
  // On iOS `data` holds `aps` as well, so only the fields are compared.
  expect(open.mock.calls[0][0].data).toMatchObject(fields);
});
