import { type ReactNode, useState } from 'react';
import { PanResponder, Vibration, View } from 'react-native';
import { activity } from '../services/activity';
import { navigate } from '../services/navigation';
import { screenProps } from '../services/screenProps';
import { type Position, recogniseShape } from './shapes';

/** A finger that rests is never quite still. */
const STILL = 5;

/** Ends gesture mode and opens what the shape stands for. Anything else leaves the mode on, for another try. */
function finish(path: Position[]): void {
  const shape = recogniseShape(path);
  if (!shape) return;
  screenProps().setGestureMode(false);
  if (shape.opens) navigate(shape.opens);
  Vibration.vibrate();
}

function watchTouches() {
  let path: Position[] = [];
  return PanResponder.create({
    onStartShouldSetPanResponderCapture: () => {
      activity.report();
      return false;
    },
    onMoveShouldSetPanResponderCapture: (_event, { dx, dy }) =>
      screenProps().gestureMode && Math.hypot(dx, dy) > STILL,
    onPanResponderGrant: () => {
      path = [];
    },
    onPanResponderMove: (_event, { dx, dy }) => void path.push({ dx, dy }),
    onPanResponderRelease: () => finish(path),
    onPanResponderTerminationRequest: () => false,
  }).panHandlers;
}

/**
 * Surrounds the whole app. It sees the start of every touch, also of those that a button takes, and in
 * gesture mode it takes over what is drawn.
 */
export function TouchArea({ children }: { children: ReactNode }) {
  const [handlers] = useState(watchTouches);
  return (
    <View {...handlers} style={{ flex: 1 }}>
      {children}
    </View>
  );
}
