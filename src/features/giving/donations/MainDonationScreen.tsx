/*
 * Puts one search field above two tabs, the foundations and the donation history, and hands both
 * the same search state. Keystrokes change the phrase at once, while the tabs get the value that
 * useAfterPause lets through. The screen also looks up the foundations campaign and passes it to
 * useGlobalData.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { campaignTypes } from '#/app/services/campaignCheck';
import { useFeatureCampaign, useGlobalData } from '#/app/services/globalData';
import { useAfterPause } from '#/app/services/useAfterPause';
import { useText } from '#/i18n';
import { SearchHeader } from '#/ui/forms/SearchHeader';
import { useInsets } from '#/ui/insets';
import { Tabs } from '#/ui/tabs/Tabs';
import { FoundationCategoriesScreen } from './FoundationCategoriesScreen';
import { HistoryDonationScreen } from './HistoryDonationScreen';

/** The foundations, and what the user has given them. One search serves both. */
export default function MainDonationScreen() {
  const t = useText();
  const { top } = useInsets();
  const [phrase, setPhrase] = useState('');
  const search = useAfterPause(phrase, 1_000);
  // Derived on each render, so it cannot get out of step with the two values. When "ca" has been
  // searched and the user adds a "t", the phrase is "cat" and the search still "ca": isTyping
  // stays true until they match.
  const searched = { search, isTyping: phrase !== search };
  const campaignData = useFeatureCampaign({
    type: campaignTypes.FOUNDATIONS,
    promotion: campaignTypes.FOUNDATIONS_PROMOTION,
    navigateTo: 'FoundationCampaign',
  });
  useGlobalData({ campaignData });
  return (
    <View style={{ flex: 1, paddingTop: top }}>
      <SearchHeader backButton placeholder={t('search')} filterList={setPhrase} />
      <View style={{ flex: 1, paddingHorizontal: 15 }}>
        <Tabs
          pages={[
            {
              name: 'Foundation',
              label: t('foundations'),
              content: <FoundationCategoriesScreen {...searched} />,
            },
            {
              name: 'HistoryDonation',
              label: t('history'),
              content: <HistoryDonationScreen {...searched} />,
            },
          ]}
        />
      </View>
    </View>
  );
}
