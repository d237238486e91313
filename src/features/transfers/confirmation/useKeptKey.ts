import { useState } from 'react';
import { newPaymentKey } from './sendPayment';

/**
 * For a form that is sent once: the same content always gets the same `Idempotency-Key`, so sending it again after
 * a lost answer does nothing twice and brings that answer.
 */
export function useKeptKey(): (content: unknown) => string {
  const [keys] = useState(() => new Map<string, string>());
  return (content) => {
    const text = JSON.stringify(content);
    const key = keys.get(text) ?? newPaymentKey();
    keys.set(text, key);
    return key;
  };
}
