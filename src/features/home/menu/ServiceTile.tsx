/*
 * Draws one pressable tile of the services menu from what its parent passes in, and keeps no
 * state.
 */
import { StyleSheet, View } from 'react-native';
import { type IconName, SvgIcon } from '#/ui/artwork/SvgIcon';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { fittingSize, font, type ThemePalette, usePalette } from '#/ui/theme';

/** A service in the menu: its icon on a soft ground, and its name in up to two lines. */
export function ServiceTile({
  icon,
  label,
  color,
  width,
  onPress,
  onPressIn,
}: {
  icon: IconName;
  label: string;
  color: keyof ThemePalette['other'];
  /**
   * Worked out by the menu from the frame: 360 wide with three in a row gives (360 - 40 - 20) / 3
   * = 100, which leaves the label 92.
   */
  width: number;
  onPress: () => void;
  /**
   * Comes before onPress, when the finger goes down; the menu uses that head start to preload the
   * route.
   */
  onPressIn: () => void;
}) {
  // The ground adds 33 to the section's colour as hexadecimal opacity, 51 of 255 or a fifth, so
  // these palette colours must be written with six digits.
  const { neutral, other } = usePalette();
  return (
    <Press
      onPress={onPress}
      onPressIn={onPressIn}
      style={[styles.tile, { width, backgroundColor: neutral.white, borderColor: neutral.light }]}
    >
      <SvgIcon
        name={icon}
        size={48}
        color={neutral.darkGray}
        style={[styles.ground, { backgroundColor: `${other[color]}33` }]}
      />
      <View style={styles.words}>
        <Text
          numberOfLines={2}
          style={[
            font(fittingSize(label, 12, width - 8), 'medium'),
            { textAlign: 'center', color: neutral.darkGray },
          ]}
        >
          {label}
        </Text>
      </View>
    </Press>
  );
}

/**
 * The minimum height of the words keeps a tile with a short name as high as its neighbours.
 */
const styles = StyleSheet.create({
  tile: { alignItems: 'center', paddingTop: 12, paddingBottom: 8, borderRadius: 16, borderWidth: 1 },
  ground: { padding: 11, borderRadius: 24 },
  words: { maxWidth: '100%', minHeight: 34, marginTop: 6, paddingHorizontal: 1, justifyContent: 'center' },
});
