import { isDarkMode, watchDarkMode } from '#/platform/device/darkMode';
import { screenProps, type ThemeName } from './services/screenProps';
import { settingsStorage } from './services/storage';

/** The user's choice wins; without one the app follows the phone and stores nothing. */
async function applyTheme(isDark: boolean): Promise<void> {
  const chosen = await settingsStorage.read<ThemeName>('theme');
  const isKnown = chosen === 'dark' || chosen === 'default';
  screenProps().changeTheme(isKnown ? chosen : isDark ? 'dark' : 'default', isKnown);
}

export function followTheme(): () => void {
  void applyTheme(isDarkMode());
  return watchDarkMode((isDark) => void applyTheme(isDark));
}
