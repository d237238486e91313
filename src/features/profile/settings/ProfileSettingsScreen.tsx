/*
 * Shows the settings as rows that look after themselves: a row reads its value from the shared
 * screen props, from the device or from a hook, and writes it back there. Biometrics, the kept
 * switches and the hidden operations appear only in the 'sms' login mode, while theme and language
 * appear in every mode. Where a choice needs a modal, the row holds only whether that modal is
 * open, and the setting itself changes when the modal reports back.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { showFailure } from '#/app/services/notices';
import { screenProps, useScreenProps } from '#/app/services/screenProps';
import { useOpening } from '#/app/services/useOpening';
import { storedPin, ValidateUserModal } from '#/features/onboarding';
import { currentLocale, useText } from '#/i18n';
import { biometrics } from '#/platform/device/biometrics';
import { SwitchRow } from '#/ui/forms/SwitchRow';
import { HELP_ROOM } from '#/ui/insets';
import { LanguageModal } from '#/ui/language/LanguageModal';
import { languageRows } from '#/ui/language/languageRows';
import { Text } from '#/ui/Text';
import { usePalette } from '#/ui/theme';
import { KEPT_SWITCHES, type KeptSwitch, useKeptSwitch } from './keptSwitches';
import { SettingRow } from './SettingRow';
import { type ThemeChoice, ThemePicker } from './ThemePicker';

const THEMES: ThemeChoice[] = [
  { value: 'default', color: '#fcfcfc', label: 'more__theme_light' },
  { value: 'dark', color: '#181D2D', label: 'more__theme_dark' },
];

/** How the user wants their device and account to behave. */
export default function ProfileSettingsScreen() {
  const hasWallet = useScreenProps((props) => props.loginMode === 'sms');
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {hasWallet && (
        <>
          <BiometricsRow />
          {KEPT_SWITCHES.map((kept) => (
            <KeptRow key={kept.name} kept={kept} />
          ))}
          <HiddenOperationsRow />
        </>
      )}
      <ThemeRow />
      <LanguageRow />
    </ScrollView>
  );
}

function BiometricsRow() {
  const t = useText();
  // Nothing on a device without a sensor.
  const [isOn, setIsOn] = useState<boolean>();
  // Two questions in turn: whether the device supports biometrics, and only then whether the user
  // has allowed them. Until both are answered, or when the first answer is no, `isOn` stays
  // undefined.
  useOpening(() => {
    void biometrics.isSupported().then(async (has) => has && setIsOn(await storedPin.isAllowed()));
  });
  const change = (wanted: boolean) => {
    // The switch moves at once, before the storage has answered; if the storage fails, it is
    // turned back and the user is told.
    setIsOn(wanted);
    // Turning it on only gives the permission, as this page has no PIN to hand over. Turning it
    // off also removes a PIN that is kept.
    (wanted ? storedPin.allow() : storedPin.forget()).catch(() => {
      setIsOn(!wanted);
      showFailure(t('something_was_wrong'));
    });
  };
  // Compared with undefined and not just tested for truth, since a switch that is off still has to
  // be shown.
  if (isOn === undefined) return null;
  return <SwitchRow label={t('unlock_and_pay_by_biometric')} value={isOn} onValueChange={change} />;
}

/**
 * Each switch gets a component of its own because `useKeptSwitch` is a hook, and hooks don't
 * belong in the callback of the page's `map`.
 */
function KeptRow({ kept }: { kept: KeptSwitch }) {
  const t = useText();
  const [isOn, change] = useKeptSwitch(kept);
  return <SwitchRow label={t(kept.label)} value={isOn} onValueChange={change} />;
}

/**
 * Written to the shared props, from which the row below reads it back, so the switch always shows
 * what is in force.
 */
const showHidden = (showHiddenOperations: boolean) => screenProps().setState({ showHiddenOperations });

function HiddenOperationsRow() {
  const t = useText();
  const isOn = useScreenProps((props) => props.showHiddenOperations);
  // Only showing has to be confirmed; hiding takes effect at once. While the modal is open the
  // setting is still off, so closing it without success leaves nothing to undo.
  const [isAsking, setIsAsking] = useState(false);
  return (
    <>
      <SwitchRow
        label={t('show_hidden_operations')}
        value={isOn}
        onValueChange={(wanted) => (wanted ? setIsAsking(true) : showHidden(false))}
      />
      <ValidateUserModal
        isVisible={isAsking}
        setIsVisible={setIsAsking}
        autoInit={false}
        label="confirm_show_hidden"
        onSuccess={() => showHidden(true)}
      />
    </>
  );
}

function ThemeRow() {
  const theme = useScreenProps((props) => props.theme);
  const [isChoosing, setIsChoosing] = useState(false);
  return (
    <ThemePicker
      data={THEMES}
      value={theme}
      isVisible={isChoosing}
      setIsVisible={setIsChoosing}
      onPress={(name) => {
        // The picker's `value` comes from the shared props, so no copy of the theme has to be
        // updated here.
        screenProps().changeTheme(name);
        setIsChoosing(false);
      }}
    />
  );
}

function LanguageRow() {
  const t = useText();
  const { neutral } = usePalette();
  const [isChoosing, setIsChoosing] = useState(false);
  // Undefined when the list has no row for the current locale. The setting then shows no name, and
  // the locale's code in capitals takes the place of the flag: "xx" would appear as "XX".
  const language = languageRows.find(({ code }) => code === currentLocale());
  return (
    <>
      <SettingRow label={t('language')} chosen={language?.name} onPress={() => setIsChoosing(true)}>
        <Text style={[styles.flag, { color: neutral.darkGray }]}>
          {language?.flag ?? currentLocale().toUpperCase()}
        </Text>
      </SettingRow>
      <LanguageModal show={isChoosing} hide={() => setIsChoosing(false)} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 5, paddingTop: 10, paddingBottom: HELP_ROOM },
  flag: { fontSize: 26, lineHeight: 36 },
});
