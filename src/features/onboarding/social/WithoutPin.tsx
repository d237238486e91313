import { useState } from 'react';
import { preload } from '#/app/services/navigation';
import { useOpening } from '#/app/services/useOpening';
import { LoadFailure } from '#/ui/LoadFailure';
import { LoadingOverlay } from '#/ui/LoadingOverlay';
import type { Outcome } from '../pin/logIn';

/** Stands in the place of the pad for who has signed in elsewhere: it sends the empty PIN by itself. */
export function WithoutPin({ onPin }: { onPin: (pin: string) => Promise<Outcome> }) {
  const [isStuck, setIsStuck] = useState(false);

  const send = async () => {
    setIsStuck(false);
    setIsStuck((await onPin('').catch(() => 'again')) !== 'left');
  };
  useOpening(() => {
    preload('MemberHomeScreen', 'tabBar');
    void send();
  });

  return isStuck ? <LoadFailure mayBeOffline onRetry={send} /> : <LoadingOverlay />;
}
