/*
 * Draws the row that the panel's lists share. The texts are built once as `corners` and then set
 * in a pressable or in a plain view, depending on whether there is an `onPress`.
 */
import { type ReactNode } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';
import { useCard } from '#/ui/cards/useCard';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { getStatusLabel } from './panel';

/**
 * `styles.card` comes after the result of `useCard` in the array, so it wins where both set the
 * same property.
 */
function RowCard({ children }: { children: ReactNode }) {
  return <View style={[useCard(), styles.card]}>{children}</View>;
}

/** A card with a text in each corner. Without `onPress` it can only be read. */
export function LoanByLinkListRow({
  leftTop,
  leftBottom,
  rightTop,
  rightBottom,
  statusColor,
  onPress,
  children,
}: {
  leftTop: string;
  /**
   * A status of an order or a text the caller has already worked out; both go through
   * `getStatusLabel` with the orders prefix.
   */
  leftBottom?: string;
  rightTop?: string;
  rightBottom?: string;
  /**
   * Colours only the lower left text; without it the palette's `amount.request` is used.
   */
  statusColor?: ColorValue;
  onPress?: () => void;
  /** A control of its own at the row's end. */
  children?: ReactNode;
}) {
  const { neutral, amount } = usePalette();
  const plain = [font(14), { color: neutral.darkGray }];
  // The `!!` turns an empty string into `false`. The string itself would become a child of the
  // View, where React Native wants text only inside a Text.
  const corners = (
    <>
      <View style={styles.start}>
        <Text numberOfLines={1} style={plain}>
          {leftTop}
        </Text>
        {!!leftBottom && (
          <Text numberOfLines={1} style={[font(14, 'medium'), { color: statusColor ?? amount.request }]}>
            {getStatusLabel('loan_by_link__statuses__orders__', leftBottom)}
          </Text>
        )}
      </View>
      <View style={styles.end}>
        {!!rightTop && <Text style={[plain, font(14, 'semiBold')]}>{rightTop}</Text>}
        {!!rightBottom && <Text style={plain}>{rightBottom}</Text>}
      </View>
    </>
  );
  // `children` is placed beside the pressable, not in it, so a press on that control does not also
  // set off the row's `onPress`.
  return (
    <RowCard>
      {onPress ? (
        <Press onPress={onPress} style={styles.corners}>
          {corners}
        </Press>
      ) : (
        <View style={styles.corners}>{corners}</View>
      )}
      {children}
    </RowCard>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', minHeight: 75, marginBottom: 8, paddingHorizontal: 14 },
  corners: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: 10 },
  start: { flex: 1, gap: 4 },
  end: { alignItems: 'flex-end', gap: 4 },
});
