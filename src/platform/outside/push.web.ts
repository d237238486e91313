import type { Push } from './push';

/** No push reaches the browser; the page's own events "push" and "push-opened" stand in for it. */
function listen(name: string, handler: (push: Push) => void): () => void {
  const listener = (event: Event) => handler({ data: {}, ...(event as CustomEvent).detail });
  window.addEventListener(name, listener);
  return () => window.removeEventListener(name, listener);
}

export const PushNotifications = {
  /** Whether the operator's pushes reach this device. */
  canArrive: false,
  init() {},
  setChannel() {},
  async getInitialNotification(_handler: (push: Push) => void) {},
  onNotificationOpenedListener: (handler: (push: Push) => void) => listen('push-opened', handler),
  onNotificationListener: (callback: (push: Push) => void) => listen('push', callback),
  isPermitted: async () => true,
  requestPermission: async () => true,
  getToken: async () => 'browser',
};
