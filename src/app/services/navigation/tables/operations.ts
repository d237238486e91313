import { stack, titled } from './row';
import {
  anyTransfer,
  campaign,
  cardOperation,
  category,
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

/** The tabs of history, cashback and transfers. */
export const operationTables = {
  RecentStackNavigator: stack('MemberRecent', {
    MemberRecent: { screen: 'MemberRecentScreen', title: 'recent', header: 'verify' },
    Recent_CategoryPreview: category,
    Recent_PreviewOperation: operation,
    Recent_CardPreviewOperation: cardOperation,
    Recent_AnyTransfer: anyTransfer,
    Recent_PersonWithAppTransfer: withApp,
    Recent_PersonWithOutAppTransfer: withoutApp,
    Recent_TransferFinishing: finishing,
    Recent_TransferConfirmation: confirmation,
    Recent_DocumentView: document,
    Recent_AddNewPhoto: newPhoto,
    Recent_AddNewFile: newFile,
  }),

  CashbackStackNavigator: stack('AllCashback', {
    AllCashback: { screen: 'AllCashbackScreen', title: 'cashback', header: 'verify' },
    CashbackCampaign: { ...campaign, title: 'cashback' },
    CashbackRegulations: { screen: 'CashbackRegulationsScreen', title: 'cashback' },
    CashbackStatuses: { screen: 'CashbackStatusesScreen', title: 'cashback_statuses' },
    CashbackStatusDetail: { screen: 'CashbackStatusDetailScreen', title: 'details', identity: 'all' },
    CashbackWebViewShop: { ...webView, title: 'shop' },
    CashbackDetail: { screen: 'CashbackDetailScreen', title: 'cashback', identity: ['uuid'] },
    CashbackProfileSettings: { screen: 'ProfileSettingsScreen', title: 'settings' },
  }),

  MemberTransferStackNavigator: stack('AllTransfer', {
    AllTransfer: { screen: 'AllTransferScreen', title: 'transfers', header: 'verify' },
    AllTransferCampaign: { ...campaign, title: 'transfers' },
    AnyTransfer: anyTransfer,
    AnyTransfer_AgreementsGeneral: { screen: 'AgreementsGeneralScreen', title: 'agreements' },
    AnyTransfer_AddNewPhoto: newPhoto,
    AnyTransfer_AddNewFile: newFile,
    AnyTransfer_DocumentView: document,
    AnyTransfer_Documents: { child: 'EmailsInboxStack', header: 'none' },
    PersonWithAppTransfer: withApp,
    PersonWithOutAppTransfer: withoutApp,
    TransferConfirmation: confirmation,
    TransferFinishing: finishing,
    PersonHistory: {
      screen: 'PersonHistoryScreen',
      title: titled('screenTitle', { text: 'NO-ID' }),
      identity: ['mobilePhone', 'recipient'],
    },
    PreviewOperation: operation,
    CardPreviewOperation: cardOperation,
  }),
};
