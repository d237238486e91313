export const screens = {
  tabBar: () => import('./menu/MainTabBar'),
  MemberMenuScreen: () => import('./menu/MemberMenuScreen'),
  CampaignScreen: () => import('./campaigns/CampaignScreen'),
};
