/*
 * Explains the referral programme in three steps and lets a verified user share their link once
 * every consent is given. The outer component reads the account's status and the reward, loads the
 * consents and tells an unverified user to verify. The inner one keeps the edited consents, and on
 * a press saves them, fetches the link and opens the sharing, in that order.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { share } from '#/app/services/files';
import { useNavigation } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import { ACTION_NAMES, recordAction } from '#/app/services/userActions';
import { agreementText } from '#/features/onboarding';
import { useText } from '#/i18n';
import { replaceHtmlTagAgreement } from '#/ui/blocks/agreementText';
import { NumberedSteps } from '#/ui/blocks/NumberedSteps';
import { SectionLabel } from '#/ui/blocks/SectionLabel';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { AgreementRow } from '#/ui/forms/AgreementRow';
import { ListIndicator } from '#/ui/ListIndicator';
import { Loaded } from '#/ui/Loaded';
import { VerifyAccountModal } from '#/ui/sheets/VerifyAccountModal';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font } from '#/ui/theme';
import { areAllGiven, isGiven, withConsent } from './programme';
import { type ConsentList, fetchConsents, fetchLink, saveConsents } from './requests';

export function AffiliateRecommendScreen() {
  const t = useText();
  const status = useScreenProps((props) => props.status);
  // Made a string because it is compared with the words of a sentence below; a number would equal
  // none of them.
  const amount = useScreenProps((props) => String(props.affiliateAmountPerUser));
  // Lives as long as the screen is mounted, so the reminder is closed for this visit and can
  // return at the next.
  const [isTold, setIsTold] = useState(false);
  // Splits the translated sentence to set the amount and the currency in bold. Splitting removes
  // the spaces, so each word gets one back. A word with a mark attached, such as "PLN,", would
  // stay plain.
  const reward = t('affiliate__promo__checkout_v2', { amount })
    .split(' ')
    .map((word, index) => (
      <Text key={index} style={(word === 'PLN' || word === amount) && font(14, 'semiBold')}>
        {`${word} `}
      </Text>
    ));
  return (
    <>
      <SectionLabel label={t('how_does_it_work')} labelStyle={styles.title} />
      <NumberedSteps
        data={[
          { icon: 'phoneShare', text: t('affiliate__promo__share_v2') },
          { icon: 'cloudShare', text: t('affiliate__promo__download_v2') },
          { icon: 'cardCheckout', text: reward },
        ]}
      />
      <View style={styles.consents}>
        <Loaded load={fetchConsents} waiting={<ListIndicator />}>
          {(saved) => <Sharing saved={saved} isVerified={status === 'verified'} />}
        </Loaded>
      </View>
      <VerifyAccountModal
        // Right after the login nobody knows the status yet.
        isVisible={!isTold && status !== '' && status !== 'verified'}
        setIsVisible={() => setIsTold(true)}
        userStatus={status}
      />
    </>
  );
}

/** The consents reach the operator only with a press on the button. */
function Sharing({ saved, isVerified }: { saved: ConsentList[]; isVerified: boolean }) {
  const t = useText();
  const navigation = useNavigation();
  // The loaded lists are just the starting value; from then on the edits live here, and a later
  // change of saved is not taken over.
  const [lists, setLists] = useState(saved);
  const [isLoading, setIsLoading] = useState(false);
  // A ref changes at once, while isLoading shows up at the next render; a second press in between
  // would otherwise save and fetch twice.
  const isPressed = useRef(false);

  const shareLink = async () => {
    if (isPressed.current) return;
    isPressed.current = true;
    setIsLoading(true);
    // Saving starts before the press is recorded, but the link is asked for after all consents are
    // saved. If saving fails, link is false and nothing is shared.
    const saving = saveConsents(lists);
    recordAction(ACTION_NAMES.RECOMMEND, 'ShareClick');
    const link = (await saving) && (await fetchLink());
    isPressed.current = false;
    setIsLoading(false);
    // The user may have left during the wait, and the sharing should not open over another screen.
    if (link && navigation.isFocused()) void share(link, t('affiliate__recommend'));
  };

  // flatMap passes on the very objects held in lists, which withConsent needs, since it finds the
  // changed consent by identity. A copy made here would match none, and the switch would do
  // nothing.
  return (
    <>
      {lists
        .flatMap(({ agreements }) => agreements)
        .map((consent) => (
          <AgreementRow
            key={consent.uuid}
            content={replaceHtmlTagAgreement(agreementText(consent))}
            value={isGiven(consent)}
            onChangeValue={(isOn) => setLists(withConsent(lists, consent, isOn))}
          />
        ))}
      <ButtonNext
        inverted
        label={t('share')}
        disabled={!isVerified || !areAllGiven(lists)}
        isLoading={isLoading}
        onPress={shareLink}
      />
    </>
  );
}

const styles = StyleSheet.create({
  title: { ...font(20, 'semiBold'), textAlign: 'center', marginTop: 15 },
  consents: { gap: 5, marginTop: 20, paddingTop: 20, borderTopWidth: 1, borderColor: EDGE_COLOR },
});
