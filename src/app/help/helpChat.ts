import { create } from 'zustand';
import { APINames, DataSource, serviceHeaders } from '../services/dataSource';
import { onSessionEnd } from '../services/endSession';
import { screenProps } from '../services/screenProps';
import { session } from '../services/session';

export interface ChatMessage {
  id: number;
  text: string;
  isMine: boolean;
}

interface Answer {
  data: { messages: ChatMessage[]; unread: number; visitor?: string };
}

/** The talk with the operator's help desk. How many answers are new stands in `unreadChats` of `screenProps`. */
export const useHelpChat = create<{ isOpen: boolean; messages: ChatMessage[] }>(() => ({
  isOpen: false,
  messages: [],
}));

/** The name that the help desk gives to somebody who isn't logged in. */
let visitor: string | undefined;

async function ask(path: string, body: object, fromPress = false): Promise<boolean> {
  // A user signs for himself, so nobody reads the talk of another.
  const isUser = session.credentials() !== null;
  const response = await DataSource.use(APINames.HELP_CHAT).post<Answer>(path, {
    body: isUser ? body : { ...body, visitor },
    headers: isUser ? undefined : serviceHeaders(),
    fromPress,
  });
  if (response?.status !== 200 || isUser !== (session.credentials() !== null)) return false;
  const { messages, unread, visitor: name } = response.data.data;
  visitor = name ?? visitor;
  useHelpChat.setState({ messages });
  screenProps().setState({ unreadChats: unread });
  return true;
}

export const refreshHelpChat = () => void ask('/messages/index', { isOpen: useHelpChat.getState().isOpen });

/** Tells whether the message has arrived. */
export const sendToHelpChat = (text: string) => ask('/messages/store', { text }, true);

export function openHelpChat(): void {
  useHelpChat.setState({ isOpen: true });
  refreshHelpChat();
}

export const closeHelpChat = () => useHelpChat.setState({ isOpen: false });

onSessionEnd(() => {
  visitor = undefined;
  useHelpChat.setState({ isOpen: false, messages: [] });
});
