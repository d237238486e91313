import { useEffect } from 'react';
import { create } from 'zustand';
import { outcomeOf, type Reading } from '../services/changes';
import { clock } from '../services/clock';
import { APINames, DataSource, type Response, serviceHeaders } from '../services/dataSource';
import { onSessionEnd } from '../services/endSession';
import { beginForm, formOf } from '../services/forms';
import { tellEnd } from '../services/notices';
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

/** Users sign for themselves, so nobody reads the talk of another. */
const signed = (body: object) =>
  session.credentials() ? { body } : { body: { ...body, visitor }, headers: serviceHeaders() };

/** The help button stands above every screen: without a list it would take the whole app along. */
const hasTalk = (answer?: Answer | null) => Array.isArray(answer?.data?.messages);

function take(answer: Answer): void {
  const { messages, unread, visitor: name } = answer.data!;
  visitor = name ?? visitor;
  useHelpChat.setState({ messages: messages! });
  screenProps().setState({ unreadChats: unread ?? 0 });
}

async function refreshHelpChat(): Promise<void> {
  const { login, isOpen } = useHelpChat.getState();
  const answer = await desk.read<Answer>('/messages/index', signed({ isOpen }));
  const isOutdated = login !== useHelpChat.getState().login;
  if (answer?.status === 200 && hasTalk(answer.data) && !isOutdated) take(answer.data);
}

const TALK = 'helpChat';

const readSent = (answer?: Response<Answer>): Reading<Answer> =>
  answer?.status === 200 && !hasTalk(answer.data) ? { kind: 'unknown' } : outcomeOf(answer);

/** Tells whether the message has arrived. */
export async function sendToHelpChat(text: string): Promise<boolean> {
  const { messages, login } = useHelpChat.getState();
  const outcome = await desk.save(formOf(TALK), '/messages/store', {
    ...signed({ text }),
    name: text,
    // Also when the one before has arrived after all.
    corrects: true,
    read: readSent,
  });
  if (outcome.kind === 'done') {
    take(outcome.body);
    return true;
  }
  if (outcome.kind === 'unknown') {
    // Perhaps only the answer got lost: then the talk has the message.
    await refreshHelpChat();
    const now = useHelpChat.getState();
    if (now.login !== login) return false;
    const isNew = ({ id }: ChatMessage) => !messages.some((known) => known.id === id);
    if (now.messages.some((one) => one.isMine && one.text === text && isNew(one))) {
      beginForm(TALK);
      return true;
    }
  }
  tellEnd(outcome);
  return false;
}

export function openHelpChat(): void {
  useHelpChat.setState({ isOpen: true });
  void refreshHelpChat();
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
    if (status) void refreshHelpChat();
  }, [status]);
  useEffect(() => {
    if (!isActive || !hasTalked) return;
    return clock.every(isOpen ? REFRESH.open : REFRESH.closed, () => void refreshHelpChat());
  }, [isActive, hasTalked, isOpen]);
}

onSessionEnd(() => {
  visitor = undefined;
  useHelpChat.setState({ isOpen: false, messages: [], login: session.number });
});
