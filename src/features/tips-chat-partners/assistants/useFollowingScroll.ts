import { useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

/** Who is so near the end has come back to it. */
const NEAR = 24;

/** Keeps a growing page at its end, unless the reader has scrolled up. */
export function useFollowingScroll() {
  const ref = useRef<ScrollView>(null);
  const reader = useRef({ follows: true, offset: 0 });

  const keepUp = () => {
    if (reader.current.follows) ref.current?.scrollToEnd({ animated: false });
  };

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const isAtEnd = contentSize.height - contentOffset.y - layoutMeasurement.height < NEAR;
    // The end also moves away by itself, as the page grows: only a move upwards is the reader's.
    const follows = isAtEnd || (reader.current.follows && contentOffset.y >= reader.current.offset);
    reader.current = { follows, offset: contentOffset.y };
  };

  return {
    scroll: { ref, onScroll, scrollEventThrottle: 16, onContentSizeChange: keepUp, onLayout: keepUp },
    follow: (): void => void (reader.current.follows = true),
  };
}
