import { Animated, StyleSheet } from 'react-native';
import { localTime } from '#/app/services/dates';
import { useEntrance } from '#/ui/motion';
import { Text } from '#/ui/Text';
import { EDGE, font, usePalette } from '#/ui/theme';
import type { MoneyboxMessage } from '../requests';

/** One entry of the conversation. Notices of the system stand on the administrator's side. */
export function MoneyboxMessageBubble({ entry, index }: { entry: MoneyboxMessage; index: number }) {
  const { primary, neutral, immutable } = usePalette();
  const entrance = useEntrance({ y: 60 }, 1_000, 100 * index);
  const isOwn = entry.class !== 'Admin' && !entry.system_info;
  // The yellow is the same in both themes, and so are the letters on it.
  const color = isOwn ? neutral.infoGray : immutable.darkGray;
  return (
    <Animated.View
      style={[
        styles.bubble,
        isOwn
          ? [styles.own, { backgroundColor: neutral.white }]
          : [styles.other, { backgroundColor: primary.main }],
        entrance,
      ]}
    >
      <Text style={[font(14), { color }]}>{entry.message}</Text>
      <Text style={[font(12), { color, alignSelf: isOwn ? 'flex-end' : 'flex-start' }]}>
        {localTime(entry.created_at, 'YYYY-MM-DD HH:mm:ss')}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bubble: { minWidth: 100, maxWidth: '85%', gap: 10, padding: 15, borderRadius: 15 },
  own: { alignSelf: 'flex-end', boxShadow: EDGE },
  other: { alignSelf: 'flex-start' },
});
