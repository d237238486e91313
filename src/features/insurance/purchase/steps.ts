import { useEffect, useRef, useState } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { toast } from '#/app/services/notices';
import { type InsuranceKind, sendDocuments } from '../requests';

export const tellUnavailable = (duration: 'short' | 'long' = 'long') =>
  toast('Usługa jest chwilowo niedostępna. Spróbuj ponownie później.', duration);

/** Nobody waits for it, and only its success is told. */
export async function mailDocuments(kind: InsuranceKind, email: string | undefined, productId: string) {
  if (email && (await sendDocuments(kind, email, productId)))
    toast(`Na adres ${email} wysłaliśmy dokumenty do zapoznania się`, 'long');
}

/**
 * For a button that waits for the insurer: one request at a time. Its answer counts only while the user is here,
 * and hasn't changed the `form` that it was asked for.
 */
export function useInsurerStep(form?: unknown) {
  const navigation = useNavigation();
  const [isBusy, setIsBusy] = useState(false);
  const isAsking = useRef(false);
  const latest = useRef(form);
  useEffect(() => {
    latest.current = form;
  });
  async function ask<Answer>(request: () => Promise<Answer>, onAnswer: (answer: Answer) => void) {
    if (isAsking.current) return;
    isAsking.current = true;
    setIsBusy(true);
    const answer = await request();
    isAsking.current = false;
    setIsBusy(false);
    if (navigation.isFocused() && latest.current === form) onAnswer(answer);
  }
  return { isBusy, ask };
}
