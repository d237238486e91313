/**
 * Maps screen names to functions that import the module when called, so reading this map loads
 * none of the screens. The paths have to stay literal strings, as the bundler finds the modules by
 * them.
 */
export const screens = {
  AllCashbackScreen: () => import('./cashback/AllCashbackScreen'),
  CashbackDetailScreen: () => import('./cashback/CashbackDetailScreen'),
  CashbackRegulationsScreen: () => import('./cashback/CashbackRegulationsScreen'),
  CashbackStatusDetailScreen: () => import('./cashback/CashbackStatusDetailScreen'),
  CashbackStatusesScreen: () => import('./cashback/CashbackStatusesScreen'),
  EntertainmentDetailScreen: () => import('./giftCards/EntertainmentDetailScreen'),
  EntertainmentHistoryDetailScreen: () => import('./giftCards/EntertainmentHistoryDetailScreen'),
  EntertainmentManualScreen: () => import('./giftCards/EntertainmentManualScreen'),
  EntertainmentScreen: () => import('./giftCards/EntertainmentScreen'),
  WebViewScreen: () => import('./browser/WebViewScreen'),
};
