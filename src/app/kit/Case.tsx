/*
 * Sets a small gray title above whatever it is given, under a thin line that parts it from the
 * case before, in the colours of the current theme.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** One state of a component with its name. */
export function Case({ title, children }: { title: string; children: ReactNode }) {
  const palette = usePalette();
  return (
    <View style={{ paddingVertical: 12, borderTopWidth: 1, borderColor: palette.neutral.borderGray }}>
      <Text style={[font(11), { color: palette.neutral.infoGray, marginBottom: 8 }]}>{title}</Text>
      {children}
    </View>
  );
}
