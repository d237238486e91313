/*
 * Draws one sort option and reports a press on it. It keeps no state: the parent passes the picked
 * option in and gets the new choice, or null, back.
 */
import { StyleSheet } from 'react-native';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** One way to sort. A second press takes the choice back. */
export function SortOptionRow<Option extends { name: string }>({
  data,
  pickedSort,
  onPress,
}: {
  data: Option;
  pickedSort: Option | null;
  onPress: (choice: Option | null) => void;
}) {
  const { neutral, other } = usePalette();
  // Compared by name, not by identity, so an equal option from a rebuilt array still counts as
  // picked. Names must therefore differ within a list.
  const isPicked = pickedSort?.name === data.name;
  return (
    <Press
      role="checkbox"
      aria-checked={isPicked}
      onPress={() => onPress(isPicked ? null : data)}
      style={[styles.row, { borderColor: neutral.lightGray }]}
    >
      {isPicked && <SvgIcon name="check" size={16} color={other.talvekGreen} />}
      <Text style={[font(14, 'medium'), { color: neutral.darkGray }]}>{data.name}</Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 48, borderBottomWidth: 0.5 },
});
