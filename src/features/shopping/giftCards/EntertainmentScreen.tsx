/*
 * Puts the catalogue and the purchase history side by side as two tabs, and connects the page to
 * the gift card campaign. The tabs' contents load their own lists, so this component holds no list
 * data.
 */
import { View } from 'react-native';
import { campaignTypes } from '#/app/services/campaignCheck';
import { useFeatureCampaign, useGlobalData } from '#/app/services/globalData';
import { useText } from '#/i18n';
import { Tabs } from '#/ui/tabs/Tabs';
import { EntertainmentCatalogueScreen } from './EntertainmentCatalogueScreen';
import { EntertainmentHistoryScreen } from './EntertainmentHistoryScreen';

/** The gift cards on sale, and those that the user has bought. */
export default function EntertainmentScreen() {
  const t = useText();
  // Looked up first, because its result is what `useGlobalData` is given on the next line.
  const campaignData = useFeatureCampaign({
    type: campaignTypes.CARD_SERVICES,
    promotion: campaignTypes.CARD_SERVICES_PROMOTION,
    navigateTo: 'EntertainmentCampaign',
  });
  useGlobalData({ campaignData });
  return (
    <View style={{ flex: 1, paddingHorizontal: 15 }}>
      <Tabs
        pages={[
          { name: 'Entertainment', label: t('gift_cards'), content: <EntertainmentCatalogueScreen /> },
          { name: 'EntertainmentHistory', label: t('history'), content: <EntertainmentHistoryScreen /> },
        ]}
      />
    </View>
  );
}
