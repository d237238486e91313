/*
 * Draws one message as a card with two separate press areas: the bell and texts on one side, the
 * day and arrow on the other. It keeps no state: whether the message is unread is worked out from
 * `item` at each drawing, and both presses are handed to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { polishTime } from '#/app/services/dates';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { GlobalStyles } from '#/ui/GlobalStyles';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import type { SendContent } from './requests';

/** A message in the list. Its arrow opens what can be done with it. */
export function NotificationRow({
  item,
  onPress,
  onOptions,
}: {
  item: SendContent;
  /**
   * The two areas stand side by side rather than one inside the other, so a press on the arrow
   * doesn't open the message too.
   */
  onPress: () => void;
  onOptions: () => void;
}) {
  const t = useText();
  const { neutral, primary, other } = usePalette();
  // Null, missing and empty all count as unread. This one flag sets the text colour, the title's
  // weight, the bell's colour, the dot and the spoken "unread", so they can't disagree.
  const isUnread = !item.read_at;
  const color = isUnread ? neutral.darkGray : neutral.infoGray;
  // Day and month only. It also names the options button when the message has no title.
  const day = polishTime(item.created_at, 'DD.MM');
  return (
    <View style={[styles.card, { borderColor: neutral.light, backgroundColor: neutral.white }]}>
      <Press
        aria-label={[isUnread && t('more__unread'), item.title, item.content, day].filter(Boolean).join(', ')}
        onPress={onPress}
        style={styles.message}
      >
        <View>
          <SvgIcon name="notificationBell" size={30} color={isUnread ? primary.main : other.darkGray} />
          {isUnread && (
            <View style={[styles.dot, { backgroundColor: other.pink, borderColor: neutral.white }]} />
          )}
        </View>
        <View style={styles.lines}>
          <Text numberOfLines={1} style={[font(12, isUnread ? 'semiBold' : 'regular'), { color }]}>
            {item.title}
          </Text>
          <Text numberOfLines={1} style={[font(12, 'medium'), { color: neutral.infoGray }]}>
            {item.content}
          </Text>
        </View>
      </Press>
      <Press
        aria-label={`${t('more__more_options')}: ${item.title ?? day}`}
        onPress={onOptions}
        style={styles.options}
      >
        <Text style={[font(12), { color }]}>{day}</Text>
        <Glyph name="chevron-right" size={20} color={color} />
      </Press>
    </View>
  );
}

/**
 * The message takes the width that the options leave. The dot's radius is half its 15 points,
 * which makes it round.
 */
const styles = StyleSheet.create({
  card: { ...GlobalStyles.defaultBorder, flexDirection: 'row', marginVertical: 5 },
  message: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 15, paddingEnd: 0 },
  dot: { position: 'absolute', top: -3, end: -3, width: 15, height: 15, borderRadius: 7.5, borderWidth: 2 },
  lines: { flex: 1 },
  options: { minWidth: 60, paddingHorizontal: 12, alignItems: 'flex-end', justifyContent: 'center' },
});
