import { isTranslation } from '#/i18n';
import { type Params, type Row, titled } from './row';

/** Screens that stand in several stacks, so that a flow stays in the stack where it began. */

export const campaign = { screen: 'CampaignScreen', identity: 'all' } as const satisfies Row;
export const webView = { screen: 'WebViewScreen', header: 'none', identity: ['url'] } as const satisfies Row;

export const anyTransfer = {
  screen: 'AnyTransferScreen',
  title: 'any_transfer',
  identity: 'all',
} as const satisfies Row;
export const withApp = {
  screen: 'PersonWithAppTransferScreen',
  // A key follows when the user chooses another language.
  title: ({ screenTitle, type }: Params) => {
    if (!screenTitle) return type === 'transferRequest' ? 'transfer_request' : 'transfer';
    return isTranslation(screenTitle) ? screenTitle : { text: String(screenTitle) };
  },
  identity: 'all',
} as const satisfies Row;
export const withoutApp = { ...withApp, screen: 'PersonWithOutAppTransferScreen' } as const satisfies Row;

/** The confirmation of a payment for a service. */
export const payment = {
  screen: 'TransferConfirmationScreen',
  title: 'transfer',
  identity: 'all',
} as const satisfies Row;
export const confirmation = {
  ...payment,
  title: ({ type }: Params) => (type === 'transferRequest' ? 'transfer_request' : 'transfers'),
} as const satisfies Row;
/** After a payment there is no way back to its confirmation. */
export const finishing = {
  screen: 'TransferFinishingScreen',
  header: 'none',
  back: 'first',
} as const satisfies Row;

export const operation = {
  screen: 'PreviewOperationScreen',
  title: titled('operationTypeTranslated'),
  identity: ['operationUuid'],
} as const satisfies Row;
export const cardOperation = {
  screen: 'CreditCardOperationsDetailsScreen',
  title: 'operation',
  identity: ['id'],
} as const satisfies Row;
export const category = {
  screen: 'CategoryPreviewScreen',
  title: titled('group', 'recent'),
  identity: ['item'],
} as const satisfies Row;

export const document = {
  screen: 'DocumentViewScreen',
  title: 'document',
  identity: ['id', 'path'],
} as const satisfies Row;
export const newPhoto = {
  screen: 'AddNewPhotoScreen',
  title: 'add_picture',
  identity: ['camera', 'transationId'],
} as const satisfies Row;
export const newFile = {
  screen: 'AddNewFileScreen',
  title: 'add_receipt',
  identity: ['transationId'],
} as const satisfies Row;
