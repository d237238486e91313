import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { clock } from '#/app/services/clock';

/** Nobody has read what is new any sooner. */
const SETTLING = 800;

/**
 * For buttons that must not be pressed by mistake: whoever presses the one before twice would otherwise press what
 * has just come under his finger, and pay without having seen for what.
 */
export function Settled({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const [isSettled, setIsSettled] = useState(false);
  useEffect(() => clock.after(SETTLING, () => setIsSettled(true)), []);
  return (
    <View pointerEvents={isSettled ? 'auto' : 'none'} style={style}>
      {children}
    </View>
  );
}
