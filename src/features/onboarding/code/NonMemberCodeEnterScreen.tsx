import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, TextInput, useWindowDimensions, View } from 'react-native';
import { APINames, DataSource, serviceHeaders } from '#/app/services/dataSource';
import { preload, useNavigation } from '#/app/services/navigation';
import { dismissToasts, toastText } from '#/app/services/notices';
import { useGuard } from '#/app/services/paymentGuard';
import { session } from '#/app/services/session';
import { settingsStorage } from '#/app/services/storage';
import { ACTION_NAMES, UserActions } from '#/app/services/userActions';
import { tLabel, useText } from '#/i18n';
import { PushNotifications } from '#/platform/push';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { Validator } from '#/ui/forms/Validator';
import { useInsets } from '#/ui/insets';
import { ValidationAlertPartial } from '#/ui/layer/ValidationAlert';
import { font, usePalette } from '#/ui/theme';
import { tellFailure } from '../start/tellFailure';

const LENGTH = 4;

const wallet = () => DataSource.use(APINames.LARAVEL_WALLET);
const attempt = () => ({ user_uuid: session.getUuid(), unique_token: session.getUniqueToken() });
const record = (action_sub_name: string) =>
  UserActions.addUserAction({ action_name: ACTION_NAMES.REGISTRATION, action_sub_name });

/** A new user shows that the number is his: he types the code from the SMS. */
export default function NonMemberCodeEnterScreen() {
  const t = useText();
  const { neutral } = usePalette();
  const { bottom } = useInsets();
  const navigation = useNavigation();
  const [code, setCode] = useState('');
  const [isLoading, setIsLoading] = useState(false);
  const [canResend, setCanResend] = useState(true);
  const guard = useGuard();

  useEffect(() => {
    void settingsStorage.removeItem('firstName').catch(() => {});
    PushNotifications.logEvent('sign_up_start');
    preload('NonMemberNewAgreementsScreen', 'NonMemberPinCreateScreen');
  }, []);

  const check = async (typed: string) => {
    if (!guard.take()) return;
    setIsLoading(true);
    const answer = await wallet().post('/users/check-code', {
      headers: serviceHeaders(),
      body: { ...attempt(), code: typed },
    });
    guard.release();
    setIsLoading(false);
    if (!navigation.isFocused()) return;
    const { status, data, message } = answer?.data ?? {};
    if (answer?.status === 200 && status === 'ok') {
      session.setToken(data.token);
      dismissToasts();
      record('CodeEnterCorrect');
      navigation.replace('NonMemberNewAgreements');
    } else if (answer?.status === 200) {
      ValidationAlertPartial(tLabel(message ?? 'the_code_is_incorrect'));
    } else if (answer?.status === 400) {
      record('CodeEnterIncorrect');
      toastText('the_code_is_incorrect', 'long');
    } else tellFailure(answer);
  };

  const change = (text: string) => {
    const digits = text.replace(/\D/g, '').slice(0, LENGTH);
    setCode(digits);
    if (digits !== code && digits.length === LENGTH) void check(digits);
  };

  const resend = async () => {
    setCanResend(false);
    const answer = await wallet().post('/users/send-new-verification-code', {
      headers: serviceHeaders(),
      body: attempt(),
    });
    if (answer?.status !== 200) tellFailure(answer);
    else
      toastText(answer.data?.smsMessage ? 'the_service_is_temporarily_unavailable' : 'sms_code_sent_again');
  };

  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
      contentContainerStyle={[styles.page, { paddingBottom: 20 + bottom }]}
    >
      <Text style={[font(18), styles.text, { color: neutral.darkGray }]}>{t('enter_code_from_sms')}</Text>
      <CodeBoxes label={t('enter_code_from_sms')} code={code} onChange={change} />
      <ButtonNext
        inverted
        label={t('next')}
        disabled={!Validator.isValid(Validator.Types.Code, code)}
        isLoading={isLoading}
        onPress={() => check(code)}
      />
      {canResend && (
        <LinkButton
          label={t('send_the_message_with_the_code_again')}
          labelStyle={[font(13), styles.text]}
          onPress={resend}
        />
      )}
    </ScrollView>
  );
}

/** Boxes for the eye; the fingers type into one invisible field above them, which the phone can fill in. */
function CodeBoxes({
  label,
  code,
  onChange,
}: {
  label: string;
  code: string;
  onChange: (text: string) => void;
}) {
  const { neutral, primary } = usePalette();
  const { width } = useWindowDimensions();
  const [isFocused, setIsFocused] = useState(false);
  const input = useRef<TextInput>(null);
  const size = Math.min((Math.min(width, 412) / 4) * 0.8, 82);
  return (
    <View style={styles.code}>
      {Array.from({ length: LENGTH }, (_, index) => (
        <View
          key={index}
          style={[
            styles.box,
            { width: size, height: size, backgroundColor: neutral.white, borderColor: neutral.gray },
            index === code.length && { borderColor: primary.main },
            isFocused && index === code.length && { boxShadow: `0 0 0 2px ${primary.main}66` },
          ]}
        >
          <Text style={[font(size * 0.4, 'medium'), { color: neutral.darkGray }]}>{code[index]}</Text>
        </View>
      ))}
      <TextInput
        ref={input}
        autoFocus
        aria-label={label}
        value={code}
        onChangeText={onChange}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        keyboardType="number-pad"
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        maxLength={LENGTH}
        contextMenuHidden
        caretHidden
        style={styles.input}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center', padding: 20, gap: 20 },
  text: { textAlign: 'center' },
  code: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignSelf: 'center',
    width: '100%',
    maxWidth: 372,
  },
  box: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: 10 },
  input: { ...StyleSheet.absoluteFill, opacity: 0 },
});
