import { useEffect, useRef } from 'react';
import { type Campaign, campaignCheck, campaignTypes, useHasCampaign } from '#/app/services/campaignCheck';
import { navigate, useNavigation } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import { useText } from '#/i18n';

/**
 * The operator's welcome, for the help menu of the home screen. It also opens by itself, but only while the
 * balance is still on its way; later it would take the screen out of the user's hands, so it waits for the
 * next login.
 */
export function useHomeCampaign(): Campaign | undefined {
  const t = useText();
  const navigation = useNavigation();
  const isThere = useHasCampaign(campaignTypes.HOME);
  const isSms = useScreenProps((props) => props.loginMode === 'sms');
  const isBalanceThere = useScreenProps((props) => !props.availableResources.loading);
  const isDecided = useRef(false);
  const campaign: Campaign = {
    type: campaignTypes.HOME,
    label: t('continue_to_app'),
    navigateTo: 'HomeCampaign',
    defaultAction: () => navigate('MemberHome'),
  };
  useEffect(() => {
    // Once, when the first of the two is there.
    if (isDecided.current || !isSms || (!isThere && !isBalanceThere)) return;
    isDecided.current = true;
    if (isThere && !isBalanceThere && navigation.isFocused())
      campaignCheck({ ...campaign, defaultAction: () => {} });
  });
  return isThere && isSms ? campaign : undefined;
}
