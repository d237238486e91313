/*
 * Leads the user through marked parts of a screen, one at a time. Each mounted step enters itself
 * in the tour's map; `start` copies the map, sorted, into a small store, and the store decides
 * what the layer above the content shows. For the current step the layer measures the marked view,
 * cuts a hole around it in the dimming and puts a tooltip beside it. An empty list in the store
 * means that the tour is closed.
 */
import { createContext, type ReactNode, use, useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { create, type StoreApi, type UseBoundStore } from 'zustand';
import { useText } from '#/i18n';
import { Path, Svg } from '#/platform/drawing/svg';
import { reveal } from '#/platform/input/reveal';
import { TextAction } from '#/ui/buttons/TextAction';
import { LeftToRight } from '#/ui/language/writing';
import { Floating } from '#/ui/layer/Floating';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { walkthroughMaskPath } from './maskPath';

interface Step {
  /**
   * The key in the tour's map, so it has to be unique within a tour: a second step of the same
   * name would replace the first, and the unmounting of either would remove the entry.
   */
  name: string;
  text: string;
  /**
   * Only the comparison counts, so gaps are fine. Equal numbers keep the order in which the steps
   * entered the map.
   */
  order: number;
  /**
   * The mounted view itself, kept so that its place can be measured when its turn comes.
   */
  view: View;
}

interface Tour {
  /** Begins at the first of the steps that are on the screen now. */
  start: () => void;
  /**
   * The steps that are mounted now. Changing the map draws nothing again; it is read only when the
   * tour starts.
   */
  steps: Map<string, Step>;
  useShown: UseBoundStore<StoreApi<{ steps: Step[]; index: number }>>;
}

/**
 * Makes a map and a store of its own for each call. `useWalkthrough` passes this function to
 * `useState`, so a screen keeps the same tour over all its redraws.
 */
function createTour(): Tour {
  const steps = new Map<string, Step>();
  const useShown = create(() => ({ steps: [] as Step[], index: 0 }));
  // Works on a copy: steps that mount or unmount later don't change a tour that is running. With
  // no steps the list stays empty and nothing opens.
  const start = () =>
    useShown.setState({ steps: [...steps.values()].sort((one, other) => one.order - other.order), index: 0 });
  return { steps, useShown, start };
}

const TourContext = createContext<Tour | null>(null);

/** For a screen that explains itself: put its content into `Walkthrough` and call `start`. */
export const useWalkthrough = (): Tour => useState(createTour)[0];

/** Marks its content as a step of the screen's walkthrough. */
export function WalkthroughStep({
  name,
  text,
  order,
  style,
  children,
}: {
  name: string;
  text: string;
  order: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}) {
  // Outside of a `Walkthrough` there is no tour; the content is then drawn as usual and registers
  // nowhere.
  const steps = use(TourContext)?.steps;
  const view = useRef<View>(null);
  // Runs again when the text or the order changes and overwrites the entry under the same name.
  useEffect(() => {
    if (view.current) steps?.set(name, { name, text, order, view: view.current });
  }, [steps, name, text, order]);
  // Apart from the effect above, so that a new text doesn't remove the entry first. It cleans up
  // only when the step unmounts, gets another name or moves to another tour.
  useEffect(() => () => void steps?.delete(name), [steps, name]);
  return (
    <View ref={view} collapsable={false} style={style}>
      {children}
    </View>
  );
}

/** The screen's content, and above it the dimmed screen with a hole around the step that is explained. */
export function Walkthrough({ tour, children }: { tour: Tour; children: ReactNode }) {
  const { steps, index } = tour.useShown();
  const step = steps[index];
  // The index may stay as it is: no index finds a step in an empty list, and `start` sets it back
  // to 0.
  const stop = () => tour.useShown.setState({ steps: [] });
  return (
    <TourContext value={tour}>
      {children}
      <Floating
        isVisible={step !== undefined}
        onRequestClose={stop}
        label={step?.text}
        place="fill"
        backdrop="clear"
      >
        {step && (
          <Coach
            step={step}
            number={index + 1}
            isLast={index === steps.length - 1}
            onMove={(by) => tour.useShown.setState({ index: index + by })}
            onStop={stop}
          />
        )}
      </Floating>
    </TourContext>
  );
}

/**
 * The diameter of the badge, whose centre lies on the step's upper left corner: a step at 20, 40
 * has its badge at 11, 31.
 */
const NUMBER = 18;
const TOOLTIP_WIDTH = 280;
/**
 * Kept between the tooltip and the canvas edges, and also between the tooltip and the step.
 */
const MARGIN = 12;

function Coach({
  step,
  number,
  isLast,
  onMove,
  onStop,
}: {
  step: Step;
  number: number;
  isLast: boolean;
  onMove: (by: 1 | -1) => void;
  onStop: () => void;
}) {
  const { neutral, primary, immutable } = usePalette();
  const canvas = useRef<View>(null);
  const [size, setSize] = useState({ x: 0, y: 0 });
  // On the canvas, not in the window. A width of 0 means not measured yet, and until then neither
  // dimming nor tooltip is drawn.
  const [place, setPlace] = useState({ position: { x: 0, y: 0 }, size: { x: 0, y: 0 } });
  useEffect(() => {
    // The first layout of the canvas sets the size and so runs this effect again; before that
    // there is nothing to measure against.
    if (!size.x) return;
    reveal(step.view);
    // Both views are measured in the window, and the difference is the place on the canvas: with
    // the canvas at top 40, a step at y 140 is drawn at 100.
    canvas.current?.measureInWindow((left, top) =>
      step.view.measureInWindow((x, y, width, height) =>
        setPlace({ position: { x: x - left, y: y - top }, size: { x: width, y: height } }),
      ),
    );
  }, [step, size]);

  const { position } = place;
  const bottom = position.y + place.size.y;
  // On a canvas 800 high the limit is 480. A step from 450 to 500 has the tooltip above it, with
  // `bottom` 800 - 450 + 12 = 362; one that ends at 200 has it below, at 212.
  const isAbove = bottom > size.y * 0.6;
  // Centred on the step, but kept inside the canvas. At width 390 it lies between 12 and 98: a
  // step at x 20, 100 wide, would give -70 and gets 12. On a canvas too narrow for both margins
  // the left one wins.
  const start = Math.max(
    MARGIN,
    Math.min(position.x + place.size.x / 2 - TOOLTIP_WIDTH / 2, size.x - TOOLTIP_WIDTH - MARGIN),
  );
  return (
    <LeftToRight
      ref={canvas}
      collapsable={false}
      onLayout={({ nativeEvent: { layout } }) => setSize({ x: layout.width, y: layout.height })}
      style={styles.canvas}
    >
      {place.size.x > 0 && (
        <>
          <Svg width={size.x} height={size.y}>
            <Path
              fillRule="evenodd"
              fill="rgba(0, 0, 0, .6)"
              d={walkthroughMaskPath({ ...place, canvasSize: size, padding: 2.5, radius: 10 })}
            />
          </Svg>
          <View
            style={[
              styles.number,
              { backgroundColor: primary.main, left: position.x - NUMBER / 2, top: position.y - NUMBER / 2 },
            ]}
          >
            <Text style={[font(12, 'semiBold'), { color: immutable.white }]}>{number}</Text>
          </View>
          <View
            style={[
              styles.tooltip,
              { backgroundColor: neutral.white, left: start },
              isAbove ? { bottom: size.y - position.y + MARGIN } : { top: bottom + MARGIN },
            ]}
          >
            <Text aria-live="polite" style={[styles.text, { color: neutral.darkGray }]}>
              {step.text}
            </Text>
            <Buttons isFirst={number === 1} isLast={isLast} onMove={onMove} onStop={onStop} />
          </View>
        </>
      )}
    </LeftToRight>
  );
}

/**
 * Leaves out the moves that lead nowhere, which is what keeps the index within the list: no way
 * back from the first step, no way on from the last. A tour of one step shows only the button to
 * finish.
 */
function Buttons({
  isFirst,
  isLast,
  onMove,
  onStop,
}: {
  isFirst: boolean;
  isLast: boolean;
  onMove: (by: 1 | -1) => void;
  onStop: () => void;
}) {
  const t = useText();
  return (
    <View style={styles.buttons}>
      {!isLast && <TextAction weight="medium" label={t('skip')} onPress={onStop} />}
      {!isFirst && <TextAction weight="medium" label={t('previous')} onPress={() => onMove(-1)} />}
      {isLast ? (
        <TextAction weight="medium" label={t('finish')} onPress={onStop} />
      ) : (
        <TextAction weight="medium" label={t('next')} onPress={() => onMove(1)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  canvas: { flex: 1 },
  number: {
    position: 'absolute',
    width: NUMBER,
    height: NUMBER,
    borderRadius: NUMBER / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  tooltip: {
    position: 'absolute',
    width: TOOLTIP_WIDTH,
    paddingTop: 16,
    paddingHorizontal: 15,
    borderRadius: 15,
  },
  text: { ...font(12), textAlign: 'center' },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
});
