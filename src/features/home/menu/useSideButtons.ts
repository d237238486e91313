import { campaignCheck, campaignTypes } from '#/app/services/campaignCheck';
import { navigate, type TabBarProps } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import { ACTION_NAMES, FunnelTracking, recordAction } from '#/app/services/userActions';
import { useText } from '#/i18n';
import type { TabBarButtonProps } from './TabBarButton';

export const recordPress = (action_sub_name: string) =>
  recordAction(ACTION_NAMES.MENU_BUTTON, action_sub_name);

/** The tab as it was left; the one that is shown returns to its first screen. */
export const openTab = ({ tabs, index }: TabBarProps, tab: number) =>
  navigate(tab === index ? tabs[tab].first : tabs[tab].name);

/** The same for tabs that want to know whether the operator has a campaign about them. */
function openTabWith({ tabs, index }: TabBarProps, tab: number, isPresent: boolean): void {
  const { name, first, top } = tabs[tab];
  // The tab comes to the front first: other stacks may have screens of the same name.
  navigate(name);
  navigate(tab === index ? first : top, { isPresent });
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
      disabled: isOff[`chat_ai_${chat}`],
      onPress: () => {
        FunnelTracking.recordFunnel({ name: `zelvora_chat_ai_${chat}`, step: 'click_chat' });
        navigate(`ChatAI_${chat}`);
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
