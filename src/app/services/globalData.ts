import { useEffect, useRef } from 'react';
import { useText } from '#/i18n';
import type { Campaign } from './campaignCheck';
import { type ScreenNavigation, useFocus, useNavigation } from './navigation';
import { type HelpMenuItem, screenProps } from './screenProps';

/** What a screen adds to the help menu. */
export interface GlobalData {
  campaignData?: Campaign;
  /** Starts the screen's walkthrough. */
  tutorialData?: () => void;
  customGlobalData?: HelpMenuItem[];
}

type Latest = { current: GlobalData | undefined };

const NOTHING = { campaignData: null, tutorialData: null, customGlobalData: [] };

/** The screen whose rows the menu shows. The next screen may have come before this one tells that it left. */
let owner: ScreenNavigation | undefined;

function show(screen: ScreenNavigation, latest: Latest): void {
  const { campaignData = null, tutorialData = null, customGlobalData = [] } = latest.current ?? {};
  owner = screen;
  // Screens make new functions with every drawing: the menu asks for the one of now.
  screenProps().setState({
    campaignData: campaignData && {
      ...campaignData,
      defaultAction: (isPresent: boolean) => latest.current?.campaignData?.defaultAction(isPresent),
    },
    tutorialData: tutorialData && (() => latest.current?.tutorialData?.()),
    customGlobalData: customGlobalData.map((item, index) => ({
      ...item,
      onPress: () => latest.current?.customGlobalData?.[index]?.onPress(),
    })),
  });
}

function clear(screen: ScreenNavigation): void {
  if (owner !== screen) return;
  owner = undefined;
  screenProps().setState(NOTHING);
}

/** Adds rows to the help menu while the screen is in front. Call it once a screen; nothing adds nothing. */
export function useGlobalData(data: GlobalData | undefined): void {
  const navigation = useNavigation();
  const latest = useRef(data);
  useEffect(() => {
    latest.current = data;
  });
  useFocus(() => {
    show(navigation, latest);
    return () => clear(navigation);
  });
  const rows = JSON.stringify([data?.campaignData, Boolean(data?.tutorialData), data?.customGlobalData]);
  useEffect(() => {
    if (owner === navigation) show(navigation, latest);
  }, [navigation, rows]);
}

/** The campaign that the help menu offers on the first screen of a feature. `isPresent` says whether there is one. */
export function useFeatureCampaign(
  campaign: Omit<Campaign, 'label' | 'defaultAction'>,
): Campaign | undefined {
  const t = useText();
  const { state, navigate } = useNavigation();
  return (state.params.isPresent ?? true)
    ? { ...campaign, label: t('continue'), defaultAction: () => navigate(state.routeName) }
    : undefined;
}
