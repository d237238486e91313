/*
 * Takes the code from the SMS, has it checked as soon as it is complete, and goes on to the
 * consents when the server accepts it. Typing and the button both end in `check`, run through
 * `useWork`, whose loading flag blocks further typing meanwhile. A refusal is remembered together
 * with the code it was for, and from that the screen derives whether to mark the boxes. Asking for
 * another SMS is a path of its own that leaves the typed code alone.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { preload, useNavigation } from '#/app/services/navigation';
import { dismissToasts, toastText } from '#/app/services/notices';
import { session } from '#/app/services/session';
import { settingsStorage } from '#/app/services/storage';
import { ACTION_NAMES, recordAction, recordEvent } from '#/app/services/userActions';
import { useWork } from '#/app/services/useWork';
import { type TextKey, tLabel, useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { FormPage } from '#/ui/forms/FormPage';
import type { TextInput } from '#/ui/forms/TextInput';
import { Validator } from '#/ui/forms/Validator';
import { LiveText } from '#/ui/LiveText';
import { ValidationAlertPartial } from '#/ui/layer/ValidationAlert';
import { Settled } from '#/ui/Settled';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { numberText, readNumber } from '../phone/phoneNumber';
import { NOT_NOW } from '../phone/requests';
import { tellFailure } from '../start/tellFailure';
import { CodeBoxes } from './CodeBoxes';
import { checkCode, sendNewCode } from './requests';

const isComplete = (code: string) => Validator.isValid(Validator.Types.Code, code);
const record = (action_sub_name: string) => recordAction(ACTION_NAMES.REGISTRATION, action_sub_name);

/** New users show that the number is theirs: they type the code from the SMS. */
export default function NonMemberCodeEnterScreen() {
  const t = useText();
  const { neutral } = usePalette();
  const navigation = useNavigation();
  // Empty until the stored number has been read, so the line under the heading fills in a moment
  // later.
  const [number, setNumber] = useState('');
  const [code, setCode] = useState('');
  // Holds the refused code too, so the mark needs no clearing when the user types on.
  const [refused, setRefused] = useState<{ code: string; reason: TextKey }>();
  const [isLoading, run] = useWork();
  // Goes to false with the first press and isn't set back here, so the link works once per visit.
  const [canResend, setCanResend] = useState(true);
  const field = useRef<TextInput>(null);

  // Runs once, on mounting. A first name left in the storage is removed, and a failure to do so is
  // ignored, as it mustn't stop the registration. The next two pages are loaded ahead while the
  // user waits for the SMS.
  useEffect(() => {
    void readNumber().then((phone) => setNumber(numberText(phone)));
    void settingsStorage.removeItem('firstName').catch(() => {});
    recordEvent('sign_up_start');
    preload('NonMemberNewAgreementsScreen', 'NonMemberPinCreateScreen');
  }, []);

  // Takes the code as an argument because the state still holds the previous one when the last
  // digit has just been typed.
  const check = async (typed: string) => {
    dismissToasts();
    const answer = await checkCode(typed);
    // An answer that comes after the user has left is dropped whole: it sets no token and opens no
    // page.
    if (!navigation.isFocused()) return;
    if (answer?.status === 200 && answer.data?.status === 'ok') {
      // Set before the next page opens, so that the page finds the token in the session. `replace`
      // then takes this screen out of the history, and going back doesn't lead to a used code.
      session.setToken(answer.data.data.token);
      record('CodeEnterCorrect');
      navigation.replace('NonMemberNewAgreements');
    } else if (answer?.status === 200) {
      // A 200 alone isn't success: the status in the body must be 'ok'. Anything else, an empty
      // body included, ends here with the server's message or, without one, the text for a wrong
      // code.
      ValidationAlertPartial(tLabel(answer.data?.message ?? 'the_code_is_incorrect'));
    } else if (answer?.status === 400) {
      record('CodeEnterIncorrect');
      // The same HTTP status covers a wrong code and a service that can't check now, and only the
      // code in the body tells them apart. Both mark the boxes, each with its own text.
      const isNotNow = answer.data?.code === NOT_NOW;
      const reason = isNotNow ? 'the_service_is_temporarily_unavailable' : 'the_code_is_incorrect';
      setRefused({ code: typed, reason });
    } else tellFailure(answer);
  };

  const change = (next: string) => {
    // What is being checked stays what is shown.
    if (isLoading) return;
    setCode(next);
    // The comparison keeps a change event that leaves the digits as they were from checking the
    // same code twice. To try the same code again there is the button.
    if (next !== code && isComplete(next)) void run(() => check(next));
  };

  const resend = async () => {
    setCanResend(false);
    // The link had the focus, and goes.
    field.current?.focus();
    const answer = await sendNewCode();
    if (!navigation.isFocused()) return;
    // A 200 may still carry an `smsMessage`, and then the toast speaks of the unavailable service
    // instead of a sent code.
    if (answer?.status !== 200) tellFailure(answer);
    else
      toastText(answer.data?.smsMessage ? 'the_service_is_temporarily_unavailable' : 'sms_code_sent_again');
  };

  // After '1234' is refused, the mark stays while '1234' is shown, goes at '123', and is hidden
  // while a check runs. As `code` is a string, equality also proves that `refused` is set, which
  // the alert below relies on.
  const isWrong = !isLoading && code === refused?.code;
  return (
    <FormPage contentContainerStyle={styles.page}>
      <View style={styles.heading}>
        <Text style={[font(18), styles.text, { color: neutral.darkGray }]}>{t('enter_code_from_sms')}</Text>
        {/* Whoever has mistyped it sees why no SMS comes. */}
        <Text style={[font(16, 'medium'), styles.text, { color: neutral.darkGray }]}>{number}</Text>
      </View>
      <CodeBoxes
        field={field}
        label={t('enter_code_from_sms')}
        code={code}
        isWrong={isWrong}
        onChange={change}
      />
      {/* Beside the code: a notice at the foot would lie under the keyboard. */}
      <LiveText role="alert" style={[font(14), styles.text, styles.message, { color: neutral.darkGray }]}>
        {isWrong && t(refused.reason)}
      </LiveText>
      <ButtonNext
        inverted
        label={t('next')}
        disabled={!isComplete(code)}
        isLoading={isLoading}
        onPress={() => void run(() => check(code))}
      />
      {canResend && (
        <Settled>
          <LinkButton
            label={t('send_the_message_with_the_code_again')}
            labelStyle={[font(13), styles.text]}
            onPress={resend}
          />
        </Settled>
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  // At the top, where the keyboard leaves it in sight.
  page: { paddingTop: 20, gap: 10 },
  heading: { gap: 4, paddingBottom: 10 },
  text: { textAlign: 'center' },
  // The button stays where it is when something is wrong.
  message: { minHeight: 19 },
});
