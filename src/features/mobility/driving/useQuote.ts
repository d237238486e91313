import { useEffect, useEffectEvent, useState } from 'react';
import { clock } from '#/app/services/clock';
import { useFocus } from '#/app/services/navigation';

/** Choices that follow each other sooner are one question. */
const SETTLED_AFTER = 1000;

/** A ticket begins when its price is asked for, so it is asked for anew. */
const LASTS = 120_000;

/** What a service says to a ticket's price. Nothing at all: no answer came. */
export type Quoted<Ticket> = { ticket: Ticket } | { refusal: string } | undefined;

/**
 * Asks what a choice costs once it has settled. The `ticket` is always that of the present choice: an answer that
 * a change has overtaken is dropped, however late it comes.
 */
export function useQuote<Choice extends object, Ticket>(
  /** Plain data; nothing while it isn't complete. */
  choice: Choice | undefined,
  {
    ask,
    onRefusal,
  }: { ask: (choice: Choice) => Promise<Quoted<Ticket>>; onRefusal: (message: string) => void },
) {
  const [attempt, setAttempt] = useState(1);
  const question = choice && JSON.stringify([choice, attempt]);
  const [answer, setAnswer] = useState<{ to: string; quoted: Quoted<Ticket>; at: number }>();
  // At once, so that not even one drawing offers the old ticket for the new choice.
  if (answer && answer.to !== question) setAnswer(undefined);

  const send = useEffectEvent(() => ask(choice!));
  const refuse = useEffectEvent(onRefusal);
  useEffect(() => {
    if (!question) return;
    let isWanted = true;
    const cancel = clock.after(SETTLED_AFTER, async () => {
      const quoted = await send();
      if (!isWanted) return;
      setAnswer({ to: question, quoted, at: clock.now() });
      if (quoted && 'refusal' in quoted) refuse(quoted.refusal);
    });
    return () => {
      isWanted = false;
      cancel();
    };
  }, [question]);

  const quoted = answer?.quoted;
  const ticket = quoted && 'ticket' in quoted ? quoted.ticket : undefined;
  const retry = () => setAttempt(attempt + 1);
  useFocus(() => (ticket ? clock.after(answer!.at + LASTS - clock.now(), retry) : undefined), [ticket]);
  return {
    ticket,
    refusal: quoted && 'refusal' in quoted ? quoted.refusal : undefined,
    isLoading: Boolean(question) && !answer,
    isUnanswered: Boolean(answer) && !quoted,
    retry,
  };
}

export type Quote<Ticket> = ReturnType<typeof useQuote<object, Ticket>>;
