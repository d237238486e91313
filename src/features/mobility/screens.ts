/**
 * Maps screen names to functions that import the module when called, so a screen's code is not
 * loaded before it is wanted. The paths are written out because a bundler has to find them in the
 * source.
 */
export const screens = {
  AbandonTicketPurchaseModal: () => import('./transport/AbandonTicketPurchaseModal'),
  OperatorVatInfoScreen: () => import('./ticketOperator/OperatorVatInfoScreen'),
  PublicTransportBuyTicketScreen: () => import('./transport/PublicTransportBuyTicketScreen'),
  PublicTransportHistoryDetailScreen: () => import('./transport/PublicTransportHistoryDetailScreen'),
  PublicTransportProlongScreen: () => import('./transport/PublicTransportProlongScreen'),
  PublicTransportScreen: () => import('./transport/PublicTransportScreen'),
  TicketServiceRegulationsScreen: () => import('./ticketOperator/TicketServiceRegulationsScreen'),
};
