import { useState } from 'react';
import { useFocus } from '#/app/services/navigation';
import { type PagedListOptions, usePagedList } from '#/app/services/pagedList';
import { useScreenProps } from '#/app/services/screenProps';
import { useAfterPause } from '#/app/services/useAfterPause';
import { VerifyAccountModal } from '#/ui/sheets/VerifyAccountModal';
import { type Move, move, type Shelf, shelfPages } from './requests';

interface Row {
  id: number;
}

/** A list whose rows can be moved out of it. It is brought up to date in front, and with a new `refresh`. */
export function useMovable<Kept extends Row>(pages: PagedListOptions<Kept>, refresh?: unknown) {
  const list = usePagedList(pages);
  useFocus(() => {
    if (!list.isLoading) list.reload();
  }, [refresh]);
  const moveOut = async (where: Move, ids: number[]) => {
    if (!(await move(pages.client.name as Shelf, where, ids))) return;
    list.change((row) => (ids.includes(row.id) ? undefined : row));
    list.reload();
  };
  return { ...list, moveOut };
}

export interface Search {
  phrase: string;
  /** Another value after something was added. */
  refresh?: unknown;
}

/** The user types on before a search begins. */
const PAUSE = 1_000;

const NOTHING: never[] = [];

/** One tab of the inbox. A user whom the service refuses has nothing in it, and `refusal` tells him why. */
export function useShelf<Kept extends Row>(shelf: Shelf, { phrase, refresh }: Search) {
  const searched = useAfterPause(phrase, PAUSE);
  const found = useMovable<Kept>(shelfPages(shelf, searched), refresh);
  const status = useScreenProps((props) => props.status);
  const [isTold, setIsTold] = useState(false);

  const isRefused = found.failedStatus === 400;
  const list =
    phrase === searched
      ? { ...found, isFailed: found.isFailed && !isRefused }
      : { ...found, rows: NOTHING, isLoading: true, isFailed: false };
  const refusal = (
    <VerifyAccountModal
      isVisible={isRefused && !isTold && status !== '' && status !== 'verified'}
      setIsVisible={() => setIsTold(true)}
      userStatus={status}
    />
  );
  return { list, refusal };
}
