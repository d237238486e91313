/*
 * Shows one room of an assistant and the field for the next question. The outer component keeps
 * the draft and the place on the window; `Conversation` keeps the messages and is keyed by the
 * room's id, so another room starts with fresh state while the draft stays. A question goes from
 * the message bar through `send` to `ask`, and the `state` that `useConversation` gives back
 * decides between the welcome, the spinner and the trouble card.
 */
import { useRef, useState } from 'react';
import { KeyboardAvoidingView, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { onSessionEnd } from '#/app/services/endSession';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { useCard } from '#/ui/cards/useCard';
import { MessageBar } from '#/ui/forms/MessageBar';
import { LiveText } from '#/ui/LiveText';
import { Spinner } from '#/ui/Spinner';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import type { OpenStream } from './chatNode';
import { MessageRow } from './MessageRow';
import { type Room, useConversation } from './useConversation';
import { useFollowingScroll } from './useFollowingScroll';

/** A question travels in an address. */
const LONGEST_QUESTION = 500;

/** What the user has begun to write to each assistant. */
const drafts = new Map<number, string>();
// The map belongs to the module and outlives every screen. Without this, the next user to sign in
// while the app runs would find the words of the one before.
onSessionEnd(() => drafts.clear());

interface Props {
  chatId: number;
  openStream: OpenStream;
  /**
   * Its id decides whether the conversation below is kept or mounted anew.
   */
  room: Room;
  onShowPlans: () => void;
}

/** The talk with an assistant. What the user has begun to write is there in every room, and when they return. */
export function ChatAIRoomScreen(props: Props) {
  // The stored draft counts for the first render only; from then on the state is what the field
  // shows.
  const [draft, setDraft] = useState(drafts.get(props.chatId) ?? '');
  // Both writes are needed: the map alone would not draw the new text, and the state alone would
  // be lost when the screen unmounts.
  const keepDraft = (text: string) => {
    drafts.set(props.chatId, text);
    setDraft(text);
  };
  const box = useRef<View>(null);
  // How far the box lies below the top of the window. The keyboard view reckons from its own
  // parent, so without this offset it would make too little room under a header. It is 0 until the
  // first layout has been measured.
  const [top, setTop] = useState(0);
  return (
    <View ref={box} onLayout={() => box.current?.measureInWindow((_x, y) => setTop(y))} style={styles.fill}>
      {/* On Android the whole app makes room. */}
      <KeyboardAvoidingView
        enabled={Platform.OS === 'ios'}
        behavior="padding"
        keyboardVerticalOffset={top}
        style={styles.fill}
      >
        <Conversation key={props.room.id} {...props} draft={draft} setDraft={keepDraft} />
      </KeyboardAvoidingView>
    </View>
  );
}

function Conversation({
  chatId,
  openStream,
  room,
  onShowPlans,
  draft,
  setDraft,
}: Props & { draft: string; setDraft: (text: string) => void }) {
  const t = useText();
  const { neutral, primary } = usePalette();
  const card = useCard();
  const { messages, state, ask, retry } = useConversation(chatId, openStream, room);
  const { scroll, follow } = useFollowingScroll();
  // Covers both the wait for earlier messages and the wait for an answer; the spinner and the
  // message bar follow it alike.
  const isBusy = state === 'loading' || state === 'answering';

  const send = () => {
    // Blank text stops before `ask` is called, and "  hi " is asked as "hi". When `ask` declines,
    // the draft stays in the field, so nothing typed is lost.
    if (!draft.trim() || !ask(draft.trim())) return;
    // This is `keepDraft` of the outer component, so the stored draft is emptied too.
    setDraft('');
    follow();
  };

  return (
    <>
      <ScrollView
        {...scroll}
        tabIndex={0}
        aria-live="polite"
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.messages}
      >
        {!messages.length && state === 'done' && (
          <View style={styles.welcome}>
            <SvgIcon name="chatAIBlack" size={72} color={primary.main} />
            <Text style={[font(16), styles.centered, { color: neutral.darkGray }]}>
              {t('more__chat_empty')}
            </Text>
          </View>
        )}
        {messages.map((message) => {
          // Compared by identity, which holds because both sides come from the same array. While
          // an answer is awaited and the last message is still the user's question, no row counts
          // as growing and only the spinner shows it.
          const isLast = message === messages.at(-1);
          return (
            <MessageRow
              key={message.id}
              message={message}
              isGrowing={state === 'answering' && !message.isMine && isLast}
              // Of the last one more is said below.
              hasFailed={message.isBroken === true && !isLast}
            />
          );
        })}
        {isBusy && <Spinner size={24} color={primary.main} />}
        {(state === 'broken' || state === 'limit') && (
          <View style={[card, styles.trouble]}>
            <LiveText role="alert" style={[font(14), styles.centered, { color: neutral.darkGray }]}>
              {t(state === 'limit' ? 'daily_limit_used' : 'chat_not_avilable')}
            </LiveText>
            {state === 'limit' && (
              <PrimaryButton inverted label={t('tariff_plan_chat')} onPress={onShowPlans} />
            )}
            <PrimaryButton inverted={state === 'broken'} label={t('retry')} onPress={retry} />
          </View>
        )}
      </ScrollView>
      <MessageBar
        label={t('ask_question')}
        value={draft}
        maxLength={LONGEST_QUESTION}
        onChangeText={setDraft}
        blurOnSubmit={false}
        enterKeyHint="send"
        isBusy={isBusy}
        onSend={send}
      />
      <Text style={[font(11), styles.centered, styles.rule, { color: neutral.infoGray }]}>
        {t('chat_ai_rule')}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  messages: { flexGrow: 1, gap: 14, paddingHorizontal: 20, paddingVertical: 10 },
  welcome: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 10 },
  centered: { textAlign: 'center' },
  trouble: { padding: 16, gap: 10 },
  rule: { paddingHorizontal: 20, paddingBottom: 4 },
});
