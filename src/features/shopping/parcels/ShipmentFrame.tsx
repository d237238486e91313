/*
 * Draws the foldable card that both kinds of parcel share, with small parts for headed details and
 * dividing lines. The caller owns whether the card is open; a press on the head or on the unfolded
 * body calls back with the opposite. The first press mounts the body inside Fold, which measures
 * it and moves the card's height to match. From then on the body stays mounted, also while the
 * card is closed.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { type IconName, SvgIcon } from '#/ui/artwork/SvgIcon';
import { useCard } from '#/ui/cards/useCard';
import { covered } from '#/ui/covered';
import { isMotionReduced } from '#/ui/motion';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, usePalette } from '#/ui/theme';
import type { InpostShipment } from './requests';
import { statusText } from './shipments';

interface Action {
  icon: IconName;
  label: string;
  onPress: () => void;
}

/** The card of a parcel: its status and number, and beside them a button or its date. A press unfolds the rest. */
export function ShipmentFrame({
  shipment,
  color,
  action,
  isOpen,
  setIsOpen,
  children,
}: {
  shipment: InpostShipment;
  /** Of the status. */
  color: string;
  /**
   * Takes the place of the date. Without it, created_at is split at its blank, so "2024-03-05
   * 10:00:00" stands in two lines.
   */
  action?: Action;
  isOpen: boolean;
  setIsOpen: (isOpen: boolean) => void;
  children: ReactNode;
}) {
  const t = useText();
  const { neutral, primary, immutable } = usePalette();
  const card = useCard();
  // An empty tracking number counts as none, and the target locker then names the parcel. The
  // button's label includes this too, so that equal buttons on several cards can be told apart.
  const number = shipment.tracking_number || `${t('inpost__parcel_locker')} ${shipment.target_point}`;
  // Stays true after the first press. Cards nobody has opened build no body, and on closing the
  // content is still there while the height shrinks.
  const [wasOpen, setWasOpen] = useState(false);
  const toggle = () => {
    setWasOpen(true);
    setIsOpen(!isOpen);
  };
  return (
    <View style={[card, styles.card]}>
      <View style={styles.row}>
        <Press dims={false} aria-expanded={isOpen} onPress={toggle} style={styles.head}>
          <View style={styles.names}>
            <Text numberOfLines={1} style={[font(14, 'semiBold'), { color }]}>
              {statusText(shipment.external_status)}
            </Text>
            <Text numberOfLines={1} style={[font(12), { color: neutral.darkGray }]}>
              {number}
            </Text>
          </View>
          {!action && (
            <View style={styles.when}>
              {shipment.created_at.split(' ').map((part) => (
                <Text key={part} style={[font(12), { color: neutral.infoGray }]}>
                  {part}
                </Text>
              ))}
            </View>
          )}
        </Press>
        {action && (
          <Press
            aria-label={`${action.label}: ${number}`}
            onPress={action.onPress}
            style={[styles.action, { backgroundColor: primary.main }]}
          >
            <SvgIcon name={action.icon} size={25} color={immutable.darkGray} />
            <Text style={[font(8, 'medium'), { color: immutable.darkGray, textAlign: 'center' }]}>
              {action.label}
            </Text>
          </Press>
        )}
      </View>
      {wasOpen && (
        <Fold isOpen={isOpen}>
          <Pressable accessible={false} tabIndex={-1} onPress={toggle} style={styles.details}>
            <Divider />
            {children}
          </Pressable>
        </Fold>
      )}
    </View>
  );
}

/** Springs to the height of what it holds, also when that grows, and back to none. */
function Fold({ isOpen, children }: { isOpen: boolean; children: ReactNode }) {
  // Made once and kept, so that a new animation starts from the height the last one had reached.
  const [height] = useState(() => new Animated.Value(0));
  const [measured, setMeasured] = useState(0);
  // Before the first layout, measured is 0 and an open fold stays shut. Once onLayout tells, say,
  // 180, the effect runs again and springs there; content that grows to 240 while open moves the
  // target in the same way.
  const toValue = isOpen ? measured : 0;
  // Height is a layout property, which the native driver can't animate. Clamping stops the spring
  // at its target; going past it would show a gap below the content.
  useEffect(() => {
    if (isMotionReduced()) height.setValue(toValue);
    else Animated.spring(height, { toValue, overshootClamping: true, useNativeDriver: false }).start();
  }, [height, toValue]);
  return (
    <Animated.View {...covered(!isOpen)} style={{ height, overflow: 'hidden' }}>
      <View onLayout={({ nativeEvent }) => setMeasured(nativeEvent.layout.height)} style={styles.folded}>
        {children}
      </View>
    </Animated.View>
  );
}

export const Divider = () => <View style={styles.divider} />;

/** A heading over a text, or over anything else; nothing where there is nothing to tell. */
export function Detail({ label, children }: { label: string; children: ReactNode }) {
  const { neutral } = usePalette();
  const color = { color: neutral.darkGray };
  // A falsy child takes its heading with it, so callers can pass a missing payment or locker as it
  // is.
  if (!children) return null;
  return (
    <View>
      <Text style={[font(14, 'semiBold'), color]}>{label}</Text>
      <View style={styles.told}>
        {typeof children === 'string' ? <Text style={[font(14), color]}>{children}</Text> : children}
      </View>
    </View>
  );
}

/**
 * The folded style takes the body out of the flow: it is laid out at its own height while the
 * animated parent, still at 0, clips it. That height is what Fold measures.
 */
const styles = StyleSheet.create({
  card: { marginVertical: 5, borderRadius: 6, overflow: 'hidden' },
  row: { flexDirection: 'row', minHeight: 74 },
  head: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  names: { flex: 1, gap: 2 },
  when: { alignItems: 'flex-end' },
  action: { width: '18%', alignItems: 'center', justifyContent: 'center', gap: 2, paddingHorizontal: 2 },
  folded: { position: 'absolute', top: 0, start: 0, end: 0 },
  details: { gap: 10, paddingHorizontal: 12, paddingBottom: 14 },
  divider: { height: 1, backgroundColor: EDGE_COLOR },
  told: { alignItems: 'flex-start', gap: 6, paddingTop: 2, paddingStart: 10 },
});
