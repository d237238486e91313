/*
 * Puts the cashback tabs behind terms that have to be accepted first. The mark of acceptance is
 * read from the settings on mounting; a loading overlay covers the wait, and then either the terms
 * or the tabs appear. Accepting switches to the tabs at once and stores the mark for the next
 * visit. The campaign and a link to the regulations go to useGlobalData in all of these states.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { campaignTypes } from '#/app/services/campaignCheck';
import { useFeatureCampaign, useGlobalData } from '#/app/services/globalData';
import { useNavigation } from '#/app/services/navigation';
import { Storage, settingsStorage } from '#/app/services/storage';
import { useText } from '#/i18n';
import { SearchHeader } from '#/ui/forms/SearchHeader';
import { useInsets } from '#/ui/insets';
import { LoadingOverlay } from '#/ui/LoadingOverlay';
import { Tabs } from '#/ui/tabs/Tabs';
import { CashbackGroupsScreen } from './CashbackGroupsScreen';
import CashbackStatusesScreen from './CashbackStatusesScreen';
import { CashbackTerms } from './CashbackTerms';

const ACCEPTED = 'cashbackRegulations';

/** The partner shops and what they have given back, behind terms that are accepted once on a device. */
export default function AllCashbackScreen() {
  const t = useText();
  const { top } = useInsets();
  const { navigate } = useNavigation();
  // Undefined means that the mark is still being read. Starting with `false` would flash the terms
  // at users who have accepted them.
  const [isAccepted, setIsAccepted] = useState<boolean>();
  // Any stored value counts, since only its presence is tested. `void` keeps the promise from
  // being returned to React, which expects a cleanup function or nothing.
  useEffect(() => void settingsStorage.read(ACCEPTED).then((mark) => setIsAccepted(mark !== undefined)), []);

  const campaign = useFeatureCampaign({
    type: campaignTypes.CASHBACK,
    promotion: campaignTypes.CASHBACK_PROMOTION,
    navigateTo: 'CashbackCampaign',
  });
  // Gets undefined as long as there is no campaign. The label stands after the spread, so it
  // replaces one that the campaign brings.
  useGlobalData(
    campaign && {
      campaignData: { ...campaign, label: 'Cashback' },
      customGlobalData: [
        { label: t('regulation'), icon: 'file', onPress: () => navigate('CashbackRegulations') },
      ],
    },
  );

  const accept = () => {
    // The tabs don't wait for the storage.
    setIsAccepted(true);
    void settingsStorage.keep(ACCEPTED, Storage.CONST.YES);
  };

  // Has to stay below the hooks, which React needs to run in the same order on each render.
  if (isAccepted === undefined) return <LoadingOverlay />;
  return (
    <View style={{ flex: 1, paddingTop: top }}>
      {isAccepted ? <CashbackTabs /> : <CashbackTerms onNext={accept} />}
    </View>
  );
}

function CashbackTabs() {
  const t = useText();
  // Held above the tabs because the search field sets it and the groups use it. The history is not
  // filtered by it.
  const [phrase, setPhrase] = useState('');
  return (
    <>
      <SearchHeader placeholder={t('find_cashback')} filterList={setPhrase} />
      <Tabs
        pages={[
          { name: 'CashbackGroups', label: t('cashback'), content: <CashbackGroupsScreen phrase={phrase} /> },
          { name: 'CashbackStatuses', label: t('history'), content: <CashbackStatusesScreen /> },
        ]}
      />
    </>
  );
}
