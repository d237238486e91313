import { useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, type ViewProps } from 'react-native';
import { moveTo } from '#/ui/motion';
import { followed, type Grip, keptInside, type Point, type Size, WHOLE, type Zoom, zoomed } from './zoom';

/** A finger that moves less than this taps. */
const SLACK = 8;
/** How soon and how near a second tap follows the first. */
const DOUBLE_TAP = { time: 300, way: 40, scale: 2.5 };

const distance = (from: Point, to: Point) => Math.hypot(to.x - from.x, to.y - from.y);
const fingersOf = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.touches.length;

/** The zoom of a picture in a box, and the fingers that change it. A whole picture leaves drags to what is around it. */
export function useZoom(picture: Size, box: Size) {
  const [values] = useState(() => ({
    x: new Animated.Value(0),
    y: new Animated.Value(0),
    growth: new Animated.Value(0),
  }));
  /** For the buttons: it changes when a movement ends, not with each of its steps. */
  const [scale, setScale] = useState(1);
  const zoom = useRef(WHOLE);
  const middle = useRef<Point>(WHOLE);
  const grip = useRef<Grip>(WHOLE);
  const lastTap = useRef<Point & { time: number }>(undefined);

  const show = (wanted: Zoom, move: (value: Animated.Value, to: number) => void) => {
    zoom.current = keptInside(wanted, picture, box);
    move(values.x, zoom.current.x);
    move(values.y, zoom.current.y);
    move(values.growth, zoom.current.scale - 1);
  };
  const glideTo = (wanted: Zoom) => {
    show(wanted, (value, to) => moveTo(value, to, 200));
    setScale(zoom.current.scale);
  };

  const pointOf = ({ pageX, pageY }: { pageX: number; pageY: number }) => ({
    x: pageX - middle.current.x,
    y: pageY - middle.current.y,
  });
  const gripOf = ({ nativeEvent }: GestureResponderEvent): Grip => {
    const [one = pointOf(nativeEvent), other] = Array.from(nativeEvent.touches, pointOf);
    return other ? { x: (one.x + other.x) / 2, y: (one.y + other.y) / 2, spread: distance(one, other) } : one;
  };
  const takeHold = (event: GestureResponderEvent) => {
    grip.current = gripOf(event);
  };
  const letGo = () => setScale(zoom.current.scale);

  /** For a view that fills the box and has no children: only then are its touches measured from the box. */
  const taps: ViewProps = {
    onStartShouldSetResponder: () => true,
    onResponderGrant: (event) => {
      const { pageX, pageY, locationX, locationY } = event.nativeEvent;
      middle.current = { x: pageX - locationX + box.width / 2, y: pageY - locationY + box.height / 2 };
      takeHold(event);
      // Else Android's list around it takes the finger away before it has dragged.
      return zoom.current.scale > 1;
    },
    onResponderRelease: ({ nativeEvent }) => {
      const tap = { ...pointOf(nativeEvent), time: nativeEvent.timestamp };
      if (distance(grip.current, tap) > SLACK) return;
      const first = lastTap.current;
      const isSecond =
        first && tap.time - first.time < DOUBLE_TAP.time && distance(first, tap) < DOUBLE_TAP.way;
      lastTap.current = isSecond ? undefined : tap;
      if (isSecond) glideTo(zoom.current.scale > 1 ? WHOLE : zoomed(WHOLE, DOUBLE_TAP.scale, tap));
    },
  };

  /** For the view around that one. */
  const drags: ViewProps = {
    onStartShouldSetResponderCapture: (event) => fingersOf(event) > 1,
    onMoveShouldSetResponderCapture: (event) =>
      fingersOf(event) > 1 || (zoom.current.scale > 1 && distance(grip.current, gripOf(event)) > SLACK / 2),
    onResponderTerminationRequest: () => false,
    onResponderGrant: (event) => {
      takeHold(event);
      return true;
    },
    // A finger more or less moves the grip, not the picture.
    onResponderStart: takeHold,
    onResponderEnd: takeHold,
    onResponderMove: (event) => {
      show(followed(zoom.current, grip.current, gripOf(event)), (value, to) => value.setValue(to));
      takeHold(event);
    },
    onResponderRelease: letGo,
    onResponderTerminate: letGo,
  };

  return {
    values,
    scale,
    taps,
    drags,
    zoomBy: (factor: number) => glideTo(zoomed(zoom.current, zoom.current.scale * factor)),
    moveBy: (way: Point) => glideTo(followed(zoom.current, WHOLE, way)),
  };
}
