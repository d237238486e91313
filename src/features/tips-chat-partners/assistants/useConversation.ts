import { useRef, useState } from 'react';
import type { Cancel } from '#/app/services/clock';
import { onSessionEnd } from '#/app/services/endSession';
import { useFocus } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import { useOpening } from '#/app/services/useOpening';
import { type ChatNodeEvent, type Ending, newId, type OpenStream, type Wish } from './chatNode';

export interface Message {
  id: string;
  isMine: boolean;
  text: string;
  /** The answer is not all there, or not at all. */
  isBroken?: boolean;
}

export interface Room {
  id: string;
  /** It has messages from before. */
  isFormer: boolean;
}

/** The last question to each assistant that has no whole answer yet, and where it was asked. */
const unanswered = new Map<number, { room: Room; messages: Message[]; asked: Message }>();
onSessionEnd(() => unanswered.clear());

/** Who comes back to an assistant finds the question that they have left there. */
export const unansweredRoom = (chatId: number): Room | undefined => unanswered.get(chatId)?.room;

/** The messages of one room, and the answer that comes in. */
export function useConversation(chatId: number, openStream: OpenStream, room: Room) {
  const [left] = useState(() =>
    unansweredRoom(chatId)?.id === room.id ? unanswered.get(chatId) : undefined,
  );
  const [messages, setMessages] = useState(left?.messages ?? []);
  const [state, setState] = useState<'loading' | 'answering' | Ending>(
    left ? 'answering' : room.isFormer ? 'loading' : 'done',
  );
  const question = useRef(left?.asked);
  const stream = useRef<{ cancel?: Cancel; isRunning: boolean; mayBeCut?: boolean }>({ isRunning: false });

  const follow = (wish: Wish, onEvent: (event: ChatNodeEvent) => void, onEnd: (ending: Ending) => Ending) => {
    const own: typeof stream.current = { isRunning: true };
    stream.current = own;
    own.cancel = openStream(wish, {
      onEvent: (event) => {
        own.mayBeCut = false;
        onEvent(event);
      },
      onEnd: (ending) => {
        own.isRunning = false;
        if (ending === 'broken' && own.mayBeCut) begin();
        else setState(onEnd(ending));
      },
    });
  };

  const load = () => {
    const former: Message[] = [];
    setState('loading');
    follow(
      { type: 'history_messages', roomid: room.id },
      ({ author, text }) => former.push({ id: newId(), isMine: author === 'user', text: text ?? '' }),
      (ending) => {
        setMessages(former);
        return ending;
      },
    );
  };

  const answer = (asked: Message) => {
    const reply: Message = { id: `${asked.id}-answer`, isMine: false, text: '' };
    const others = (all: Message[]) => all.filter(({ id }) => id !== reply.id);
    const show = (change: Partial<Message>) => {
      const soFar = { ...Object.assign(reply, change) };
      setMessages((all) => [...others(all), soFar]);
    };
    // What has come of a broken answer gives way.
    setMessages(others);
    setState('answering');
    follow(
      { type: 'message', roomid: room.id, text: asked.text, question_id: asked.id },
      ({ text }) => show({ text: reply.text + (text ?? '') }),
      (ending) => {
        if (ending === 'done' && reply.text.trim()) {
          unanswered.delete(chatId);
          return ending;
        }
        show({ isBroken: true });
        return ending === 'done' ? 'broken' : ending;
      },
    );
  };

  const begin = () => (question.current ? answer(question.current) : load());

  useOpening(() => {
    if (left || room.isFormer) begin();
    return () => stream.current.cancel?.();
  });

  const appState = useScreenProps((props) => props.appState);
  // Who comes back is not to find a failure that happened meanwhile. A phone tells of it only now.
  useFocus(() => {
    if (appState !== 'active') return;
    if (state === 'broken') begin();
    else stream.current.mayBeCut = true;
  }, [appState]);

  return {
    messages,
    state,
    /** Tells whether the question was taken: one is answered at a time. */
    ask(text: string): boolean {
      if (stream.current.isRunning) return false;
      const asked = { id: newId(), isMine: true, text };
      const all = [...messages, asked];
      question.current = asked;
      unanswered.set(chatId, { room, messages: all, asked });
      setMessages(all);
      answer(asked);
      return true;
    },
    retry(): void {
      if (!stream.current.isRunning) begin();
    },
  };
}
