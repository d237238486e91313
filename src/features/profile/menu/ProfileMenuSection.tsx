/*
 * Lays out one titled group of menu tiles and turns a press on a tile into navigation to that
 * tile's route. The tile size follows the frame width, and the tiles wrap into centred rows. They
 * share a single animated opacity, so the group fades as one while its title stays as it is.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { useEntrance } from '#/ui/motion';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, fittingSize, font, usePalette } from '#/ui/theme';
import type { ProfileMenuItem } from './sections';

/** A title over tiles that each open a screen. */
export function ProfileMenuSection({ label, data = [] }: { label: string; data?: ProfileMenuItem[] }) {
  const t = useText();
  const { neutral, irregular } = usePalette();
  const { navigate } = useNavigation();
  // A quarter of the width, but at least 100. A frame of 600 gives four tiles of 150; a frame of
  // 360 gives 100, so three fit in a row and the fourth wraps.
  const side = Math.max(useFrameSize().width, 400) / 4;
  const { opacity } = useEntrance({}, 1_000);
  return (
    <View style={styles.section}>
      <Text role="heading" aria-level={2} style={[styles.title, { color: neutral.darkGray }]}>
        {label}
      </Text>
      <Animated.View style={[styles.tiles, { opacity }]}>
        {data.map(({ label: key, iconName, navigateTo }) => (
          <Press
            key={navigateTo}
            onPress={() => navigate(navigateTo)}
            style={[styles.tile, { width: side, minHeight: side }]}
          >
            <View style={[styles.badge, { backgroundColor: irregular.profileSectionColor }]}>
              <SvgIcon name={iconName} size={22} color={irregular.primaryToWhiteColor} />
            </View>
            <Text
              numberOfLines={2}
              style={[font(fittingSize(t(key), 12, side)), styles.name, { color: neutral.darkGray }]}
            >
              {t(key)}
            </Text>
          </Press>
        ))}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: 10 },
  title: { ...font(16, 'medium'), paddingBottom: 5 },
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    borderTopWidth: 1,
    borderColor: EDGE_COLOR,
  },
  tile: { alignItems: 'center', gap: 6, paddingTop: 14, paddingHorizontal: 2 },
  badge: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  name: { textAlign: 'center' },
});
