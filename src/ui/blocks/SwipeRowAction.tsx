import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Glyph, type GlyphName } from '#/ui/artwork/Glyph';
import { Press } from '#/ui/Press';
import { Spinner } from '#/ui/Spinner';
import { Text } from '#/ui/Text';
import { fittingSize, font, usePalette } from '#/ui/theme';

/** The action behind a row that was slid aside. */
export function SwipeRowAction({
  rightIcon,
  rightLabel = '',
  onPress,
  isDisabled = false,
  isLoading = false,
  description,
  color,
  barStyles,
}: {
  rightIcon?: GlyphName;
  rightLabel?: string;
  onPress?: () => void;
  isDisabled?: boolean;
  isLoading?: boolean;
  /** Tells screen readers which row it belongs to. */
  description?: object;
  /** In place of the accent colour. */
  color?: string;
  /** Of the whole strip. */
  barStyles?: StyleProp<ViewStyle>;
}) {
  const { primary, immutable } = usePalette();
  const isOff = isDisabled || isLoading;
  return (
    <View style={[styles.strip, barStyles]}>
      <Press
        {...description}
        aria-label={rightLabel}
        aria-busy={isLoading}
        disabled={isOff}
        onPress={() => onPress?.()}
        style={[styles.block, { backgroundColor: isOff ? '#B0B0B0' : (color ?? primary.main) }]}
      >
        {isLoading ? (
          <Spinner size={20} color={immutable.white} />
        ) : (
          <Face icon={rightIcon} label={rightLabel} color={immutable.white} />
        )}
      </Press>
    </View>
  );
}

/** Of the block, on a small phone. */
const NARROWEST = 44;

/** Icon and label. They aren't drawn again when a row gets another record: all rows of a list have the same. */
const Face = memo(({ icon, label, color }: { icon?: GlyphName; label: string; color: string }) => (
  <>
    {icon && <Glyph name={icon} size={18} color={color} />}
    <Text numberOfLines={2} style={[font(fittingSize(label, 10, NARROWEST)), styles.label, { color }]}>
      {label}
    </Text>
  </>
));

const styles = StyleSheet.create({
  strip: { width: '100%', height: 70, alignItems: 'flex-end', justifyContent: 'center', paddingEnd: 10 },
  label: { lineHeight: 12, textAlign: 'center' },
  block: { width: '14%', height: '70%', borderRadius: 6, alignItems: 'center', justifyContent: 'center' },
});
