import { APINames, DataSource, type Handlers } from '../services/dataSource';

/** `origin` tells the operator what the opinion is about. */
export const sendOpinion = (origin: string, content: string, handlers: Handlers<unknown>) =>
  DataSource.use(APINames.LARAVEL_WALLET).post(
    '/wallet/surveys/store',
    { body: { origin, content }, fromPress: true, statusOnly: true, isUnseen: true },
    handlers,
  );
