import { ScrollView, StyleSheet, View } from 'react-native';
import { chooseLanguage } from '#/app/services/language';
import { languages, useText } from '#/i18n';
import { Floating } from '#/ui/layer/Floating';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { languageRows } from './languageRows';

interface Choice {
  /** Told the code after the choice has been stored and shown, and the countries have their names in it. */
  setState?: (code: string) => void;
}

/** The choice of the app's language. Its owner holds the flag `show`. */
export function LanguageModal({ show, hide, setState }: Choice & { show: boolean; hide: () => void }) {
  const t = useText();
  const { background } = usePalette();
  return (
    <Floating isVisible={show} onRequestClose={hide} label={t('language')}>
      <View style={[styles.panel, { backgroundColor: background.main }]}>
        <ScrollView>
          <LanguageList setState={setState} closeModal={hide} />
        </ScrollView>
      </View>
    </Floating>
  );
}

/** A flag for each language that the app has texts in. */
function LanguageList({ setState, closeModal }: Choice & { closeModal?: () => void }) {
  const { neutral } = usePalette();
  const choose = (code: string) => {
    void chooseLanguage(code).then(() => setState?.(code));
    closeModal?.();
  };
  return languageRows
    .filter(({ code }) => languages.includes(code))
    .map(({ flag, label, code, name }) => (
      <Press key={code} aria-label={`${label}, ${name}`} onPress={() => choose(code)} style={styles.row}>
        <Text style={styles.flag}>{flag}</Text>
        <Text style={[font(12), { color: neutral.darkGray }]}>{label}</Text>
      </Press>
    ));
}

const styles = StyleSheet.create({
  // With the layer's own margin it keeps 50 units from every side.
  panel: { flexShrink: 1, margin: 30, paddingHorizontal: 5, paddingBottom: 5, borderRadius: 10 },
  row: { width: '90%', marginHorizontal: 5, paddingStart: 5, flexDirection: 'row', alignItems: 'center' },
  flag: { fontSize: 40, lineHeight: 54, marginEnd: 10 },
});
