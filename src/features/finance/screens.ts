/**
 * Maps screen names to functions that import their modules. Because each `import()` sits inside a
 * function, listing a screen here doesn't load it; calling its function does. The paths are
 * written out literally, so that a bundler can find them.
 */
export const screens = {
  CreditCardActivateScreen: () => import('./cards/CreditCardActivateScreen'),
  CreditCardAddScreen: () => import('./cards/CreditCardAddScreen'),
  CreditCardAddToWalletScreen: () => import('./cards/CreditCardAddToWalletScreen'),
  CreditCardOperationsDetailsScreen: () => import('./cards/CreditCardOperationsDetailsScreen'),
  CreditCardOperationsScreen: () => import('./cards/CreditCardOperationsScreen'),
  CreditCardPinScreen: () => import('./cards/CreditCardPinScreen'),
  CreditCardScreen: () => import('./cards/CreditCardScreen'),
  HarvixLoanScreen: () => import('./loans/HarvixLoanScreen'),
  HomeLoanScreen: () => import('./loans/HomeLoanScreen'),
  LimitsLoanDetailsScreen: () => import('./limit/LimitsLoanDetailsScreen'),
  LimitsScreen: () => import('./limit/LimitsScreen'),
  LoanPaymentScreen: () => import('./loans/LoanPaymentScreen'),
};
