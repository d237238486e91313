/*
 * Fills the place of a list with a lock, a heading and the given lines, and adds a link to the
 * settings where the platform offers a way to open them.
 */
import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { openSettings } from '#/platform/outside/openSettings';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** Tells what can't be done without a permission, and leads to where it can be given. */
export function NoPermissionInfo({ lines }: { lines: string[] }) {
  // The lines below serve as their own React keys, so no two of them may be equal. `openSettings`
  // is tested as a value, since it can be absent; then the link isn't drawn at all.
  const t = useText();
  const { neutral } = usePalette();
  return (
    <View style={styles.column}>
      <SvgIcon name="lock" size={48} color={neutral.gray} />
      <Text role="heading" aria-level={2} style={[font(20, 'semiBold'), { color: neutral.darkGray }]}>
        {t('no_permission')}
      </Text>
      {lines.map((line) => (
        <Text key={line} style={[font(14), styles.line, { color: neutral.infoGray }]}>
          {line}
        </Text>
      ))}
      {openSettings && <LinkButton label={t('go_to_settings')} onPress={openSettings} />}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 8, padding: 30 },
  line: { textAlign: 'center' },
});
