/*
 * Draws the bar of main tabs and keeps no state of its own: which tab is marked comes in as
 * `index`. A press only calls `navigate`, so the mark moves when a new `index` arrives.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { navigate, type TabBarProps } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { Press } from '#/ui/Press';
import { font, usePalette } from '#/ui/theme';

/** The five tabs by their names. A press on the tab that is shown returns to its first screen. */
export default function MainTabBar({ tabs, index }: TabBarProps) {
  const t = useText();
  const { bottom } = useSafeAreaInsets();
  const { neutral, primary } = usePalette();
  // Matched to `tabs` by position, not by name, so a change in the order of the tabs needs the
  // same change here.
  const labels = [t('recent'), 'Menu', t('home'), 'Cashback', t('transfers')];
  return (
    <View
      role="tablist"
      style={[
        styles.bar,
        { paddingBottom: bottom, backgroundColor: neutral.white, borderColor: neutral.borderGray },
      ]}
    >
      {tabs.map(({ name, first }, tab) => (
        <Press
          key={name}
          role="tab"
          aria-selected={tab === index}
          onPress={() => navigate(tab === index ? first : name)}
          style={styles.tab}
        >
          <Text
            numberOfLines={1}
            style={[
              styles.label,
              { color: neutral.darkGray },
              tab === index && { borderColor: primary.main },
            ]}
          >
            {labels[tab]}
          </Text>
        </Press>
      ))}
    </View>
  );
}

/**
 * Each label has a transparent border from the start, so marking a tab changes a colour and
 * doesn't move its text.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', borderTopWidth: 1 },
  tab: { flex: 1, height: 50, alignItems: 'center', justifyContent: 'center' },
  label: { ...font(11), borderBottomWidth: 2, borderColor: 'transparent' },
});
