/*
 * Puts a section title at the start of a row and an optional action at its end.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, usePalette } from '#/ui/theme';

/** Over a part of the tickets tab, with a line below it. */
export function Heading({ text, action }: { text: string; action?: ReactNode }) {
  const { neutral } = usePalette();
  return (
    <View style={styles.row}>
      <Text role="heading" aria-level={2} style={[font(16, 'semiBold'), { color: neutral.darkGray }]}>
        {text}
      </Text>
      {action}
    </View>
  );
}

/**
 * The height of 45 includes the line of 1 below, which leaves 44 for the text and the action.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 45,
    marginVertical: 6,
    borderBottomWidth: 1,
    borderColor: EDGE_COLOR,
  },
});
