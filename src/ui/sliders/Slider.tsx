import { memo, type ReactNode, useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type Cancel, clock } from '#/app/services/clock';
import { useText } from '#/i18n';
import { useReducedMotion } from '#/ui/motion';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { usePalette } from '#/ui/theme';
import { Pager } from './Pager';

export const SLIDER_DOTS_POSITION = {
  BOTTOM: 'bottom',
  TOP: 'top',
  NONE: 'none',
  TOP_BOTTOM: 'top_bottom',
} as const;

/** The sliders share one timer: of several that advance by themselves, the one that moved last does. */
let pending: Cancel | undefined;

/** Slides to swipe through, with dots that show and choose one. */
export function Slider({
  data = [],
  autoPlay = false,
  slideChangeInterval = 4_000,
  sliderDotsPosition = SLIDER_DOTS_POSITION.BOTTOM,
  padding = 0,
  sliderPadding = 0,
  style,
  activeIndex,
  setActiveIndex,
  setSliderSwiping,
}: {
  data?: { content: ReactNode; id?: string | number }[];
  autoPlay?: boolean;
  slideChangeInterval?: number;
  /** Any other value draws no dots. */
  sliderDotsPosition?: (typeof SLIDER_DOTS_POSITION)[keyof typeof SLIDER_DOTS_POSITION] | false;
  /** The margin that the screen keeps at both sides of the slider. */
  padding?: number;
  /** The margin inside of each slide. */
  sliderPadding?: number;
  style?: StyleProp<ViewStyle>;
  /** The slide to show, at first and whenever it changes; `setActiveIndex` keeps it up to date. */
  activeIndex?: number;
  setActiveIndex?: (index: number) => void;
  setSliderSwiping?: (isSwiping: boolean) => void;
}) {
  const width = useFrameSize().width - 2 * padding;
  const isStill = useReducedMotion();
  const [chosen, setChosen] = useState(activeIndex ?? 0);
  const [asked, setAsked] = useState(activeIndex);
  if (asked !== activeIndex) {
    setAsked(activeIndex);
    if (activeIndex !== undefined) setChosen(activeIndex);
  }
  const [isSwiping, setIsSwiping] = useState(false);
  const count = data.length;
  // The list may have become shorter; while it is fetched anew it is empty for a moment.
  if (count > 0 && chosen >= count) setChosen(count - 1);
  const index = Math.max(0, Math.min(chosen, count - 1));
  /** The slide that the screen knows of. */
  const told = useRef(chosen);
  const choose = useCallback(
    (next: number) => {
      told.current = next;
      setChosen(next);
      setActiveIndex?.(next);
    },
    [setActiveIndex],
  );

  const tell = useEffectEvent(() => {
    if (count === 0 || (activeIndex ?? told.current) === index) return;
    told.current = index;
    setActiveIndex?.(index);
  });
  useEffect(() => tell(), [index, count, activeIndex]);

  const advance = useEffectEvent(() => choose((index + 1) % count));
  useEffect(() => {
    if (!autoPlay || isStill || isSwiping || count < 2) return;
    pending?.();
    pending = clock.after(slideChangeInterval, advance);
    return pending;
  }, [index, autoPlay, count, isSwiping, isStill, slideChangeInterval]);

  const dots = <SliderDots data={data} activeSlide={index} onPress={choose} />;
  const hasDots = (place: string) => sliderDotsPosition === place || sliderDotsPosition === 'top_bottom';
  return (
    <View style={[styles.fill, style]}>
      {hasDots('top') && dots}
      <Pager
        width={width}
        index={index}
        onIndex={choose}
        style={styles.fill}
        onSwiping={(isOn) => {
          if (autoPlay) setIsSwiping(isOn);
          setSliderSwiping?.(isOn);
        }}
        pages={data.map(({ content }, at) => (
          <View key={at} style={[styles.fill, { paddingHorizontal: sliderPadding }]}>
            {content}
          </View>
        ))}
      />
      {hasDots('bottom') && dots}
    </View>
  );
}

/** One dot for each slide; a press on another than the active one chooses it. */
export function SliderDots({
  data,
  activeSlide,
  onPress,
}: {
  data: readonly unknown[];
  activeSlide: number;
  onPress: (index: number) => void;
}) {
  return (
    <View style={styles.dots}>
      {data.map((_slide, index) => (
        <Dot
          key={index}
          index={index}
          count={data.length}
          isActive={index === activeSlide}
          onPress={onPress}
        />
      ))}
    </View>
  );
}

/** Of all dots only two change with a slide. */
const Dot = memo(function Dot({
  index,
  count,
  isActive,
  onPress,
}: {
  index: number;
  count: number;
  isActive: boolean;
  onPress: (index: number) => void;
}) {
  const t = useText();
  const { primary } = usePalette();
  return (
    <Press
      aria-label={t('more__slide', { number: index + 1, count })}
      aria-current={isActive}
      disabled={isActive}
      onPress={() => onPress(index)}
      style={styles.target}
    >
      <View style={[styles.dot, { backgroundColor: isActive ? primary.main : primary.secondary }]} />
    </Press>
  );
});

const styles = StyleSheet.create({
  // As high as the slides are, unless the screen gives it a height.
  fill: { flexGrow: 1, flexShrink: 1 },
  dots: { flexDirection: 'row', justifyContent: 'center', width: '100%', marginTop: -7, marginBottom: -17 },
  target: { minWidth: 20, height: 44, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
