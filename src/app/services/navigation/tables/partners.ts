/*
 * Lays down the routes of seven partner stacks, which `index.ts` merges into the record that
 * `rowOf` reads. Two settings steer code in `service.ts`: `back` tells `backFrom` where a step
 * back leads, and `isStep` tells `update` that a newly opened screen carries on the form of its
 * opener. Going from `InsurancePreForm` to a newly opened `InsuranceForm` thus calls
 * `continueForm` with both keys, whereas `InsuranceCalculation`, which has no `isStep`, begins a
 * new form if the screen before stays open. A new page in the middle of a form needs the flag too.
 */
import { stack } from './row';
import { campaign, finishing, payment } from './shared';

/**
 * A text key, and the title of every row in `AllInsuranceStack`. In the rows built from
 * `campaign`, `finishing` and `payment` it must stand after the spread, since the later key wins;
 * written before it, a title in the shared row would replace this one. The spread copies the row,
 * so other stacks that use `finishing` keep their own title and header.
 */
const insurance = 'category__insurance';
/**
 * Words rather than a text key, shared by the first screen, the permission screen and the campaign
 * of `MainDovrinStack`. Its other screens have titles of their own or take them from the shared
 * rows, so a change here doesn't rename the whole stack.
 */
const tips = { text: 'Twirlo' } as const;
/**
 * Both screens of `ProfiAutoStack` hold this same object, so the title stays put when the user
 * moves from one to the other.
 */
const carService = { text: 'ProfiAuto' } as const;
/**
 * With this, `backFrom` opens `MemberMenu` and then closes the screen that was left, instead of
 * just uncovering what lies below. Going back from `DovrinPermission` asks `go` for the menu first
 * and passes the result to `leave` with the screen's key; if `leave` gives nothing, the menu is
 * shown all the same. If `go` finds no way, nothing moves, yet `backFrom` still returns true. `as
 * const` keeps the name a literal, which the type of `tables` needs to check that such a route
 * exists.
 */
const backToMenu = { to: 'MemberMenu' } as const;

/** Insurance, moneyboxes, donations, animal feeders, tips and partner sites. */
export const partnerTables = {
  AllInsuranceStack: stack('AllInsurance', {
    AllInsurance: { screen: 'AllInsuranceScreen', title: insurance, header: 'verifyOrStandard' },
    InsuranceCampaign: { ...campaign, title: insurance },
    InsuranceTransferFinishing: { ...finishing, title: insurance, header: 'standard' },
    InsuranceTransferConfirmation: { ...payment, title: insurance },
    InsurancePolicyDetail: { screen: 'InsurancePolicyDetailScreen', title: insurance, identity: ['data'] },
    InsuranceCalculation: {
      screen: 'InsuranceCalculationScreen',
      title: insurance,
      identity: ['insuredData'],
    },
    InsurancePreForm: {
      screen: 'InsurancePreFormScreen',
      title: insurance,
      identity: ['insuredData'],
      isStep: true,
    },
    InsuranceAgreements: { screen: 'InsuranceAgreementsScreen', title: insurance, isStep: true },
    InsuranceForm: {
      screen: 'InsuranceFormScreen',
      title: insurance,
      identity: ['insuredData'],
      isStep: true,
    },
    InsuranceConfirmation: { screen: 'InsuranceConfirmationScreen', title: insurance, isStep: true },
    LifeInsuranceAPK: { screen: 'LifeInsuranceAPKScreen', title: insurance },
    LifeInsuranceCalculation: {
      screen: 'LifeInsuranceCalculationScreen',
      title: insurance,
      identity: ['renewData'],
    },
    LifeInsurancePreForm: {
      screen: 'LifeInsurancePreFormScreen',
      title: insurance,
      identity: 'all',
      isStep: true,
    },
    LifeInsuranceForm: { screen: 'LifeInsuranceFormScreen', title: insurance, identity: 'all', isStep: true },
    LifeInsuranceSalarieds: {
      screen: 'LifeInsuranceSalariedsScreen',
      title: insurance,
      identity: 'all',
      isStep: true,
    },
    LifeInsuranceAgreements: {
      screen: 'LifeInsuranceAgreementsScreen',
      title: insurance,
      identity: 'all',
      isStep: true,
    },
    LifeInsuranceConfirmation: {
      screen: 'LifeInsuranceConfirmationScreen',
      title: insurance,
      identity: 'all',
      isStep: true,
    },
  }),

  AllFundraisingStack: stack('AllFundraising', {
    FundraisingDetail: {
      screen: 'FundraisingDetailScreen',
      title: 'fundraising',
      identity: ['fundraisingData'],
    },
    FundraisingCreate: { screen: 'FundraisingCreateScreen', title: 'fundraising', identity: 'all' },
    FundraisingMessages: { screen: 'FundraisingMessagesScreen', title: 'fundraising', identity: 'all' },
    FundraisingWithdraw: { screen: 'FundraisingWithdrawScreen', title: 'fundraising', identity: ['id'] },
    FundraisingAllOperations: {
      screen: 'FundraisingAllOperationsScreen',
      title: 'fundraising',
      identity: ['id'],
    },
    FundraisingCampaign: { ...campaign, title: 'fundraising' },
    FundraisingPayUp: {
      screen: 'FundraisingDetailScreen',
      title: 'fundraising',
      identity: ['fundraisingData'],
    },
    FundraisingTransferConfirmation: { ...payment, title: 'fundraising' },
    AllFundraising: { screen: 'AllFundraisingScreen', header: 'none' },
  }),

  MainDonationStack: stack('MainDonation', {
    MainDonation: { screen: 'MainDonationScreen', title: 'donation', header: 'verify' },
    FoundationCampaign: { ...campaign, title: 'foundation' },
    FoundationContainer: {
      screen: 'FoundationContainerScreen',
      title: 'foundation',
      header: 'none',
      identity: ['id'],
    },
    DonationTransferFinishing: finishing,
    DonationTransferConfirmation: payment,
  }),

  AnimalFeedersStack: stack('AnimalFeeders', {
    AnimalFeeders: { screen: 'AnimalFeedersScreen', title: 'animal_feeders', back: backToMenu },
    AnimalFeedersInvite: {
      screen: 'AnimalFeedersInviteScreen',
      header: 'none',
      identity: ['shareUrl'],
    },
    AnimalFeedersCampaign: { ...campaign, title: 'animal_feeders' },
    AnimalFeedersChoice: { screen: 'AnimalFeedersChoiceScreen', title: 'animal_feeders', back: backToMenu },
  }),

  MainDovrinStack: stack('MainDovrin', {
    MainDovrin: { screen: 'MainDovrinScreen', title: tips },
    DovrinPermission: { screen: 'DovrinPermissionScreen', title: tips, back: backToMenu },
    AddNewCode: { screen: 'AddNewCodeScreen', title: 'add_new_code', identity: ['companyId'] },
    ShareCompany: {
      screen: 'ShareCompanyScreen',
      title: { text: 'Udostępnianie' },
      identity: ['companyId'],
    },
    EditCode: { screen: 'EditCodeScreen', title: 'edit_code', identity: ['companyId', 'qrData'] },
    CompanyInfo: { screen: 'CompanyInfoScreen', title: 'company_data', identity: ['companyId'] },
    AddNewCompany: { screen: 'AddNewCompanyScreen', title: 'add_new_company' },
    StatisticsChoice: { screen: 'StatisticsChoiceScreen', title: 'statistics', identity: ['companyId'] },
    Statistics: { screen: 'StatisticsScreen', title: 'statistics', identity: ['data'] },
    Products: { screen: 'ProductsScreen', title: 'products', identity: ['companyId'] },
    QrCodes: { screen: 'QrCodesScreen', title: 'qr_codes', identity: ['companyId'] },
    TwirloCampaign: { ...campaign, title: tips },
    DovrinTransferConfirmation: payment,
    DovrinTransferFinishing: finishing,
  }),

  ProfiAutoStack: stack('ProfiAuto', {
    ProfiAuto: { screen: 'ProfiAutoScreen', title: carService },
    ProfiAutoWeb: { screen: 'ProfiAutoWebScreen', title: carService, identity: ['ProfiAutoData'] },
  }),

  OrvaneStack: stack('Orvane', {
    Orvane: { screen: 'OrvaneScreen', title: 'exchange_office' },
    OrvaneWeb: { screen: 'OrvaneWebScreen', title: 'exchange_office' },
    OrvaneTransferConfirmation: {
      screen: 'OrvaneTransferConfirmationScreen',
      title: 'exchange_office',
      identity: 'all',
    },
  }),
};
