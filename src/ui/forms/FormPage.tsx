import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';
import { HELP_ROOM, useInsets } from '#/ui/insets';

/** A page with fields: the keyboard covers none of them, and buttons work while it is there. */
export function FormPage({ contentContainerStyle, ...page }: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  const { bottom } = useInsets();
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
      {...page}
      contentContainerStyle={[styles.content, { paddingBottom: HELP_ROOM + bottom }, contentContainerStyle]}
    />
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1, paddingHorizontal: 20 } });
