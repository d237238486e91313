export const screens = {
  MemberHomeScreen: () => import('./member/MemberHomeScreen'),
  tabBar: () => import('./menu/MainTabBar'),
  MemberMenuScreen: () => import('./menu/MemberMenuScreen'),
  CampaignScreen: () => import('./campaigns/CampaignScreen'),
  PreviewOperationScreen: () => import('./preview/PreviewOperationScreen'),
};
