import type { ViewStyle } from 'react-native';
import { FloatingActionButton } from '#/ui/buttons/FloatingActionButton';
import { HELP_ROOM } from '#/ui/insets';

export const PlusButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <FloatingActionButton aria-label={label} icon="plus" iconSize={25} onPress={onPress} />
);

/** For the content of a list under it: the last row can be scrolled clear of the round buttons. */
export const LIST_UNDER_BUTTON: ViewStyle = {
  paddingHorizontal: 20,
  paddingTop: 12,
  paddingBottom: HELP_ROOM,
};
