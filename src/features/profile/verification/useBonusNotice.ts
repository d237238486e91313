import { useEffect, useRef, useState } from 'react';
import { askForBonus } from './requests';

/** Asks once, as soon as there is a PESEL to ask about, whether verifying brings a bonus. Gives the sheet that says no. */
export function useBonusNotice(pesel: string | undefined) {
  const wasPeselChecked = useRef(false);
  const [content, setContent] = useState<string>();
  const [isVisible, setIsVisible] = useState(false);
  useEffect(() => {
    if (!pesel || wasPeselChecked.current) return;
    wasPeselChecked.current = true;
    void askForBonus(pesel).then((refusal) => {
      setContent(refusal?.content);
      setIsVisible(!!refusal);
    });
  }, [pesel]);
  return { content, isVisible, setIsVisible };
}
