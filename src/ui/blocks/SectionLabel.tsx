import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { Press } from '#/ui/Press';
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
  onPress?: () => void;
}) {
  const t = useText();
  const { neutral, primary } = usePalette();
  return (
    <View style={styles.row}>
      <Text role="heading" style={[font(16, 'medium'), { flex: 1 }, labelStyle, { color: neutral.darkGray }]}>
        {label}
      </Text>
      {onPress && (
        <Press
          role="link"
          aria-label={`${t('more')}: ${label}`}
          onPress={() => onPress()}
          style={styles.link}
        >
          <Text style={[font(12), { color: primary.main }]}>{t('more')}</Text>
          <Glyph name="chevron-right" size={14} color={primary.main} />
        </Press>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', width: '100%', minHeight: 44 },
  link: { flexDirection: 'row', alignItems: 'center', minHeight: 44, minWidth: 44, paddingStart: 10 },
});
