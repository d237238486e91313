import { memo, useDeferredValue, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { campaignCheck } from '#/app/services/campaignCheck';
import { clock } from '#/app/services/clock';
import { navigate, preload, preloadInTurn, TAB_BAR_RISE, useFocus } from '#/app/services/navigation';
import { screenProps, useScreenProps } from '#/app/services/screenProps';
import { ACTION_NAMES, recordAction } from '#/app/services/userActions';
import { useText } from '#/i18n';
import { useInsets } from '#/ui/insets';
import { LoadFailure } from '#/ui/LoadFailure';
import { useFrameSize, useTilesInRow } from '#/ui/PhoneFrame';
import { Spinner } from '#/ui/Spinner';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { loadConfig } from '../config/loadConfig';
import { ServiceTile } from './ServiceTile';
import { type Section, type Service, sections } from './services';

/** Tells the operator's news about the service first, if there are any. */
function open({ route, campaign }: Service, label: string): void {
  recordAction(ACTION_NAMES.MENU_MAIN, `${route}Click`);
  if (!campaign) return navigate(route);
  campaignCheck({ ...campaign, label, defaultAction: (isPresent) => navigate(route, { isPresent }) });
}

const ASK_AGAIN = 10_000;

/** Whether it is known what is switched on. The home screen has asked already, unless its answer got lost. */
function useConfig() {
  const hasConfig = useScreenProps((props) => props.topUpPaymentsConfig !== undefined);
  const [isFailed, setIsFailed] = useState(false);
  const ask = () => void loadConfig().then((isThere) => setIsFailed(!isThere));
  useFocus(() => {
    if (hasConfig) return;
    ask();
    return clock.every(ASK_AGAIN, () => {
      if (!screenProps().topUpPaymentsConfig) ask();
    });
  });
  const retry = () => {
    setIsFailed(false);
    ask();
  };
  return { hasConfig, isFailed, retry };
}

/** The services of a section without what is switched off. */
const offered = ({ services }: Section, isOff: Record<string, boolean>) =>
  services.filter(({ modules }) => !modules || modules.some((module) => !isOff[module]));

/** So many sections fill a phone's screen. The others follow at once, but the press doesn't wait for them. */
const FIRST_SECTIONS = 3;

/** All services that are switched on. */
export default function MemberMenuScreen() {
  const insets = useInsets();
  const { hasConfig, isFailed, retry } = useConfig();
  const isOff = useScreenProps((props) => props.userDisabledModules);
  const drawn = useDeferredValue(sections.length, FIRST_SECTIONS);
  useEffect(() => {
    if (hasConfig)
      void preloadInTurn(sections.flatMap((section) => offered(section, isOff)).map(({ route }) => route));
  }, [hasConfig, isOff]);

  if (!hasConfig) {
    return <View style={styles.waiting}>{isFailed ? <LoadFailure onRetry={retry} /> : <Spinner />}</View>;
  }
  return (
    <ScrollView style={styles.scroll} contentContainerStyle={[styles.page, { paddingTop: 20 + insets.top }]}>
      {sections.slice(0, drawn).map((section) => (
        <SectionView key={section.title} section={section} isOff={isOff} />
      ))}
    </ScrollView>
  );
}

const SectionView = memo(function SectionView({
  section,
  isOff,
}: {
  section: Section;
  isOff: Record<string, boolean>;
}) {
  const t = useText();
  const { neutral } = usePalette();
  const inRow = useTilesInRow();
  const columnWidth = (useFrameSize().width - 2 * SIDE - (inRow - 1) * GAP) / inRow;
  const services = offered(section, isOff);
  if (services.length === 0) return null;
  return (
    <View>
      <Text role="heading" aria-level={2} style={[styles.title, { color: neutral.darkGray }]}>
        {t(section.title)}
      </Text>
      <View style={styles.grid}>
        {services.map((service) => (
          <ServiceTile
            key={service.route}
            icon={service.icon}
            label={typeof service.label === 'string' ? t(service.label) : service.label.text}
            color={section.color}
            width={columnWidth}
            onPressIn={() => preload(service.route)}
            onPress={() => open(service, t('continue'))}
          />
        ))}
      </View>
    </View>
  );
});

const SIDE = 20;
const GAP = 10;

const styles = StyleSheet.create({
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  // The page shows on both sides of the round button, which stands out of the bar.
  scroll: { marginBottom: -TAB_BAR_RISE },
  // Leaves room below the last tiles for the help button.
  page: { paddingHorizontal: SIDE, paddingBottom: TAB_BAR_RISE + 70, gap: 24 },
  title: { ...font(16, 'semiBold'), marginBottom: 10 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
});
