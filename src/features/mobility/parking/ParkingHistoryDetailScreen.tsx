/*
 * Shows one parking ticket from the history, with its plate, zone, times, price and status, and
 * offers to buy it again. The ticket comes in whole as `item`, so nothing is loaded here. Renewing
 * is left to `useRenewal`, which also tells the button when to show that it is busy.
 */
import { useState } from 'react';
import { clock } from '#/app/services/clock';
import { localTime } from '#/app/services/dates';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { InfoSumUp } from '#/ui/cards/InfoSumUp';
import { FormPage } from '#/ui/forms/FormPage';
import { usePalette } from '#/ui/theme';
import { hundredthsText } from '../price';
import type { ParkingHistoryTicket } from './requests';
import { isActive, plateOf } from './tickets';
import { useRenewal } from './useRenewal';

/**
 * Finer than the minutes shown for a running ticket.
 */
const TO_THE_SECOND = 'YYYY-MM-DD HH:mm:ss';

export default function ParkingHistoryDetailScreen({ item }: { item: ParkingHistoryTicket }) {
  const { amount } = usePalette();
  const { isRenewing, onRenewParkingPress } = useRenewal();
  // Judged once, at opening, by the app's clock. A ticket that ends while the screen is open goes
  // on being shown as active until it is opened anew; a plain call here would tie the status to
  // whichever render came last.
  const [wasActive] = useState(() => isActive(item, clock.now()));
  // The times and the price belong to the ticket's last operation. Without one, all three are
  // `undefined` instead of the destructuring throwing.
  const { valid_from, valid_to, price } = item.last_mobilet_parking_ticket_operation ?? {};
  return (
    <FormPage>
      <InfoSumUp
        label="Informacje o bilecie"
        infoData={[
          { label: 'Identyfikator biletu', description: String(item.id) },
          { label: 'Rejestracja', description: plateOf(item)?.value ?? 'Brak' },
          { label: 'Strefa', description: item.description },
          { label: 'Data zakupu biletu', description: localTime(valid_from, TO_THE_SECOND) },
          { label: 'Data ważności biletu', description: localTime(valid_to, TO_THE_SECOND) },
        ]}
        sumUpData={[
          { label: 'Kwota', description: hundredthsText(price) },
          wasActive
            ? { label: 'Status', description: 'Aktywny', statusColor: amount.in }
            : { label: 'Status', description: 'Nieaktywny', statusColor: amount.out },
        ]}
      />
      <ButtonNext
        inverted
        label="Ponów"
        isLoading={isRenewing}
        onPress={() => void onRenewParkingPress(item)}
      />
    </FormPage>
  );
}
