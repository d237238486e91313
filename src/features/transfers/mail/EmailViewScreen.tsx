/*
 * Shows one mail with its head, its HTML content and its attachments, and lets the user answer or
 * delete it. The screen only loads; Email gets the finished record, so its hooks and actions can
 * count on a mail being there. The same record goes along to EmailReply, which quotes from it
 * without loading it again.
 */
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '#/app/services/navigation';
import { useWork } from '#/app/services/useWork';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormPage } from '#/ui/forms/FormPage';
import { HtmlText } from '#/ui/html/HtmlText';
import { Loaded } from '#/ui/Loaded';
import { Settled } from '#/ui/Settled';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, usePalette } from '#/ui/theme';
import { billsTime } from '../bills/billsTime';
import { move } from '../bills/requests';
import { Attachments } from '../documents/Attachments';
import { senderName } from './mailTexts';
import { type EmailRecord, loadEmail } from './requests';

/** A mail that has come, with the bills that it has brought. */
export default function EmailViewScreen({ id }: { id: number }) {
  // Changes with the id only, so drawing the screen again doesn't hand Loaded a new function.
  const load = useCallback(() => loadEmail(id), [id]);
  return <Loaded load={load}>{(mail) => <Email mail={mail} />}</Loaded>;
}

function Email({ mail }: { mail: EmailRecord }) {
  const t = useText();
  const { neutral } = usePalette();
  const { navigate, goBack } = useNavigation();
  const [isBusy, run] = useWork();
  const { id, sender, sender_email: address, subject } = mail;

  // senderName falls back to the address, so the reply has a recipient to show even where the mail
  // came without a name.
  const reply = () => navigate('EmailReply', { id, sender: senderName(mail), subject, data: mail });
  // Goes back only if the move gives a truthy result; otherwise the mail stays open and can be
  // deleted again. The id goes in an array because move takes several.
  const trash = async () => (await move('emailsApi', 'trash', [id])) && goBack();

  const soft = [font(13), { color: neutral.infoGray }];
  // The head shows the bare sender and not senderName: with an empty name, the fallback would put
  // the address there twice.
  return (
    <FormPage>
      <View style={styles.head}>
        <Text role="heading" aria-level={2} style={[font(18, 'semiBold'), { color: neutral.darkGray }]}>
          {subject}
        </Text>
        {sender ? <Text style={[font(14, 'medium'), { color: neutral.darkGray }]}>{sender}</Text> : null}
        {/* Anybody can write under any name: the address always shows. */}
        <Text style={soft}>{address}</Text>
        <Text style={soft}>{billsTime(mail.created_at, 'HH:mm DD.MM.YYYY')}</Text>
      </View>
      <HtmlText html={mail.content} style={styles.content} />
      <Attachments records={mail.documents} />
      <Settled style={styles.buttons}>
        <ButtonNext inverted label={t('reply')} onPress={reply} style={styles.button} />
        <ButtonNext
          label={t('delete')}
          isLoading={isBusy}
          onPress={() => void run(trash)}
          style={styles.button}
        />
      </Settled>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  head: { gap: 2, paddingVertical: 12, borderBottomWidth: 1, borderColor: EDGE_COLOR },
  content: { paddingVertical: 16 },
  buttons: { flexDirection: 'row', gap: 10, marginTop: 10 },
  button: { flex: 1 },
});
