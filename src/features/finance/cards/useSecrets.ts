import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useFocus } from '#/app/services/navigation';
import { toastText } from '#/app/services/notices';
import { type ScreenProps, useScreenProps } from '#/app/services/screenProps';
import type { CardId, Code, PaymentCard } from './card';
import { loadCode } from './requests';

/** "cvv" stands for all that the face shows. */
type Secret = Code | 'cvv';

interface Codes extends Partial<Record<Code, string>> {
  of?: CardId;
  isFetching?: boolean;
}

/** Always the same one: masking what is masked draws nothing again. */
const MASKED: Codes = {};

/**
 * What is seen of the card in view. A secret is shown only after the identity question, and only for the card that
 * it was asked for. Codes are masked again when another card comes into view, this one is blocked, or the screen
 * is left, and whoever takes up the phone after a pause finds nothing shown.
 */
export function useSecrets(card: PaymentCard | undefined) {
  const cardId = card?.id;
  const [revealed, setRevealed] = useState<CardId[]>([]);
  const [codes, setCodes] = useState(MASKED);
  const [question, setQuestion] = useState<{ id: CardId; secret: Secret }>();
  /** Counts the maskings: an answer that was asked for before one is dropped. */
  const round = useRef(0);

  const maskCodes = () => {
    round.current++;
    setCodes(MASKED);
  };
  useFocus(() => maskCodes, [cardId, card?.status]);
  const hideIfLeft = useEffectEvent(({ appState }: ScreenProps, before: ScreenProps) => {
    if (appState !== 'background' || appState === before.appState) return;
    maskCodes();
    setRevealed([]);
  });
  useEffect(() => useScreenProps.subscribe(hideIfLeft), []);

  const shown: Codes = codes.of === cardId ? codes : {};

  const toggle = (secret: Secret) => {
    if (cardId === undefined) return;
    if (secret === 'cvv' && revealed.includes(cardId)) setRevealed(revealed.filter((id) => id !== cardId));
    else if (secret !== 'cvv' && shown[secret]) setCodes({ ...shown, [secret]: undefined });
    else setQuestion({ id: cardId, secret });
  };

  const reveal = async () => {
    if (!question || question.id !== cardId) return;
    const { id, secret } = question;
    if (secret === 'cvv') return setRevealed((before) => [...before, id]);
    const asked = round.current;
    setCodes({ ...shown, of: id, isFetching: true });
    const code = await loadCode(id, secret);
    if (asked !== round.current) return;
    if (!code) toastText('something_was_wrong');
    setCodes((before) => ({ ...before, [secret]: code, isFetching: false }));
  };

  return {
    pin: shown.pin,
    epin: shown.epin,
    isFetching: Boolean(shown.isFetching),
    isRevealed: (id: CardId) => revealed.includes(id),
    toggle,
    maskCodes,
    /** For `ValidateUserModal`. */
    question: {
      isVisible: question !== undefined,
      setIsVisible: () => setQuestion(undefined),
      onSuccess: () => void reveal(),
    },
  };
}
