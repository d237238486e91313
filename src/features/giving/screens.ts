/**
 * Maps screen names to functions that import their modules. Reading the table loads nothing: an
 * import starts when its function is called, and later calls get the module already loaded. A
 * failed import rejects the returned promise, which is left to the caller.
 */
export const screens = {
  AffiliateScreen: () => import('./referrals/AffiliateScreen'),
  AnimalFeedersChoiceScreen: () => import('./feeders/AnimalFeedersChoiceScreen'),
  AnimalFeedersInviteScreen: () => import('./feeders/AnimalFeedersInviteScreen'),
  AnimalFeedersScreen: () => import('./feeders/AnimalFeedersScreen'),
  FoundationContainerScreen: () => import('./donations/FoundationContainerScreen'),
  MainDonationScreen: () => import('./donations/MainDonationScreen'),
  AllFundraisingScreen: () => import('./moneyboxes/hub/AllFundraisingScreen'),
  FundraisingDetailScreen: () => import('./moneyboxes/detail/FundraisingDetailScreen'),
  FundraisingAllOperationsScreen: () => import('./moneyboxes/detail/FundraisingAllOperationsScreen'),
  FundraisingCreateScreen: () => import('./moneyboxes/form/FundraisingCreateScreen'),
  FundraisingMessagesScreen: () => import('./moneyboxes/messages/FundraisingMessagesScreen'),
  FundraisingWithdrawScreen: () => import('./moneyboxes/withdrawal/FundraisingWithdrawScreen'),
};
