/*
 * Builds the rows of the home stack once, when the module loads; opening and closing screens is
 * done elsewhere. `index.ts` spreads the table into the record of all navigators, where `rowOf`
 * finds a row by navigator and route name. A row names a `screen`, or with `child` another
 * navigator that opens inside this stack. Rows that several stacks have in common come from
 * `./shared` and the seven chat rows from one function, so a change there reaches each of them.
 */
import { stack, titled } from './row';
import {
  anyTransfer,
  campaign,
  cardOperation,
  confirmation,
  document,
  finishing,
  newFile,
  newPhoto,
  operation,
  webView,
  withApp,
  withoutApp,
} from './shared';

/**
 * Makes the row of one chat: `chat(3)` gives the text key `chat_ai_3_header` and the parameters `{
 * chatId: 3, title: 'chat_ai_3_header' }`. The seven routes show the same screen, so `chatId` has
 * to tell it which chat is meant.
 */
const chat = <const Id extends number>(chatId: Id) => {
  // The compiler takes the built string for a plain `string`; the cast narrows it to the seven
  // known keys without comparing `chatId` with them. An eighth chat therefore needs its number
  // added to this union by hand.
  const header = `chat_ai_${chatId}_header` as `chat_ai_${1 | 2 | 3 | 4 | 5 | 6 | 7}_header`;
  // `as const` keeps 'ChatAIScreen' a literal type. Widened to `string`, this one row would turn
  // the whole union `ScreenName` into `string`.
  return {
    screen: 'ChatAIScreen',
    title: titled('screenTitle', header),
    header: 'none',
    // `title` is a text key, so that it follows a change of language.
    params: { chatId, title: header },
    identity: ['chatDeepLinkToken', 'chatNotificationData'],
  } as const;
};

/**
 * `Home_DocumentView` and `Operation_DocumentView` hold the same row object, so only the route
 * name tells them apart. Where a shared row is spread, keys written after it win, as `title` does
 * in `Home_AccountTopUpCampaign`.
 */
export const homeTables = {
  HomeStackNavigator: stack('MemberHome', {
    MemberHome: { screen: 'MemberHomeScreen', header: 'none' },
    HomeCampaign: { ...campaign, header: 'none' },
    AgreementsGeneral: { screen: 'AgreementsGeneralScreen', title: 'agreements' },
    UserSecurity: { screen: 'UserSecurityScreen', title: 'your_security' },
    MemberProfile: { screen: 'MemberProfileScreen', title: 'profile', header: 'verifyOrStandard' },
    ProfileRegulations: { screen: 'ProfileRegulationsScreen', title: 'regulations' },
    ProfileUserLimits: { screen: 'ProfileUserLimitsScreen', title: 'limits_settings' },
    ProfileUserChangeLimits: {
      screen: 'ProfileUserChangeLimitsScreen',
      title: titled('screenTitle', { text: 'NO-ID' }),
      identity: ['limitType'],
    },
    ProfileEmailChange: { screen: 'ProfileEmailChangeScreen', title: 'email_change' },
    ProfileEmploymentInformation: {
      screen: 'ProfileEmploymentInformationScreen',
      title: 'employment_information',
    },
    ProfilePersonalData: { screen: 'ProfilePersonalDataScreen', title: 'personal_data' },
    ProfileRemoveAccount: { screen: 'ProfileRemoveAccountScreen', title: 'remove_account' },
    ProfilePhoneChange: { screen: 'ProfilePhoneChangeScreen', title: 'change_phone_number' },
    ProfilePinChange: { screen: 'ProfilePinChangeScreen', title: 'pin_change' },
    ProfileSettings: { screen: 'ProfileSettingsScreen', title: 'settings' },
    ProfileTariff: { screen: 'ProfileTariffScreen', title: 'tariff_plan', identity: ['planId'] },
    Profile_UserOperationCategory: { screen: 'UserOperationCategoryScreen', title: 'categories' },
    Notification_Preview: {
      screen: 'NotificationPreviewScreen',
      title: 'notifications',
      identity: ['item'],
    },
    Notification: { screen: 'MemberNotificationScreen', title: 'notifications' },

    Home_WebView: webView,
    Home_PreviewOperation: operation,
    Home_CardPreviewOperation: cardOperation,
    Home_AnyTransfer: anyTransfer,
    Home_PersonWithAppTransfer: withApp,
    Home_PersonWithOutAppTransfer: withoutApp,
    Home_TransferFinishing: finishing,
    Home_TransferConfirmation: confirmation,
    Home_DocumentView: document,
    Home_AddNewPhoto: newPhoto,
    Home_AddNewFile: newFile,
    Home_AccountTopUpCampaign: { ...campaign, title: 'account_top_up' },
    Operation_DocumentView: document,
    Operation_AddNewPhoto: newPhoto,
    Operation_AddNewFile: newFile,

    Home_Parking: { child: 'ParkingStack', header: 'none' },
    Home_PublicTransport: { child: 'PublicTransportStack', header: 'none' },
    Home_Affiliate: { child: 'AffiliateStack', header: 'none' },
    Home_Documents: { child: 'EmailsInboxStack', header: 'none' },
    Home_AccountTopUp: { child: 'AccountTopUpStack', header: 'none' },
    Home_Identify: { child: 'IdentifyStack', header: 'none' },
    Home_Budget: { child: 'BudgetStack', header: 'none' },

    ChatAI_1: chat(1),
    ChatAI_2: chat(2),
    ChatAI_3: chat(3),
    ChatAI_4: chat(4),
    ChatAI_5: chat(5),
    ChatAI_6: chat(6),
    ChatAI_7: chat(7),
    ChatAITariff: { screen: 'ChatAITariffScreen', title: { text: 'Plan' } },
  }),
};
