import { type Animated, Pressable, StyleSheet } from 'react-native';
import { useText } from '#/i18n';
import { DarkBlur } from '#/platform/drawing/DarkBlur';

/**
 * The dark blur behind a sheet; a press on it asks the owner to close. The keyboard has Escape for that, so
 * only screen readers and fingers find it.
 */
export function BlurBackdrop({
  onPress = () => {},
  opacity,
}: {
  onPress?: (isVisible: false) => void;
  opacity?: Animated.Value;
}) {
  const t = useText();
  return (
    <Pressable
      role="button"
      aria-label={t('close')}
      tabIndex={-1}
      onPress={() => onPress(false)}
      style={StyleSheet.absoluteFill}
    >
      <DarkBlur opacity={opacity} />
    </Pressable>
  );
}
