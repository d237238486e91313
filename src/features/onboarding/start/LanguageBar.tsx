/*
 * Shows the current language with its flag and opens LanguageModal at a press. Whether the modal
 * is open is the only state kept here; the language itself is read anew from currentLocale at each
 * render. A screen that holds texts of its own in state passes onChange to renew them, as the
 * choice of the country does.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { currentLocale, useText } from '#/i18n';
import { useInsets } from '#/ui/insets';
import { LanguageModal } from '#/ui/language/LanguageModal';
import { languageRows } from '#/ui/language/languageRows';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** At the foot of the login screens: the app's language, to be changed before anybody has to read on. */
export function LanguageBar({ onChange }: { onChange?: () => void }) {
  const t = useText();
  const { neutral } = usePalette();
  const { bottom } = useInsets();
  const [isOpen, setIsOpen] = useState(false);
  // Undefined when no row has the code of the current locale. The bar then shows no flag, and its
  // spoken label is the word for "language" alone, without a colon after it.
  const shown = languageRows.find(({ code }) => code === currentLocale());
  return (
    <>
      <Press
        aria-label={[t('language'), shown?.name].filter(Boolean).join(': ')}
        onPress={() => setIsOpen(true)}
        style={[styles.bar, { marginBottom: bottom }]}
      >
        <Text style={[font(14), { color: neutral.darkGray }]}>{t('language')}</Text>
        {shown && <Text style={styles.flag}>{shown.flag}</Text>}
      </Press>
      <LanguageModal show={isOpen} hide={() => setIsOpen(false)} setState={onChange} />
    </>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 8,
    minHeight: 48,
    paddingHorizontal: 16,
  },
  flag: { fontSize: 25, lineHeight: 34 },
});
