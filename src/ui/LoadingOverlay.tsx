/*
 * Fills its parent with the theme's background colour and centres a spinner on it, with a text
 * below if one is given.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '#/ui/Text';
import { Spinner } from './Spinner';
import { font, usePalette } from './theme';

/** Covers its parent while the first data arrive or a long request runs. */
export function LoadingOverlay({
  size = 40,
  text,
  style,
}: {
  size?: number;
  text?: string;
  style?: StyleProp<ViewStyle>;
}) {
  const { background, neutral, primary } = usePalette();
  // The background stands after `style`, so a caller can change the layout but not the colour.
  return (
    <View style={[styles.layer, style, { backgroundColor: background.main }]}>
      <View style={styles.box}>
        <Spinner size={size} color={primary.main} />
        {text ? (
          <Text aria-live="polite" style={[styles.text, { color: neutral.black }]}>
            {text}
          </Text>
        ) : null}
      </View>
    </View>
  );
}

/**
 * The absolute position takes the layer out of the flow, so its siblings don't move when it comes
 * or goes, and `zIndex` lifts it above them.
 */
const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    width: '100%',
    height: '100%',
    flex: 1,
    zIndex: 1,
    justifyContent: 'center',
  },
  box: { alignItems: 'center', paddingHorizontal: 20 },
  text: { ...font(18), width: '100%', textAlign: 'center', marginTop: 10 },
});
