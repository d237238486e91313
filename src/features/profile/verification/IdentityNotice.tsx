/*
 * Lays out a notice as a scrolling page with a picture and texts, above a foot that holds the
 * button. It keeps no state: what happens on a press, and whether the button is loading, comes
 * from the caller.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { type TextKey, useText } from '#/i18n';
import { type IconName, SvgIcon } from '#/ui/artwork/SvgIcon';
import { ButtonNext, type ButtonNextProps } from '#/ui/buttons/ButtonNext';
import { FIXED_FOOT } from '#/ui/insets';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** The page before the wizard and the one after it: a picture, what happens, and the one way on. */
export function IdentityNotice({
  picture,
  heading,
  content,
  button,
}: {
  picture: IconName;
  heading: TextKey;
  content: TextKey;
  /**
   * Its label comes already translated, while heading and content are keys translated here. The
   * props are spread after inverted, so a caller can override that too.
   */
  button: ButtonNextProps;
}) {
  const t = useText();
  const { neutral } = usePalette();
  // Shared by the content and the working hours, which stand on every notice.
  const note = [font(14), styles.text, { color: neutral.infoGray }];
  return (
    <>
      <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
        <SvgIcon name={picture} size="70%" />
        <Text
          role="heading"
          aria-level={2}
          style={[font(18, 'semiBold'), styles.text, { color: neutral.darkGray }]}
        >
          {t(heading)}
        </Text>
        <Text style={note}>{t(content)}</Text>
        <Text style={note}>{t('identify__work_hours')}</Text>
      </ScrollView>
      <View style={FIXED_FOOT}>
        <ButtonNext inverted {...button} />
      </View>
    </>
  );
}

/**
 * With flexGrow the content fills the screen and is centred when short, yet can still grow and
 * scroll when long.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 20 },
  text: { textAlign: 'center' },
});
