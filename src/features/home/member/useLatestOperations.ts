import { useEffect, useEffectEvent } from 'react';
import { useScreenProps } from '#/app/services/screenProps';
import { useLatestFive } from './requests';

/** The five latest operations, asked for anew also when the balance or a message tells that something has happened. */
export function useLatestOperations() {
  const hidden = useScreenProps((props) => props.showHiddenOperations);
  const list = useLatestFive(hidden);
  const newsAsOf = useScreenProps((props) => props.newsAsOf);
  const look = useEffectEvent(() => {
    // What was asked for before the list came tells of nothing that it lacks.
    if (!list.isLoading && !list.isReloading && newsAsOf > list.updatedAt) list.expire();
  });
  useEffect(() => look(), [newsAsOf]);
  return list;
}

export type LatestOperations = ReturnType<typeof useLatestOperations>;
