/*
 * Lays out the line of round buttons at the top of a home screen and settles what a press on each
 * of them does. A press is recorded under the start menu action and then navigates, except that
 * the tickets button calls back to its parent. Documents take a longer way through openFeature,
 * where the campaign check decides whether recording and navigation happen at all. The counters
 * come straight from the screen props, so whoever places the buttons passes none.
 */
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { type Campaign, campaignCheck, campaignTypes } from '#/app/services/campaignCheck';
import { navigate, type RouteName } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import { ACTION_NAMES, recordAction } from '#/app/services/userActions';
import { useText } from '#/i18n';
import { RoundIconButton } from '#/ui/buttons/RoundIconButton';
import { useEntrance } from '#/ui/motion';
import { WalkthroughStep } from '#/ui/tutorial/Walkthrough';
import { BadgeIconButton } from '../balance/BadgeIconButton';

const recordPress = (action_sub_name: string) => recordAction(ACTION_NAMES.MENU_START, action_sub_name);

/** Tells the operator's news about the feature first, if there are any. Only who goes on to it is counted. */
export const openFeature = (
  route: RouteName,
  action_sub_name: string,
  campaign: Omit<Campaign, 'defaultAction'>,
) =>
  campaignCheck({
    ...campaign,
    // Both steps wait in this callback, so a press that ends at the news neither counts nor
    // navigates. What the check reports as isPresent travels on as a route parameter.
    defaultAction: (isPresent) => {
      recordPress(action_sub_name);
      navigate(route, { isPresent });
    },
  });

/** The buttons at both ends of the first line. */
export function TopButtons({ start, end }: { start: ReactNode; end: ReactNode }) {
  // Opposite signs let the two groups come in from opposite sides.
  const fromStart = useEntrance({ x: -40 });
  const fromEnd = useEntrance({ x: 40 });
  return (
    <View style={styles.row}>
      <Animated.View style={[styles.group, fromStart]}>{start}</Animated.View>
      <Animated.View style={[styles.group, fromEnd]}>{end}</Animated.View>
    </View>
  );
}

export function NotificationsButton() {
  const t = useText();
  const unread = useScreenProps((props) => props.unread);
  return (
    <WalkthroughStep name="notification_button" text={t('tutorial__home__notification_button')} order={1}>
      <BadgeIconButton
        name="notificationBell"
        label={t('notifications')}
        amount={unread}
        onPress={() => {
          recordPress('NotificationClick');
          navigate('Notification');
        }}
      />
    </WalkthroughStep>
  );
}

export function DocumentsButton() {
  const t = useText();
  // A counter of its own: unread documents don't add to the number on the bell.
  const unread = useScreenProps((props) => props.unreadEmails);
  return (
    <WalkthroughStep name="document_button" text={t('tutorial__home__document_button')} order={2}>
      <BadgeIconButton
        name="envelopeHome"
        label={t('documents')}
        amount={unread}
        onPress={() =>
          openFeature('EmailsInbox', 'DocumentsClick', {
            type: campaignTypes.DOCUMENTS,
            label: t('continue'),
            navigateTo: 'DocumentsCampaign',
          })
        }
      />
    </WalkthroughStep>
  );
}

/**
 * The tickets open in a panel that the parent holds, not on a route, so the parent supplies the
 * action. The press is recorded before it runs.
 */
export function TicketsButton({ onPress }: { onPress: () => void }) {
  const t = useText();
  return (
    <WalkthroughStep name="tickets_button" text={t('tutorial__home__tickets_button')} order={3}>
      <BadgeIconButton
        name="ticket"
        label={t('tickets')}
        onPress={() => {
          recordPress('TicketsClick');
          onPress();
        }}
      />
    </WalkthroughStep>
  );
}

export function ProfileButton() {
  const t = useText();
  return (
    <WalkthroughStep name="profile_button" text={t('tutorial__home__profile_button')} order={4}>
      <RoundIconButton
        aria-label={t('profile')}
        svgName="user"
        onPress={() => {
          recordPress('ProfileClick');
          navigate('MemberProfile');
        }}
      />
    </WalkthroughStep>
  );
}

/**
 * The line may wrap: where both groups don't fit side by side, the second one drops below the
 * first.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', width: '100%' },
  group: { flexDirection: 'row', gap: 10 },
});
