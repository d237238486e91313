/*
 * Shows what has been chosen before the purchase: city, zone and plate, then the state of the
 * quote, the zone's limits and the total at the bottom. It requests nothing itself. The choices
 * and the quote come in as props, and `retry` is handed on to the failure block. The ticket in the
 * quote supplies the validity text, the duration and the fee, while its total is copied into local
 * state and outlives it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { localTime } from '#/app/services/dates';
import type { Money } from '#/app/services/money';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { PriceSumUp } from '#/ui/blocks/PriceSumUp';
import { TextAction } from '#/ui/buttons/TextAction';
import { useCard } from '#/ui/cards/useCard';
import { LoadFailure } from '#/ui/LoadFailure';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Spinner } from '#/ui/Spinner';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, usePalette } from '#/ui/theme';
import type { Quote } from '../../driving/useQuote';
import { optionalHundredthsText } from '../../price';
import { type CalculatedTicket, type ParkingSubarea, totalOf } from '../requests';
import { ParkingTicketTile } from './ParkingTicketTile';
import type { ParkingPurchaseState } from './purchase';

/**
 * One label with its text. The first label of a row is the React key of that row, and each label
 * is the key of its cell, so labels must differ within a row and between the starts of rows.
 */
type Fact = [label: string, description: string];

/**
 * Gives four rows whatever the zone, and the divider test `row < 3` below counts on that. An
 * all-day zone swaps its two opening facts for a single one within the same row. With no zone
 * chosen the empty default lets each field fall back to its own text, and the fee reads "…" until
 * there is a ticket.
 */
const limitsOf = (zone: Partial<ParkingSubarea> = {}, ticket?: CalculatedTicket): Fact[][] => [
  [
    ['Minimalna cena', optionalHundredthsText(zone.minimumPrice)],
    ['Maksymalna cena', optionalHundredthsText(zone.maximumPrice)],
  ],
  [
    ['Minimalny czas', zone.minimumDuration ? `${zone.minimumDuration} min` : 'Brak'],
    ['Maksymalny czas', String(zone.maximumDuration || 'Brak')],
  ],
  zone.allDay
    ? [['Strefa całodobowa', 'Tak']]
    : [
        ['Otwarcie strefy', zone.startTime || 'Brak'],
        ['Zamknięcie strefy', zone.endTime || 'Brak'],
      ],
  [['Prowizja', ticket ? optionalHundredthsText(ticket.fee) : '…']],
];

/**
 * Gives a falsy value when either moment is missing, which the step takes as no tile to draw. The
 * day is written for the start only: a ticket from 14:00 to 14:30 ends in "14:00 do 14:30".
 */
const validityOf = ({ validFrom, validTo }: CalculatedTicket) =>
  validFrom &&
  validTo &&
  `Ważny: ${localTime(validFrom, 'YYYY.MM.DD - HH:mm')} do ${localTime(validTo, 'HH:mm')}`;

/** The choices, the ticket that the operator makes of them, and its price. */
export function ParkingSummaryStep({
  state: { userPlate, city, zone },
  quote: { ticket, refusal, isLoading, isUnanswered, retry },
}: {
  state: ParkingPurchaseState;
  /**
   * A refusal is shown as text in the ticket box, whereas `isUnanswered` brings up the separate
   * failure block with its retry.
   */
  quote: Quote<CalculatedTicket>;
}) {
  const { neutral, primary, immutable, amount } = usePalette();
  // Later entries win when React Native flattens nested style arrays, so `styles.card` goes over
  // the shared card look, and each box can add its own styles after both.
  const card = [useCard(), styles.card];
  const heading = [font(14, 'semiBold'), { color: neutral.darkGray }];
  const [isOpen, setIsOpen] = useState(true);
  // The last price stays in its line while another one is calculated.
  const [price, setPrice] = useState<Money | null>(0);
  // Setting state during render makes React render again at once, before the children. The
  // comparison ends this: on the second pass the stored price equals the total. Without a ticket
  // nothing is set, so the old price stays.
  if (ticket && totalOf(ticket) !== price) setPrice(totalOf(ticket));
  // A text here takes precedence over a refusal in the box below, and also proves to TypeScript
  // that `ticket` exists where its duration is read. When it is empty, the box appears only for
  // loading or a refusal.
  const validity = ticket && validityOf(ticket);

  return (
    <>
      <View style={card}>
        <Text style={heading}>Dane informacyjne:</Text>
        <View style={styles.beside}>
          <View style={[styles.marker, { backgroundColor: primary.main }]}>
            <SvgIcon name="mapMarker" size={20} color={immutable.white} />
          </View>
          <View style={styles.fill}>
            <BulletDescriptionRow
              facts={[
                ['Miejscowość', city?.city.locations.name ?? 'Wybierz miasto'],
                ['Strefa', zone?.name ?? 'Wybierz strefę'],
              ]}
            />
            <BulletDescriptionRow facts={[['Numer rejestracyjny', userPlate.value]]} />
          </View>
        </View>
      </View>

      {isUnanswered && <LoadFailure mayBeOffline onRetry={retry} />}
      {(validity || isLoading || refusal) && (
        <View style={[card, styles.beside, styles.ticket]}>
          {isLoading && <Spinner size={20} color={primary.main} />}
          {validity ? (
            <ParkingTicketTile
              label={validity}
              ticketDuration={`${ticket.duration} min`}
              ticketPrice={price}
            />
          ) : (
            <Text style={[font(13), styles.fill, { color: refusal ? amount.out : neutral.darkGray }]}>
              {refusal ?? 'Trwa kalkulacja biletu...'}
            </Text>
          )}
        </View>
      )}

      <View style={[card, styles.limits]}>
        <Text style={heading}>Dodatkowe informacje</Text>
        {isOpen &&
          limitsOf(zone, ticket).map((facts, row) => (
            <BulletDescriptionRow key={facts[0][0]} facts={facts} hasDivider={row < 3} />
          ))}
        <TextAction
          label={isOpen ? 'Zwiń' : 'Rozwiń'}
          aria-expanded={isOpen}
          onPress={() => setIsOpen(!isOpen)}
        />
      </View>
      <PriceSumUp price={price} />
    </>
  );
}

/**
 * Facts share the width of the row equally, as each cell has `flex: 1`. The bullet is hidden from
 * screen readers, which would otherwise read it out before each description.
 */
function BulletDescriptionRow({ facts, hasDivider }: { facts: Fact[]; hasDivider?: boolean }) {
  const { neutral, primary } = usePalette();
  // Two facts side by side need smaller type on a narrow frame: a width of 360 gives size 11, and
  // 370 already gives 13.
  const size = useFrameSize().width < 370 ? 11 : 13;
  return (
    <View style={[styles.facts, hasDivider && styles.divided]}>
      {facts.map(([label, description]) => (
        <View key={label} style={styles.fill}>
          <Text style={[font(size, 'semiBold'), { color: neutral.darkGray }]}>{label}</Text>
          <Text style={[font(size), { color: neutral.darkGray }]}>
            <Text aria-hidden style={{ color: primary.main }}>
              {'● '}
            </Text>
            {description}
          </Text>
        </View>
      ))}
    </View>
  );
}

/**
 * `marker` is a circle because its radius, 17, is half of its side. The minimum height of `ticket`
 * holds the box at 68 or more when it has only a line of text in it.
 */
const styles = StyleSheet.create({
  card: { marginBottom: 10, padding: 12, borderRadius: 12 },
  ticket: { minHeight: 68 },
  limits: { paddingBottom: 0 },
  beside: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  fill: { flex: 1 },
  marker: { width: 34, height: 34, borderRadius: 17, alignItems: 'center', justifyContent: 'center' },
  facts: { flexDirection: 'row', gap: 8, paddingVertical: 4 },
  divided: { borderBottomWidth: 1, borderColor: EDGE_COLOR },
});
