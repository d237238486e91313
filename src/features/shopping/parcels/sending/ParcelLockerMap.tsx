/*
 * Shows the map page and turns the messages it posts into a chosen locker. Each message goes
 * through `readLocker`; a point that passes goes up through `onValueChange`, and the card and the
 * modal read it back from `value`. The choice thus belongs to the parent, while the state here
 * says only whether the modal is open.
 */
import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { LOCKER_MAP } from '#/app/services/appConfig';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { LabelledCard } from '#/ui/blocks/LabelledCard';
import { EmbeddedPage } from '#/ui/EmbeddedPage';
import { LiveText } from '#/ui/LiveText';
import { useEntrance } from '#/ui/motion';
import { InfoModal } from '#/ui/sheets/InfoModal';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { Divider } from '../ShipmentFrame';
import { type ParcelLockerPoint, readLocker } from './locker';

/** The carrier's map, and under it the locker that was picked on it. */
export function ParcelLockerMap({
  label,
  value,
  warning,
  onValueChange,
}: {
  label: string;
  value?: ParcelLockerPoint;
  /** Why this locker won't do. */
  warning?: string;
  onValueChange: (point: ParcelLockerPoint) => void;
}) {
  const t = useText();
  const { amount } = usePalette();
  const [isTold, setIsTold] = useState(false);

  // The page may post anything: what `readLocker` turns down leaves the earlier choice and the
  // modal as they were. The modal takes the name from `value`, not from `point`, so the parent has
  // to store the point for the right locker to be named. Picking the same locker again opens the
  // modal again.
  const pick = (message: string, origin: string | undefined) => {
    const point = readLocker(message, origin);
    if (!point) return;
    onValueChange(point);
    setIsTold(true);
  };

  return (
    <>
      <View style={styles.map}>
        <EmbeddedPage address={LOCKER_MAP} title={label} allowsLocation isFixed onMessage={pick} />
      </View>
      {value && <LockerCard key={value.name} locker={value} />}
      {warning ? (
        <LiveText role="alert" style={[styles.warning, { color: amount.out }]}>
          {warning}
        </LiveText>
      ) : null}
      <InfoModal
        isVisible={isTold}
        setIsVisible={setIsTold}
        label={t('inpost__parcel_add_success')}
        // On a small phone the warning under the map is out of view.
        content={[`${label} ${value?.name}`, warning].filter(Boolean).join('\n\n')}
        isSuccess={!warning}
        onConfirm={() => {}}
      />
    </>
  );
}

/**
 * Keyed by the locker's name where it is drawn: another pick mounts a new card with its own
 * entrance, while the same locker keeps its card.
 */
function LockerCard({ locker: { name, address, opening_hours } }: { locker: ParcelLockerPoint }) {
  const t = useText();
  const entrance = useEntrance({ y: 60 });
  return (
    <Animated.View style={entrance}>
      <LabelledCard label={t('inpost__parcel_locker')}>
        <View style={[styles.row, { alignItems: 'center' }]}>
          <Fact caption={t('name')} lines={[name]} share={1} />
          <SvgIcon name="inpostLogo" size={70} style={styles.logo} />
        </View>
        <Divider />
        <View style={styles.row}>
          <Fact caption={t('address')} lines={[address.line1, address.line2]} share={3} />
          <Fact caption={t('available')} lines={[opening_hours]} share={2} />
        </View>
      </LabelledCard>
    </Animated.View>
  );
}

/**
 * `share` is a flex weight: 3 for the address and 2 for the hours split their row three to two.
 * The lines are keyed by place because their texts can be equal, as when both address lines are
 * empty.
 */
function Fact({ caption, lines, share }: { caption: string; lines: string[]; share: number }) {
  const { neutral } = usePalette();
  return (
    <View style={{ flex: share }}>
      <Text style={[font(12), { color: neutral.infoGray }]}>{caption}</Text>
      {lines.map((line, place) => (
        <Text key={place} numberOfLines={1} style={[font(14, 'medium'), { color: neutral.darkGray }]}>
          {line}
        </Text>
      ))}
    </View>
  );
}

/**
 * The map's `overflow` clips the page to the round corners. The logo's negative margins take 15
 * off above and below, so that it doesn't stretch the row to its full 70.
 */
const styles = StyleSheet.create({
  map: { height: 500, marginBottom: 12, borderRadius: 12, overflow: 'hidden' },
  row: { flexDirection: 'row', gap: 10, paddingVertical: 8 },
  logo: { marginVertical: -15 },
  warning: { ...font(14, 'medium'), marginBottom: 12, textAlign: 'center' },
});
