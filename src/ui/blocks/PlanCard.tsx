/*
 * Stacks a plan's badge, its monthly price, the caller's `children` and its benefits into one
 * card. Benefits come in groups: a group becomes a block, parted from the one before by a line,
 * and an entry becomes a row with the label first and the description in what is left. Nothing is
 * kept in state: the card is drawn from its props, the palette and the shared card style.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { useCard } from '#/ui/cards/useCard';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, useIsDark, usePalette } from '#/ui/theme';
import { PlanBadge } from './PlanBadge';

/**
 * Labels serve as React keys, so they must differ within a group; the groups are keyed by
 * position. Only `''` widens a label to the whole line: with `description` left out it keeps
 * `labelShare`, 50% by default, and the rest stays blank.
 */
export interface BenefitGroup {
  /** With the empty description a label takes the whole line. */
  data: { label: string; description?: string }[];
}

/** A plan: what it costs, what can be done with it, and what it gives. */
export function PlanCard({
  label,
  isActive,
  price,
  currency,
  groups,
  labelShare = 50,
  children,
}: {
  label: string;
  isActive: boolean;
  /**
   * When it is empty the currency is left out too, so that it doesn't stand alone.
   */
  price: string;
  currency: string;
  groups: BenefitGroup[];
  /** How much of a line a benefit's label takes, in per cent. */
  labelShare?: number;
  children: ReactNode;
}) {
  const t = useText();
  const { neutral, primary } = usePalette();
  const card = useCard();
  const text = { color: neutral.darkGray };
  // Small yellow letters can't be read on white.
  const accent = { color: useIsDark() ? primary.main : neutral.darkGray };
  return (
    <View
      role="group"
      aria-label={label}
      aria-current={isActive}
      style={[card, styles.card, isActive && { borderWidth: 2, borderColor: primary.main }]}
    >
      <PlanBadge label={label} style={styles.badge} />
      <Text style={[font(14), styles.centered, text]}>{t('tariff__monthly_fee')}</Text>
      <Text style={[font(35, 'semiBold'), styles.centered, { color: primary.main }]}>
        {price}
        {!!price && <Text style={{ fontSize: 16 }}> {currency}</Text>}
      </Text>
      {children}
      <View style={styles.divider}>
        <View style={styles.line} />
        <Text style={[styles.pill, text]}>{t('benefits')}</Text>
        <View style={styles.line} />
      </View>
      {groups?.map((group, at) => (
        <View key={at} style={at > 0 && styles.nextGroup}>
          {group.data?.map((benefit) => (
            <View key={benefit.label} style={styles.row}>
              <Text
                style={[
                  font(14, 'semiBold'),
                  { width: `${benefit.description === '' ? 100 : labelShare}%` },
                  text,
                ]}
              >
                {benefit.label}
              </Text>
              {!!benefit.description && (
                <Text style={[font(14), styles.description, accent]}>{benefit.description}</Text>
              )}
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

/**
 * The badge is 25 high and is pulled up by 13, about half of it, to sit across the card's top
 * edge; the margin of 30 above the card keeps room for that. In a row `flex: 1` gives the
 * description the width the label leaves, and long text wraps there.
 */
const styles = StyleSheet.create({
  card: { marginTop: 30, paddingHorizontal: 20, paddingBottom: 15, borderRadius: 30 },
  badge: { alignSelf: 'center', marginTop: -13, marginBottom: 15 },
  centered: { textAlign: 'center' },
  divider: { flexDirection: 'row', alignItems: 'center', marginVertical: 10 },
  line: { flex: 1, height: 1, backgroundColor: EDGE_COLOR },
  pill: {
    ...font(14, 'medium'),
    paddingHorizontal: 20,
    paddingVertical: 4,
    borderWidth: 1,
    borderColor: EDGE_COLOR,
    borderRadius: 15,
  },
  nextGroup: { borderTopWidth: 1, borderColor: EDGE_COLOR },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 10 },
  description: { flex: 1, paddingStart: 20 },
});
