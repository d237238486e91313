/*
 * Shows the title of the current route, or its bare name when the title is empty, and a button
 * only where there would otherwise be no way on. What it needs comes from ScreenContext and the
 * route tables, so one component serves any route.
 */
import { useContext } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { back, navigate, ScreenContext } from '#/app/services/navigation';
import { type NavigatorName, rowOf, tables } from '#/app/services/navigation/tables';
import { useText } from '#/i18n';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { font, usePalette } from '#/ui/theme';
import { useTitle } from './useHeader';

/** Stands in for a screen that isn't built yet: its title and a way back. */
export function ComingPage() {
  const t = useText();
  const { neutral } = usePalette();
  const { navigation, hasScreenBelow } = useContext(ScreenContext)!;
  const { routeName: name, key, params } = navigation.state;
  // The context doesn't say which navigator holds the route, so the first table with that name is
  // taken. The name must stand in one of them.
  const navigator = (Object.keys(tables) as NavigatorName[]).find((one) => name in tables[one].routes)!;
  const title = useTitle(navigator, { key, name, params });
  const hasHeader = rowOf(navigator, name).header !== 'none';
  // Outside the member area a screen with nothing below has nowhere to go back to, so its button
  // leads to Introduce instead.
  const isOutside = navigator === 'SiteSwitch' || navigator === 'NonMemberPhoneStack';
  return (
    <ScrollView testID="comingPage" contentContainerStyle={styles.page}>
      <Text style={[styles.title, { color: neutral.darkGray }]}>{title || name}</Text>
      {hasScreenBelow && !hasHeader && <PrimaryButton label={t('go_back')} onPress={back} />}
      {!hasScreenBelow && isOutside && (
        <PrimaryButton label={t('go_back')} onPress={() => navigate('Introduce')} />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center', padding: 20, gap: 20 },
  title: { ...font(20, 'medium'), textAlign: 'center' },
});
