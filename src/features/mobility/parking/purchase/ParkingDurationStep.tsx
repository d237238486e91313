/*
 * Offers the durations of the chosen zone as tiles, with a picker for a time of the user's own.
 * Tiles and picker both end in the same select, which passes the duration to onPick. Without a
 * zone that has prices, only a hint to choose one is shown.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Money } from '#/app/services/money';
import { recordAction } from '#/app/services/userActions';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormRadio } from '#/ui/forms/FormRadio';
import { TimeColumns } from '#/ui/forms/TimeColumns';
import { ListIndicator } from '#/ui/ListIndicator';
import { Floating } from '#/ui/layer/Floating';
import { useChosen } from '#/ui/layer/useChosen';
import { Text } from '#/ui/Text';
import { EDGE, font, usePalette } from '#/ui/theme';
import type { Duration } from '../requests';
import { ParkingTicketTile } from './ParkingTicketTile';
import { hasPrices, type StepProps } from './purchase';

/**
 * A mark for the tile that opens the picker. It is never picked as a duration.
 */
const CUSTOM = '0';
/**
 * A string, unlike what the picker gives. The picker ends at 23 * 60 + 59 = 1439, so it can't
 * reach this value.
 */
const UNLIMITED = '1440';

export function ParkingDurationStep({ state: { zone, duration }, onPick }: StepProps) {
  const [isPicking, setIsPicking] = useState(false);
  if (!hasPrices(zone)) return <ListIndicator show={false} text="Wybierz strefę" />;

  const select = (picked: Duration) => {
    recordAction('PARKING', 'TicketClick');
    onPick({ duration: picked });
  };
  const tile = (value: Duration | typeof CUSTOM, name: string, price?: Money) => ({
    value,
    text: <ParkingTicketTile label={zone.name} ticketDuration={name} ticketPrice={price} />,
  });
  // The zone's own prices come first. The other two tiles carry no price, and the unlimited one is
  // left out for a zone with allDay set.
  const tiles = [
    ...zone.priceList.map(({ minutes, price }) => tile(minutes, `${minutes} minut`, price)),
    tile(CUSTOM, 'własny czas'),
    ...(zone.allDay ? [] : [tile(UNLIMITED, 'bez limitu')]),
  ];
  // The custom tile is marked while the picker is open, or when the duration matches no tile. With
  // tiles for 30 and 60, a duration of 45 is custom and 30 is not. The comparison is strict, so a
  // number never equals a string with the same digits. Closing the picker without a choice brings
  // the earlier mark back.
  const isCustom = isPicking || (duration && !tiles.some(({ value }) => value === duration));

  return (
    <>
      <FormRadio<Duration | typeof CUSTOM>
        data={tiles}
        value={isCustom ? CUSTOM : (duration ?? '')}
        onChange={(value) => (value === CUSTOM ? setIsPicking(true) : select(value))}
        style={styles.tile}
      />
      <CustomDurationPicker isVisible={isPicking} setIsVisible={setIsPicking} onConfirm={select} />
    </>
  );
}

/**
 * Stays mounted while hidden, so it opens with the time last set in it, not at zero.
 */
function CustomDurationPicker({
  isVisible,
  setIsVisible,
  onConfirm,
}: {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  onConfirm: (minutes: number) => void;
}) {
  const { background, neutral } = usePalette();
  // The time since midnight, on a day when no clocks change.
  const [time, setTime] = useState(() => new Date(2001, 0, 10));
  // 1:30 gives 90. The starting time gives 0, which is no duration, so OK is disabled until
  // something is set.
  const minutes = 60 * time.getHours() + time.getMinutes();
  const { choose, onHidden } = useChosen(isVisible);
  const close = () => setIsVisible(false);
  const heading = [font(16, 'medium'), styles.heading, { color: neutral.darkGray }];
  return (
    <Floating
      isVisible={isVisible}
      onRequestClose={close}
      onHidden={onHidden}
      label="własny czas"
      place="center"
    >
      <View style={[styles.picker, { backgroundColor: background.main }]}>
        <View style={styles.headings}>
          <Text style={heading}>Godziny</Text>
          <Text style={heading}>Minuty</Text>
        </View>
        <TimeColumns value={time} onChange={setTime} />
        <ButtonNext
          inverted
          label="OK"
          disabled={minutes === 0}
          onPress={() => {
            // The choice is handed to useChosen before the picker is told to close, instead of
            // calling onConfirm directly. The minutes are those at the moment of the press.
            choose(() => onConfirm(minutes));
            close();
          }}
        />
      </View>
    </Floating>
  );
}

const styles = StyleSheet.create({
  tile: { width: '100%', gap: 14, paddingHorizontal: 16, paddingVertical: 8, borderRadius: 12 },
  picker: { gap: 8, padding: 20, paddingBottom: 10, borderRadius: 20, boxShadow: EDGE },
  headings: { flexDirection: 'row', justifyContent: 'center', gap: 30 },
  heading: { width: 90, textAlign: 'center' },
});
