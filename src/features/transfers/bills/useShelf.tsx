import { useState } from 'react';
import { type PagedListOptions, usePagedList } from '#/app/services/pagedList';
import { useScreenProps } from '#/app/services/screenProps';
import { useAfterPause } from '#/app/services/useAfterPause';
import { VerifyAccountModal } from '#/ui/sheets/VerifyAccountModal';
import { type Move, move, type Shelf, shelfPages } from './requests';

interface Row {
  id: number;
}

/** A list whose rows can be moved out of it. */
export function useMovable<Kept extends Row>(pages: PagedListOptions<Kept>) {
  const list = usePagedList(pages);
  const moveOut = async (where: Move, ids: number[]) => {
    if (await move(pages.client.name as Shelf, where, ids))
      list.change((row) => (ids.includes(row.id) ? undefined : row));
  };
  return { ...list, moveOut };
}

/** The user types on before a search begins. */
const PAUSE = 1_000;

const NOTHING: never[] = [];

/** One tab of the inbox. A user whom the service refuses has nothing in it, and `refusal` tells them why. */
export function useShelf<Kept extends Row>(shelf: Shelf, phrase: string) {
  const searched = useAfterPause(phrase, PAUSE);
  const found = useMovable<Kept>(shelfPages(shelf, searched));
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
