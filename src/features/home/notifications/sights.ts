/*
 * Lists four states of the notification screens as data: which route to open, what to press there
 * and which text then shows.
 */
import type { Sights } from '#/test/sights';

export const sights: Sights = {
  list: { route: 'Notification', shows: 'Transfer request' },
  empty: { user: 'zofia', route: 'Notification', shows: 'You have no notifications' },
  options: { route: 'Notification', steps: [{ press: /^More options/ }], shows: 'Delete notification' },
  message: {
    route: 'Notification',
    steps: [{ press: /^Unread, Transfer request/ }],
    leadsTo: 'Notification_Preview',
    shows: 'Details',
  },
};
