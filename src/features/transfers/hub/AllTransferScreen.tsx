/*
 * One search phrase feeds two tabs, earlier operations and people, so the same words can be looked
 * for in either. The screen holds what its parts share: the phrase, the tab that was asked for and
 * whether people are being selected. The add menu, whose button only verified users get, can lead
 * to the people and start selecting there.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { campaignTypes } from '#/app/services/campaignCheck';
import { useFeatureCampaign, useGlobalData } from '#/app/services/globalData';
import { useScreenProps } from '#/app/services/screenProps';
import { ACTION_NAMES, recordAction } from '#/app/services/userActions';
import { useText } from '#/i18n';
import { SearchHeader } from '#/ui/forms/SearchHeader';
import { useInsets } from '#/ui/insets';
import { Tabs } from '#/ui/tabs/Tabs';
import { AddAttachmentButton } from '../add/AddAttachmentButton';
import { AddAttachmentModal } from '../add/AddAttachmentModal';
import { TransferPersonScreen } from '../contacts/TransferPersonScreen';
import { TransferAnyScreen } from './TransferAnyScreen';

/**
 * Index of the people's page in the pages given to Tabs; if their order changes, this must change
 * too.
 */
const PERSON = 1;

/** Where money is sent from: what went to accounts before, and the people in the phone book. */
export default function AllTransferScreen() {
  const t = useText();
  const { top } = useInsets();
  const isVerified = useScreenProps(({ status }) => status === 'verified');
  const [phrase, setPhrase] = useState('');
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  // Kept here and not in the people's screen, because the menu turns it on and the add button is
  // hidden while it lasts.
  const [selectMode, setSelectMode] = useState(false);
  /** The tab that the menu has asked for, until the user goes elsewhere. */
  const [tab, setTab] = useState<number>();

  const campaignData = useFeatureCampaign({
    type: campaignTypes.PAYMENTS,
    navigateTo: 'AllTransferCampaign',
  });
  useGlobalData({ campaignData });

  const recommend = () => {
    recordAction(ACTION_NAMES.TRANSFERS, 'AffiliateRecommend');
    // This works a second time only because onChange sets the tab back to undefined when
    // TransferAny comes up: were it still 1, setting 1 again would change nothing.
    setTab(PERSON);
    setSelectMode(true);
  };

  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <SearchHeader placeholder={t('find_operation_or_person')} filterList={setPhrase} />
      <Tabs
        index={tab}
        onChange={(name) => name === 'TransferAny' && setTab(undefined)}
        pages={[
          {
            name: 'TransferAny',
            label: t('any'),
            content: <TransferAnyScreen phrase={phrase} showPeople={() => setTab(PERSON)} />,
          },
          {
            name: 'TransferPerson',
            label: t('person'),
            content: (
              <TransferPersonScreen phrase={phrase} selectMode={selectMode} setSelectMode={setSelectMode} />
            ),
          },
        ]}
      />
      {isVerified && !selectMode && <AddAttachmentButton setShowModal={setIsMenuOpen} />}
      <AddAttachmentModal
        transfer
        showModal={isMenuOpen}
        setShowModal={setIsMenuOpen}
        additionalOptions={[{ label: t('affiliate__promo__recommend'), icon: 'team', onPress: recommend }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
