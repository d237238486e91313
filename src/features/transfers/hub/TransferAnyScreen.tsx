import { useEffect, useState } from 'react';
import { clock } from '#/app/services/clock';
import { OperationList } from './OperationList';

/** The user types on before a search begins. */
const PAUSE = 1_000;

/** What the user has sent to accounts so far. */
export function TransferAnyScreen({ phrase }: { phrase: string }) {
  const [searched, setSearched] = useState(phrase);
  useEffect(() => {
    if (phrase !== searched) return clock.after(PAUSE, () => setSearched(phrase));
  }, [phrase, searched]);
  return <OperationList search={{ subject: 'any', phrase: searched }} />;
}
