/*
 * Shows the user's parcels in two tabs that share one list component and differ in the path they
 * read and the card they draw. Each tab passes its path and a draw function to Shipments, which
 * gets a paged list through the parcel client and hands it to RisingList. The first tab also
 * carries the button that starts a new parcel, and the screen itself puts the parcel campaign into
 * the global data.
 */
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { campaignTypes } from '#/app/services/campaignCheck';
import { useFeatureCampaign, useGlobalData } from '#/app/services/globalData';
import { navigate } from '#/app/services/navigation';
import { usePagedList } from '#/app/services/pagedList';
import { recordAction } from '#/app/services/userActions';
import { useText } from '#/i18n';
import { FloatingActionButton } from '#/ui/buttons/FloatingActionButton';
import { RisingList } from '#/ui/RisingList';
import { Tabs } from '#/ui/tabs/Tabs';
import { usePalette } from '#/ui/theme';
import { COMPLETED_PATH, CURRENT_PATH, type InpostShipment, parcelClient } from './requests';
import { InpostHistoryShipmentCard, InpostShipmentCard } from './ShipmentCards';

/** The user's parcels: those on their way, and those that have arrived. */
export default function InpostScreen() {
  const t = useText();
  const { background } = usePalette();
  useGlobalData({
    campaignData: useFeatureCampaign({
      type: campaignTypes.INPOST,
      promotion: campaignTypes.INPOST_PROMOTION,
      navigateTo: 'InpostCampaign',
    }),
  });
  return (
    <View style={{ flex: 1, paddingHorizontal: 15, backgroundColor: background.main }}>
      <Tabs
        pages={[
          { name: 'InpostTrack', label: t('shipments'), content: <InpostTrackScreen /> },
          { name: 'InpostHistory', label: t('history'), content: <InpostHistoryScreen /> },
        ]}
      />
    </View>
  );
}

/**
 * These stand outside the components so that they stay the same functions from render to render;
 * made inside, they would reach the list as new ones each time.
 */
const idOf = ({ id }: InpostShipment) => id;
const drawCurrent = (shipment: InpostShipment) => <InpostShipmentCard shipment={shipment} />;
const drawCompleted = (shipment: InpostShipment) => <InpostHistoryShipmentCard shipment={shipment} />;

function InpostTrackScreen() {
  const t = useText();
  const startSending = () => {
    recordAction('INPOST', 'CreatePackage');
    navigate('InpostPost');
  };
  return (
    <>
      <Shipments path={CURRENT_PATH} draw={drawCurrent} />
      <FloatingActionButton
        aria-label={t('inpost__post_package')}
        icon="plus"
        iconSize={25}
        onPress={startSending}
      />
    </>
  );
}

const InpostHistoryScreen = () => <Shipments path={COMPLETED_PATH} draw={drawCompleted} />;

function Shipments({ path, draw }: { path: string; draw: (shipment: InpostShipment) => ReactElement }) {
  const t = useText();
  // The same idOf serves the paging and the drawing, so both tell rows apart alike; ids have to be
  // unique within a path.
  const list = usePagedList({ client: parcelClient(), path, rowKey: idOf, changedBy: 'others' });
  return <RisingList list={list} rowKey={idOf} renderRow={draw} emptyText={t('inpost__no_packages')} />;
}
