/*
 * Draws the flat cards of the user's own lists: vouchers bought or received, and favourite offers.
 * Both exported cards reduce their record to an offer, a kind, optional dates and a press, and
 * leave the drawing to Card. The kind picks the badge from useBadges, so the two sorts of record
 * share one layout.
 */
import { Image, StyleSheet, View } from 'react-native';
import { polishTime } from '#/app/services/dates';
import { navigate } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { useCard } from '#/ui/cards/useCard';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { EDGE, EDGE_COLOR, font, usePalette } from '#/ui/theme';
import { type BoughtVoucher, NEVER_EXPIRES, type OfferOutline } from '../requests';

const DAY = 'YYYY-MM-DD';

export function BoughtVoucherCard({ data }: { data: BoughtVoucher }) {
  const t = useText();
  // The list's reader puts a substitute in place of a deleted offer, so its fields can be read
  // here without a check.
  const { id, talvek_service: offer, code_valid_to } = data;
  const gift = Boolean(data.received);
  // Pairs of label and date. The label follows the received flag, while the date follows
  // received_at and falls back on operation_at when that is null or absent.
  const dates = [
    [t(gift ? 'received_voucher' : 'bought'), polishTime(data.received_at ?? data.operation_at, DAY)],
  ];
  // Without an end date there is no second pair. Number() lets a term of 1000 match as a number or
  // as text, and then the words for no limit replace the date. A null term becomes 0 and an absent
  // one NaN, so both show the date.
  if (code_valid_to)
    dates.push([
      t('valid_to'),
      Number(offer.code_valid_months) === NEVER_EXPIRES ? t('no_limit') : polishTime(code_valid_to, DAY),
    ]);
  // The id passed on is that of the purchase, not of the offer: two purchases of one offer would
  // otherwise open the same voucher.
  return (
    <Card
      offer={offer}
      kind={gift ? 'gift' : 'bought'}
      dates={dates}
      onPress={() => navigate('Voucher', { uuid: id, type: 'see', gift })}
    />
  );
}

/** A favourite offer. */
export const VoucherOfferFlatCard = ({ data }: { data: OfferOutline }) => (
  <Card offer={data} kind="favorite" onPress={() => navigate('VoucherNew', { uuid: data.uuid })} />
);

/**
 * The keys are the kinds that Card accepts, so a new kind needs only an entry here. The labels are
 * text keys that Card translates, and "as const" keeps them and the icon names as literal types.
 */
function useBadges() {
  const { primary, neutral, other, immutable } = usePalette();
  return {
    gift: {
      label: 'gift',
      icon: 'gift',
      color: other.talvekRed,
      ground: primary.secondary,
      letters: neutral.white,
    },
    favorite: {
      label: 'favorite',
      icon: 'heart',
      color: other.talvekRed,
      ground: neutral.white,
      letters: neutral.darkGray,
    },
    bought: {
      label: 'voucher_bought',
      icon: 'cart',
      color: other.talvekPurple,
      ground: primary.main,
      letters: immutable.darkGray,
    },
  } as const;
}

function Card({
  offer,
  kind,
  dates,
  onPress,
}: {
  offer: OfferOutline;
  kind: keyof ReturnType<typeof useBadges>;
  /**
   * Pairs of label and date. Labels serve as React keys, so they must differ within a card. Left
   * out, the whole column disappears.
   */
  dates?: string[][];
  onPress: () => void;
}) {
  const t = useText();
  const card = useCard();
  const { neutral } = usePalette();
  const badge = useBadges()[kind];
  const [dark, soft] = [{ color: neutral.darkGray }, { color: neutral.infoGray }];
  // The description comes as HTML, and Text would show the markup as letters, so tags and &nbsp;
  // are cut out first: "<p>Tea set</p>" becomes "Tea set".
  return (
    <Press onPress={onPress} style={[card, styles.card]}>
      <View style={styles.picture}>
        {offer.image ? <Image aria-hidden source={{ uri: offer.image }} style={styles.picture} /> : null}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={[font(14, 'medium'), dark]}>
          {offer.title}
        </Text>
        <Text numberOfLines={1} style={[font(12), soft]}>
          {offer.description?.replace(/<[^>]*>|&nbsp;/g, '')}
        </Text>
      </View>
      {dates && (
        <View style={styles.dates}>
          {dates.map(([label, date]) => (
            <View key={label}>
              <Text style={[font(10), soft]}>{`${label}:`}</Text>
              <Text style={[font(11, 'medium'), dark]}>{date}</Text>
            </View>
          ))}
        </View>
      )}
      <View style={styles.edge}>
        <View style={[styles.badge, { backgroundColor: badge.ground }]}>
          <SvgIcon name={badge.icon} size={15} color={badge.color} />
          <Text style={[font(11, 'medium'), { color: badge.letters }]}>{t(badge.label)}</Text>
        </View>
      </View>
    </Press>
  );
}

/**
 * The badge straddles the card's upper border: it starts 12 above it and is at least 24 high, so
 * about half sticks out. The vertical margin of 12 keeps room for that part; change these numbers
 * together.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 84,
    marginVertical: 12,
    padding: 10,
  },
  picture: { width: 60, height: 50, borderRadius: 6 },
  texts: { flex: 1, minWidth: 0 },
  dates: {
    minWidth: 84,
    maxWidth: '40%',
    gap: 4,
    paddingStart: 10,
    borderStartWidth: 1,
    borderColor: EDGE_COLOR,
  },
  edge: { position: 'absolute', top: -12, start: 0, end: 0, alignItems: 'center' },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 24,
    paddingHorizontal: 12,
    borderRadius: 12,
    boxShadow: EDGE,
  },
});
