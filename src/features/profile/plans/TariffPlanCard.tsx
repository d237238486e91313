import { StyleSheet, Text, View } from 'react-native';
import { useText } from '#/i18n';
import { PlanBadge } from '#/ui/blocks/PlanBadge';
import { FundsCheckButton } from '#/ui/buttons/FundsCheckButton';
import { useCard } from '#/ui/cards/useCard';
import { EDGE_COLOR, font, useIsDark, usePalette } from '#/ui/theme';
import type { Benefit } from './plan';

/** One plan: what it costs, what it gives, and the button that chooses it unless it is the user's own. */
export function TariffPlanCard({
  label = 'Plan premium',
  isActive = false,
  monthlyPrice = '',
  currency = '',
  data,
  isLoading,
  onPlanConfirmPress,
}: {
  label?: string;
  isActive?: boolean;
  monthlyPrice?: string;
  currency?: string;
  /** Groups of benefits. */
  data: { data: Benefit[] }[];
  isLoading?: boolean;
  onPlanConfirmPress: () => void;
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
        {monthlyPrice}
        <Text style={{ fontSize: 16 }}> {currency}</Text>
      </Text>
      {!isActive && (
        <FundsCheckButton
          buttonLabel={t('activate')}
          productPrice={monthlyPrice}
          routeBack="ProfileTariff"
          isLoading={isLoading}
          onPress={onPlanConfirmPress}
        />
      )}
      <View style={styles.divider}>
        <View style={styles.line} />
        <Text style={[styles.pill, text]}>{t('benefits')}</Text>
        <View style={styles.line} />
      </View>
      {data.map((group, at) => (
        <View key={at} style={at > 0 && styles.nextGroup}>
          {group.data.map((benefit) => (
            <View key={benefit.label} style={styles.row}>
              <Text style={[font(14, 'semiBold'), styles.half, text]}>{benefit.label}</Text>
              <Text style={[font(14), styles.half, styles.description, accent]}>{benefit.description}</Text>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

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
  half: { width: '50%' },
  description: { paddingStart: 20 },
});
