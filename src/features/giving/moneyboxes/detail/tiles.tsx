/*
 * Builds the cards of the moneybox page on one shared `Tile`, which gives the card look and an
 * optional heading. The other components fill it with amounts, a text or a few payments, and hold
 * no state of their own.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { TextAction } from '#/ui/buttons/TextAction';
import { useCard } from '#/ui/cards/useCard';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import type { MoneyboxOperation } from '../requests';
import { MoneyboxDonorRow } from './MoneyboxDonorRow';

/**
 * A label becomes a heading of level 2 for screen readers; without one the children stand alone.
 */
export function Tile({ label, children }: { label?: string; children: ReactNode }) {
  const { neutral } = usePalette();
  return (
    <View style={[useCard(), styles.tile]}>
      {!!label && (
        <Text role="heading" aria-level={2} style={[font(16), styles.label, { color: neutral.darkGray }]}>
          {label}
        </Text>
      )}
      {children}
    </View>
  );
}

/** A row without an amount is left out. */
export function AmountsTile({ rows }: { rows: [label: string, amount: string][] }) {
  const { darkGray: color } = usePalette().neutral;
  // The amount is turned into a boolean first, because an empty string left as a child of a view
  // would be text outside `Text`, which React Native rejects. Labels serve as keys, so they must
  // differ within one tile.
  return (
    <Tile>
      {rows.map(
        ([label, amount]) =>
          !!amount && (
            <View key={label} style={styles.row}>
              <Text style={[font(16), { flex: 1, color }]}>{label}</Text>
              <Text numberOfLines={1} style={[font(16, 'medium'), { maxWidth: '70%', color }]}>
                {amount}
              </Text>
            </View>
          ),
      )}
    </Tile>
  );
}

export function DescriptionTile({ label, description }: { label: string; description: string }) {
  const { neutral } = usePalette();
  return (
    <Tile label={label}>
      <Text style={[font(16, 'medium'), styles.description, { color: neutral.darkGray }]}>{description}</Text>
    </Tile>
  );
}

/**
 * Also the threshold for the link: three payments show three rows and no link, four show three
 * rows and the link.
 */
const SHOWN_PAYMENTS = 3;

/** The first payments, and the way to the others. */
export function MoneyboxPaymentsCard({
  data,
  onShowMore,
}: {
  /**
   * Taken in the order given, with no sorting here, so the caller's order decides which payments
   * are seen.
   */
  data: MoneyboxOperation[];
  onShowMore: () => void;
}) {
  const t = useText();
  return (
    <Tile label={t('fundraising__payments')}>
      {data.slice(0, SHOWN_PAYMENTS).map((payment) => (
        <MoneyboxDonorRow key={payment.id} payment={payment} />
      ))}
      {data.length > SHOWN_PAYMENTS && (
        <TextAction label={t('more')} fontSize={14} onPress={onShowMore} style={styles.more} />
      )}
    </Tile>
  );
}

const styles = StyleSheet.create({
  tile: { marginBottom: 10, paddingHorizontal: 15, paddingVertical: 10 },
  label: { marginVertical: 5 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 35 },
  description: { marginStart: 10, marginBottom: 5 },
  more: { alignSelf: 'center' },
});
