import { campaignCheck, campaignTypes } from '#/app/services/campaignCheck';
import { clock } from '#/app/services/clock';
import { activeRoute, navigate, openAbove, type TabBarProps } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import { ACTION_NAMES, FunnelTracking, recordAction } from '#/app/services/userActions';
import { useText } from '#/i18n';
import type { TabBarButtonProps } from './TabBarButton';

export const recordPress = (action_sub_name: string) =>
  recordAction(ACTION_NAMES.MENU_BUTTON, action_sub_name);

/** The longest time between the two presses of a double one. */
const DOUBLE_PRESS = 400;

/** When another tab came to the front. */
let changedAt = 0;

/** Who presses everything twice wants the tab as they left it, with what they have typed there. */
function isPressedAgain({ index }: TabBarProps, tab: number): boolean {
  if (tab !== index) changedAt = clock.now();
  return tab === index && Math.abs(clock.now() - changedAt) > DOUBLE_PRESS;
}

/** The tab as it was left; the one that is shown returns to its first screen. */
export const openTab = (bar: TabBarProps, tab: number) =>
  navigate(isPressedAgain(bar, tab) ? bar.tabs[tab].first : bar.tabs[tab].name);

/** Opens a tab as `openTab` does, and tells its screen whether the operator has a campaign about it. */
function openTabWith(bar: TabBarProps, tab: number, isPresent: boolean): void {
  const { name, first } = bar.tabs[tab];
  // The tab comes to the front first: other stacks may have screens of the same name. What lay on top of it at the
  // press may be the campaign, which has been closed since.
  navigate(name);
  navigate(isPressedAgain(bar, tab) ? first : activeRoute().name, { isPresent });
}

/** The four buttons beside the round one: tabs, or assistants for those who came by a social login. */
export function useSideButtons(bar: TabBarProps): TabBarButtonProps[] {
  const t = useText();
  const isOff = useScreenProps((props) => props.userDisabledModules);
  const isSocial = useScreenProps(({ loginMode }) => loginMode !== 'sms' && loginMode !== null);
  if (isSocial) {
    return ([4, 5, 6, 7] as const).map((chat) => ({
      label: t(`chat_ai_${chat}_label`),
      icon: 'chatAIBlack',
      isActive: bar.tabs[bar.index].top === `ChatAI_${chat}`,
      disabled: isOff[`chat_ai_${chat}`],
      onPress: () => {
        FunnelTracking.recordFunnel({ name: `zelvora_chat_ai_${chat}`, step: 'click_chat' });
        // They act like tabs: the one before stays as it is left.
        openAbove(`ChatAI_${chat}`);
      },
    }));
  }
  const isActive = (tab: number) => bar.index === tab;
  return [
    {
      label: t('recent'),
      icon: 'recent',
      isActive: isActive(0),
      onPress: () => {
        recordPress('TransactionHistoryClick');
        openTab(bar, 0);
      },
    },
    {
      label: 'Menu',
      icon: 'menu',
      isActive: isActive(1),
      onPress: () => {
        recordPress('MenuClick');
        openTab(bar, 1);
      },
    },
    {
      label: 'Cashback',
      icon: 'cashback',
      isActive: isActive(3),
      disabled: isOff.cashback,
      onPress: () =>
        campaignCheck({
          type: campaignTypes.CASHBACK,
          promotion: campaignTypes.CASHBACK_PROMOTION,
          label: 'Cashback',
          navigateTo: 'CashbackCampaign',
          defaultAction: (isPresent) => {
            recordPress('CashbackClick');
            openTabWith(bar, 3, isPresent);
          },
        }),
    },
    {
      label: t('transfers'),
      icon: 'transfers',
      isActive: isActive(4),
      onPress: () =>
        campaignCheck({
          type: campaignTypes.PAYMENTS,
          label: t('continue'),
          navigateTo: 'AllTransferCampaign',
          defaultAction: (isPresent) => {
            recordPress('TransferMoneyClick');
            openTabWith(bar, 4, isPresent);
          },
        }),
    },
  ];
}
