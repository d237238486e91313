import IntroduceScreen from './start/IntroduceScreen';

export const screens = {
  // Every start needs it at once.
  IntroduceScreen: async () => ({ default: IntroduceScreen }),
  NonMemberRegionScreen: () => import('./start/NonMemberRegionScreen'),
  NonMemberSocialScreen: () => import('./social/NonMemberSocialScreen'),
  NonMemberSocialLoginScreen: () => import('./social/NonMemberSocialLoginScreen'),
  NonMemberPhoneScreen: () => import('./phone/NonMemberPhoneScreen'),
  NonMemberCodeEnterScreen: () => import('./code/NonMemberCodeEnterScreen'),
  NonMemberPinCreateScreen: () => import('./pin/NonMemberPinCreateScreen'),
  NonMemberPinEnterScreen: () => import('./pin/NonMemberPinEnterScreen'),
  NonMemberNewAgreementsScreen: () => import('./consents/NonMemberNewAgreementsScreen'),
  MemberAgreementsScreen: () => import('./consents/MemberAgreementsScreen'),
  AgreementsGeneralScreen: () => import('./consents/AgreementsGeneralScreen'),
  ErrorsScreen: () => import('./account/ErrorsScreen'),
  NonMemberTokenStatusScreen: () => import('./account/NonMemberTokenStatusScreen'),
  NonMemberAccountRecoverScreen: () => import('./account/NonMemberAccountRecoverScreen'),
  NonMemberPersonalDataScreen: () => import('./account/NonMemberPersonalDataScreen'),
  UserSecurityScreen: () => import('./account/UserSecurityScreen'),
};
