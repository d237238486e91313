/*
 * Lays one search field and the address for bills above three tabs, and passes the typed phrase to
 * the lists in all of them. The address is loaded when the screen gets focus and also decides
 * whether `SavedDocuments` may add anything. The walkthrough wraps the whole screen, and its
 * `start` is handed both to the global data and to the tutorial check, which waits for a verified
 * user.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { campaignTypes } from '#/app/services/campaignCheck';
import { useFeatureCampaign, useGlobalData } from '#/app/services/globalData';
import { useFocus, useNavigation } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import { useText } from '#/i18n';
import { SearchHeader } from '#/ui/forms/SearchHeader';
import { useInsets } from '#/ui/insets';
import { Tabs } from '#/ui/tabs/Tabs';
import { checkTutorial } from '#/ui/tutorial/checkTutorial';
import { useWalkthrough, Walkthrough, WalkthroughStep } from '#/ui/tutorial/Walkthrough';
import { SavedDocuments } from '../documents/SavedDocuments';
import { EmailList } from '../mail/EmailList';
import { BillsAddress } from './BillsAddress';
import { loadBillsAddress } from './requests';

/** The user's bills: what they have saved, the mail that came to their address for bills, and the replies. */
export default function EmailsInboxScreen() {
  const t = useText();
  const { top } = useInsets();
  const { isFocused } = useNavigation();
  const isVerified = useScreenProps(({ status }) => status === 'verified');
  const [phrase, setPhrase] = useState('');
  const [address, setAddress] = useState('');
  // True at first, as `DocumentsSaved` comes first among the pages; later `onChange` sets it.
  const [isMainView, setIsMainView] = useState(true);

  useFocus(() => {
    // Asked only while the address is empty; an answer without one leaves it empty, so a later
    // focus can try again.
    if (!address) void loadBillsAddress().then((found) => found && setAddress(found));
  });

  const tour = useWalkthrough();
  const campaignData = useFeatureCampaign({ type: campaignTypes.DOCUMENTS, navigateTo: 'DocumentsCampaign' });
  useGlobalData({ campaignData, tutorialData: tour.start });
  // Anybody else is being told to get verified: the tour waits until they can use what it shows.
  useFocus(() => {
    // The callback decides by `isVerified`, so it is listed as a dependency: a user verified later
    // would otherwise be judged by the old value.
    if (isVerified) void checkTutorial('documents', tour.start, isFocused);
  }, [isVerified]);

  return (
    <Walkthrough tour={tour}>
      <View style={{ flex: 1, paddingTop: top }}>
        <WalkthroughStep name="searchbar" order={1} text={t('tutorial__bills__searchbar')}>
          <SearchHeader backButton placeholder={`${t('find_bill')}...`} filterList={setPhrase} />
        </WalkthroughStep>
        <BillsAddress address={address} />
        <Tabs
          onChange={(name) => setIsMainView(name === 'DocumentsSaved')}
          pages={[
            {
              name: 'DocumentsSaved',
              label: t('bills'),
              content: <SavedDocuments phrase={phrase} canAdd={address !== ''} isMainView={isMainView} />,
            },
            { name: 'EmailsIncoming', label: t('received'), content: <EmailList phrase={phrase} /> },
            { name: 'EmailsOutgoing', label: t('sent'), content: <EmailList phrase={phrase} outgoing /> },
          ]}
        />
      </View>
    </Walkthrough>
  );
}
