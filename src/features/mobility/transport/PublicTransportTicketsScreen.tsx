/*
 * Narrows the offer step by step: a provider is picked, its tariff is loaded, and up to two levels
 * of categories filter the tickets. `Offer` holds the provider and `Tariff` the categories, so
 * changing the city also drops the categories with the component that held them. The offer is
 * handed to the history list as its header, and both scroll as one.
 */
import { useCallback, useState } from 'react';
import { useText } from '#/i18n';
import { TextAction } from '#/ui/buttons/TextAction';
import { ListIndicator } from '#/ui/ListIndicator';
import { Loaded } from '#/ui/Loaded';
import { useTicketClient } from '../ticketOperator/client';
import { CityPickBar } from './CityPickBar';
import { FavoriteTicketBar } from './FavoriteTicketBar';
import { favoriteOf, useFavorites } from './favorites';
import { Heading } from './Heading';
import { ticketDataOf, ticketsIn } from './offer';
import { usePurchaseOpening } from './opening';
import { PublicTransportHistoryList } from './PublicTransportHistoryList';
import {
  fetchProviders,
  fetchTariff,
  type Provider,
  type TransportCategory,
  type TransportTariff,
} from './requests';
import { SegmentedPicker } from './SegmentedPicker';

/** The tickets tab: what can be bought, and below it what was. */
export const PublicTransportTicketsScreen = () => <PublicTransportHistoryList above={<Offer />} />;

/**
 * A city "Gdynia" and a name "Bus" give "Gdynia · Bus"; a provider without a city shows its name
 * alone, with no stray dot.
 */
const cityOf = ({ city, name }: Provider) => [city, name].filter(Boolean).join(' · ');

function Offer() {
  const t = useText();
  const client = useTicketClient();
  const [picked, setPicked] = useState<Provider>();
  const loadProviders = useCallback(() => fetchProviders(client), [client]);
  // Changes with the provider, so each pick brings a new `load`. A null answer becomes undefined,
  // the same as no pick.
  const loadTariff = useCallback(
    async () => (picked && (await fetchTariff(client, picked.id))) ?? undefined,
    [client, picked],
  );
  return (
    <>
      <Heading
        text={t('city')}
        action={picked && <TextAction label={t('change')} onPress={() => setPicked(undefined)} />}
      />
      <Loaded load={loadProviders} waiting={<ListIndicator />}>
        {(providers) =>
          (picked ? [picked] : providers).map((provider) => (
            <CityPickBar
              key={provider.id}
              city={cityOf(provider)}
              pickedCity={picked && cityOf(picked)}
              onPress={() => setPicked(provider)}
            />
          ))
        }
      </Loaded>
      {picked && (
        <Loaded load={loadTariff} waiting={<ListIndicator />}>
          {(tariff) => <Tariff provider={picked} tariff={tariff} />}
        </Loaded>
      )}
    </>
  );
}

/** All tickets of a provider, until a category narrows them. */
function Tariff({ provider, tariff }: { provider: Provider; tariff: TransportTariff }) {
  const t = useText();
  const { favorites, add, remove } = useFavorites();
  const { buy, busyWith } = usePurchaseOpening();
  // Holds the path of picks from the outer category to the inner one, empty at first. Picking an
  // outer category replaces the whole path, so an inner pick from another category can't linger.
  const [[category, inner], setPicked] = useState<TransportCategory[]>([]);

  const { additionalProperties } = tariff;
  const categories = tariff.transportCategories ?? [];
  // The deepest pick wins. With nothing picked, the tickets of all categories are listed, which is
  // also what a tariff with a single category shows, as it gets no strip.
  const narrowest = inner ?? category;
  const tickets = ticketsIn(narrowest ? [narrowest] : categories).map((ticket) =>
    ticketDataOf({ providerId: provider.id, providerName: provider.name, additionalProperties, ticket }),
  );
  return (
    <>
      {categories.length > 1 && (
        <SegmentedPicker data={categories} picked={category} onPress={(one) => setPicked([one])} />
      )}
      {category?.categories?.length ? (
        <SegmentedPicker
          data={category.categories}
          picked={inner}
          onPress={(one) => setPicked([category, one])}
        />
      ) : null}
      {tickets.length === 0 && <ListIndicator show={false} text={t('more__nothing_found')} />}
      {tickets.map((ticket) => {
        // Undefined while the favourites are still being read, which the bar shows as an empty
        // heart.
        const isFavorited = favorites?.some(({ ticketId }) => ticketId === ticket.ticketId);
        return (
          <FavoriteTicketBar
            key={ticket.ticketId}
            ticket={ticket}
            isBusy={busyWith === ticket.ticketId}
            isFavorited={isFavorited}
            onFavoritePress={() => (isFavorited ? remove(ticket.ticketId) : add(favoriteOf(ticket)))}
            onPress={() => void buy(ticket)}
          />
        );
      })}
    </>
  );
}
