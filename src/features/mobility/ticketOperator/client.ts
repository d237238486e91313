import { APINames, type DataClient, DataSource } from '#/app/services/dataSource';
import { type ScreenProps, useScreenProps } from '#/app/services/screenProps';

const modeOf = ({ mobiletConfig }: ScreenProps) =>
  mobiletConfig?.mobiletUserMode || mobiletConfig?.mobiletMode || 'PROD';

/** "PROD", or "DEV" while the ticket operator sells tickets for trying out. */
export const useTicketMode = (): string => useScreenProps(modeOf);

/** The service that sells tickets for public transport and parking. Its `name` is what `sendPayment` takes. */
export const useTicketClient = (): DataClient =>
  DataSource.use(APINames[`MOBILET_${useTicketMode()}` as keyof typeof APINames]);
