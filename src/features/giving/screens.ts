export const screens = {
  AffiliateScreen: () => import('./referrals/AffiliateScreen'),
  AnimalFeedersChoiceScreen: () => import('./feeders/AnimalFeedersChoiceScreen'),
  AnimalFeedersInviteScreen: () => import('./feeders/AnimalFeedersInviteScreen'),
  AnimalFeedersScreen: () => import('./feeders/AnimalFeedersScreen'),
  FoundationContainerScreen: () => import('./donations/FoundationContainerScreen'),
  MainDonationScreen: () => import('./donations/MainDonationScreen'),
};
