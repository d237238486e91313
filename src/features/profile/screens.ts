/**
 * Maps the name of each profile screen to a function that imports its module, so a screen is
 * loaded when its function is called and not together with this table.
 */
export const screens = {
  MemberProfileScreen: () => import('./menu/MemberProfileScreen'),
  ProfilePersonalDataScreen: () => import('./questionnaire/ProfilePersonalDataScreen'),
  ProfileEmploymentInformationScreen: () => import('./employment/ProfileEmploymentInformationScreen'),
  IdentifyScreen: () => import('./verification/IdentifyScreen'),
  IdentifyVerificationStepsScreen: () => import('./verification/IdentifyVerificationStepsScreen'),
  IdentifySumUpScreen: () => import('./verification/IdentifySumUpScreen'),
};
