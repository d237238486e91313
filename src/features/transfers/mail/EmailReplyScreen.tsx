/*
 * Sends the answer to one mail, then shows for a moment that it has gone. The typed text is state
 * of this screen; send passes it to sendReply, and success sets isSent, which replaces the form
 * and starts the time after which EmailsInbox opens. Recipient and subject are only shown: the
 * request carries the mail's id and the text.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { clock } from '#/app/services/clock';
import { useFocus, useNavigation } from '#/app/services/navigation';
import { useSave } from '#/app/services/useSave';
import { useText } from '#/i18n';
import { SuccessAnimation } from '#/ui/artwork/CheckMark';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormPage } from '#/ui/forms/FormPage';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { LiveText } from '#/ui/LiveText';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { quoted } from './mailTexts';
import { type EmailRecord, sendReply } from './requests';

/**
 * Only the input keeps to this length; sendReply doesn't check it.
 */
const LONGEST_REPLY = 5_000;
/** How long the user sees that it has gone. */
const STAY = 2_200;

interface Props {
  /**
   * The id of the mail that is answered, as the reply has none yet.
   */
  id: number;
  sender: string;
  subject: string;
  /** The mail that is quoted. */
  data?: EmailRecord;
}

/** Writes the answer to a mail. */
export default function EmailReplyScreen({ id, sender, subject, data }: Props) {
  const t = useText();
  const { neutral } = usePalette();
  const { navigate, goBack } = useNavigation();
  const [text, setText] = useState('');
  const [isSent, setIsSent] = useState(false);
  const [isBusy, save] = useSave();

  const send = () =>
    save(
      (form) => sendReply(form, id, text),
      () => {
        // Set in the success callback only, so after a failure the form stays with the text that
        // was typed.
        setIsSent(true);
        return t('sent');
      },
    );

  // Does nothing until isSent is true, so the 2.2 seconds count from the success and not from the
  // opening of the screen.
  useFocus(() => {
    if (isSent) return clock.after(STAY, () => navigate('EmailsInbox'));
  }, [isSent]);

  // This return has to stay below all the hooks, because React needs the same hooks in the same
  // order at each drawing.
  if (isSent)
    return (
      <View style={styles.sent}>
        <SuccessAnimation />
        <LiveText role="alert" style={[font(20, 'semiBold'), { color: neutral.darkGray }]}>
          {t('sent')}
        </LiveText>
      </View>
    );
  // The text can't be edited while it is being sent, so what stands there remains what was sent.
  // The RE: before the subject is for the eye only and isn't part of the request.
  return (
    <FormPage>
      <FormTextInput label={t('to')} value={sender} editable={false} />
      <FormTextInput label={`${t('subject')}:`} value={`RE:${subject}`} editable={false} />
      <FormTextInput
        multiline
        label={`${t('content')}:`}
        placeholder={t('message')}
        maxLength={LONGEST_REPLY}
        editable={!isBusy}
        value={text}
        onChangeText={setText}
      />
      <Text numberOfLines={10} style={[font(12), { color: neutral.infoGray }]}>
        {data && quoted(data)}
      </Text>
      <View style={styles.buttons}>
        <ButtonNext label={t('cancel')} onPress={goBack} style={styles.button} />
        <ButtonNext
          inverted
          label={t('send')}
          isLoading={isBusy}
          onPress={() => void send()}
          style={styles.button}
        />
      </View>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  sent: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 25 },
  buttons: { flexDirection: 'row', gap: 10, marginTop: 10 },
  button: { flex: 1 },
});
