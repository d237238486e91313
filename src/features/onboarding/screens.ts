export const screens = {
  NonMemberNewAgreementsScreen: () => import('./consents/NonMemberNewAgreementsScreen'),
  MemberAgreementsScreen: () => import('./consents/MemberAgreementsScreen'),
  AgreementsGeneralScreen: () => import('./consents/AgreementsGeneralScreen'),
  ErrorsScreen: () => import('./account/ErrorsScreen'),
  NonMemberTokenStatusScreen: () => import('./account/NonMemberTokenStatusScreen'),
  NonMemberAccountRecoverScreen: () => import('./account/NonMemberAccountRecoverScreen'),
};
