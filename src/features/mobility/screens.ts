export const screens = {
  OperatorVatInfoScreen: () => import('./ticketOperator/OperatorVatInfoScreen'),
  TicketServiceRegulationsScreen: () => import('./ticketOperator/TicketServiceRegulationsScreen'),
};
