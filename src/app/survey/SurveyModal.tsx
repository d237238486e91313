import { useEffect, useState } from 'react';
import { later } from '../later';
import { clock, DAY } from '../services/clock';
import { usePaying } from '../services/paying';
import { useScreenProps } from '../services/screenProps';
import { settingsStorage } from '../services/storage';

const SurveySheet = later(() => import('./SurveySheet'));

const PAUSE = 30 * DAY;
const SHOWN_AT = 'surveyShownAt';

/** Tells whether the user may be asked again, and remembers that they were. */
async function takeTurn(): Promise<boolean> {
  const last = Number((await settingsStorage.read(SHOWN_AT)) ?? 0);
  if (clock.now() - last < PAUSE) return false;
  void settingsStorage.keep(SHOWN_AT, clock.now());
  return true;
}

/** Asks for an opinion after a transfer, once the user has left its last screen, at most once in 30 days. */
export function SurveyModal() {
  const origin = useScreenProps((props) => props.surveyOrigin);
  const setSurveyOrigin = useScreenProps((props) => props.setSurveyOrigin);
  const isPaying = usePaying(({ holders }) => holders > 0);
  const [isOpen, setIsOpen] = useState(false);
  /** What the sheet asks about; it keeps that while it closes. */
  const [asked, setAsked] = useState('');

  const isDue = origin !== null && !isPaying;
  useEffect(() => {
    if (!isDue) return;
    let isWanted = true;
    void takeTurn().then((isOurTurn) => {
      if (!isWanted) return;
      if (isOurTurn) {
        setAsked(origin);
        setIsOpen(true);
      } else setSurveyOrigin(null);
    });
    return () => {
      isWanted = false;
    };
  }, [isDue, origin, setSurveyOrigin]);

  const close = () => {
    setIsOpen(false);
    setSurveyOrigin(null);
  };
  return asked ? <SurveySheet origin={asked} isVisible={isOpen} close={close} /> : null;
}
