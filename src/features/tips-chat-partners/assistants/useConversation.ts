import { useRef, useState } from 'react';
import type { Cancel } from '#/app/services/clock';
import { useOpening } from '#/app/services/useOpening';
import { type Ending, newId, type OpenStream } from './chatNode';

export interface Message {
  id: string;
  isMine: boolean;
  text: string;
}

export interface Room {
  id: string;
  /** It has messages from before. */
  isFormer: boolean;
}

/** The messages of one room, and the answer that comes in. */
export function useConversation(openStream: OpenStream, { id: roomid, isFormer }: Room) {
  const [messages, setMessages] = useState<Message[]>([]);
  const [state, setState] = useState<'loading' | 'answering' | Ending>(isFormer ? 'loading' : 'done');
  const stream = useRef<{ cancel?: Cancel; isRunning: boolean }>({ isRunning: false });
  const question = useRef<Message>(undefined);

  const onEnd = (ending: Ending) => {
    stream.current.isRunning = false;
    setState(ending);
  };

  const load = () => {
    const former: Message[] = [];
    setState('loading');
    const cancel = openStream(
      { type: 'history_messages', roomid },
      {
        onEvent: ({ author, text }) =>
          former.push({ id: newId(), isMine: author === 'user', text: text ?? '' }),
        onEnd: (ending) => {
          setMessages(former);
          onEnd(ending);
        },
      },
    );
    stream.current = { cancel, isRunning: true };
  };

  const answer = (asked: Message) => {
    const reply = { id: `${asked.id}-answer`, isMine: false, text: '' };
    const others = (all: Message[]) => all.filter(({ id }) => id !== reply.id);
    // What has come of a broken answer gives way.
    setMessages(others);
    setState('answering');
    const cancel = openStream(
      { type: 'message', roomid, text: asked.text, question_id: asked.id },
      {
        onEvent: ({ text }) => {
          reply.text += text ?? '';
          const soFar = { ...reply };
          setMessages((all) => [...others(all), soFar]);
        },
        onEnd,
      },
    );
    stream.current = { cancel, isRunning: true };
  };

  useOpening(() => {
    if (isFormer) load();
    return () => stream.current.cancel?.();
  });

  return {
    messages,
    state,
    /** Tells whether the question was taken: one is answered at a time. */
    ask(text: string): boolean {
      if (stream.current.isRunning) return false;
      const asked = { id: newId(), isMine: true, text };
      question.current = asked;
      setMessages((all) => [...all, asked]);
      answer(asked);
      return true;
    },
    retry(): void {
      if (stream.current.isRunning) return;
      if (question.current) answer(question.current);
      else load();
    },
  };
}
