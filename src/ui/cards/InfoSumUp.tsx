/*
 * Builds a block from up to three parts: a heading, rows with an optional description under each
 * title, and rows with a name on the left and a value on the right. A part without data draws
 * nothing, its divider included. The text styles and the divider are made once for each render and
 * shared between the parts.
 */
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { capitals } from '#/i18n';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** A summary: information in rows, then labels with their values at the end of the line. */
export function InfoSumUp({
  label,
  infoData = [],
  sumUpData = [],
  wrapperStyle,
}: {
  label?: string;
  /**
   * A row without a description shows its title alone.
   */
  infoData?: { label: string; description?: string }[];
  /** A row with `statusColor` shows its value in capitals and in that colour. */
  sumUpData?: { label: string; description?: string; statusColor?: ColorValue }[];
  wrapperStyle?: StyleProp<ViewStyle>;
}) {
  const { neutral, primary } = usePalette();
  // One element drawn in up to two places, which works because it holds no state.
  const divider = <View style={[styles.divider, { backgroundColor: neutral.lightGray }]} />;
  const title = [font(15, 'semiBold'), { color: neutral.darkGray }];
  const text = [font(15), { color: neutral.darkGray }];
  // The check is `length > 0` because a bare 0 would itself be rendered, and React Native allows
  // no number outside a Text. A row with 'paid' and a `statusColor` shows PAID, semi-bold in that
  // colour; with a colour but no description, `capitals` isn't called and the value stays empty.
  return (
    <View style={[styles.block, wrapperStyle]}>
      {label ? (
        <>
          <Text role="heading" aria-level={2} style={[font(15), { color: primary.main }]}>
            {label}
          </Text>
          {divider}
        </>
      ) : null}
      {infoData.map((row, index) => (
        <View key={`${index} ${row.label}`} style={styles.info}>
          <Text style={title}>{row.label}</Text>
          {row.description ? <Text style={[text, styles.description]}>{row.description}</Text> : null}
        </View>
      ))}
      {sumUpData.length > 0 && divider}
      {sumUpData.map(({ label: name, description, statusColor }, index) => (
        <View key={`${index} ${name}`} style={styles.sum}>
          <Text style={[title, styles.name]}>{name}</Text>
          <Text style={[text, styles.value, statusColor && [font(15, 'semiBold'), { color: statusColor }]]}>
            {statusColor && description ? capitals(description) : description}
          </Text>
        </View>
      ))}
    </View>
  );
}

/**
 * A long name wraps at 60% of the row at most, and the value takes the rest, aligned to the right,
 * with at least 12 between them.
 */
const styles = StyleSheet.create({
  block: { width: '100%', padding: 10 },
  divider: { width: '100%', height: 1, marginVertical: 10 },
  info: { width: '100%', paddingHorizontal: 10, paddingBottom: 10 },
  description: { paddingStart: 10 },
  sum: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 20,
    paddingBottom: 10,
  },
  name: { flexShrink: 1, maxWidth: '60%' },
  value: { flex: 1, textAlign: 'right' },
});
