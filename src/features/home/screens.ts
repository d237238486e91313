export const screens = { tabBar: () => import('./MainTabBar') };
