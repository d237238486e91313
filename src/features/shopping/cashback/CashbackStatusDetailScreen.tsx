/*
 * Shows one purchase from the values it is given, with no request of its own. The status appears
 * as a coloured dot and a label, both derived from the same string through `history`; date and
 * sums are turned into text before they reach their tiles. The tile with the reason of a refusal
 * is there only when a reason was given.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { polishTime } from '#/app/services/dates';
import { sumText } from '#/app/services/money';
import { useText } from '#/i18n';
import { useCard } from '#/ui/cards/useCard';
import { HELP_ROOM } from '#/ui/insets';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { statusColor, statusLabel } from './history';
import type { CashbackEvent } from './requests';

/** One purchase, and what has become of its cashback. */
export default function CashbackStatusDetailScreen({
  date,
  discount,
  status,
  amount,
  deny_reason: reason,
}: { date: string } & Pick<CashbackEvent, 'discount' | 'status' | 'amount' | 'deny_reason'>) {
  const t = useText();
  // Kept whole because `statusColor` takes the palette itself. For `waiting_merchant` it finds the
  // name yellow and reads `palette.other.yellow`; a status that its table lacks gets
  // `neutral.gray`.
  const palette = usePalette();
  const { neutral } = palette;
  return (
    <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
      <View style={styles.title}>
        <Text
          role="heading"
          aria-level={2}
          style={[font(20, 'medium'), { flexShrink: 1, color: neutral.darkGray }]}
        >
          {t('event')}
        </Text>
        <View style={[styles.dot, { backgroundColor: statusColor(status, palette) }]} />
      </View>
      <Text style={[font(14), { color: neutral.infoGray }]}>
        {t('status')}: {statusLabel(status)}
      </Text>
      <LabelValueTile label={t('date')} text={polishTime(date, 'DD-MM-YYYY')} />
      <LabelValueTile label={t('order_amount')} text={sumText(amount)} />
      <LabelValueTile label={t('comission_amount')} text={sumText(discount)} />
      {reason ? <LabelValueTile label={t('deny_reason')} text={reason} /> : null}
    </ScrollView>
  );
}

/**
 * Puts a label above a card with its value. It takes finished text only, so callers format dates
 * and sums first. The space between tiles is each tile's own top margin, so a tile that is left
 * out leaves no gap.
 */
function LabelValueTile({ label, text }: { label: string; text: string }) {
  const { neutral, primary } = usePalette();
  const card = useCard();
  return (
    <View style={styles.tile}>
      <Text style={[font(17, 'medium'), { color: primary.main }]}>{label}</Text>
      <View style={[card, { padding: 15 }]}>
        <Text style={[font(16), { color: neutral.darkGray }]}>{text}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { padding: 20, paddingBottom: HELP_ROOM },
  title: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  tile: { gap: 5, marginTop: 15 },
});
