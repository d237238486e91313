/**
 * Maps the name of each transfer screen to a function that imports its module, so this map loads
 * no screen before its function is called; literal paths let the bundler find them.
 */
export const screens = {
  AccountTopUpScreen: () => import('./topUp/AccountTopUpScreen'),
  AllTransferScreen: () => import('./hub/AllTransferScreen'),
  AnyTransferScreen: () => import('./account/AnyTransferScreen'),
  PersonHistoryScreen: () => import('./person/PersonHistoryScreen'),
  PersonWithAppTransferScreen: () => import('./person/PersonWithAppTransferScreen'),
  PersonWithOutAppTransferScreen: () => import('./person/PersonWithOutAppTransferScreen'),
  TransferConfirmationScreen: () => import('./confirmation/TransferConfirmationScreen'),
  TransferFinishingScreen: () => import('./finishing/TransferFinishingScreen'),
};
