import { languages, setLanguage } from '#/i18n';
import { phoneLanguage } from '#/platform/locale';
import { showFailure } from './notices';
import { screenProps } from './screenProps';
import { settingsStorage } from './storage';

/** Shows the app in the language chosen earlier, else in the phone's. Never raises. */
export async function checkLanguage(): Promise<void> {
  const chosen = await settingsStorage.read<string>('lang');
  const isKnown = chosen !== undefined && languages.includes(chosen);
  await setLanguage(isKnown ? chosen : phoneLanguage()).catch(() => {});
}

/** Shows the app in a language of ours, now and after the next start. */
export async function chooseLanguage(code: string): Promise<void> {
  try {
    await setLanguage(code);
  } catch {
    showFailure();
    return;
  }
  screenProps().setState({ locale: code });
  await settingsStorage.keep('lang', code);
}
