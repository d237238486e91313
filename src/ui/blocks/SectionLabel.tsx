/*
 * Lays out a heading that takes the free width of its row, followed by a link when there is a
 * handler for it.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { useText } from '#/i18n';
import { TextAction } from '#/ui/buttons/TextAction';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** The heading of a section, with a link to all of it. */
export function SectionLabel({
  label,
  labelStyle,
  onPress,
}: {
  label?: string;
  /** All but its colour. */
  labelStyle?: StyleProp<TextStyle>;
  /**
   * Without it no link is drawn. The link's spoken name joins the word for "more" with `label`, so
   * that the links of several sections can be told apart.
   */
  onPress?: () => void;
}) {
  const t = useText();
  const { neutral } = usePalette();
  return (
    <View style={styles.row}>
      <Text
        role="heading"
        aria-level={2}
        style={[font(16, 'medium'), { flex: 1 }, labelStyle, { color: neutral.darkGray }]}
      >
        {label}
      </Text>
      {onPress && (
        <TextAction
          role="link"
          label={t('more')}
          aria-label={`${t('more')}: ${label}`}
          icon="chevron-right"
          onPress={() => onPress()}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', width: '100%', minHeight: 44 },
});
