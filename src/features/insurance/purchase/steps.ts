import { useEffect, useRef } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { toast } from '#/app/services/notices';
import { useWork } from '#/app/services/useWork';
import { type InsuranceKind, sendDocuments } from '../requests';

export const tellUnavailable = (duration: 'short' | 'long' = 'long') =>
  toast('Usługa jest chwilowo niedostępna. Spróbuj ponownie później.', duration);

/** Nobody waits for it, and only its success is told. */
export async function mailDocuments(kind: InsuranceKind, email: string | undefined, productId: string) {
  if (email && (await sendDocuments(kind, email, productId)))
    toast(`Na adres ${email} wysłaliśmy dokumenty do zapoznania się`, 'long');
}

/** For a button that waits for the insurer. Its answer counts only while the user is here and `form` reads the same. */
export function useInsurerStep(form: object = {}) {
  const navigation = useNavigation();
  const [isBusy, run] = useWork();
  const asked = JSON.stringify(form);
  const latest = useRef(asked);
  useEffect(() => {
    latest.current = asked;
  });
  const ask = <Answer>(request: () => Promise<Answer>, onAnswer: (answer: Answer) => void) =>
    run(async () => {
      const answer = await request();
      if (navigation.isFocused() && latest.current === asked) onAnswer(answer);
    });
  return { isBusy, ask };
}
