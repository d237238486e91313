/*
 * Puts the insurance categories and the user's policies into two tabs of one screen. On the way it
 * asks for the insurance campaign and hands what it gets to the global data.
 */
import { campaignTypes } from '#/app/services/campaignCheck';
import { useFeatureCampaign, useGlobalData } from '#/app/services/globalData';
import { useText } from '#/i18n';
import { Tabs } from '#/ui/tabs/Tabs';
import { InsurancePoliciesTab } from '../policies/InsurancePoliciesTab';
import { InsuranceCategoriesTab } from './InsuranceCategoriesTab';

/** What can be insured, and what is. */
export default function AllInsuranceScreen() {
  const t = useText();
  const campaignData = useFeatureCampaign({
    type: campaignTypes.INSURANCE,
    promotion: campaignTypes.INSURANCE_PROMOTION,
    navigateTo: 'InsuranceCampaign',
  });
  // Without a campaign the falsy value itself is passed, not an object around an empty campaign.
  useGlobalData(campaignData && { campaignData });
  return (
    <Tabs
      pages={[
        { name: 'InsuranceCategories', label: t('categories'), content: <InsuranceCategoriesTab /> },
        { name: 'InsurancePolices', label: 'Twoje polisy', content: <InsurancePoliciesTab /> },
      ]}
    />
  );
}
