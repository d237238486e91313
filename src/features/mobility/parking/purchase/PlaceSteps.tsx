/*
 * Lets the user pick a city and then one of its zones, both handed to `onPick`. The cities arrive
 * with their tariffs and zones, so the zone step makes no request of its own.
 */
import { useCallback } from 'react';
import { recordAction } from '#/app/services/userActions';
import { SelectableList } from '#/ui/forms/SelectableList';
import { ListIndicator } from '#/ui/ListIndicator';
import { Loaded } from '#/ui/Loaded';
import { useTicketClient } from '../../ticketOperator/client';
import { fetchCities } from '../requests';
import { offeredZones } from '../tickets';
import type { StepProps } from './purchase';

const NO_ZONES = 'Brak dostępnych stref parkingowych';

/**
 * Each row spreads the location's fields for the list and carries the whole city beside them, so a
 * press hands on the tariff too without a lookup.
 */
export function ParkingCityStep({ state, onPick }: StepProps) {
  const client = useTicketClient();
  // Stays the same function while the client does, so `Loaded` is not given a new loader on each
  // render.
  const load = useCallback(() => fetchCities(client), [client]);
  return (
    <Loaded load={load} waiting={<ListIndicator />}>
      {(cities) => (
        <SelectableList
          data={cities.map((city) => ({ ...city.city.locations, iconName: 'mapMarker', city }))}
          currentSelect={state.city?.city.locations.name}
          listEmptyText={NO_ZONES}
          onPress={({ city }) => onPick({ city })}
        />
      )}
    </Loaded>
  );
}

export function ParkingZoneStep({ state: { city, zone }, onPick }: StepProps) {
  return (
    <SelectableList
      label="Dostepne strefy parkowania"
      data={city ? offeredZones(city) : []}
      currentSelect={zone?.name}
      listEmptyText={city ? NO_ZONES : 'Wybierz miasto'}
      onPress={(picked) => {
        // Recorded first, since `onPick` moves on to another step.
        recordAction('PARKING', 'SubareaClick');
        onPick({ zone: picked });
      }}
    />
  );
}
