/*
 * Draws the bar at the bottom of the member area: two tabs on each side and a round home button
 * that stands out above them. The side buttons come ready from useSideButtons, while the home
 * button records its press and opens its tab here. The bar also loads the campaigns and, a little
 * later, preloads the screens behind the tabs. It disappears while useAndroidKeyboard reports that
 * it is covered.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { loadCampaigns } from '#/app/services/campaignCheck';
import { clock } from '#/app/services/clock';
import { preloadInTurn, TAB_BAR_RISE, type TabBarProps } from '#/app/services/navigation';
import { screenProps, useScreenProps } from '#/app/services/screenProps';
import { useLocale, useText } from '#/i18n';
import { Honeycomb } from '#/ui/artwork/Logo';
import { useInsets } from '#/ui/insets';
import { Press } from '#/ui/Press';
import { usePalette } from '#/ui/theme';
import { TabBarBackground } from './TabBarBackground';
import { TabBarButton } from './TabBarButton';
import { useAndroidKeyboard } from './useAndroidKeyboard';
import { openTab, recordPress, useSideButtons } from './useSideButtons';

const ROW = 50;
/**
 * Position of the home tab, used both to open it and to tell whether it is shown.
 */
const HOME = 2;

/** The way to everything in the member area. */
export default function MainTabBar(bar: TabBarProps) {
  const t = useText();
  const { bottom } = useInsets();
  const { neutral } = usePalette();
  // Only after a login by SMS does a long press on the home button switch on the gesture mode.
  const isSms = useScreenProps(({ loginMode }) => loginMode === 'sms');
  const sides = useSideButtons(bar);
  const [first, second, third, fourth] = sides;
  const isCovered = useAndroidKeyboard();

  const language = useLocale();
  // Campaigns are loaded again whenever the language changes. The void keeps the promise from
  // being returned to React as a cleanup.
  useEffect(() => void loadCampaigns(), [language]);
  // The tabs behind the bar, once the home screen has what it needs.
  useEffect(
    () =>
      clock.after(
        1500,
        () =>
          void preloadInTurn([
            'MemberMenuScreen',
            'AllTransferScreen',
            'MemberRecentScreen',
            'AllCashbackScreen',
          ]),
      ),
    [],
  );

  // Stands below all hooks, whose order must not change between drawings. The effects above
  // therefore go on while the bar is hidden.
  if (isCovered) return null;
  return (
    <View role="tablist" style={[styles.bar, { paddingBottom: bottom }]}>
      <TabBarBackground height={ROW + bottom} fillColor={neutral.white} strokeColor={neutral.borderGray} />
      <View style={styles.side}>
        <TabBarButton {...first} />
        <TabBarButton {...second} />
      </View>
      <Press
        role="tab"
        aria-selected={bar.index === HOME && !sides.some(({ isActive }) => isActive)}
        aria-label={t('home')}
        onPress={() => {
          recordPress('StartClick');
          openTab(bar, HOME);
        }}
        onLongPress={isSms ? () => screenProps().setGestureMode(true) : undefined}
        style={[styles.home, { backgroundColor: neutral.white }]}
      >
        <Honeycomb width={34} height={34} />
      </Press>
      <View style={styles.side}>
        <TabBarButton {...third} />
        <TabBarButton {...fourth} />
      </View>
    </View>
  );
}

/**
 * The margins of the round button add up with its height to ROW: -TAB_BAR_RISE + 54 + (ROW +
 * TAB_BAR_RISE - 54) = 50. It rises out of the bar without making it higher. The bar's box
 * overlaps the page by the same rise, and box-none lets presses beside the button through to the
 * page.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    marginTop: -TAB_BAR_RISE,
    paddingTop: TAB_BAR_RISE,
    pointerEvents: 'box-none',
  },
  side: { width: '40%', flexShrink: 1, height: ROW, flexDirection: 'row' },
  home: {
    width: 54,
    height: 54,
    marginTop: -TAB_BAR_RISE,
    marginBottom: ROW + TAB_BAR_RISE - 54,
    borderRadius: 27,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0 2px 8px rgba(0, 0, 0, .16)',
  },
});
