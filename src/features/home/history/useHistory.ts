import { useEffect, useRef, useState } from 'react';
import { clock } from '#/app/services/clock';
import { dayText } from '#/app/services/dates';
import { useScreenProps } from '#/app/services/screenProps';
import { loadTotals, type Totals, useFoundOperations } from './requests';
import { type Filters, firstPeriod, NO_FILTERS, type Search } from './search';

/**
 * The operations that a search finds, and the totals of its period. Filters wait until something loads the list:
 * their own button, another phrase or a pull.
 */
export function useHistory(phrase: string) {
  const hidden = useScreenProps((props) => props.showHiddenOperations);
  const today = dayText(new Date(clock.now()));
  const [filters, setFilters] = useState<Filters>(() => ({ ...firstPeriod(today), ...NO_FILTERS }));
  const [search, setSearch] = useState<Search>({ ...filters, phrase });
  // A list that stays open past midnight goes on to the new day, unless the user has chosen another period.
  const [openedOn, setOpenedOn] = useState(today);
  if (openedOn !== today) {
    const { dateFrom, dateTo } = firstPeriod(openedOn);
    const follow = <Kept extends Filters>(kept: Kept): Kept =>
      kept.dateFrom === dateFrom && kept.dateTo === dateTo ? { ...kept, ...firstPeriod(today) } : kept;
    setOpenedOn(today);
    setFilters(follow);
    setSearch(follow);
  }
  if (search.phrase !== phrase) setSearch({ ...filters, phrase });

  const list = useFoundOperations(search, hidden);
  const load = (wanted = filters) => {
    setFilters(wanted);
    const next = { ...wanted, phrase };
    if (JSON.stringify(next) === JSON.stringify(search)) list.reload();
    else setSearch(next);
  };

  return { filters, setFilters, load, list, totals: useTotals(search, list.isLoading || list.isReloading) };
}

/** They are asked for whenever the list is, or money has moved. Those of another period are never shown. */
function useTotals({ dateFrom, dateTo }: Search, isListLoading: boolean): Totals | undefined {
  const [known, setKnown] = useState<Record<string, Totals>>({});
  const balances = useScreenProps(({ availableResources }) => JSON.stringify(availableResources.resources));
  const askedAt = useRef(balances);
  useEffect(() => {
    if (!isListLoading && askedAt.current === balances) return;
    askedAt.current = balances;
    void loadTotals({ dateFrom, dateTo }).then((totals) => {
      if (totals) setKnown((all) => ({ ...all, [dateFrom + dateTo]: totals }));
    });
  }, [dateFrom, dateTo, isListLoading, balances]);
  return known[dateFrom + dateTo];
}

export type History = ReturnType<typeof useHistory>;
