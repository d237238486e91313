/*
 * Draws one parcel as a folding card, in one form for a parcel under way and another for one whose
 * way has ended. Each card owns its open state and passes it to ShipmentFrame, which draws the
 * head and calls back on a press. In the first form that state also drives useTracking, and the
 * answer feeds the head's status, the timeline and the link to share. The second form asks for no
 * tracking and works from the listed shipment alone.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { share } from '#/app/services/files';
import { sumText } from '#/app/services/money';
import { navigate } from '#/app/services/navigation';
import { openAddress } from '#/app/services/openAddress';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { TextAction } from '#/ui/buttons/TextAction';
import { Spinner } from '#/ui/Spinner';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { type InpostShipment, labelAddress, type Tracking } from './requests';
import { Detail, Divider, ShipmentFrame } from './ShipmentFrame';
import {
  dimensionsText,
  eventTime,
  hasLabel,
  latestStatus,
  personText,
  sizeLook,
  statusColor,
  statusText,
} from './shipments';
import { useTracking } from './useTracking';

type Props = { shipment: InpostShipment };

/** A parcel on its way: its label until it is handed in, and where it has been. */
export function InpostShipmentCard({ shipment }: Props) {
  const { id, payment, receiver } = shipment;
  const t = useText();
  const palette = usePalette();
  const [isOpen, setIsOpen] = useState(false);
  // Undefined until an answer has come, which is what the spinners below go by. A failed request
  // also ends in an answer, one without events, so they don't turn for ever.
  const tracking = useTracking(id, isOpen);
  // The list may lag behind the tracking or be ahead of it. Listed as taken_by_courier and tracked
  // on to ready_to_pickup, the parcel shows ready_to_pickup; tracked just as dispatched_by_sender,
  // it keeps taken_by_courier. The frame gets a copy of the shipment with this status, so that its
  // text, its colour and the label button agree.
  const status = tracking ? latestStatus(shipment, tracking) : shipment.external_status;
  // A link that comes without events is dropped too, and the text that it is unavailable stands in
  // its place.
  const link = tracking?.events.length ? tracking.link : undefined;
  const openLabel = () => void openAddress(labelAddress(id));

  return (
    <ShipmentFrame
      shipment={{ ...shipment, external_status: status }}
      color={statusColor(status, palette)}
      action={
        hasLabel(status)
          ? { icon: 'printer', label: t('inpost__print_label'), onPress: openLabel }
          : undefined
      }
      isOpen={isOpen}
      setIsOpen={setIsOpen}
    >
      <Detail label={t('status')}>
        {tracking ? (
          <Timeline events={tracking.events.length ? tracking.events : [{ status }]} />
        ) : (
          <Spinner size={20} />
        )}
      </Detail>
      <Detail label={t('inpost__link__label')}>
        {!tracking ? (
          <Spinner size={20} />
        ) : link ? (
          <TextAction label={t('share')} fontSize={14} weight="medium" onPress={() => void share(link)} />
        ) : (
          t('inpost__link__temporary_unavailable')
        )}
      </Detail>
      <Detail label={t('amount')}>{payment && sumText(payment.amount, payment.currency)}</Detail>
      <Size shipment={shipment} />
      <Divider />
      <Detail label={t('recipient')}>{personText({ phone: receiver?.phone, email: receiver?.email })}</Detail>
      <Detail label={t('inpost__parcel_locker_receiver')}>{shipment.target_point}</Detail>
      <Sender shipment={shipment} />
    </ShipmentFrame>
  );
}

/** A parcel whose way has ended. Another one can be sent to its receiver. */
export function InpostHistoryShipmentCard({ shipment }: Props) {
  const t = useText();
  const { neutral } = usePalette();
  const [isOpen, setIsOpen] = useState(false);
  // The form's type admits a person or nothing, but not null, so a missing receiver goes along as
  // an empty person.
  const renew = () => navigate('InpostPost', { receiverData: shipment.receiver ?? {} });
  return (
    <ShipmentFrame
      shipment={shipment}
      color={neutral.darkGray}
      action={{ icon: 'renew', label: t('renew'), onPress: renew }}
      isOpen={isOpen}
      setIsOpen={setIsOpen}
    >
      <Detail label={t('recipient')}>{personText(shipment.receiver ?? {})}</Detail>
      <Size shipment={shipment} />
      <Detail label={t('inpost__parcel_locker_receiver')}>{shipment.target_point}</Detail>
      <Sender shipment={shipment} />
    </ShipmentFrame>
  );
}

function Timeline({ events }: Pick<Tracking, 'events'>) {
  const palette = usePalette();
  const past = { color: palette.neutral.infoGray };
  return events.map(({ status, datetime }, place) => {
    // Events run from the oldest, so the last is the present one: bold and in its status colour,
    // while those before it are grey with a check. Of three events, places 0 and 1 are past and 2
    // is present; a single event is present and gets no check.
    const isPresent = place === events.length - 1;
    const look = isPresent
      ? [font(14, 'semiBold'), { color: statusColor(status, palette) }]
      : [font(14), past];
    return (
      <View key={place} style={{ width: '100%' }}>
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 6 }}>
          <Text style={[look, { flexShrink: 1 }]}>{statusText(status)}</Text>
          {!isPresent && <Glyph name="check" size={16} color={palette.amount.in} />}
        </View>
        {datetime ? <Text style={[font(12), past]}>{eventTime(datetime)}</Text> : null}
      </View>
    );
  });
}

function Size({ shipment: { template } }: Props) {
  const t = useText();
  return (
    <Detail label={t('inpost__package_size')}>
      {`${sizeLook(template.name, t).label}\n${dimensionsText(template)}`}
    </Detail>
  );
}

function Sender({ shipment }: Props) {
  const t = useText();
  return (
    <>
      <Divider />
      <Detail label={t('sender')}>{personText(shipment.sender)}</Detail>
      <Detail label={t('inpost__parcel_locker_sender')}>{shipment.start_point}</Detail>
    </>
  );
}
