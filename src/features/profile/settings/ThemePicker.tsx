/*
 * Shows the current theme in a settings row and lets the user pick another from a floating panel
 * of dots. The parent owns both the chosen value and the panel's visibility: the row and a request
 * to close only call setIsVisible, and a dot only calls onPress. So a choice does not close the
 * panel by itself; the parent has to do that.
 */
import { StyleSheet, View } from 'react-native';
import type { ThemeName } from '#/app/services/screenProps';
import { type TextKey, useText } from '#/i18n';
import { Floating } from '#/ui/layer/Floating';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { SettingRow } from './SettingRow';

export interface ThemeChoice {
  value: ThemeName;
  color: string;
  label: TextKey;
}

/** The row that shows the theme as a dot, and the choice of dots that it opens. */
export function ThemePicker({
  data = [],
  value = 'default',
  isVisible,
  setIsVisible,
  onPress,
}: {
  data?: ThemeChoice[];
  value?: ThemeName;
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  onPress: (value: ThemeName) => void;
}) {
  const t = useText();
  const { neutral, primary, other } = usePalette();
  // Without a match, as with the default empty data, this is undefined: the row's dot then has no
  // fill, and its label is read out alone.
  const current = data.find((theme) => theme.value === value);
  // Passing undefined as borderColor gives the default gray, which the choices below rely on: only
  // the current theme passes a colour of its own. A radius as large as the side makes the square a
  // circle.
  const dot = (size: number, backgroundColor: string | undefined, borderColor = other.darkGray) => (
    <View
      style={{ width: size, height: size, borderRadius: size, borderWidth: 2, backgroundColor, borderColor }}
    />
  );
  return (
    <>
      <SettingRow label={t('themes')} chosen={current && t(current.label)} onPress={() => setIsVisible(true)}>
        {dot(30, current?.color)}
      </SettingRow>
      <Floating isVisible={isVisible} onRequestClose={() => setIsVisible(false)} label={t('themes')}>
        <View style={[styles.box, { backgroundColor: neutral.white }]}>
          {data.map((theme) => (
            <Press
              key={theme.value}
              aria-current={theme === current}
              onPress={() => onPress(theme.value)}
              style={styles.choice}
            >
              {dot(50, theme.color, theme === current ? primary.main : undefined)}
              <Text style={[font(14), { color: neutral.darkGray }]}>{t(theme.label)}</Text>
            </Press>
          ))}
        </View>
      </Floating>
    </>
  );
}

const styles = StyleSheet.create({
  box: { alignSelf: 'center', flexDirection: 'row', gap: 20, padding: 24, borderRadius: 16 },
  choice: { minWidth: 70, alignItems: 'center', gap: 8 },
});
