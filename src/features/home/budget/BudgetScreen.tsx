/*
 * Loads the budget and passes its fields as props to the inner component, which shows the ring of
 * limit and spending above a slider. The slider has two pages, the categories and the chart of
 * months, each in its own scroll view. The loaded limit and months also travel on to the settings
 * screen. The walkthrough's start function goes both to the tutorial check on opening and to the
 * shared data beside the campaign.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { campaignTypes } from '#/app/services/campaignCheck';
import { useFeatureCampaign, useGlobalData } from '#/app/services/globalData';
import { useNavigation } from '#/app/services/navigation';
import { useOpening } from '#/app/services/useOpening';
import { ACTION_NAMES, recordAction } from '#/app/services/userActions';
import { useText } from '#/i18n';
import { BelowTheFold } from '#/ui/BelowTheFold';
import { RoundIconButton } from '#/ui/buttons/RoundIconButton';
import { HELP_ROOM } from '#/ui/insets';
import { ListIndicator } from '#/ui/ListIndicator';
import { Loaded } from '#/ui/Loaded';
import { Slider } from '#/ui/sliders/Slider';
import { checkTutorial } from '#/ui/tutorial/checkTutorial';
import { useWalkthrough, Walkthrough, WalkthroughStep } from '#/ui/tutorial/Walkthrough';
import { BudgetCategoryRow } from './BudgetCategoryRow';
import { BudgetMonthsChart } from './BudgetMonthsChart';
import { BudgetRing } from './BudgetRing';
import { highestByMonth } from './months';
import { type Budget, loadBudget } from './requests';

/**
 * Rows 0 to 6 are passed on with a false condition; from index 7, the eighth row, BelowTheFold
 * gets a true one.
 */
const ROWS_IN_VIEW = 7;

/** This month's spending against the budget, by categories and beside the months before. */
export default function BudgetScreen() {
  return <Loaded load={loadBudget}>{(budget) => <Overview {...budget} />}</Loaded>;
}

function Overview({ limit, spent, months, categories }: Budget) {
  const t = useText();
  const navigation = useNavigation();
  // Taken over all categories, so that rows can be compared within a month: if Food has 300.00 and
  // Fuel 100.00 in January, barWidth gives them 80 and 26.67 per cent.
  const highest = highestByMonth(categories);

  const tour = useWalkthrough();
  const campaignData = useFeatureCampaign({ type: campaignTypes.BUDGET, navigateTo: 'BudgetCampaign' });
  // Without campaign data the tutorial isn't handed over either, as the whole object depends on
  // it.
  useGlobalData(campaignData && { campaignData, tutorialData: tour.start });
  // The focus is passed as a function, not as a value, so the check can ask for it at a later
  // moment.
  useOpening(() => void checkTutorial('budget', tour.start, navigation.isFocused));

  const openSettings = () => {
    recordAction(ACTION_NAMES.BUDGET, 'Settings');
    // The settings get what is loaded here and need no request of their own; a limit of 0 means
    // none has been set.
    navigation.navigate('BudgetSettings', { budgetAmount: limit, data: months });
  };

  // Each entry becomes one page. The rows are a nested array on purpose: spread out, they would
  // become a page each.
  const pages = [
    categories.length > 0 ? (
      categories.map((category, index) => (
        <BelowTheFold key={category.name} when={index >= ROWS_IN_VIEW}>
          <BudgetCategoryRow index={index} category={category} highest={highest} />
        </BelowTheFold>
      ))
    ) : (
      <ListIndicator key="none" show={false} text={t('budget__no_categories')} />
    ),
    <BudgetMonthsChart key="months" data={months} budgetAmount={limit} />,
  ];

  return (
    <Walkthrough tour={tour}>
      <View style={styles.screen}>
        <WalkthroughStep
          name="settings_button"
          order={1}
          text={t('tutorial__budget__settings_budget')}
          style={styles.settings}
        >
          <RoundIconButton
            aria-label={t('settings')}
            iconName="setting"
            iconSize={26}
            onPress={openSettings}
          />
        </WalkthroughStep>
        <BudgetRing limit={limit} spent={spent} />
        <Slider
          padding={20}
          sliderDotsPosition="top"
          style={styles.slider}
          data={pages.map((page) => ({
            content: (
              <ScrollView tabIndex={0} style={styles.page} contentContainerStyle={styles.pageContent}>
                {page}
              </ScrollView>
            ),
          }))}
        />
      </View>
    </Walkthrough>
  );
}

/**
 * The settings button lies outside the flow and takes no room from the ring; its zIndex keeps it
 * above the siblings drawn after it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', paddingTop: 10 },
  settings: { position: 'absolute', top: 10, end: 10, zIndex: 1 },
  slider: { flex: 1 },
  page: { flex: 1, marginTop: 17 },
  pageContent: { paddingBottom: HELP_ROOM },
});
