/*
 * Puts a small bubble with a count over the corner of a round button. The bubble takes no touches,
 * so a press on it reaches the button, and it is hidden from screen readers because the button's
 * label already holds the full count.
 */
import { StyleSheet, View } from 'react-native';
import type { IconName } from '#/ui/artwork/SvgIcon';
import { RoundIconButton } from '#/ui/buttons/RoundIconButton';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** More than this doesn't fit into the bubble. */
const MOST = 99;

/** A round button with a count of what is new. */
export function BadgeIconButton({
  name,
  amount,
  label,
  onPress,
}: {
  name: IconName;
  amount?: number | string;
  /** What a screen reader calls it. */
  label: string;
  onPress: () => void;
}) {
  const { other, immutable } = usePalette();
  // A text such as '7' becomes 7; a missing amount or one that is no number becomes 0, which shows
  // no bubble.
  const count = Number(amount) || 0;
  return (
    <View>
      <RoundIconButton aria-label={count ? `${label}: ${count}` : label} svgName={name} onPress={onPress} />
      {count !== 0 && (
        <View pointerEvents="none" aria-hidden style={[styles.bubble, { backgroundColor: other.pink }]}>
          <Text style={[font(10, 'semiBold'), { color: immutable.white }]}>
            {count > MOST ? `${MOST}+` : count}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: {
    position: 'absolute',
    top: -2,
    end: -2,
    minWidth: 18,
    height: 18,
    paddingHorizontal: 3,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
