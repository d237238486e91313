import { useRef } from 'react';
import { type GestureResponderEvent, Platform, type ViewProps, type ViewStyle } from 'react-native';
import { useIsMirrored } from '#/ui/language/writing';

/** A finger that moves less than this presses what it is on. */
const SLACK = 8;
/** A quicker move than this, in units a millisecond, turns the page however short it was. */
export const FLICK = 0.3;

const inBrowsers = (style: object) => (Platform.OS === 'web' ? style : {}) as ViewStyle;

/** Browsers scroll up and down and leave the rest to us. */
export const BY_TOUCH = inBrowsers({ touchAction: 'pan-y' });
/** A mouse that drags selects no text. */
export const BY_MOUSE = inBrowsers({ touchAction: 'pan-y', userSelect: 'none' });

/**
 * A drag to the side, of a page or a row, in units towards the end of the line. What moves up or down is left
 * to the list around it, and what hardly moves to whatever is pressed.
 */
export function useSidewaysDrag({
  isWanted = () => true,
  onStart,
  onMove,
  onEnd,
}: {
  isWanted?: (event: GestureResponderEvent) => boolean;
  onStart: () => void;
  onMove: (way: number) => void;
  /** The speed is in units a millisecond. A drag that was taken away ends where it began. */
  onEnd: (way: number, speed: number) => void;
}): ViewProps {
  const direction = useIsMirrored() ? -1 : 1;
  const start = useRef({ x: 0, y: 0 });
  const last = useRef({ x: 0, time: 0, speed: 0 });
  const wayOf = ({ nativeEvent }: GestureResponderEvent) => (nativeEvent.pageX - start.current.x) * direction;
  return {
    onStartShouldSetResponderCapture: ({ nativeEvent }) => {
      start.current = { x: nativeEvent.pageX, y: nativeEvent.pageY };
      return false;
    },
    onMoveShouldSetResponder: (event) => {
      const aside = Math.abs(wayOf(event));
      const down = Math.abs(event.nativeEvent.pageY - start.current.y);
      return aside > SLACK && aside > 1.5 * down && isWanted(event);
    },
    onResponderTerminationRequest: () => false,
    onResponderGrant: (event) => {
      last.current = { x: wayOf(event), time: event.nativeEvent.timestamp, speed: 0 };
      onStart();
      // Else Android's list around it takes the finger away as soon as that strays up or down a little.
      return true;
    },
    onResponderMove: (event) => {
      const x = wayOf(event);
      const { timestamp } = event.nativeEvent;
      const passed = timestamp - last.current.time;
      if (passed > 0) last.current = { x, time: timestamp, speed: (x - last.current.x) / passed };
      onMove(x);
    },
    onResponderRelease: (event) => {
      // A finger that rested before it was lifted threw nothing.
      const isThrown = event.nativeEvent.timestamp - last.current.time < 100;
      onEnd(wayOf(event), isThrown ? last.current.speed : 0);
    },
    onResponderTerminate: () => onEnd(0, 0),
  };
}
