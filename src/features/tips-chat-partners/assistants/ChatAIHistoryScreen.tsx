/*
 * Streams the user's rooms from the assistant and lists them as cards, each opening its room when
 * pressed. `load` serves both the focus of the page and the retry button: it drops the running
 * stream, empties the list and opens a new one, whose events append entries and whose end sets
 * `ending`. What is drawn follows from `entries`, `ending` and `isWaiting` together. The canceller
 * sits in a ref, so that the next `load` and the cleanup given to `useOpening` reach the same
 * stream.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { Cancel } from '#/app/services/clock';
import { useFocus } from '#/app/services/navigation';
import { useOpening } from '#/app/services/useOpening';
import { useText } from '#/i18n';
import { useCard } from '#/ui/cards/useCard';
import { ListIndicator } from '#/ui/ListIndicator';
import { LoadFailure } from '#/ui/LoadFailure';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { type ChatNodeEvent, type Ending, newId, type OpenStream } from './chatNode';

interface Entry {
  id: string;
  label: string;
  date: string;
  /**
   * Without it the row is still shown, but a press on it does nothing.
   */
  roomId?: string;
}

/**
 * The id is made here and not taken from the event, so two events about one room give two rows
 * with keys of their own. An empty or null text becomes "Chat X"; a missing timestamp becomes '',
 * and the row then draws no date.
 */
const entryOf = ({ text, timestamp, roomid }: ChatNodeEvent): Entry => ({
  id: newId(),
  label: text || 'Chat X',
  date: timestamp ?? '',
  roomId: roomid,
});

/** The user's earlier conversations with this assistant, asked for whenever the page is chosen. */
export function ChatAIHistoryScreen({
  openStream,
  onOpen,
}: {
  openStream: OpenStream;
  onOpen: (roomId: string) => void;
}) {
  const t = useText();
  const { neutral } = usePalette();
  const [roomid] = useState(newId);
  const [entries, setEntries] = useState<Entry[]>([]);
  const [ending, setEnding] = useState<Ending>();
  // The rows of the first stream show all at once, later ones as they come.
  const [isWaiting, setIsWaiting] = useState(true);
  const cancel = useRef<Cancel>(undefined);

  // The old stream must be cancelled before the list is emptied, or its later events would be
  // added to the new rows.
  const load = () => {
    cancel.current?.();
    setEntries([]);
    setEnding(undefined);
    cancel.current = openStream(
      { type: 'history_room', roomid },
      {
        // The update takes the present list as its argument, because this handler outlives the
        // render that made it and would otherwise append to an old list.
        onEvent: (event) => setEntries((all) => [...all, entryOf(event)]),
        onEnd: (how) => {
          setEnding(how);
          setIsWaiting(false);
        },
      },
    );
  };
  useFocus(load);
  useOpening(() => () => cancel.current?.());

  // `isWaiting` never turns true again, so after the first end a reload shows its rows one by one.
  // Rows that came before a break stay above the failure notice.
  const rows = isWaiting ? [] : entries;
  return (
    <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
      <Text role="heading" aria-level={2} style={[font(16), { color: neutral.darkGray }]}>
        {t('history')}:
      </Text>
      {rows.map(({ id, roomId, ...entry }) => (
        <ChatAIHistoryRow key={id} {...entry} onPress={() => roomId && onOpen(roomId)} />
      ))}
      {ending && ending !== 'done' ? (
        <LoadFailure text={t('chat_not_avilable')} onRetry={load} />
      ) : (
        !rows.length && <ListIndicator show={!ending} text={t('no_history')} />
      )}
    </ScrollView>
  );
}

function ChatAIHistoryRow({ label, date, onPress }: { label: string; date: string; onPress: () => void }) {
  const { neutral } = usePalette();
  const card = useCard();
  return (
    <Press onPress={onPress} style={[card, styles.row]}>
      <Text numberOfLines={2} style={[font(14), { color: neutral.darkGray }]}>
        {label}
      </Text>
      {!!date && <Text style={[font(11), styles.date, { color: neutral.infoGray }]}>{date}</Text>}
    </Press>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 8, paddingHorizontal: 20, paddingVertical: 10 },
  row: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 14, paddingVertical: 8 },
  date: { fontStyle: 'italic' },
});
