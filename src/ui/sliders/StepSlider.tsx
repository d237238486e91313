import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { clock } from '#/app/services/clock';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FIXED_FOOT } from '#/ui/insets';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Settled } from '#/ui/Settled';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { Pager } from './Pager';
import { StepDot, StepProgressLine } from './StepDots';
import { type StepFlags, stepStates } from './steps';

export interface SliderStep {
  label: string;
  /** A function gets `next`, with which a step moves on by itself, for example after a choice. */
  content: ReactNode | ((next: () => void) => ReactNode);
}

/** The second press of a double one comes sooner. */
const SEEN_AFTER = 400;

/** A form in steps. Its owner holds the data and says which steps are filled in rightly. */
export function StepSlider({
  sliderData = [],
  stepsValidation = {},
  allStepsAmount = 4,
  startAtIndex = 0,
  scrollEnabled = true,
  sliderDotsBorderRadius = 50,
  onNextPressLabel = '',
  onNextPress,
  onSubmitPressLabel = '',
  onSubmitPress,
  isSubmitButtonLoading = false,
  isSubmitButtonDisabled = true,
  setCurrentSlide,
}: {
  sliderData?: SliderStep[];
  stepsValidation?: StepFlags;
  allStepsAmount?: number;
  /** A step to open at, now and whenever it changes; 0 moves nothing. */
  startAtIndex?: number;
  scrollEnabled?: boolean;
  sliderDotsBorderRadius?: number;
  onNextPressLabel?: string;
  /** Gets the step that was reached. */
  onNextPress?: (index: number) => void;
  onSubmitPressLabel?: string;
  onSubmitPress?: () => void;
  isSubmitButtonLoading?: boolean;
  isSubmitButtonDisabled?: boolean;
  setCurrentSlide?: (index: number) => void;
}) {
  const { neutral } = usePalette();
  const { width } = useFrameSize();
  const [current, setCurrent] = useState(startAtIndex);
  const [start, setStart] = useState(startAtIndex);
  if (start !== startAtIndex) {
    setStart(startAtIndex);
    if (startAtIndex) setCurrent(startAtIndex);
  }
  // A double press would otherwise pass, or even submit, a step that nobody has seen.
  const [seen, setSeen] = useState(current);
  useEffect(() => clock.after(SEEN_AFTER, () => setSeen(current)), [current]);
  const isSeen = seen === current;
  /** Keys reach what fingers don't. */
  const pressed = (work?: () => void) => () => isSeen && work?.();

  const count = sliderData.length;
  const isLast = current === count - 1;
  const { isCurrentValid, areAllValid, dots } = stepStates(stepsValidation, current, count);

  const goTo = (index: number) => {
    Keyboard.dismiss();
    setCurrent(index);
    setCurrentSlide?.(index);
  };
  const next = () => {
    const reached = isLast ? current : current + 1;
    onNextPress?.(reached);
    goTo(reached);
  };
  const tellStart = useEffectEvent(() => setCurrentSlide?.(startAtIndex));
  useEffect(() => {
    if (startAtIndex) tellStart();
  }, [startAtIndex]);

  return (
    <View style={styles.form}>
      <View style={styles.dots}>
        <StepProgressLine
          allStepsAmount={allStepsAmount}
          activeStep={current}
          isAllStepsValid={areAllValid}
        />
        {dots.map((dot, index) => (
          <StepDot
            key={index}
            index={index}
            count={count}
            dotBorderRadius={sliderDotsBorderRadius}
            onPress={goTo}
            {...dot}
          />
        ))}
      </View>
      <Pager
        width={width}
        index={current}
        onIndex={goTo}
        canSwipe={scrollEnabled}
        byMouse={false}
        style={styles.pages}
        pages={sliderData.map(({ label, content }, step) => (
          <ScrollView
            key={step}
            keyboardShouldPersistTaps="handled"
            automaticallyAdjustKeyboardInsets
            style={styles.page}
          >
            <Text
              role="heading"
              aria-level={2}
              style={[font(22, 'semiBold'), styles.label, { color: neutral.darkGray }]}
            >
              {label}
            </Text>
            <View style={[styles.divider, { backgroundColor: neutral.lightGray }]} />
            {/* On phones a page can still be pressed while it slides away. */}
            {typeof content === 'function' ? content(() => step === current && next()) : content}
          </ScrollView>
        ))}
      />
      <View style={FIXED_FOOT}>
        <View pointerEvents={isSeen ? 'auto' : 'none'}>
          {isLast ? (
            <ButtonNext
              inverted
              label={onSubmitPressLabel}
              onPress={pressed(onSubmitPress)}
              isLoading={isSubmitButtonLoading}
              disabled={isSubmitButtonDisabled}
            />
          ) : (
            <ButtonNext
              inverted
              label={onNextPressLabel}
              onPress={pressed(next)}
              disabled={!isCurrentValid}
            />
          )}
        </View>
        {/* Over the button: around it, it would take the keyboard's focus away. */}
        {isLast && <Settled style={styles.cover}>{null}</Settled>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { flex: 1, alignItems: 'center' },
  dots: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: '85%',
    // With the room for a finger around the dots: 20 units above and below them.
    paddingVertical: 5,
  },
  pages: { flex: 1 },
  page: { marginHorizontal: 20 },
  label: { paddingTop: 10, textAlign: 'center' },
  divider: { width: '100%', height: 1, marginVertical: 10 },
  cover: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
});
