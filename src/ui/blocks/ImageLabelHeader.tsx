/*
 * Splits a row in two halves, a picture of 120 on the left and the page name as a level 2 heading
 * on the right. The heading's font size is worked out from the text and the width of the frame.
 */
import { StyleSheet, View } from 'react-native';
import { type AnyIconName, SvgIcon } from '#/ui/artwork/SvgIcon';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Text } from '#/ui/Text';
import { fittingSize, font, usePalette } from '#/ui/theme';

/** A picture beside the name of the page. */
export function ImageLabelHeader({
  imageName = 'shoppingBags',
  label = 'None',
}: {
  imageName?: AnyIconName;
  /**
   * The default replaces undefined only; an empty string leaves the heading blank.
   */
  label?: string;
}) {
  const { neutral, primary } = usePalette();
  const { width } = useFrameSize();
  // The room for the label is half the frame less 24, so 171 in a frame of 390, and 24 is also the
  // size asked for. Names that still don't fit are cut after two lines.
  return (
    <View style={styles.row}>
      <View style={styles.half}>
        <SvgIcon name={imageName} size={120} color={primary.main} />
      </View>
      <Text
        role="heading"
        aria-level={2}
        numberOfLines={2}
        style={[
          font(fittingSize(label, 24, width / 2 - 24), 'semiBold'),
          { width: '50%', color: neutral.darkGray },
        ]}
      >
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', width: '100%', height: 120 },
  half: { width: '50%', alignItems: 'center' },
});
