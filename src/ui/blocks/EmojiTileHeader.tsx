/*
 * Lays out a header with a picture on the left and three lines of text on the right. An icon takes
 * precedence over an emoji when both are given. The picture is hidden from screen readers in the
 * emoji case, where the name beside it carries the meaning.
 */
import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { type AnyIconName, SvgIcon } from '#/ui/artwork/SvgIcon';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** A large emoji or icon beside a name, a date and whether it still runs. */
export function EmojiTileHeader({
  icon,
  emoji,
  label,
  date,
  isActive,
}: {
  icon?: AnyIconName;
  emoji?: string;
  label?: string;
  date?: string;
  /**
   * Left out, it counts as false and the line reads as inactive.
   */
  isActive?: boolean;
}) {
  const t = useText();
  const { neutral, primary } = usePalette();
  // A third of the frame, so 130 in a frame of 390. The row is fixed at 160 high, which the square
  // tile would exceed in frames wider than 480.
  const tile = useFrameSize().width / 3;
  const small = [font(12), { color: neutral.darkGray }];
  return (
    <View style={styles.row}>
      {icon ? (
        <View style={[styles.tile, { width: tile, height: tile, backgroundColor: neutral.white }]}>
          <SvgIcon name={icon} size="100%" color={neutral.darkGray} />
        </View>
      ) : (
        <View aria-hidden style={styles.emoji}>
          <Text style={{ fontSize: 100, lineHeight: 130 }}>{emoji}</Text>
        </View>
      )}
      <View style={{ flex: 1 }}>
        <Text numberOfLines={1} style={[font(15, 'semiBold'), { color: primary.main }]}>
          {label}
        </Text>
        <Text style={small}>{date}</Text>
        <Text style={small}>{t(isActive ? 'active' : 'inactive')}</Text>
      </View>
    </View>
  );
}

/**
 * The emoji column keeps its 40% and full height even without an emoji, so the text stays in
 * place.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 15, width: '100%', height: 160 },
  tile: { borderRadius: 6 },
  emoji: { width: '40%', height: 160, alignItems: 'center', justifyContent: 'center' },
});
