import { useFocus } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import { useLatestFive } from './requests';

/** The five latest operations, asked for anew whenever the screen comes to the front or something has happened. */
export function useLatestOperations() {
  const hidden = useScreenProps((props) => props.showHiddenOperations);
  const list = useLatestFive(hidden);
  const balances = useScreenProps(({ availableResources }) => JSON.stringify(availableResources.resources));
  const unread = useScreenProps((props) => props.unread);
  useFocus(list.reload, [balances, unread]);
  return list;
}

export type LatestOperations = ReturnType<typeof useLatestOperations>;
