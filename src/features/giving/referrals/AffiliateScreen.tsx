/*
 * Puts the two referral screens side by side as tabs and lets a sideways swipe change between
 * them. Each page is wrapped in the same swipe handler and scrolls by itself. The handler moves by
 * tab name, so the names given to the tabs and those used in the swipe must stay the same.
 */
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { campaignTypes } from '#/app/services/campaignCheck';
import { useFeatureCampaign, useGlobalData } from '#/app/services/globalData';
import { useText } from '#/i18n';
import { HELP_ROOM } from '#/ui/insets';
import { BY_TOUCH, useSidewaysDrag } from '#/ui/sliders/useSidewaysDrag';
import { Tabs, useTabs } from '#/ui/tabs/Tabs';
import { AffiliateInfoScreen } from './AffiliateInfoScreen';
import { AffiliateRecommendScreen } from './AffiliateRecommendScreen';

/** The referral programme: the user's link, and what it has brought. */
export default function AffiliateScreen() {
  const t = useText();
  // The campaign found for this feature is handed on to the global data as it is.
  const campaignData = useFeatureCampaign({ type: campaignTypes.AFFILIATE, navigateTo: 'AffiliateCampaign' });
  useGlobalData({ campaignData });
  return (
    <View style={{ flex: 1, paddingHorizontal: 15 }}>
      <Tabs
        pages={[
          {
            name: 'Affiliate',
            label: t('affiliate__title__recommend'),
            content: (
              <SwipedPage>
                <AffiliateRecommendScreen />
              </SwipedPage>
            ),
          },
          {
            name: 'AffiliateInfo',
            label: t('affiliate__title__mine'),
            content: (
              <SwipedPage>
                <AffiliateInfoScreen />
              </SwipedPage>
            ),
          },
        ]}
      />
    </View>
  );
}

/**
 * A drag has to go further than this to change the tab, so a slightly slanted scroll doesn't.
 */
const SWIPE = 60;
const nothing = () => {};

/** A swipe leads to the tab that lies on the other side. */
function SwipedPage({ children }: { children: ReactNode }) {
  // Works because the page is rendered as the content of a tab, inside Tabs.
  const { navigate } = useTabs();
  const drag = useSidewaysDrag({
    onStart: nothing,
    onMove: nothing,
    // The sign gives the direction: -80 opens AffiliateInfo, 80 opens Affiliate, and exactly 60
    // either way does nothing. Both pages share this, so a swipe may name the tab that is already
    // open.
    onEnd: (way) => {
      if (Math.abs(way) > SWIPE) navigate(way < 0 ? 'AffiliateInfo' : 'Affiliate');
    },
  });
  return (
    <View {...drag} style={{ flex: 1 }}>
      <ScrollView tabIndex={0} style={BY_TOUCH} contentContainerStyle={{ paddingBottom: HELP_ROOM }}>
        {children}
      </ScrollView>
    </View>
  );
}
