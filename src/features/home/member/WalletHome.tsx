/*
 * Draws the home of the full wallet and decides which of its parts can be shown yet. The buttons
 * and the balance ring are there from the first drawing; below them comes a spinner, a failure
 * notice, or the content for a verified or a not yet verified user. Which of these it is follows
 * from the user's status, the loading of the operations and a short wait for campaigns and
 * configuration. The tour, the update prompt and the tickets panel lie over the page, and the
 * first two are kept from meeting each other by isUpdateDue.
 */
import { memo, useEffect, useState } from 'react';
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { campaignTypes, loadCampaigns } from '#/app/services/campaignCheck';
import { clock } from '#/app/services/clock';
import { useGlobalData } from '#/app/services/globalData';
import { readMoney } from '#/app/services/money';
import { TAB_BAR_RISE, useFocus, useNavigation } from '#/app/services/navigation';
import { screenProps, useScreenProps } from '#/app/services/screenProps';
import { useText } from '#/i18n';
import { BelowTheFold } from '#/ui/BelowTheFold';
import { SectionLabel } from '#/ui/blocks/SectionLabel';
import { useInsets } from '#/ui/insets';
import { LoadFailure } from '#/ui/LoadFailure';
import { Spinner } from '#/ui/Spinner';
import { InfoModal } from '#/ui/sheets/InfoModal';
import { checkTutorial } from '#/ui/tutorial/checkTutorial';
import { useWalkthrough, Walkthrough } from '#/ui/tutorial/Walkthrough';
import { BalanceDonut } from '../balance/BalanceDonut';
import { HomeBanners } from '../campaigns/HomeBanners';
import { useHomeCampaign } from '../campaigns/useHomeCampaign';
import { SideTicketsPanel } from '../tickets/SideTicketsPanel';
import { AssistantGrid } from '../tiles/AssistantTiles';
import { AppUpdateModal } from '../update/AppUpdateModal';
import { isUpdateDue, openStore, UpdateStrip } from '../update/UpdateStrip';
import { useVerification } from '../verification/useVerification';
import { VerificationPanel } from '../verification/VerificationPanel';
import { LatestOperations } from './LatestOperations';
import {
  DocumentsButton,
  NotificationsButton,
  openFeature,
  ProfileButton,
  TicketsButton,
  TopButtons,
} from './TopButtons';
import { useHasHomeFailed } from './useHomeData';
import { useLatestOperations } from './useLatestOperations';

/**
 * Milliseconds after mounting before the prompt for a new version may open.
 */
const UPDATE_PROMPT = 1_000;
/** What is drawn with the operations may hold them up for so long, no longer. */
const GRACE = 500;
/** So many operations reach a phone's lower edge. */
const FILLING_ROWS = 5;

interface Props {
  hasConfig: boolean;
  disabledModules: Record<string, boolean>;
}

/** Whether banners and the news of a later version are known, or have taken too long for this visit. */
function useIsNewsThere(hasConfig: boolean): boolean {
  const [hasCampaigns, setHasCampaigns] = useState(false);
  const [isLate, setIsLate] = useState(false);
  // Runs once for each mounting. The timer's return value serves as the effect's cleanup.
  useEffect(() => {
    void loadCampaigns().then(() => setHasCampaigns(true));
    return clock.after(GRACE, () => setIsLate(true));
  }, []);
  // With the configuration after 200 ms and the campaigns after 300 ms this turns true at 300. If
  // the campaigns need 900 ms it turns true at 500 through isLate, and they no longer hold
  // anything up. It doesn't turn back, because none of the three values is reset.
  return isLate || (hasConfig && hasCampaigns);
}

/** The home of the full wallet. It can be used as soon as the balance is there; the rest comes below it. */
export function WalletHome({ hasConfig, disabledModules }: Props) {
  const t = useText();
  const { top } = useInsets();
  const navigation = useNavigation();
  const operations = useLatestOperations();
  const verification = useVerification();
  // Read directly, unlike the disabledModules prop, which stays empty until the configuration is
  // there. The documents and budget buttons follow these flags from the first drawing, while the
  // assistants follow the prop.
  const isDisabled = useScreenProps((props) => props.userDisabledModules);
  const [isTicketsOpen, setIsTicketsOpen] = useState(false);
  const [isUpdateOpen, setIsUpdateOpen] = useState(false);

  const tour = useWalkthrough();
  const campaignData = useHomeCampaign();
  useGlobalData({ campaignData, tutorialData: tour.start });

  // Somebody who is told to install a new version gets no tour of the old one.
  useEffect(
    () =>
      clock.after(UPDATE_PROMPT, () => {
        // Asked when the timer fires and not at mounting, so that what has been learned in the
        // meantime counts.
        if (isUpdateDue()) setIsUpdateOpen(true);
      }),
    [],
  );
  // The operator's welcome may open until the balance is there.
  const hasBalance = useScreenProps((props) => !props.availableResources.loading);
  // The question after a transfer comes first.
  const isAskedForOpinion = useScreenProps((props) => props.surveyOrigin !== null);
  // Runs again when the balance arrives or the question is closed, since either may have been the
  // last obstacle to the tour. isUpdateDue is no dependency; it is only asked afresh at each run.
  useFocus(() => {
    // isFocused is passed uncalled, so the check can ask at a later moment whether this screen is
    // still in front.
    if (hasBalance && !isAskedForOpinion && !isUpdateDue())
      void checkTutorial('home', tour.start, navigation.isFocused);
  }, [hasBalance, isAskedForOpinion]);

  // Serves the pull on the page, the button of the failure notice and the button in the list of
  // operations, so each of them asks for everything. The requests don't wait for one another.
  const reload = () => {
    const { getAvailableResources, getUser, setState } = screenProps();
    // Has to be cleared for the failure notice to go: useHasHomeFailed needs this flag, and the
    // spinner stays hidden as long as that hook says true.
    setState({ hasWalletFailed: false });
    operations.reload();
    getAvailableResources();
    void getUser();
  };

  const { status } = verification;
  // Each status other than 'verified' leads to the verification panel. The empty one, which means
  // that no user record has come, is caught earlier by isWaiting.
  const isVerified = status === 'verified';
  const isNewsThere = useIsNewsThere(hasConfig);
  const hasFailed = useHasHomeFailed();
  // Only a verified user waits for the operations, as nobody else is shown them. With the news
  // there and the operations still loading, 'verified' gives the spinner but 'active' gives the
  // verification panel at once. A failure hides the spinner without ending the wait, so the
  // content below still depends on this value alone.
  const isWaiting = status === '' || !isNewsThere || (isVerified && operations.isLoading);
  return (
    <Walkthrough tour={tour}>
      <View style={styles.scroll}>
        <ScrollView
          contentContainerStyle={[styles.page, { paddingTop: 10 + top }]}
          refreshControl={<RefreshControl refreshing={false} onRefresh={reload} />}
        >
          <FirstLine hasDocuments={!isDisabled.documents} setIsTicketsOpen={setIsTicketsOpen} />
          <Balance showBudgetButton={!isDisabled.budget} />
          {/* Operations that have failed say so themselves, and their button asks for all. */}
          {hasFailed && !(isVerified && operations.isFailed) && <LoadFailure onRetry={reload} />}
          {isWaiting && !hasFailed && (
            <View style={styles.waiting}>
              <Spinner />
            </View>
          )}
          {!isWaiting && <UpdateStrip />}
          {!isWaiting && isVerified && (
            <>
              <View style={styles.wide}>
                <HomeBanners />
              </View>
              <LatestOperations list={{ ...operations, reload }} />
              {!disabledModules.chat_ai && (
                <BelowTheFold when={operations.rows.length >= FILLING_ROWS}>
                  <View>
                    <SectionLabel label={t('your_ai_advisors')} />
                    <AssistantGrid disabledModules={disabledModules} />
                  </View>
                </BelowTheFold>
              )}
            </>
          )}
          {!isWaiting && !isVerified && (
            <>
              <VerificationPanel
                title={verification.notice?.title}
                description={verification.notice?.content}
                isLoading={verification.isStarting}
                hideIdenfyButton={verification.isUnderWay}
                userStatus={status}
                onPress={verification.start}
              />
              {!disabledModules.chat_ai_for_not_verified && (
                <AssistantGrid disabledModules={disabledModules} />
              )}
            </>
          )}
        </ScrollView>
      </View>
      <InfoModal
        isVisible={verification.refusal.isVisible}
        setIsVisible={verification.closeRefusal}
        isSuccess={false}
        label={t('something_was_wrong')}
        content={verification.refusal.message}
        onConfirm={() => {}}
      />
      <SideTicketsPanel isVisible={isTicketsOpen} setIsVisible={setIsTicketsOpen} />
      <AppUpdateModal isVisible={isUpdateOpen} setIsVisible={setIsUpdateOpen} handleUpdate={openStore} />
    </Walkthrough>
  );
}

/** Its buttons read their counters themselves. */
const FirstLine = memo(function FirstLine({
  hasDocuments,
  setIsTicketsOpen,
}: {
  hasDocuments: boolean;
  /**
   * Must stay the same function between drawings or the memo is lost. The state setter handed in
   * does; an inline arrow would not.
   */
  setIsTicketsOpen: (isOpen: boolean) => void;
}) {
  return (
    <TopButtons
      start={
        <>
          <NotificationsButton />
          {hasDocuments && <DocumentsButton />}
        </>
      }
      end={
        <>
          <TicketsButton onPress={() => setIsTicketsOpen(true)} />
          <ProfileButton />
        </>
      }
    />
  );
});

/** The ring reads the balance itself: a new one draws nothing else. */
const Balance = memo(function Balance({ showBudgetButton }: { showBudgetButton: boolean }) {
  const t = useText();
  // Only the PLN resource feeds the ring. A null amount is turned into undefined below, which
  // stands for a balance that isn't known.
  const balance = useScreenProps(({ availableResources }) => readMoney(availableResources.resources.PLN));
  const hasFailed = useHasHomeFailed();
  return (
    <BalanceDonut
      balance={balance ?? undefined}
      hasFailed={hasFailed}
      showBudgetButton={showBudgetButton}
      onPressTopUp={() =>
        openFeature('AccountTopUp', 'AddMoneyClick', {
          type: campaignTypes.LOAD_UP,
          label: t('continue'),
          navigateTo: 'AccountTopUpCampaign',
        })
      }
      onPressBudget={() =>
        openFeature('Budget', 'BudgetClick', {
          type: campaignTypes.BUDGET,
          label: t('continue'),
          navigateTo: 'BudgetCampaign',
        })
      }
    />
  );
});

/**
 * The negative bottom margin pushes the page under the risen part of the tab bar, and the page's
 * bottom padding adds the same TAB_BAR_RISE so that the last row can still be scrolled clear of
 * it. The -15 of wide cancels the page's side padding of 15 and has to change together with it.
 */
const styles = StyleSheet.create({
  // Down to the tab bar, on both sides of its round button.
  scroll: { flex: 1, marginBottom: -TAB_BAR_RISE },
  page: { flexGrow: 1, paddingHorizontal: 15, paddingBottom: 70 + TAB_BAR_RISE, gap: 15 },
  /** As wide as the screen. */
  wide: { marginHorizontal: -15 },
  waiting: { flexGrow: 1, minHeight: 120, alignItems: 'center', justifyContent: 'center' },
});
