/*
 * Draws a bought ticket as a card with its texts, its code as a square picture and, for public
 * transport, its status and a button to renew it. The status hook renders the card again when the
 * ticket runs out, so the status text and the strength of the code change together without a
 * reload. The code comes as base64 of an SVG or a PNG, and the inner component chooses how to draw
 * it.
 */
import { useMemo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { polishTime } from '#/app/services/dates';
import { useText } from '#/i18n';
import { SvgImage } from '#/platform/drawing/SvgImage';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { useCard } from '#/ui/cards/useCard';
import { PAPER } from '#/ui/codes/modules';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import type { BoughtTicket } from './requests';
import { StatusText } from './StatusText';
import { scalableSvg } from './scalableSvg';
import { TICKET_STATUSES, useTicketStatus } from './status';

interface TicketCardItem {
  type: 'public_transport' | 'parking';
  ticket: BoughtTicket;
}

/** One bought ticket. Its code is faint while it isn't valid. */
export function TicketCard({
  item: { type, ticket },
  isRedirectLoading = false,
  onPress,
  onRenewPress,
}: {
  item: TicketCardItem;
  isRedirectLoading?: boolean;
  /**
   * Without it the content stands in a plain view, so the card doesn't react to a press.
   */
  onPress?: () => void;
  /**
   * Reaches the renew button, which a parking ticket doesn't have.
   */
  onRenewPress?: () => void;
}) {
  const t = useText();
  const { neutral } = usePalette();
  const card = useCard();
  const status = useTicketStatus(ticket);

  const isTransport = type === 'public_transport';
  // A null end becomes 0 in the status check, so such a ticket counts as `INACTIVE` there; this
  // keeps its code at full strength. Both comparisons are strict: a ticket that lacks either field
  // is not endless.
  const isEndless = ticket.not_validated === 0 && ticket.valid_to_timestamp === null;
  const text = { color: neutral.darkGray, textAlign: 'center' } as const;
  const content = (
    <>
      <Text style={[font(16, 'semiBold'), text]}>{isTransport ? t('public_transport') : 'Parking'}</Text>
      {ticket.name ? <Text style={[font(14), text]}>{ticket.name}</Text> : null}
      {ticket.description ? <Text style={[font(14, 'medium'), text]}>{ticket.description}</Text> : null}
      {isTransport && <StatusText status={status} size={14} />}
      {ticket.created_at ? (
        <Text style={[font(12), text]}>
          {t('purchase_date')} {polishTime(ticket.created_at, 'YYYY-MM-DD HH:mm:ss')}
        </Text>
      ) : null}
      {ticket.qr_code ? (
        <Code
          base64={ticket.qr_code}
          isSvg={ticket.is_qr_svg}
          isValid={status === TICKET_STATUSES.ACTIVE || isEndless}
        />
      ) : null}
    </>
  );
  return (
    <View style={[card, styles.card]}>
      {onPress ? (
        <Press onPress={onPress} style={styles.content}>
          {content}
        </Press>
      ) : (
        <View style={styles.content}>{content}</View>
      )}
      {isTransport && (
        <ButtonNext
          inverted
          label={t('renew')}
          isLoading={isRedirectLoading}
          onPress={onRenewPress}
          style={styles.renew}
          textStyle={font(16, 'semiBold')}
        />
      )}
    </View>
  );
}

function Code({ base64, isSvg, isValid }: { base64: string; isSvg?: boolean; isValid: boolean }) {
  const t = useText();
  // Used for width and height alike, so the code stays square: a frame 400 wide gives a side of
  // 300.
  const side = useFrameSize().width * 0.75;
  // Stays undefined for a PNG, and also for an SVG that can't be read. In that second case neither
  // picture below is drawn and the empty box remains.
  const svg = useMemo(() => (isSvg ? scalableSvg(base64) : undefined), [base64, isSvg]);
  return (
    <View
      accessible
      role="img"
      aria-label={t('more__qr_code')}
      style={[styles.code, { width: side, height: side, opacity: isValid ? 1 : 0.2 }]}
    >
      {svg ? <SvgImage base64={svg} /> : null}
      {!isSvg && <Image source={{ uri: `data:image/png;base64,${base64}` }} style={styles.png} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginVertical: 8, borderRadius: 16 },
  content: { alignItems: 'center', gap: 2, padding: 12 },
  code: { marginTop: 8, borderRadius: 8, overflow: 'hidden', backgroundColor: PAPER },
  png: { width: '100%', height: '100%' },
  renew: { width: 'auto', height: 44, marginTop: 0, marginBottom: 14, marginHorizontal: 14 },
});
