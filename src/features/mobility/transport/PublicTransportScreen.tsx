/*
 * Shows the tickets and the favourites as two tabs, with the regulations gate beside them.
 */
import { useText } from '#/i18n';
import { Tabs } from '#/ui/tabs/Tabs';
import { TicketRegulationsGate } from '../ticketOperator/TicketRegulationsGate';
import { FavoriteTicketsScreen } from './FavoriteTicketsScreen';
import { PublicTransportTicketsScreen } from './PublicTransportTicketsScreen';

/**
 * The gate is a sibling and not a wrapper, so the tabs are rendered along with it and don't wait
 * for it.
 */
export default function PublicTransportScreen() {
  return (
    <>
      <TicketRegulationsGate />
      <PublicTransportTabs />
    </>
  );
}

function PublicTransportTabs() {
  const t = useText();
  return (
    <Tabs
      pages={[
        { name: 'PublicTransport', label: t('tickets'), content: <PublicTransportTicketsScreen /> },
        { name: 'PublicTransportFavorites', label: t('favorites'), content: <FavoriteTicketsScreen /> },
      ]}
    />
  );
}
