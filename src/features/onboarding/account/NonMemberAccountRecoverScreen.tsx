/*
 * Shows one card for each reason to recover an account, with at most one open, and puts the
 * recovery form into the open card. The screen itself holds the chosen reason and all that is
 * typed, so a number survives when one card closes and another opens. Once the form reports
 * success, the cards give way to a confirmation. Its button goes on to the login with the new
 * number after a change of number, else with the one that was typed for the account.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Support } from '#/app/services/appConfig';
import { useNavigation } from '#/app/services/navigation';
import { openAddress } from '#/app/services/openAddress';
import { type TextKey, useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { FormPage } from '#/ui/forms/FormPage';
import { useInsets } from '#/ui/insets';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { DEFAULT_AREA_CODE, keepNumber, type PhoneNumber } from '../phone/phoneNumber';
import { type RecoveryData, RecoveryForm } from './RecoveryForm';
import { type Reason } from './requests';

/**
 * The cards appear in this order. `reason` serves as the React key and goes to the server with the
 * request, so each may stand here once only.
 */
const REASONS: { reason: Reason; question: TextKey; offer: TextKey }[] = [
  {
    reason: 'pin',
    question: 'account_recovery__forgot_pin',
    offer: 'account_recovery__pin_change__info',
  },
  {
    reason: 'phone',
    question: 'account_recovery__change_number',
    offer: 'account_recovery__phone_change__info',
  },
  {
    reason: 'unblock',
    question: 'more__account_blocked',
    offer: 'account_recovery__unblock_account__info',
  },
];

/** The way back into an account that one can't log in to: the operator sends its owner a link. */
export default function NonMemberAccountRecoverScreen({
  areaCode = DEFAULT_AREA_CODE,
  mobilePhone = '',
}: Partial<PhoneNumber>) {
  const t = useText();
  const { neutral, primary } = usePalette();
  const insets = useInsets();
  const { navigate } = useNavigation();
  // Undefined means that no card is open, as at the start.
  const [reason, setReason] = useState<Reason>();
  const [isSent, setIsSent] = useState(false);
  // The number handed to the screen is read on the first render only. Opened with mobilePhone
  // '600100400', the page has that number filled in as the present one, while the new one takes
  // over just the area code and starts empty.
  const [data, setData] = useState<RecoveryData>({
    phone: { areaCode, mobilePhone },
    newPhone: { areaCode, mobilePhone: '' },
    email: '',
  });

  // Only this reason brings a second number, so it decides on the text of the confirmation and on
  // the number that is kept for the login.
  const isMove = reason === 'phone';
  const showSent = () => {
    setIsSent(true);
    // The next login begins with it, also when the phone has closed the app meanwhile.
    if (isMove) void keepNumber(data.newPhone);
  };

  // This return comes after all the hooks, which must run in the same order on every render.
  if (isSent) {
    return (
      <View style={[styles.sent, { paddingBottom: 20 + insets.bottom }]}>
        <SvgIcon name="successInfo" size={120} color={primary.main} />
        <Text role="alert" style={[font(18), styles.message, { color: neutral.darkGray }]}>
          {t(isMove ? 'account_recovery__email_send' : 'account_recovery__message_sent')}
        </Text>
        <ButtonNext
          inverted
          label={t('log')}
          onPress={() => navigate('NonMemberPhone', isMove ? data.newPhone : data.phone)}
        />
        <Help />
      </View>
    );
  }

  return (
    <FormPage contentContainerStyle={styles.page}>
      {REASONS.map((one) => {
        // Pressing the open card sets the reason back to undefined and closes it. Its form is
        // unmounted then, but not the data, which live above it.
        const isOpen = one.reason === reason;
        return (
          <View
            key={one.reason}
            style={[
              styles.card,
              { backgroundColor: neutral.white, borderColor: isOpen ? primary.main : neutral.borderGray },
            ]}
          >
            <Press
              aria-expanded={isOpen}
              onPress={() => setReason(isOpen ? undefined : one.reason)}
              style={styles.choice}
            >
              <Text style={[font(16, 'semiBold'), { color: neutral.darkGray }]}>{t(one.question)}</Text>
              <Text style={[font(14), { color: neutral.infoGray }]}>{t(one.offer)}</Text>
            </Press>
            {isOpen && <RecoveryForm reason={one.reason} data={data} onChange={setData} onSent={showSent} />}
          </View>
        );
      })}
      <Help />
    </FormPage>
  );
}

/**
 * Stands under the cards as well as under the confirmation, so the contact form can be reached in
 * both states.
 */
const Help = () => {
  const t = useText();
  return (
    <LinkButton
      label={t('account_recovery__help')}
      labelStyle={[font(14), styles.message]}
      onPress={() => openAddress(Support.contactForm)}
    />
  );
};

const styles = StyleSheet.create({
  page: { gap: 12, paddingTop: 16 },
  card: { paddingHorizontal: 16, borderWidth: 1, borderRadius: 12 },
  choice: { gap: 4, paddingVertical: 16 },
  sent: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 20, gap: 20 },
  message: { textAlign: 'center' },
});
