/*
 * Draws a row with an optional back button and a boxed title, below the part of the screen that
 * the system covers. The top padding is that inset plus 20, so an inset of 47 gives 67. Colours
 * are taken from the palette at each drawing, sizes from the fixed styles. Where the way back
 * leads is up to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { GlobalStyles } from '#/ui/GlobalStyles';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** The header of most screens: the way back and the title. */
export function StackHeader({
  title = '',
  goBack,
  backButton = true,
  barless = false,
}: {
  title?: string;
  goBack?: () => void;
  /**
   * This alone decides whether the button is drawn; leaving out `goBack` doesn't hide it.
   */
  backButton?: boolean;
  /** The title can't be seen, but keeps its place. */
  barless?: boolean;
}) {
  const t = useText();
  const { top } = useSafeAreaInsets();
  const { background, neutral, primary } = usePalette();
  // Shared by the button and the title, so that both boxes change together with the palette.
  const box = { backgroundColor: neutral.white, borderColor: neutral.borderGray };
  // A barless title is transparent instead of left out, so the row keeps its height and the button
  // its place. `aria-hidden` is needed besides, as opacity alone doesn't take the heading from
  // screen readers.
  return (
    <View style={[styles.header, { paddingTop: 20 + top, backgroundColor: background.main }]}>
      <View style={styles.row}>
        {backButton && (
          <Press aria-label={t('go_back')} onPress={goBack} style={styles.reach}>
            <View style={[styles.back, GlobalStyles.defaultBorder, box]}>
              <Glyph name="chevron-left" size={20} color={primary.main} />
            </View>
          </Press>
        )}
        <View
          aria-hidden={barless}
          style={[styles.title, GlobalStyles.defaultBorder, box, barless && styles.hidden]}
        >
          <Text
            role="heading"
            aria-level={1}
            numberOfLines={1}
            style={[styles.text, { color: neutral.darkGray }]}
          >
            {title}
          </Text>
        </View>
      </View>
    </View>
  );
}

/**
 * The sizes of `reach` depend on each other: 1 + 42 + 1 makes the 44 units, and the margin of -1
 * gives the added unit back, so the row stays 42 high. At the end, 19 of margin and 1 of padding
 * leave 20 before the title. Change one and the others must follow.
 */
const styles = StyleSheet.create({
  // Above the layer of a screen that loads: the way back stays.
  header: { width: '100%', paddingHorizontal: 20, paddingBottom: 10, zIndex: 2 },
  row: { width: '100%', flexDirection: 'row', alignItems: 'center' },
  // The finger gets 44 units where the drawing has 42.
  reach: { padding: 1, margin: -1, marginEnd: 19 },
  back: { width: 42, height: 42, alignItems: 'center', justifyContent: 'center' },
  title: {
    flex: 2,
    height: 42,
    paddingHorizontal: 10,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  hidden: { opacity: 0 },
  text: { ...font(18), flex: 1, textAlign: 'center' },
});
