import { useEffect } from 'react';
import { create } from 'zustand';
import { clock } from '../services/clock';
import { APINames, DataSource, serviceHeaders } from '../services/dataSource';
import { onSessionEnd } from '../services/endSession';
import { showFailure } from '../services/notices';
import { screenProps, useScreenProps } from '../services/screenProps';
import { session } from '../services/session';

export interface ChatMessage {
  id: number;
  text: string;
  isMine: boolean;
}

interface Answer {
  data?: { messages?: ChatMessage[] | null; unread?: number; visitor?: string } | null;
}

/** The talk with the operator's help desk. How many answers are new stands in `unreadChats` of `screenProps`. */
export const useHelpChat = create<{ isOpen: boolean; messages: ChatMessage[]; login: number }>(() => ({
  isOpen: false,
  messages: [],
  login: session.number,
}));

const desk = DataSource.use(APINames.HELP_CHAT);

/** The name that the help desk gives to somebody who isn't logged in. */
let visitor: string | undefined;

async function ask(way: 'read' | 'post', body: object, onLost?: () => void): Promise<boolean> {
  // Users sign for themselves, so nobody reads the talk of another.
  const isUser = session.credentials() !== null;
  const response = await desk[way]<Answer>(
    `/messages/${way === 'read' ? 'index' : 'store'}`,
    {
      body: isUser ? body : { ...body, visitor },
      headers: isUser ? undefined : serviceHeaders(),
      fromPress: Boolean(onLost),
    },
    onLost && { onError: onLost },
  );
  if (response?.status !== 200 || isUser !== (session.credentials() !== null)) return false;
  const { messages, unread, visitor: name } = response.data?.data ?? {};
  // The help button stands above every screen: without a list it would take the whole app along.
  if (!Array.isArray(messages)) return false;
  visitor = name ?? visitor;
  useHelpChat.setState({ messages });
  screenProps().setState({ unreadChats: unread ?? 0 });
  return true;
}

const refreshHelpChat = () => void ask('read', { isOpen: useHelpChat.getState().isOpen });

/** Tells whether the message has arrived. */
export async function sendToHelpChat(text: string): Promise<boolean> {
  const { messages, login } = useHelpChat.getState();
  let isLost = false;
  const hasAnswer = await ask('post', { text }, () => {
    isLost = true;
  });
  if (!isLost) return hasAnswer;

  // Perhaps only the answer got lost: then the talk has the message, and nobody should send it twice.
  await ask('read', { isOpen: true });
  const now = useHelpChat.getState();
  if (now.login !== login) return false;
  const isNew = ({ id }: ChatMessage) => !messages.some((known) => known.id === id);
  if (now.messages.some((one) => one.isMine && one.text === text && isNew(one))) return true;
  showFailure();
  return false;
}

export function openHelpChat(): void {
  useHelpChat.setState({ isOpen: true });
  refreshHelpChat();
}

export const closeHelpChat = () => useHelpChat.setState({ isOpen: false });

const REFRESH = { open: 3_000, closed: 15_000 };

/** Asks for answers as long as there is a talk, more often while the user looks at it. */
export function useNewAnswers(): void {
  const isOpen = useHelpChat((chat) => chat.isOpen);
  const hasTalked = useHelpChat((chat) => chat.messages.length > 0);
  const isActive = useScreenProps((props) => props.appState === 'active');
  // It arrives with the user's record: they may have talked on another day.
  const status = useScreenProps((props) => props.status);
  useEffect(() => {
    if (status) refreshHelpChat();
  }, [status]);
  useEffect(() => {
    if (!isActive || !hasTalked) return;
    return clock.every(isOpen ? REFRESH.open : REFRESH.closed, refreshHelpChat);
  }, [isActive, hasTalked, isOpen]);
}

onSessionEnd(() => {
  visitor = undefined;
  useHelpChat.setState({ isOpen: false, messages: [], login: session.number });
});
