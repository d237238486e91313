import type { ReactNode } from 'react';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

export interface PressProps extends Omit<PressableProps, 'style' | 'children'> {
  /** False where a press gives no sign. */
  dims?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Whatever can be pressed: a button unless `role` says otherwise, dimmed while a finger is on it. */
export const Press = ({ dims = true, style, ...props }: PressProps) => (
  <Pressable role="button" {...props} style={({ pressed }) => [style, dims && pressed && { opacity: 0.5 }]} />
);

/** Room for a finger around something smaller than 44 units, without moving what stands beside it. */
export function roomFor(width: number, height = width): ViewStyle {
  const [x, y] = [width, height].map((size) => Math.max(0, (44 - size) / 2));
  return { paddingHorizontal: x, marginHorizontal: -x, paddingVertical: y, marginVertical: -y };
}
