import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { campaignCheck, loadRegistrationCampaign } from '#/app/services/campaignCheck';
import { Country } from '#/app/services/country';
import { onSessionEnd } from '#/app/services/endSession';
import { useGlobalData } from '#/app/services/globalData';
import { preload, useFocus, useNavigation } from '#/app/services/navigation';
import { dismissToasts, showFailure, toastText } from '#/app/services/notices';
import { settingsStorage, walletStorage } from '#/app/services/storage';
import { ACTION_NAMES, recordAction } from '#/app/services/userActions';
import { useWork } from '#/app/services/useWork';
import { capitals, useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormPage } from '#/ui/forms/FormPage';
import { PhoneNumberField } from '#/ui/forms/NumberFields';
import { useInsets } from '#/ui/insets';
import { useRoomForText } from '#/ui/PhoneFrame';
import { askForOwner, storedPin } from '../pin/storedPin';
import { ChangeCountry } from '../start/ChangeCountry';
import { ConsentNote } from '../start/ConsentNote';
import { LanguageBar } from '../start/LanguageBar';
import { Logo } from '../start/Logo';
import { Question } from '../start/Question';
import { tellFailure } from '../start/tellFailure';
import { accountRoute } from './accountRoute';
import { checkByPhone } from './checkByPhone';
import { DEFAULT_AREA_CODE, isComplete, keepNumber, type PhoneNumber, readNumber } from './phoneNumber';
import { NOT_NOW } from './requests';
import { useKeyboardShown } from './useKeyboardShown';

/** A lost network closes the screen; what was typed comes back with it. */
let typed: PhoneNumber | undefined;
onSessionEnd(() => {
  typed = undefined;
});

interface Props {
  /** False: it begins as a registration. */
  isLogin?: boolean;
  /** That of the country which was just chosen. */
  areaCode?: string;
  /** With its area code: the number that the login is for. */
  mobilePhone?: string;
  /** False: the user has just logged out, and a glance at the phone mustn't undo it. */
  asksOwner?: boolean;
}

/** Every login by phone begins here, and so does every registration: the operator knows which it is. */
export default function NonMemberPhoneScreen({
  isLogin: isAskedAsLogin = true,
  areaCode: chosen,
  mobilePhone: given,
  asksOwner = true,
}: Props) {
  const t = useText();
  const { top } = useInsets();
  const room = useRoomForText();
  const isTyping = useKeyboardShown();
  const navigation = useNavigation();
  const [isStartedAsLogin] = useState(isAskedAsLogin);
  const [isLogin, setIsLogin] = useState(isStartedAsLogin);
  const [phone, setPhone] = useState<PhoneNumber>(() => ({
    areaCode: chosen ?? DEFAULT_AREA_CODE,
    mobilePhone: given ?? '',
  }));
  const [isBusy, run] = useWork();

  const { areaCode, mobilePhone } = phone;
  const country = Country.getCountryByAreaCode(areaCode);
  const validators = country?.validators;

  const change = (next: PhoneNumber) => {
    typed = next;
    setPhone(next);
  };

  const open = async (number: PhoneNumber, biometricPin: boolean) => {
    await keepNumber(number);
    // Whoever comes back here from the login of another country has that country's mode.
    await walletStorage.keep('loginMode', 'sms');
    const answer = await checkByPhone(navigation.isFocused);
    if (!navigation.isFocused()) return;
    const isUnavailable = answer?.status === 400 && answer.data?.code === NOT_NOW;
    if (isUnavailable) toastText('the_service_is_temporarily_unavailable', 'long');
    const route = answer && accountRoute(answer);
    if (!route) {
      if (!isUnavailable) tellFailure(answer);
    } else if (route.name === 'NonMemberCodeEnter') {
      toastText('message_with_a_code_has_been_sent', 'long');
      campaignCheck({
        type: 'registration',
        label: t('continue_to_app'),
        navigateTo: 'NonMemberCampaign',
        defaultAction: () => navigation.navigate('NonMemberCodeEnter'),
      });
    } else if (route.name === 'NonMemberPinEnter') {
      const firstName = (await settingsStorage.read<string>('firstName')) ?? null;
      // The PIN itself never travels: the next screen takes it from the secure store.
      navigation.navigate('NonMemberPinEnter', { ...number, firstName, biometricPin });
    } else {
      navigation.navigate(route.name, route.params);
    }
  };

  const logIn = (number = phone, biometricPin = false) =>
    run(() => {
      dismissToasts();
      return open(number, biometricPin).catch(() => showFailure());
    });

  const start = async () => {
    const stored = await readNumber();
    const last = given ? phone : (typed ?? stored);
    // The country that was just chosen counts, whatever was typed for another one.
    if (chosen && chosen !== last.areaCode) return;
    change(last);
    const isLastUser = last.mobilePhone === stored.mobilePhone && last.areaCode === stored.areaCode;
    if (!isLastUser || !isComplete(stored, Country.getValidatorsByAreaCode(stored.areaCode))) return;
    // The user has been here before, and is five presses from the home screen.
    preload('MemberHomeScreen', 'tabBar');
    if (!asksOwner || (await walletStorage.read('loginMode')) !== 'sms' || !(await storedPin.isReady()))
      return;
    if (navigation.isFocused() && (await askForOwner(t('cancel'))) && navigation.isFocused())
      await logIn(stored, true);
  };

  // It may lie under the choice of the country for a while, and nothing may be asked there.
  const hasStarted = useRef(false);
  useFocus(() => {
    if (hasStarted.current) return;
    hasStarted.current = true;
    preload('NonMemberPinEnterScreen', 'NonMemberCodeEnterScreen');
    void loadRegistrationCampaign();
    if (isStartedAsLogin) void start();
  });

  useGlobalData(
    isStartedAsLogin
      ? {
          customGlobalData: [
            {
              label: t('account_recovery'),
              icon: 'file',
              onPress: () => {
                recordAction(ACTION_NAMES.START, 'AccountRecovery');
                navigation.navigate('NonMemberAccountRecover', { mobilePhone, areaCode });
              },
            },
          ],
        }
      : undefined,
  );

  const isReady = isComplete(phone, validators);
  return (
    <FormPage contentContainerStyle={[styles.page, { paddingTop: top }]}>
      <View style={styles.logo}>
        <Logo />
      </View>
      <PhoneNumberField
        label={t('give_your_phone_number')}
        flag={country?.flag}
        areaCode={areaCode}
        areaCodeMode="prefixes"
        areaCodeOnSelect={(next) => change({ areaCode: String(next.areaCode), mobilePhone })}
        validators={validators}
        maskName="mobilePhoneMask"
        keyboardType="number-pad"
        // The whole number is seen at once.
        fontSize={room < 400 ? Math.min(18, Math.floor(room / 17)) : 20}
        value={mobilePhone}
        onChangeText={(digits) => change({ areaCode, mobilePhone: digits.replace(/\D/g, '') })}
        isValid={mobilePhone ? isReady : 'empty'}
        // What is asked about stays what is shown.
        editable={!isBusy}
        returnKeyType="done"
        onSubmitEditing={() => isReady && logIn()}
      />
      <ButtonNext
        inverted={isLogin}
        label={capitals(t(isLogin ? 'log' : 'continue'))}
        disabled={!isReady}
        isLoading={isBusy}
        onPress={() => logIn()}
      />
      <View style={styles.links}>
        <Question
          text={t(isLogin ? 'introduce__no_account_create_01' : 'introduce__no_account_login_01')}
          answer={t(isLogin ? 'register' : 'introduce__no_account_login_02')}
          onPress={() => setIsLogin(!isLogin)}
        />
        <ChangeCountry text="want_change_country" disabled={isBusy} />
      </View>
      {!isTyping && (
        <>
          <ConsentNote style={styles.note} />
          <LanguageBar />
        </>
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  // The floating help stands beside the language, not above it.
  page: { paddingBottom: 0 },
  logo: { flexGrow: 1, minHeight: 110, maxHeight: 320, justifyContent: 'center' },
  links: { paddingTop: 4 },
  note: { flexGrow: 1, paddingVertical: 8 },
});
