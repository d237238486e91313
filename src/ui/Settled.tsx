import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { create } from 'zustand';
import { clock } from '#/app/services/clock';

/** Nobody has read what is new any sooner. */
const SETTLING = 800;

/**
 * For buttons that must not be pressed by mistake: whoever presses the one before again and again would otherwise
 * press what has just come under their finger, and pay without having seen for what. Each such press begins the wait
 * anew.
 */
export function Settled({
  news,
  style,
  children,
}: {
  /** What the user must have read before the next press, such as why the last one did nothing. */
  news?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}) {
  return (
    <View style={style}>
      {children}
      <Cover key={news} />
    </View>
  );
}

const useArrivals = create(() => ({ count: 0 }));

/** The same for the whole app, for what opens by itself in the place of a button that was just pressed. */
export const settleApp = () => useArrivals.setState(({ count }) => ({ count: count + 1 }));

/** Stands above all else in the app. */
export function AppCover() {
  const { count } = useArrivals();
  return count > 0 && <Cover key={count} />;
}

function Cover() {
  const [isSettled, setIsSettled] = useState(false);
  const [strayPresses, setStrayPresses] = useState(0);
  useEffect(() => clock.after(SETTLING, () => setIsSettled(true)), [strayPresses]);
  if (isSettled) return null;
  return (
    <View
      // Phones draw no empty view otherwise, and nothing would catch the press.
      collapsable={false}
      onStartShouldSetResponder={() => {
        setStrayPresses(strayPresses + 1);
        return true;
      }}
      style={StyleSheet.absoluteFill}
    />
  );
}
