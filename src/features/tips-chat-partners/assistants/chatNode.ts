import { type Cancel, clock } from '#/app/services/clock';
import { writePicked } from '#/app/services/dates';
import type { FeatureConfigs } from '#/app/services/featureConfigs';
import { session } from '#/app/services/session';
import { getCurrentLanguage } from '#/i18n';
import { followEvents } from './eventStream';

export type ChatConfig = NonNullable<FeatureConfigs['chatAIConfig']>;

/** What is wanted of an assistant: the user's rooms, the messages of one, or an answer. */
export type Wish =
  | { type: 'history_room' | 'history_messages'; roomid: string }
  /** A question that is sent again under the same id is counted and kept once. */
  | { type: 'message'; roomid: string; text: string; question_id: string };

export interface ChatNodeEvent {
  /** Without it the event holds no room and no message. */
  message_uuid?: string | null;
  timestamp?: string | null;
  /** A room's label, a whole message, or the next words of an answer. */
  text?: string | null;
  roomid?: string;
  author?: 'user' | 'bot';
  close?: string;
  is_error?: number | string;
  code?: string;
}

/** "limit": the plan allows no more questions for now. */
export type Ending = 'done' | 'broken' | 'limit';

export interface ChatHandlers {
  onEvent: (event: ChatNodeEvent) => void;
  /** Once, unless the stream is cancelled. */
  onEnd: (ending: Ending) => void;
}

/** Up to ten small letters and digits. */
export const newId = () => Math.random().toString(36).slice(2, 12);

function addressOf({ urlSSE, tokenSSE }: ChatConfig, chatId: number, wish: Wish): string {
  const { type, roomid, text, ...rest } = { text: '', ...wish };
  const user = session.getData();
  const request = {
    type,
    roomid,
    text,
    user: user?.mobile_phone || undefined,
    uuid_user: user?.uuid,
    time: writePicked(new Date(clock.now()), 'HH:mm'),
    user_id: user?.user_id,
    chat_id: chatId,
    lang: getCurrentLanguage(),
    ip: '127.0.0.1',
    token: tokenSSE,
    stream: true,
    ...rest,
  };
  return `${urlSSE}/chat_node?data=${encodeURIComponent(JSON.stringify(request))}`;
}

function readEvent(data: string): ChatNodeEvent {
  try {
    return JSON.parse(data) ?? {};
  } catch {
    return { is_error: 1 };
  }
}

function endingOf({ is_error, code, close }: ChatNodeEvent): Ending | undefined {
  if (String(is_error) === '1') return code === 'limit' ? 'limit' : 'broken';
  return close === 'yes' ? 'done' : undefined;
}

/** Asks one assistant. Once the result is called, nothing more is told. */
export function askAssistant(
  config: ChatConfig,
  chatId: number,
  wish: Wish,
  { onEvent, onEnd }: ChatHandlers,
): Cancel {
  const end = (ending: Ending) => {
    close();
    onEnd(ending);
  };
  const close = followEvents(addressOf(config, chatId, wish), {
    onData: (data) => {
      const event = readEvent(data);
      if (event.message_uuid != null) onEvent(event);
      const ending = endingOf(event);
      if (ending) end(ending);
    },
    // Only its last event says that all has come.
    onOver: () => end('broken'),
  });
  return close;
}

/** What a page of the chat asks its assistant by. */
export type OpenStream = (wish: Wish, handlers: ChatHandlers) => Cancel;
