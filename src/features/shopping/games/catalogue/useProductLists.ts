import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { clock } from '#/app/services/clock';
import { usePagedList } from '#/app/services/pagedList';
import { type GameProductGroup, GROUPS_A_PAGE, groupList, searchList } from '../requests';

const TYPING_PAUSE = 1_000;
const FILTER_PAUSE = 500;

export interface Wishes {
  phrase: string;
  /** As a part of a query. A change alone loads nothing. */
  filters: string;
  /** Grows each time the user has applied the filters. */
  filterEvents: number;
}

const hasProducts = ({ data }: GameProductGroup) => Boolean(data?.data?.length);

/** The groups and the result of the search. Each keeps the filters that it was asked with, for all of its pages. */
export function useProductLists({ phrase, filters, filterEvents }: Wishes) {
  const [groupFilters, setGroupFilters] = useState(filters);
  const [search, setSearch] = useState({ phrase: '', filters });
  const groups = usePagedList(groupList(groupFilters));
  const found = usePagedList({ ...searchList(search.phrase, search.filters), enabled: search.phrase !== '' });

  /** Loads the list that is shown, with the wishes of now. */
  const reload = () => {
    if (!phrase) return filters === groupFilters ? groups.reload() : setGroupFilters(filters);
    if (phrase === search.phrase && filters === search.filters) found.reload();
    else setSearch({ phrase, filters });
  };

  const afterTyping = useEffectEvent(() => setSearch({ phrase, filters }));
  useEffect(() => {
    if (phrase !== search.phrase) return clock.after(TYPING_PAUSE, () => afterTyping());
  }, [phrase, search.phrase]);

  const afterFiltering = useEffectEvent(reload);
  useEffect(() => {
    if (filterEvents > 0) return clock.after(FILTER_PAUSE, () => afterFiltering());
  }, [filterEvents]);

  // A page of empty groups adds nothing that could be scrolled to its end.
  const shownGroups = useMemo(() => groups.rows.filter(hasProducts), [groups.rows]);
  const isSkipping =
    groups.hasMore && !groups.isFailed && !groups.rows.slice(-GROUPS_A_PAGE).some(hasProducts);
  const skip = useEffectEvent(groups.loadMore);
  useEffect(() => {
    if (isSkipping) skip();
  }, [isSkipping, groups.rows, groups.isReloading]);

  const isBlank = shownGroups.length === 0;
  return {
    groupFilters,
    groups: {
      ...groups,
      rows: shownGroups,
      isLoading: groups.isLoading || (isBlank && isSkipping),
      isLoadingMore: groups.isLoadingMore && !isBlank,
      isMoreFailed: groups.isMoreFailed && !isBlank,
      reload,
    },
    found: { ...found, isLoading: found.isLoading || phrase !== search.phrase, reload },
  };
}
