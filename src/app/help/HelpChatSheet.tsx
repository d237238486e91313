/*
 * Shows the talk with the help desk in a sheet and sends what the user writes. The messages and
 * whether the sheet is open come from the `useHelpChat` store, while the unsent text and the
 * sending state live in `Talk`. `HelpChatSheet` gives `Talk` the store's `login` as its key, so
 * another login mounts a new one with an empty field.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { MessageBar } from '#/ui/forms/MessageBar';
import { PickerSheet } from '#/ui/forms/PickerSheet';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { closeHelpChat, sendToHelpChat, useHelpChat } from './helpChat';

/** The talk with the help desk. What somebody has begun to write goes with the session. */
export const HelpChatSheet = () => <Talk key={useHelpChat((chat) => chat.login)} />;

function Talk() {
  const t = useText();
  const { primary, neutral, immutable } = usePalette();
  const isOpen = useHelpChat((chat) => chat.isOpen);
  const messages = useHelpChat((chat) => chat.messages);
  const [text, setText] = useState('');
  const [isSending, setIsSending] = useState(false);
  // Lets the list jump to its end whenever its content changes size, so that a new message is in
  // sight.
  const list = useRef<ScrollView>(null);

  const send = async () => {
    const message = text.trim();
    // Spaces alone are nothing to send, and a second message has to wait for the outcome of the
    // first. In both cases the field keeps its text.
    if (!message || isSending) return;
    setIsSending(true);
    // The user may write on meanwhile. What was lost on its way stands before that.
    setText('');
    // `next` is what the field holds by now, not what it held at the press. A lost `Hello` and a
    // newer `and more` become `Hello and more`; with nothing newer, `filter` drops the empty part
    // and no space is left at the end.
    if (!(await sendToHelpChat(message))) setText((next) => [message, next].filter(Boolean).join(' '));
    setIsSending(false);
  };
  return (
    <PickerSheet isVisible={isOpen} onClose={closeHelpChat} label={t('help__chat')} isTall>
      <ScrollView
        ref={list}
        aria-live="polite"
        keyboardShouldPersistTaps="handled"
        onContentSizeChange={() => list.current?.scrollToEnd({ animated: false })}
        contentContainerStyle={styles.messages}
      >
        {messages.length === 0 && (
          <Text style={[styles.empty, { color: neutral.infoGray }]}>{t('more__chat_empty')}</Text>
        )}
        {messages.map(({ id, text: said, isMine }) => (
          <View
            key={id}
            style={[
              styles.message,
              isMine && styles.mine,
              { backgroundColor: isMine ? primary.main : neutral.light },
            ]}
          >
            <Text style={[font(14), { color: isMine ? immutable.darkGray : neutral.darkGray }]}>{said}</Text>
          </View>
        ))}
      </ScrollView>
      <MessageBar
        // Nothing is there yet that the phone's keyboard would cover.
        autoFocus={messages.length === 0}
        label={t('more__chat_message')}
        value={text}
        maxLength={1000}
        onChangeText={setText}
        isBusy={isSending}
        onSend={send}
      />
    </PickerSheet>
  );
}

const styles = StyleSheet.create({
  messages: { flexGrow: 1, justifyContent: 'flex-end', gap: 8, padding: 20 },
  empty: { ...font(14), textAlign: 'center' },
  message: {
    maxWidth: '85%',
    alignSelf: 'flex-start',
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 16,
  },
  mine: { alignSelf: 'flex-end' },
});
