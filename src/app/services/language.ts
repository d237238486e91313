import { currentLocale, languages, setLanguage } from '#/i18n';
import { DEFAULT_LANGUAGE } from '#/i18n/language';
import { phoneLanguage } from '#/platform/device/locale';
import { tellChange } from './changes';
import { clock } from './clock';
import { Country } from './country';
import { showFailure } from './notices';
import { screenProps } from './screenProps';
import { settingsStorage } from './storage';

/** Browsers fetch the texts, and one lost request must not leave a whole visit without them. */
const PAUSES = [300, 1_000, 3_000];

/** Shows the app in the language chosen earlier, else in the phone's. Never raises. */
export async function checkLanguage(): Promise<void> {
  const chosen = await settingsStorage.read<string>('lang');
  const isKnown = chosen !== undefined && languages.includes(chosen);
  const language = isKnown ? chosen : phoneLanguage();
  for (const pause of PAUSES) {
    try {
      return await setLanguage(language);
    } catch {
      await new Promise<void>((resolve) => clock.after(pause, resolve));
    }
  }
  await setLanguage(DEFAULT_LANGUAGE).catch(() => {});
}

/** Shows the app in a language of ours, now and after the next start. */
export async function chooseLanguage(code: string): Promise<void> {
  try {
    await setLanguage(code);
  } catch {
    showFailure();
    return;
  }
  // Its texts took so long that another language was chosen meanwhile.
  if (currentLocale() !== code) return;
  screenProps().setState({ locale: code });
  // What the operator has written comes anew too.
  tellChange();
  await settingsStorage.keep('lang', code);
  // Their names are kept as the operator sent them.
  await Country.loadAll();
}
