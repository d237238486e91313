/*
 * Shows three lists of moneyboxes as tabs, with one search field above them and a button to create
 * a new one. What is typed reaches the lists as `phrase` only after a pause, and every tab gets
 * the same phrase. The screen also passes the moneybox campaign to the global data and reminds a
 * user whose account isn't verified.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { campaignTypes } from '#/app/services/campaignCheck';
import { useFeatureCampaign, useGlobalData } from '#/app/services/globalData';
import { navigate } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import { useAfterPause } from '#/app/services/useAfterPause';
import { recordAction } from '#/app/services/userActions';
import { useText } from '#/i18n';
import { FloatingActionButton } from '#/ui/buttons/FloatingActionButton';
import { SearchHeader } from '#/ui/forms/SearchHeader';
import { useInsets } from '#/ui/insets';
import { VerifyAccountModal } from '#/ui/sheets/VerifyAccountModal';
import { Tabs } from '#/ui/tabs/Tabs';
import { MoneyboxList } from './MoneyboxList';

/**
 * `list` must be a `ListName`, as it chooses the request. `as const` keeps the literal types,
 * without which `MoneyboxList` would refuse a plain string.
 */
const TABS = [
  { name: 'FundraisingActive', label: 'mine', list: 'mine' },
  { name: 'FundraisingPublic', label: 'fundraising__public_fundraisings', list: 'public' },
  { name: 'FundraisingHistory', label: 'history', list: 'history' },
] as const;

function create() {
  recordAction('FUNDRAISING', 'InitCreateClick');
  navigate('FundraisingCreate');
}

/** The user's moneyboxes and everybody's public ones, under one search. */
export default function AllFundraisingScreen() {
  const t = useText();
  const { top } = useInsets();
  const status = useScreenProps((props) => props.status);
  // Kept in the screen's state, so a dismissed reminder stays away until the screen is mounted
  // anew.
  const [isReminded, setIsReminded] = useState(false);
  const [typed, setTyped] = useState('');
  // Half a second without typing has to pass before the phrase changes, so the lists aren't asked
  // again for every letter.
  const phrase = useAfterPause(typed, 500);

  useGlobalData({
    campaignData: useFeatureCampaign({
      type: campaignTypes.MONEYBOX,
      promotion: campaignTypes.MONEYBOX_PROMOTION,
      navigateTo: 'FundraisingCampaign',
    }),
  });

  return (
    <View style={{ flex: 1, paddingTop: top }}>
      <SearchHeader backButton placeholder={t('fundraising__search')} filterList={setTyped} />
      <Tabs
        pages={TABS.map(({ name, label, list }) => ({
          name,
          label: t(label),
          content: <MoneyboxList name={list} phrase={phrase} />,
        }))}
      />
      <FloatingActionButton
        aria-label={t('fundraising__create')}
        icon="plus"
        iconSize={25}
        onPress={create}
      />
      <VerifyAccountModal
        // A link can lead here before the status is known.
        isVisible={!isReminded && status !== '' && status !== 'verified'}
        setIsVisible={(isVisible) => setIsReminded(!isVisible)}
        userStatus={status}
      />
    </View>
  );
}
