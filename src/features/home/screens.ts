/**
 * Maps the name of each screen to a function that imports its module. Importing this map alone
 * runs none of the screens' code: a module is asked for only when its function is called.
 */
export const screens = {
  MemberHomeScreen: () => import('./member/MemberHomeScreen'),
  tabBar: () => import('./menu/MainTabBar'),
  MemberMenuScreen: () => import('./menu/MemberMenuScreen'),
  CampaignScreen: () => import('./campaigns/CampaignScreen'),
  PreviewOperationScreen: () => import('./preview/PreviewOperationScreen'),
  MemberRecentScreen: () => import('./history/MemberRecentScreen'),
  CategoryPreviewScreen: () => import('./history/CategoryPreviewScreen'),
  BudgetScreen: () => import('./budget/BudgetScreen'),
  BudgetSettingsScreen: () => import('./budget/BudgetSettingsScreen'),
  MemberNotificationScreen: () => import('./notifications/MemberNotificationScreen'),
  NotificationPreviewScreen: () => import('./notifications/NotificationPreviewScreen'),
};
