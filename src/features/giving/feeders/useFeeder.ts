/*
 * Loads animal and info together and publishes them as one `feeder`, so a screen never sees one
 * without the other. Opening, news and `retry` all run the same `load`, and a running number
 * decides which answer still counts.
 */
import { useRef, useState } from 'react';
import { clock } from '#/app/services/clock';
import { useNavigation } from '#/app/services/navigation';
import { tellEnd, toast } from '#/app/services/notices';
import { useNews } from '#/app/services/useNews';
import { useOpening } from '#/app/services/useOpening';
import { type Animal, changeGroup, type FeederInfo, fetchAnimal, fetchFeederInfo } from './requests';

const TEXTS = {
  create: {
    done: 'Udało się stworzyć grupę',
    refused: 'Nie udało się stworzyć grupy. Spróbuj ponownie później',
  },
  leave: {
    done: 'Udało się opuścić grupę',
    refused: 'Nie udało się opuścić grupy. Spróbuj ponownie później',
  },
};

const TOAST_DELAY = 500;

/**
 * The user's animal, bowls and group, read whenever the screen comes to the front: purchases and links change them
 * meanwhile. Who has no animal is led to choose one. After a failure the last answer stays.
 */
export function useFeeder() {
  const navigation = useNavigation();
  const [feeder, setFeeder] = useState<{ animal: Animal; info: FeederInfo }>();
  const [isLoading, setIsLoading] = useState(true);
  // Raised by each load and each change of group; a ref, because raising it must not render.
  const latest = useRef(0);

  const load = async (): Promise<boolean> => {
    const turn = ++latest.current;
    const [animal, info] = await Promise.all([fetchAnimal(), fetchFeederInfo()]);
    // Overtaken: touching state here could put older data over newer or end a wait that belongs to
    // a later request.
    if (turn !== latest.current) return true;
    // Null means that none is chosen. Undefined means a failed request and falls through, which
    // ends the waiting but keeps the old feeder.
    if (animal === null) {
      if (navigation.isFocused()) navigation.navigate('AnimalFeedersChoice');
      return true;
    }
    if (animal && info) setFeeder({ animal, info });
    setIsLoading(false);
    return Boolean(animal && info);
  };
  useOpening(() => void load());
  useNews(load, 'others');

  const retry = () => {
    setIsLoading(true);
    void load();
  };

  const change = async (wanted: keyof typeof TEXTS) => {
    // Makes any load under way stale, so it can't bring back the group as it was before the
    // change.
    latest.current++;
    setIsLoading(true);
    const outcome = await changeGroup(wanted);
    if (outcome.kind === 'done' || outcome.kind === 'refused') {
      const text = TEXTS[wanted][outcome.kind];
      clock.after(TOAST_DELAY, () => toast(text, 'long'));
    } else tellEnd(outcome);
  };

  return { feeder, isLoading, retry, changeGroup: change };
}
