/**
 * Ties screen names to functions that import their module when called, so reading this table loads
 * none of the screens. The forms navigate by the same names without the Screen ending, such as
 * MainDovrin for MainDovrinScreen.
 */
export const screens = {
  AddNewCodeScreen: () => import('./tips/codes/AddNewCodeScreen'),
  AddNewCompanyScreen: () => import('./tips/companies/AddNewCompanyScreen'),
  CompanyInfoScreen: () => import('./tips/companies/CompanyInfoScreen'),
  DovrinPermissionScreen: () => import('./tips/companies/DovrinPermissionScreen'),
  EditCodeScreen: () => import('./tips/codes/EditCodeScreen'),
  MainDovrinScreen: () => import('./tips/panel/MainDovrinScreen'),
  ProductsScreen: () => import('./tips/starterKit/ProductsScreen'),
  QrCodesScreen: () => import('./tips/reports/QrCodesScreen'),
  ShareCompanyScreen: () => import('./tips/companies/ShareCompanyScreen'),
  StatisticsChoiceScreen: () => import('./tips/reports/StatisticsChoiceScreen'),
  StatisticsScreen: () => import('./tips/reports/StatisticsScreen'),
};
