/*
 * Draws a car as an icon on a grey ground with its plate beside it, in two settings: a pressable
 * card for a list, and a band that shows the chosen car together with an action. Both pass the
 * look on to the same inner `Car`, which brings no container of its own, so the `Press` around it
 * lays out the row. The band can also wait, with a spinner in place of the car.
 */
import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { type AnyIconName, SvgIcon } from '#/ui/artwork/SvgIcon';
import { useCard } from '#/ui/cards/useCard';
import { Press } from '#/ui/Press';
import { Spinner } from '#/ui/Spinner';
import { Text } from '#/ui/Text';
import { font, useIsDark, useLinkText, usePalette } from '#/ui/theme';
import { EdgeLabelled } from '../EdgeLabelled';

/**
 * Only the plate is required. A missing or empty `carType` gives a sedan, and a missing or empty
 * `carColor` gives the default tint.
 */
export interface CarLook {
  plate: string;
  carType?: AnyIconName;
  carColor?: string;
}

/** A grey on which a white car shows as well as a black one. */
export const useCarGround = () => (useIsDark() ? '#A9AEB6' : '#DADDE2');

/**
 * Returns a fragment, so it needs a parent with `styles.bar` or another row layout. The plate
 * takes all the free width and is cut to one line, which keeps a text after it, such as the band's
 * action, at the far edge.
 */
function Car({ plate, carType, carColor }: CarLook) {
  const { neutral } = usePalette();
  const backgroundColor = useCarGround();
  return (
    <>
      <View style={[styles.ground, { backgroundColor }]}>
        <SvgIcon name={carType || 'sedan'} color={carColor || '#FE7058'} size={35} />
      </View>
      <Text numberOfLines={1} style={[font(18, 'semiBold'), { flex: 1, color: neutral.darkGray }]}>
        {plate}
      </Text>
    </>
  );
}

/** One of the user's cars in a list. */
export function CarRow({ onPress, ...car }: CarLook & { onPress: () => void }) {
  // `styles.row` has to follow `styles.bar`: its `paddingTop` of 0 replaces the 4 that the bar
  // sets for the labelled band.
  const card = useCard();
  return (
    <Press dims={false} aria-label={car.plate} onPress={onPress} style={[card, styles.bar, styles.row]}>
      <Car {...car} />
    </Press>
  );
}

/** The band above the tickets: the car that they are bought for, and the way to another. */
export function ChosenCar({
  label,
  isLoading,
  action,
  onPress,
  ...car
}: CarLook & { label: string; isLoading: boolean; action: string; onPress: () => void }) {
  // While `isLoading` is true the car is neither drawn nor pressable, so a caller without a car
  // yet can pass an empty plate. The band's minimum height of 90 holds in both states and keeps
  // the tabs below from jumping far when the car replaces the spinner.
  const t = useText();
  const { primary } = usePalette();
  const link = useLinkText();
  return (
    <View style={styles.band}>
      {isLoading ? (
        <View style={styles.waiting}>
          <Spinner size={20} color={primary.main} />
        </View>
      ) : (
        <EdgeLabelled label={label}>
          <Press aria-label={`${t('vehicle')} ${car.plate}, ${action}`} onPress={onPress} style={styles.bar}>
            <Car {...car} />
            <Text style={[font(14, 'medium'), link]}>{action}</Text>
          </Press>
        </EdgeLabelled>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  band: { minHeight: 90, justifyContent: 'center', paddingHorizontal: 20, paddingTop: 4 },
  waiting: { alignItems: 'center' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 64,
    paddingHorizontal: 14,
    paddingTop: 4,
  },
  row: { marginVertical: 5, paddingTop: 0 },
  ground: { width: 50, height: 38, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
});
