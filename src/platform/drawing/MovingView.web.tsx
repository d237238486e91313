import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { valueOf } from './follow.web';
import type { MovingViewProps } from './MovingView';

const MOVES = {
  x: (way: number) => `translateX(${way}px)`,
  y: (way: number) => `translateY(${way}px)`,
  turn: (way: number) => `rotate(${way}deg)`,
  grow: (way: number) => `scale(${1 + way})`,
};

/** A box that follows a value. */
export function MovingView({ value, factor = 1, axis = 'x', ...view }: MovingViewProps) {
  const box = useRef<View>(null);
  useLayoutEffect(() => {
    const { style } = box.current as unknown as HTMLElement;
    const place = (now: number) => {
      style.transform = MOVES[axis](now * factor);
    };
    place(valueOf(value));
    // A listener, unlike what is made of a value, doesn't stop its movement when it goes.
    const id = value.addListener((now) => place(now.value));
    return () => value.removeListener(id);
  }, [value, factor, axis]);
  return <View {...view} ref={box} />;
}
