/*
 * Draws one letter for the inbox, the sent replies or the bin, and leaves what happens to its
 * callbacks. The kind of letter decides which texts stand in its two lines. Whether onRestore is
 * given tells that the row lies in the bin, which changes the second line, the day, the unread
 * mark and the width of the swipe. The circle, the lines and the swiped actions are separate
 * targets for a press.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { Glyph, type GlyphName } from '#/ui/artwork/Glyph';
import { SwipeRow } from '#/ui/blocks/SwipeRow';
import { useEntrance } from '#/ui/motion';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, useIsDark, usePalette } from '#/ui/theme';
import { billsDay, billsTime } from '../bills/billsTime';
import { senderName } from './mailTexts';
import { isReply, type Letter } from './requests';

/** On the bright circles and buttons, in both themes. */
const INK = '#000000';

/**
 * A mail or a reply in a list. Its circle or a long press picks it; slid aside it offers to delete it, and in the
 * bin to restore it.
 */
export function EmailRow({
  letter,
  isPicked,
  onToggle,
  onOpen,
  onRestore,
  onDelete,
}: {
  letter: Letter;
  isPicked: boolean;
  onToggle: () => void;
  /** Absent: a press picks it. */
  onOpen?: () => void;
  /** Given in the bin. */
  onRestore?: () => void;
  onDelete: () => void;
}) {
  const t = useText();
  const { background, neutral, other, primary } = usePalette();
  const pickedColor = useIsDark() ? neutral.light : background.lightBlue;
  const entrance = useEntrance({ x: 40 });

  // A reply is shown by the mail that it answers. That is null when the mail has been deleted, and
  // name is then an empty string.
  const head = isReply(letter) ? letter.email : letter;
  const name = senderName(head);
  const firstLine = isReply(letter) ? `${t('to')} ${name}` : name;
  // A reply shows its own text among the sent ones, but the subject of the answered mail in the
  // bin. Where either is missing the line stays empty.
  const secondLine = (isReply(letter) && !onRestore ? letter.content : head?.subject) ?? '';
  const time = billsTime(letter.created_at, 'HH:mm');
  // Left out in the bin, where only the time shows.
  const day = onRestore ? '' : billsDay(letter.created_at);
  // Number lets a read of '0' count like 0. Replies have no such field, and nothing in the bin is
  // marked as unread.
  const isUnread = !onRestore && !isReply(letter) && Number(letter.read) === 0;
  // Also read aloud for the circle and the actions, so that each of them tells which letter it
  // belongs to.
  const about = `${firstLine}, ${secondLine}`;
  const small = [font(12), { color: neutral.infoGray }];

  const actions = (close: () => void) => {
    const action = (icon: GlyphName, label: string, color: string, act: () => void) => (
      <Press
        aria-label={`${label}: ${about}`}
        onPress={() => {
          // Closes the swiped row first, because the act may take the row out of the list.
          close();
          act();
        }}
        style={[styles.action, { width: onRestore ? 55 : 70, backgroundColor: color }]}
      >
        <Glyph name={icon} size={18} color={INK} />
        <Text numberOfLines={1} style={[font(10), { color: INK }]}>
          {label}
        </Text>
      </Press>
    );
    // The widths have to agree with those given to SwipeRow below: in the bin two actions of 55
    // fill 110, elsewhere one fills 70.
    return (
      <View style={styles.actions}>
        {onRestore && action('undo', t('restore_short'), other.green, onRestore)}
        {action('trash-alt', t('delete'), other.pink, onDelete)}
      </View>
    );
  };

  // The circle's letter is taken with [...name], which splits by code points, so a name that
  // begins with an emoji isn't cut in half; an empty name leaves the circle blank. The label of
  // the lines says in words that a mail is unread, which otherwise only the dot and the heavier
  // type show. Its trim drops the blank that an empty day leaves after the time.
  return (
    <Animated.View needsOffscreenAlphaCompositing style={entrance}>
      <SwipeRow width={onRestore ? 110 : 70} action={actions}>
        <View style={[styles.row, { backgroundColor: isPicked ? pickedColor : background.main }]}>
          <Press
            role="checkbox"
            aria-checked={isPicked}
            aria-label={about}
            onPress={onToggle}
            style={[styles.circle, { backgroundColor: isPicked ? primary.main : other.orange }]}
          >
            {isPicked ? (
              <Glyph name="check" color={INK} />
            ) : (
              <Text style={[font(20, 'medium'), { color: INK }]}>{[...name][0]?.toUpperCase()}</Text>
            )}
          </Press>
          <Press
            aria-label={[about, `${time} ${day}`.trim(), isUnread && t('more__unread')]
              .filter(Boolean)
              .join(', ')}
            onPress={onOpen ?? onToggle}
            onLongPress={onToggle}
            style={styles.lines}
          >
            <View style={styles.line}>
              <Text
                numberOfLines={1}
                style={[
                  font(14, isUnread ? 'semiBold' : 'medium'),
                  styles.words,
                  { color: neutral.darkGray },
                ]}
              >
                {firstLine}
              </Text>
              <Text style={small}>{time}</Text>
            </View>
            <View style={styles.line}>
              <Text numberOfLines={1} style={[small, styles.words]}>
                {secondLine}
              </Text>
              <Text style={small}>{day}</Text>
            </View>
          </Press>
          {isUnread && <View style={[styles.dot, { backgroundColor: other.pink }]} />}
        </View>
      </SwipeRow>
    </Animated.View>
  );
}

/**
 * The dot is placed absolutely, so it takes no width from the lines and they don't shift when a
 * mail becomes read.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  circle: { width: 50, height: 50, borderRadius: 25, alignItems: 'center', justifyContent: 'center' },
  lines: { flex: 1, minHeight: 70, justifyContent: 'center' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flex: 1 },
  dot: { position: 'absolute', top: 8, end: 7, width: 9, height: 9, borderRadius: 5 },
  // A little within the row, so that no edge of them shows beside it.
  actions: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end', marginVertical: 2, marginEnd: 1 },
  action: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 2 },
});
