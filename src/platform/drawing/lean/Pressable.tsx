/*
 * Joins the lean `View` with the library's press handling. One responder lasts as long as the
 * component and gets the newest handlers after each render; it reports presses back into
 * `pressed`, which `style` and `children` may depend on.
 */
import { useLayoutEffect, useState } from 'react';
import StyleSheet from 'react-native-web/dist/exports/StyleSheet';
import PressResponder from 'react-native-web/dist/modules/usePressEvents/PressResponder';
import type { Props } from './attributes';
import { pressByKey } from './pressByKey';
import View from './View';

/** Takes the place of React Native Web's, as `View` does. Like a phone's, it knows nothing of a hovering mouse. */
export default function Pressable(props: Props) {
  // A disabled one can't be reached by keyboard, unless the caller sets `tabIndex`.
  const { children, disabled, style, tabIndex = disabled ? -1 : 0 } = props;
  const [pressed, setPressed] = useState(false);
  const config = {
    delayLongPress: props.delayLongPress,
    delayPressStart: props.delayPressIn,
    delayPressEnd: props.delayPressOut,
    disabled,
    onLongPress: props.onLongPress,
    onPress: props.onPress,
    onPressChange: setPressed,
    onPressStart: props.onPressIn,
    onPressMove: props.onPressMove,
    onPressEnd: props.onPressOut,
  };
  const [responder] = useState(() => new PressResponder(config));
  // Without a dependency list on purpose: otherwise the responder would go on calling handlers of
  // an earlier render.
  useLayoutEffect(() => responder.configure(config));
  // Drops delays still running when the component goes.
  useLayoutEffect(() => () => responder.reset(), [responder]);
  return (
    <View
      {...props}
      {...responder.getEventHandlers()}
      aria-disabled={disabled}
      tabIndex={tabIndex}
      onKeyDown={pressByKey}
      style={[
        disabled ? styles.disabled : styles.active,
        typeof style === 'function' ? style({ pressed }) : style,
      ]}
    >
      {typeof children === 'function' ? children({ pressed }) : children}
    </View>
  );
}

/**
 * With `box-none` the element itself takes no presses, but what it holds still can.
 */
const styles = StyleSheet.create({
  active: { cursor: 'pointer', touchAction: 'manipulation' },
  disabled: { pointerEvents: 'box-none' },
});
