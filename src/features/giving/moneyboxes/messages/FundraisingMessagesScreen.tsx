/*
 * Loads the conversation of one moneybox, shows it from its latest entry and lets the organizer
 * send one answer. The screen owns the loading and the scrolling, while `AnswerPanel` owns the
 * text and the state of the sending. The panel goes from a link to a field, then to a locked field
 * while sending, and ends with a result sheet.
 */
import { useCallback, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { useSave } from '#/app/services/useSave';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { TextAction } from '#/ui/buttons/TextAction';
import { FormPage } from '#/ui/forms/FormPage';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { FIXED_FOOT } from '#/ui/insets';
import { Loaded } from '#/ui/Loaded';
import { Settled } from '#/ui/Settled';
import { Text } from '#/ui/Text';
import { EDGE, font, usePalette } from '#/ui/theme';
import { AboveKeyboard } from '../AboveKeyboard';
import { ResultSheet } from '../ResultSheet';
import { answerAdministrator, fetchConversation, type Moneybox } from '../requests';
import { MoneyboxMessageBubble } from './MoneyboxMessageBubble';

/** What the administrator and the organizer of a public moneybox have written to each other. */
export default function FundraisingMessagesScreen({
  id,
  isDisabledMessaging = false,
}: Pick<Moneybox, 'id'> & { isDisabledMessaging?: boolean }) {
  const t = useText();
  const { neutral } = usePalette();
  const page = useRef<ScrollView>(null);
  // Kept the same between renders while the id is the same, so that `Loaded` isn't handed a new
  // function, and with it a reason to load again, each time.
  const load = useCallback(() => fetchConversation(id), [id]);
  // Called both when the page is laid out and when its content changes size. The first covers a
  // page made shorter, for example by the opened answer field; the second covers entries that take
  // their height later. There is no animation, so the page doesn't visibly run through the old
  // entries.
  const showLatest = () => page.current?.scrollToEnd({ animated: false });

  // An empty list, which also stands for a refusal with status 400, shows the text about no
  // messages, without a panel to answer. With messaging disabled the entries remain readable, but
  // the panel and the padding above it are gone.
  return (
    <Loaded load={load}>
      {(entries) =>
        entries.length ? (
          <AboveKeyboard>
            <FormPage
              ref={page}
              tabIndex={0}
              automaticallyAdjustKeyboardInsets={false}
              onLayout={showLatest}
              onContentSizeChange={showLatest}
              contentContainerStyle={[styles.entries, !isDisabledMessaging && { paddingBottom: 15 }]}
            >
              {entries.map((entry, index) => (
                <MoneyboxMessageBubble key={entry.id} entry={entry} index={index} />
              ))}
            </FormPage>
            {!isDisabledMessaging && <AnswerPanel id={id} />}
          </AboveKeyboard>
        ) : (
          <Text style={[styles.none, { color: neutral.darkGray }]}>{t('fundraising__no_messages')}</Text>
        )
      }
    </Loaded>
  );
}

/** Takes one answer. */
function AnswerPanel({ id }: Pick<Moneybox, 'id'>) {
  const t = useText();
  const { neutral } = usePalette();
  const [isSending, save] = useSave();
  // Nothing sets this back to false: once the field has replaced the link, it stays until the
  // panel is unmounted.
  const [isOpen, setIsOpen] = useState(false);
  const [message, setMessage] = useState('');
  // Has three states: undefined until an answer has been sent, then true or false. `ResultSheet`
  // gets it as it is, so false must not be used as the starting value.
  const [isSuccess, setIsSuccess] = useState<boolean>();

  // The lock holds after the sending has ended, whether it succeeded or failed, because
  // `isSuccess` is never reset here. So the panel takes one attempt, and the text can't change
  // under the result sheet.
  const isLocked = isSending || isSuccess !== undefined;

  // The first function makes the request, the second runs on success and the third on failure.
  // Each of the last two sets the result for the sheet and returns the matching label to `save`.
  const send = () =>
    save(
      (form) => answerAdministrator(form, id, message),
      () => {
        setIsSuccess(true);
        return t('fundraising__success__message__label');
      },
      () => {
        setIsSuccess(false);
        return t('fundraising__failure__message__label');
      },
    );

  // The result sheet stands outside the choice between link and field, so it is mounted in both
  // cases.
  return (
    <View style={[styles.panel, { backgroundColor: neutral.white }]}>
      {isOpen ? (
        <>
          <View style={styles.field}>
            <FormTextInput
              autoFocus
              multiline
              aria-label={t('type_message')}
              placeholder={t('type_message')}
              maxLength={1000}
              editable={!isLocked}
              value={message}
              onChangeText={setMessage}
            />
          </View>
          <Settled style={FIXED_FOOT}>
            <ButtonNext
              inverted
              label={t('send')}
              disabled={isLocked}
              isLoading={isSending}
              onPress={() => void send()}
            />
          </Settled>
        </>
      ) : (
        <TextAction
          label={t('write_message')}
          fontSize={16}
          weight="medium"
          onPress={() => setIsOpen(true)}
          style={styles.link}
        />
      )}
      <ResultSheet
        isSuccess={isSuccess}
        success={['fundraising__success__message__label', 'fundraising__success__message__content']}
        failure={['fundraising__failure__message__label', 'the_service_is_temporarily_unavailable']}
      />
    </View>
  );
}

/**
 * The automatic margin puts the text about no messages in the middle of the free space.
 */
const styles = StyleSheet.create({
  entries: { gap: 10, paddingTop: 5 },
  none: { ...font(18, 'medium'), margin: 'auto', paddingHorizontal: 20, textAlign: 'center' },
  panel: { paddingTop: 10, borderTopStartRadius: 15, borderTopEndRadius: 15, boxShadow: EDGE },
  field: { paddingHorizontal: 20 },
  link: { alignSelf: 'center', marginBottom: 25 },
});
