import { siteSwitch, stack, tabs, titled } from './row';
import { campaign } from './shared';

/** The upper layers: before the login, the member area, and the page for a lost connection. */
export const siteTables = {
  SiteSwitch: siteSwitch('Introduce', {
    Introduce: { screen: 'IntroduceScreen', header: 'none' },
    Member: { child: 'MemberTabs', header: 'none' },
    NonMember: { child: 'NonMemberPhoneStack', header: 'none' },
    Errors: { screen: 'ErrorsScreen', header: 'none', identity: 'all' },
  }),

  NonMemberPhoneStack: stack('NonMemberPhone', {
    NonMemberAccountRecover: { screen: 'NonMemberAccountRecoverScreen', title: 'account_recovery' },
    NonMemberNewAgreements: { screen: 'NonMemberNewAgreementsScreen', title: 'agreements' },
    NonMemberCodeEnter: { screen: 'NonMemberCodeEnterScreen', title: 'registration' },
    NonMemberPersonalData: { screen: 'NonMemberPersonalDataScreen', title: 'your_data', back: 'none' },
    NonMemberPinCreate: { screen: 'NonMemberPinCreateScreen', title: titled('screenTitle', 'create_pin') },
    NonMemberPinEnter: {
      screen: 'NonMemberPinEnterScreen',
      title: 'login_stages',
      header: 'barless',
      identity: ['areaCode', 'mobilePhone'],
    },
    NonMemberPhone: {
      screen: 'NonMemberPhoneScreen',
      title: 'login_stages',
      header: 'none',
      identity: ['areaCode', 'mobilePhone'],
    },
    NonMemberSocial: { screen: 'NonMemberSocialScreen', title: 'login_stages', header: 'none' },
    NonMemberSocialLogin: {
      screen: 'NonMemberSocialLoginScreen',
      title: 'login_stages',
      header: 'none',
      identity: ['provider'],
    },
    NonMemberRegion: { screen: 'NonMemberRegionScreen', title: 'login_stages', header: 'none' },
    NonMemberTokenStatus: {
      screen: 'NonMemberTokenStatusScreen',
      title: 'login_stages',
      identity: ['status'],
    },
    NonMemberCampaign: { ...campaign, header: 'none' },
    MemberAgreements: {
      screen: 'MemberAgreementsScreen',
      header: 'none',
      identity: ['agreements'],
      back: 'logout',
    },
  }),

  MemberTabs: tabs('HomeStackNavigator', {
    RecentStackNavigator: { child: 'RecentStackNavigator', header: 'none' },
    MenuStackNavigator: { child: 'MenuStackNavigator', header: 'none' },
    HomeStackNavigator: { child: 'HomeStackNavigator', header: 'none' },
    CashbackStackNavigator: { child: 'CashbackStackNavigator', header: 'none' },
    MemberTransferStackNavigator: { child: 'MemberTransferStackNavigator', header: 'none' },
  }),
};
