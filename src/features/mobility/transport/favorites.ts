import { useState } from 'react';
import { useFocus } from '#/app/services/navigation';
import { settingsStorage } from '#/app/services/storage';
import type { TicketData } from './offer';
import type { Id } from './requests';

const KEY = 'mobiletFavoriteTickets';

type FavoriteTicket = Omit<TicketData, 'carrierId' | 'carrierName'> & {
  providerId: Id;
  providerName: string;
};

export const favoriteOf = ({ carrierId, carrierName, ...ticket }: TicketData): FavoriteTicket => ({
  ...ticket,
  providerId: carrierId,
  providerName: carrierName,
});

export const ticketDataOfFavorite = ({
  providerId,
  providerName,
  ...ticket
}: FavoriteTicket): TicketData => ({
  ...ticket,
  carrierId: providerId,
  carrierName: providerName,
});

/** Each change waits for the one before: two quick presses would else both start from the old list. */
let turn: Promise<unknown> = Promise.resolve();

/** The stored favourites, after the change if there is one. */
function stored(change?: (favorites: FavoriteTicket[]) => FavoriteTicket[]): Promise<FavoriteTicket[]> {
  const result = turn.then(async () => {
    const read = await settingsStorage.read(KEY);
    const favorites = Array.isArray(read) ? read.filter(Boolean) : [];
    if (!change) return favorites;
    const changed = change(favorites);
    await settingsStorage.keep(KEY, changed);
    return changed;
  });
  turn = result;
  return result;
}

const without = (favorites: FavoriteTicket[], id: Id) => favorites.filter(({ ticketId }) => ticketId !== id);

/** The favourite kinds of ticket, read whenever the page comes to the front; nothing before that. */
export function useFavorites() {
  const [favorites, setFavorites] = useState<FavoriteTicket[]>();
  const reload = () => void stored().then(setFavorites);
  useFocus(reload);
  return {
    favorites,
    reload,
    add: (favorite: FavoriteTicket) =>
      void stored((all) => [...without(all, favorite.ticketId), favorite]).then(setFavorites),
    remove: (ticketId: Id) => void stored((all) => without(all, ticketId)).then(setFavorites),
  };
}
