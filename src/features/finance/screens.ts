export const screens = {
  HarvixLoanScreen: () => import('./loans/HarvixLoanScreen'),
  HomeLoanScreen: () => import('./loans/HomeLoanScreen'),
  LimitsLoanDetailsScreen: () => import('./limit/LimitsLoanDetailsScreen'),
  LimitsScreen: () => import('./limit/LimitsScreen'),
  LoanPaymentScreen: () => import('./loans/LoanPaymentScreen'),
};
