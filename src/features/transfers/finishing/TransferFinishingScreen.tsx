/*
 * Plays the end of a payment: a pause, the drawing of the mark, then a stay before the screen
 * leaves. The single value `run` goes from 0 to 1 and drives the mark and both texts, while
 * `state` says which text is read out and whether a press may leave. One timer at a time is
 * pending, and closing the screen stops both timer and drawing.
 */
import { useRef, useState } from 'react';
import { Animated, Easing, Pressable, StyleSheet, View } from 'react-native';
import { type Cancel, clock } from '#/app/services/clock';
import { back, type RouteName, useFocus, useNavigation } from '#/app/services/navigation';
import { holdPayment } from '#/app/services/paying';
import { useOpening } from '#/app/services/useOpening';
import { useText } from '#/i18n';
import { CheckMark } from '#/ui/artwork/CheckMark';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { isMotionReduced, moveTo, useEntrance } from '#/ui/motion';
import { useFrameSize } from '#/ui/PhoneFrame';
import { AnimatedText } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** Before the mark is drawn, while it is drawn, and until the screen goes by itself. */
const PAUSE = 1_000;
const RUN = 1_500;
/**
 * With the full pause, the screen leaves by itself about 1,000 + 1,500 + 3,000 = 5,500 ms after
 * opening.
 */
const STAY = 3_000;

/** Quick at first, then coming to rest. */
const CURVE = Easing.bezier(0, 0.55, 0.45, 1);

/** Tells that the money is on its way, then leads back to where the user began: by itself, or at once by a press. */
export default function TransferFinishingScreen({ navigateBackTo }: { navigateBackTo?: RouteName }) {
  const t = useText();
  const { neutral, irregular } = usePalette();
  const { width } = useFrameSize();
  const navigation = useNavigation();
  const [run] = useState(() => new Animated.Value(0));
  const [state, setState] = useState<'waiting' | 'running' | 'done'>('waiting');
  const [isLinkShown, setIsLinkShown] = useState(false);
  // Cancels the timer set last: first the pause, later the stay.
  const cancel = useRef<Cancel>(() => {});

  useFocus(holdPayment);

  // With a route given the history is reset to it, so the steps of the payment don't remain behind
  // it.
  const leave = () => {
    if (navigateBackTo) navigation.reset([{ name: navigateBackTo }]);
    else back();
  };

  useOpening(() => {
    let isOpen = true;
    // Whatever has cut the drawing off: the user learns that it is done.
    const finish = () => {
      // The drawing can also end because the screen closes; without this check a new timer would
      // be set after the cleanup.
      if (!isOpen) return;
      run.setValue(1);
      setState('done');
      // When another screen is in front, leaving would disturb that one. The link is shown instead
      // and waits for the user's return.
      cancel.current = clock.after(STAY, () => (navigation.isFocused() ? leave() : setIsLinkShown(true)));
    };
    cancel.current = clock.after(isMotionReduced() ? 0 : PAUSE, () => {
      setState('running');
      moveTo(run, 1, RUN, { easing: CURVE, onEnd: finish });
    });
    return () => {
      // Must come before `stopAnimation`, which can itself call `finish`.
      isOpen = false;
      cancel.current();
      run.stopAnimation();
    };
  });

  // The first text stands still until 0.9 and then slides out to the left: with a width of 400 it
  // is at -200 when `run` is 0.95.
  const away = run.interpolate({ inputRange: [0, 0.9, 1], outputRange: [0, 0, -width] });
  // Starts at 0.95, when the first text is halfway out, and is half visible at 0.975.
  const presence = run.interpolate({ inputRange: [0, 0.95, 1], outputRange: [0, 0, 1] });
  return (
    // Whoever hears the screen finds its texts, not one large button.
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={() => state === 'done' && leave()}
      style={styles.page}
    >
      <CheckMark run={run} isRunning={state !== 'waiting'} duration={RUN} easing={CURVE} />
      <View aria-live="polite" style={styles.texts}>
        <AnimatedText
          aria-hidden={state === 'done'}
          style={[font(20), styles.text, { color: neutral.darkGray, transform: [{ translateX: away }] }]}
        >
          {t('transfers__info__in_progress')}
        </AnimatedText>
        <AnimatedText
          aria-hidden={state !== 'done'}
          style={[
            font(20, 'semiBold'),
            styles.text,
            { color: irregular.primaryToWhiteColor, opacity: presence },
          ]}
        >
          {t('transfers__info__done')}
        </AnimatedText>
      </View>
      <View style={styles.link}>{isLinkShown && <WayBack onPress={leave} />}</View>
    </Pressable>
  );
}

/**
 * A component of its own, so that the entrance begins when the link appears and not when the
 * screen opens.
 */
function WayBack({ onPress }: { onPress: () => void }) {
  const t = useText();
  return (
    <Animated.View style={useEntrance({ y: 100 })}>
      <LinkButton label={t('restore_short')} onPress={onPress} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  texts: { width: '100%', height: 40, marginTop: 25 },
  text: { position: 'absolute', width: '100%', textAlign: 'center' },
  link: { height: 50, justifyContent: 'center' },
});
