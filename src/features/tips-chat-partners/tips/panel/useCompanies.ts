/*
 * Loads the companies whenever `refresh` changes and keeps the answer together with the `refresh`
 * it belongs to. Once a list arrives, the route's wish and the shown id settle the selection, and
 * the wish is then cleared from the parameters.
 */
import { useEffect, useRef, useState } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { onLateSave } from '../lateSaves';
import { fetchCompanies, getApiToken, type TipsCompany } from '../requests';
import { companyToShow, refreshed, type Wish } from '../rules';

type Answer = TipsCompany[] | 'noPartner' | 'failed';

/** The partner's companies and the one that is selected. Every other `refresh` loads them anew; the latest wins. */
export function useCompanies(refresh: number | undefined) {
  const navigation = useNavigation<Wish>();
  // A ref, because later loads reuse the granted token and a change needs no render.
  const hasToken = useRef(false);
  const [latest, setLatest] = useState<{ refresh?: number; answer: Answer }>();
  const [selectedId, select] = useState<number>();

  useEffect(() => {
    let isWanted = true;
    const load = async (): Promise<Answer> => {
      const access = hasToken.current ? 'granted' : await getApiToken();
      hasToken.current = access === 'granted';
      // An undefined access or list becomes 'failed', while 'noPartner' passes through.
      return (access === 'granted' ? await fetchCompanies() : access) ?? 'failed';
    };
    void load().then((answer) => {
      if (!isWanted) return;
      if (Array.isArray(answer)) {
        const wish = navigation.state.params;
        select((shownId) => companyToShow(answer, wish, shownId)?.id);
        // The parameters of the next return are merged into these.
        navigation.setParams({ companyId: undefined, newCompany: undefined });
      }
      setLatest({ refresh, answer });
    });
    return () => {
      // Makes an older load's late answer go unused.
      isWanted = false;
    };
  }, [navigation, refresh]);

  useEffect(
    () => onLateSave(() => navigation.setParams(refreshed({ companyId: selectedId }))),
    [navigation, selectedId],
  );

  // With `refresh` 3 and an answer for 2, this says 'loading' until the new answer arrives.
  const companies = latest && latest.refresh === refresh ? latest.answer : ('loading' as const);
  return { companies, selectedId, select };
}
