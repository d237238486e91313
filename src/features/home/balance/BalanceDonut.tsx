/*
 * Draws the balance inside a ring of spending arcs. Once a balance is there, `useSpending` asks
 * for the spending, and `arcsOf` and `labelPlaces` turn the answer into arcs and places for their
 * names. Two animated values are shared with the parts: `drawn` lets the arcs grow, and `zoom`
 * thickens them, brings out the names and scales the budget button. `toggle` is the one place that
 * changes `isZoomed` and `zoom`, so that they stay in step.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { type Money, moneyText } from '#/app/services/money';
import { useText } from '#/i18n';
import { AnimatedCircle } from '#/platform/drawing/AnimatedCircle';
import { Circle, G, Svg } from '#/platform/drawing/svg';
import { Glyph } from '#/ui/artwork/Glyph';
import { RoundIconButton } from '#/ui/buttons/RoundIconButton';
import { covered } from '#/ui/covered';
import { useIsMirrored } from '#/ui/language/writing';
import { moveTo } from '#/ui/motion';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { WalkthroughStep } from '#/ui/tutorial/Walkthrough';
import { useCategoryTexts } from '../categories/categoryTexts';
import { AnimatedAmount } from './AnimatedAmount';
import { askSpending } from './requests';
import { type Arc, arcsOf, type LabelPlace, labelPlaces } from './spending';

/**
 * Serves in two measures: as the circle's radius in view box units, and as half the width of the
 * ring on the screen. The view box is 2 × (75 + 30) = 210 wide but drawn 150 wide, so the outer
 * edge of the grey track, at 75 + 15 = 90 units, lies about 64 from the middle.
 */
const RADIUS = 75;
const STROKE = 30;
/** Where the drawn ring ends. */
const RING_EDGE = (RADIUS * (RADIUS + STROKE / 2)) / (RADIUS + STROKE);
/** How far the labels come out of the middle. */
const LABEL_WAY = 90;
const CALM = { easing: Easing.out(Easing.cubic) };

/** Asked for once, after the balance: the wallet can do without. */
function useSpending(hasBalance: boolean): Arc[] {
  // Stays empty until an answer with status 200 comes; until then the ring is its grey track
  // alone.
  const [arcs, setArcs] = useState<Arc[]>([]);
  useEffect(() => {
    if (hasBalance) void askSpending((spending) => setArcs(arcsOf(spending)));
  }, [hasBalance]);
  return arcs;
}

/**
 * The balance, and around it where this month's money went. A press brings the categories' names and the way
 * to the budget.
 */
export function BalanceDonut({
  balance,
  hasFailed = false,
  currency = 'PLN',
  showBudgetButton = false,
  onPressBudget,
  onPressTopUp,
}: {
  /** Nothing while it is on its way: then nothing grows. */
  balance: Money | undefined;
  /** It is no longer on its way, and hasn't come. */
  hasFailed?: boolean;
  currency?: string;
  showBudgetButton?: boolean;
  onPressBudget: () => void;
  onPressTopUp: () => void;
}) {
  const t = useText();
  const { neutral, other, primary, irregular } = usePalette();
  // Compared with undefined because a balance of 0 is known too, and must count as one.
  const hasBalance = balance !== undefined;
  const arcs = useSpending(hasBalance);
  const [isZoomed, setIsZoomed] = useState(false);
  // The labels can't be seen before the first press.
  const [hasLabels, setHasLabels] = useState(false);
  // Made once by the initialiser and kept through all renders; a new value each time would lose
  // the animation's progress.
  const [drawn] = useState(() => new Animated.Value(0));
  const [zoom] = useState(() => new Animated.Value(0));
  const hasArcs = arcs.length > 0;
  // Waits for both, in whichever order the renders bring them. It depends on the two flags and not
  // on the amount, so a changed balance doesn't start the arcs again.
  useEffect(() => {
    if (hasBalance && hasArcs) moveTo(drawn, 1, 1_500, CALM);
  }, [hasBalance, hasArcs, drawn]);
  // `isZoomed` still holds the state before the press throughout this function, so `zoom` goes to
  // 1 when it was false. `hasLabels` is never set back: the names must stay mounted to fade and
  // move back in as the ring closes.
  const toggle = () => {
    setIsZoomed(!isZoomed);
    setHasLabels(true);
    moveTo(zoom, isZoomed ? 0 : 1, 500, CALM);
  };

  // Comes back in the order of `arcs`, so a label finds its place by the arc's index.
  const places = labelPlaces(arcs, LABEL_WAY);
  const middle = RADIUS + STROKE;
  const ring = { cx: middle, cy: middle, r: RADIUS, fill: 'none' };
  return (
    <View style={[styles.block, isZoomed && styles.above]}>
      <WalkthroughStep
        name="balance_overall"
        text={t('tutorial__home__balance_overall')}
        order={5}
        style={isZoomed && styles.above}
      >
        <Press
          dims={false}
          aria-label={hasBalance ? `${t('balance')}: ${moneyText(balance)} ${currency}` : t('balance')}
          aria-busy={!hasBalance && !hasFailed}
          aria-expanded={isZoomed}
          onPress={toggle}
          style={styles.ring}
        >
          <Svg width={2 * RADIUS} height={2 * RADIUS} viewBox={`0 0 ${2 * middle} ${2 * middle}`}>
            {/* A circle begins at the right and runs clockwise: turned and mirrored, at the top and the other way. */}
            <G transform={`translate(${2 * middle} 0) scale(-1 1) rotate(-90 ${middle} ${middle})`}>
              <Circle {...ring} stroke={neutral.lightGray} strokeWidth={STROKE} strokeOpacity={0.75} />
              {/* Each arc begins at the top too; the ones before it lie over it. */}
              {arcs.toReversed().map((arc) => (
                <DonutSegment key={arc.category} {...arc} ring={ring} drawn={drawn} zoom={zoom} />
              ))}
            </G>
          </Svg>
          <View style={[styles.middle, { backgroundColor: other.blackToMain }]}>
            <AnimatedAmount value={balance} currency={currency} width={RADIUS} />
          </View>
          {hasLabels &&
            arcs.map((arc, index) => (
              <DonutSegmentLabel key={arc.category} {...arc} {...places[index]} zoom={zoom} />
            ))}
        </Press>
      </WalkthroughStep>
      {showBudgetButton && (
        <Animated.View {...covered(!isZoomed)} style={[styles.budget, { transform: [{ scale: zoom }] }]}>
          <RoundIconButton
            aria-label={t('budget')}
            svgName="budget"
            onPress={() => {
              // The button is scaled up only while the ring is zoomed, so this closes the ring
              // before the budget opens.
              toggle();
              onPressBudget();
            }}
          />
        </Animated.View>
      )}
      <WalkthroughStep
        name="account_top_up_button"
        text={t('tutorial__home__account_top_up_button')}
        order={6}
        style={styles.topUp}
      >
        <Press onPress={onPressTopUp} style={styles.topUpButton}>
          <View style={[styles.plus, { backgroundColor: primary.main }]}>
            <Glyph name="plus" size={20} color={neutral.white} />
          </View>
          <Text style={[font(14, 'medium'), { color: irregular.primaryToWhiteColor }]}>{t('top_up')}</Text>
        </Press>
      </WalkthroughStep>
    </View>
  );
}

/**
 * The dash is as long as the whole circle, and its offset decides how much of it shows. With `end`
 * at 25 the length is about 471 and the offset runs from 471 to 353, which leaves the first
 * quarter. The arc always starts at the top, not where its neighbour ends, so it relies on the
 * parent to draw the earlier arcs over it.
 */
function DonutSegment({
  end,
  color,
  ring,
  drawn,
  zoom,
}: Arc & {
  ring: { cx: number; cy: number; r: number; fill: string };
  drawn: Animated.Value;
  zoom: Animated.Value;
}) {
  const length = 2 * Math.PI * ring.r;
  return (
    <AnimatedCircle
      {...ring}
      stroke={color}
      strokeLinecap="round"
      strokeWidth={zoom.interpolate({ inputRange: [0, 1], outputRange: [15, 25] })}
      strokeDasharray={`${length} ${length}`}
      strokeDashoffset={drawn.interpolate({
        inputRange: [0, 1],
        outputRange: [length, length * (1 - end / 100)],
      })}
    />
  );
}

/**
 * The label starts in the middle of the ring, unseen, and moves out with `zoom`. `x` is where the
 * ring's edge lies at height `y`, plus 3: about 67 at `y` 0. Above or below the ring the root
 * would be of a negative number, so it is held at 0 and `x` is 3. `maxWidth` keeps the name 5
 * short of the frame's edge.
 */
function DonutSegmentLabel({ category, color, side, y, zoom }: Arc & LabelPlace & { zoom: Animated.Value }) {
  const isMirrored = useIsMirrored();
  const name = useCategoryTexts().category(category);
  const { width } = useFrameSize();
  // Beside the ring, or above and below it.
  const x = Math.sqrt(Math.max(0, RING_EDGE ** 2 - y ** 2)) + 3;
  const way = (distance: number) => zoom.interpolate({ inputRange: [0, 1], outputRange: [0, distance] });
  return (
    <Animated.View
      pointerEvents="none"
      aria-hidden
      style={[
        styles.label,
        { backgroundColor: color, opacity: zoom, maxWidth: width / 2 - x - 5 },
        // Arcs don't follow the reading direction, nor do their labels.
        (side === 'left') === !isMirrored ? { end: '50%' } : { start: '50%' },
        { transform: [{ translateX: way(side === 'left' ? -x : x) }, { translateY: way(y) }] },
      ]}
    >
      <Text numberOfLines={1} style={styles.labelText}>
        {name}
      </Text>
    </Animated.View>
  );
}

/**
 * A label's `top` is `RADIUS` less half its height, so its middle starts at the height of the
 * ring's middle, from which `y` is counted.
 */
const styles = StyleSheet.create({
  block: { width: '100%', alignItems: 'center' },
  // The labels lie over what stands around.
  above: { zIndex: 1 },
  ring: {
    width: 2 * RADIUS,
    height: 2 * RADIUS,
    alignItems: 'center',
    justifyContent: 'center',
  },
  middle: {
    position: 'absolute',
    width: RADIUS + 12,
    height: RADIUS + 12,
    borderRadius: (RADIUS + 12) / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  budget: { position: 'absolute', top: RADIUS - 22, start: 20 },
  topUp: { position: 'absolute', bottom: -7, start: '50%', marginStart: 30 },
  topUpButton: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
  plus: { width: 30, height: 30, borderRadius: 15, alignItems: 'center', justifyContent: 'center' },
  label: {
    position: 'absolute',
    top: RADIUS - 9,
    height: 18,
    paddingHorizontal: 8,
    borderRadius: 9,
    justifyContent: 'center',
  },
  labelText: { ...font(11, 'medium'), color: '#383838' },
});
