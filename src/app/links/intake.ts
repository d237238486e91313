import { watchLinks } from '#/platform/outside/links';
import { type Push, PushNotifications } from '#/platform/outside/push';
import { isInMemberArea, openAbove, type RouteTo } from '../services/navigation';
import { isPaying } from '../services/paying';
import { screenProps, useScreenProps } from '../services/screenProps';
import { session } from '../services/session';
import { ACTION_NAMES, recordAction } from '../services/userActions';
import { isAssistant, parseLink } from './parseLink';

/**
 * What brings the app back to the front waits until it is there: a long absence ends the session on the way,
 * and what was left before that would be gone.
 */
function whenActive(run: () => void): void {
  if (screenProps().appState === 'active') return run();
  const end = useScreenProps.subscribe(({ appState }) => {
    if (appState !== 'active') return;
    end();
    run();
  });
}

/** The conversation that a push is about. Raises nothing: a damaged one is no conversation. */
function conversationOf({ chatAI }: Push['data']): { chat_id: string | number } | undefined {
  try {
    const chat = typeof chatAI === 'string' ? JSON.parse(chatAI) : chatAI;
    return isAssistant(chat?.chat_id) ? chat : undefined;
  } catch {
    return undefined;
  }
}

/** An assistant's answer opens at once for a user who is free in the wallet; the home screen opens all the rest. */
function openPush({ data }: Push): void {
  recordAction(ACTION_NAMES.NOTIFICATION, 'OpenedApp', data);
  const chat = conversationOf(data);
  if (data.chatAI && !chat) return;
  const isFree =
    session.isLoggedIn() && isInMemberArea() && screenProps().appState === 'active' && !isPaying();
  if (chat && isFree) {
    openAbove(`ChatAI_${chat.chat_id}` as RouteTo<'ChatAIScreen'>, {
      chatId: chat.chat_id,
      chatNotificationData: chat,
      // The chat may be open already, at another page than its room.
      tabIndex: '0',
    });
  } else {
    whenActive(() => screenProps().setState({ notificationData: data }));
  }
}

/** A push says that something has changed for the user. */
function refresh(): void {
  if (!session.isLoggedIn()) return;
  const { checkNotifications, getAvailableResources, checkUnreadNotifications, getUser } = screenProps();
  checkNotifications();
  getAvailableResources();
  checkUnreadNotifications();
  getUser();
}

/** Takes in links and pushes for the life of the app. */
export function watchIntake(): () => void {
  PushNotifications.init();
  PushNotifications.setChannel();
  void PushNotifications.getInitialNotification(openPush);
  const ends = [
    watchLinks((address) => whenActive(() => screenProps().setState(parseLink(address)))),
    PushNotifications.onNotificationOpenedListener(openPush),
    PushNotifications.onNotificationListener(refresh),
  ];
  return () => {
    for (const end of ends) end();
  };
}
