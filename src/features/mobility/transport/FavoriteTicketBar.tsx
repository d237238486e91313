/*
 * Turns a ticket on offer into a `TicketBar`, adding its full name, whether it must be validated,
 * and an optional heart. The offer and the favourites pass `onPress` and `onFavoritePress`; the
 * purchase screen passes neither, and gets a still picture of the ticket.
 */
import { useId } from 'react';
import { LikeButton } from '#/ui/blocks/LikeButton';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { fullTicketName, needsValidation, type TicketData } from './offer';
import { TicketBar } from './TicketBar';

/** A kind of ticket that is on offer. */
export function FavoriteTicketBar({
  ticket,
  isFavorited = false,
  onFavoritePress,
  ...bar
}: {
  ticket: TicketData;
  isFavorited?: boolean;
  /** Without it there is no heart. */
  onFavoritePress?: () => void;
  onPress?: () => void;
  isBusy?: boolean;
}) {
  const { neutral, other } = usePalette();
  // Links the heart to the ticket's name through `aria-describedby`, so that a screen reader can
  // tell apart the hearts of a list.
  const name = useId();
  return (
    <TicketBar
      {...bar}
      provider={ticket.carrierName}
      price={ticket.ticketPrice}
      priceAt="bottom"
      beside={
        onFavoritePress && (
          <LikeButton
            iconSize={28}
            iconColor={other.pink}
            isLiked={isFavorited}
            description={{ 'aria-describedby': name }}
            onPress={onFavoritePress}
          />
        )
      }
    >
      <Text id={name} style={[font(15, 'medium'), { color: neutral.darkGray }]}>
        {fullTicketName(ticket.ticketName)}
      </Text>
      <Text style={[font(11), { color: neutral.infoGray }]}>
        {needsValidation(ticket.additionalProperties)
          ? 'Bilet ważny po skasowaniu'
          : 'Bilet ważny od momentu kupna'}
      </Text>
    </TicketBar>
  );
}
