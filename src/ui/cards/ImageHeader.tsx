/*
 * Lays out a picture box on the left and a heading with lines of text in the remaining width. The
 * entrance animation is applied inside the box, so the white ground stands still while the image
 * moves, and the box cuts off what lies outside it.
 */
import { Animated, Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useEntrance } from '#/ui/motion';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** A picture with a title and some lines beside it. */
export function ImageHeader({
  imageUrl,
  imageStyles,
  label,
  labelFontSize = 15,
  descriptionData = [],
  descriptionFontSize = 12,
}: {
  /**
   * Without it the box stays, white and empty, and the texts keep their place.
   */
  imageUrl?: string;
  imageStyles?: StyleProp<ViewStyle>;
  label?: string;
  labelFontSize?: number;
  /**
   * One Text for each line. The index is part of the key, so two equal lines don't clash.
   */
  descriptionData?: string[];
  descriptionFontSize?: number;
}) {
  const { neutral, primary, immutable } = usePalette();
  const entrance = useEntrance({ x: -100 });
  return (
    <View style={styles.row}>
      <View style={[styles.picture, { backgroundColor: immutable.white }, imageStyles]}>
        <Animated.View style={[styles.whole, entrance]}>
          {imageUrl ? <Image source={{ uri: imageUrl }} resizeMode="contain" style={styles.whole} /> : null}
        </Animated.View>
      </View>
      <View style={styles.texts}>
        <Text
          role="heading"
          aria-level={2}
          style={[font(labelFontSize, 'semiBold'), { color: primary.main }]}
        >
          {label}
        </Text>
        {descriptionData.map((line, index) => (
          <Text
            key={`${index} ${line}`}
            style={[font(descriptionFontSize, 'medium'), { color: neutral.darkGray }]}
          >
            {line}
          </Text>
        ))}
      </View>
    </View>
  );
}

/**
 * The image and its animated wrapper fill 100% of the box, so they rely on its set height of 120.
 * `flex: 1` on the texts makes long lines wrap in the room beside the picture.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', width: '100%', alignItems: 'center', marginVertical: 10 },
  picture: {
    width: '40%',
    height: 120,
    borderRadius: 6,
    paddingHorizontal: 5,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  whole: { width: '100%', height: '100%' },
  texts: { flex: 1, justifyContent: 'center', marginStart: 15 },
});
