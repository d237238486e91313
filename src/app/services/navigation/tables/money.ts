/*
 * Describes as data what stands behind the routes of eight stacks, for `index.ts` to merge with
 * the other tables. The name handed to `stack` is one of the stack's own rows, though not always
 * the one written first: `EmailsInboxStack` names `EmailsInbox`, which follows `DocumentsSaved`.
 * Some of these stacks open inside others through a `child` row. `EmailsInboxStack` does so under
 * both `Home_Documents` and `AnyTransfer_Documents`, so a change to its rows shows in both places.
 * A title is a text key, an object with the words themselves, or a function that chooses by the
 * screen's parameters.
 */
import { type Params, stack } from './row';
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
  payment,
  webView,
  withApp,
  withoutApp,
} from './shared';

/**
 * Carries its words under `text`, unlike string titles such as 'transfer', which are text keys.
 * Three rows of `LimitsStack` hold this one object, `LimitsCampaign` among them, where it has to
 * follow the spread to take the place of a title from the shared row. `as const` makes it
 * read-only for the compiler, which suits a value that several rows share.
 */
const limit = { text: 'Limit' } as const;
/**
 * These words happen to match the route name `LoanByLink`, but nothing ties the two together:
 * renaming the route leaves the title as it is, and the other way round. The overview, the detail
 * of a link, the address form and the campaign of `LoanByLinkStack` share it.
 */
const panel = { text: 'LoanByLink' } as const;
/**
 * For the list of vouchers and the detail of one. The screens for their codes use the text key
 * 'codes' instead, and the form for a voucher takes its title from `editOrAdd`, so a change here
 * leaves those three alone.
 */
const vouchers = { text: 'Talvek' } as const;
/**
 * Chooses the title by whether `isEdit` is truthy: `{ isEdit: true }` gives 'edit', while `{
 * isEdit: false }` and `{}` both give 'add'. Whoever opens a form to change something must
 * therefore pass the flag, or it is headed as a new entry. It reads the flag by destructuring, so
 * it needs an object, if only an empty one. The forms for links and for vouchers share it.
 */
const editOrAdd = ({ isEdit }: Params) => (isEdit ? 'edit' : 'add');

/** Top-up, identity, budget, bills, referrals, cards, the credit limit and the business panel. */
export const moneyTables = {
  AccountTopUpStack: stack('AccountTopUp', {
    AccountTopUp: { screen: 'AccountTopUpScreen', title: 'account_top_up', identity: 'all' },
    AccountTopUpCampaign: { ...campaign, title: 'account_top_up' },
  }),

  IdentifyStack: stack('Identify', {
    Identify: { screen: 'IdentifyScreen', title: 'identity' },
    IdentifyVerificationSteps: { screen: 'IdentifyVerificationStepsScreen', title: 'identity' },
    IdentifySumUp: { screen: 'IdentifySumUpScreen', title: 'identity' },
  }),

  BudgetStack: stack('Budget', {
    Budget: { screen: 'BudgetScreen', title: 'budget' },
    BudgetCampaign: { ...campaign, title: 'budget' },
    BudgetSettings: { screen: 'BudgetSettingsScreen', title: 'settings' },
    Budget_CategoryPreview: category,
    Budget_PreviewOperation: operation,
    Budget_CardPreviewOperation: cardOperation,
    Budget_AnyTransfer: anyTransfer,
    Budget_PersonWithAppTransfer: withApp,
    Budget_PersonWithOutAppTransfer: withoutApp,
    Budget_TransferFinishing: finishing,
    Budget_TransferConfirmation: confirmation,
    Budget_DocumentView: document,
    Budget_AddNewPhoto: newPhoto,
    Budget_AddNewFile: newFile,
  }),

  EmailsInboxStack: stack('EmailsInbox', {
    DocumentsSaved: { screen: 'DocumentsSavedScreen', title: 'saved_documents', header: 'none' },
    TrashDocumentsAll: { screen: 'TrashDocumentsAllScreen', title: 'trash' },
    AddNewPhoto: newPhoto,
    AddNewFile: newFile,
    DocumentView: document,
    DocumentsCampaign: { ...campaign, title: 'document' },
    EmailsInbox: { screen: 'EmailsInboxScreen', title: 'inbox', header: 'verify' },
    EmailsTrashAll: { screen: 'EmailsTrashAllScreen', title: 'trash' },
    EmailView: { screen: 'EmailViewScreen', title: 'e_mail', identity: ['id'] },
    EmailResponseView: { screen: 'EmailResponseViewScreen', title: 'e_mail', identity: ['id'] },
    EmailReply: { screen: 'EmailReplyScreen', title: 'reply', identity: ['id'] },
    DocumentPay: { screen: 'DocumentPayScreen', title: 'pay', identity: 'all' },
    Document_TransferFinishing: finishing,
    Document_TransferConfirmation: confirmation,
  }),

  AffiliateStack: stack('Affiliate', {
    Affiliate: { screen: 'AffiliateScreen', title: 'affiliate__title' },
    AffiliateCampaign: { ...campaign, title: 'affiliate__title' },
  }),

  CreditCardStack: stack('CreditCard', {
    CreditCard: { screen: 'CreditCardScreen', title: 'my_cards' },
    CreditCardCampaign: { ...campaign, title: 'my_cards' },
    CreditCardActivate: { screen: 'CreditCardActivateScreen', title: 'credit_card__activate' },
    CreditCardPin: {
      screen: 'CreditCardPinScreen',
      // Only the exact value 'epin' leads to `credit_card__epin`. Any other `type`, also a missing
      // one, falls to `credit_card__pin`, so a further kind of code needs a case of its own here
      // or it appears under the PIN title. The parameter comes from whoever opens the screen; the
      // row sets no default for it.
      title: ({ type }) => (type === 'epin' ? 'credit_card__epin' : 'credit_card__pin'),
      identity: ['cardId', 'type'],
    },
    CreditCardAdd: { screen: 'CreditCardAddScreen', title: 'credit_card__title__add' },
    CreditCardTransferConfirmation: { ...payment, title: 'credit_card__title__add' },
    CreditCardOperations: {
      screen: 'CreditCardOperationsScreen',
      title: 'transactions',
      identity: ['cardId'],
    },
    CreditCardOperationsDetails: { ...cardOperation, title: 'transactions' },
    CreditCardAddToWallet: { screen: 'CreditCardAddToWalletScreen', title: { text: 'Google Pay' } },
  }),

  LimitsStack: stack('Limits', {
    Limits: { screen: 'LimitsScreen', title: limit },
    LimitsLoanDetails: { screen: 'LimitsLoanDetailsScreen', title: limit, identity: ['item'] },
    LimitsCampaign: { ...campaign, title: limit },
    LimitsPayment: { screen: 'LoanPaymentScreen', title: 'transfer', identity: 'all' },
    LimitsTransferConfirmation: payment,
    LimitsTransferFinishing: finishing,
  }),

  LoanByLinkStack: stack('LoanByLink', {
    LoanByLink: { screen: 'LoanByLinkScreen', title: panel },
    LoanByLinkLinks: {
      screen: 'LoanByLinkLinksScreen',
      title: 'loan_by_link__payment_links',
      header: 'none',
      identity: ['companyUuid', 'shopUuid'],
    },
    LoanByLinkWebView: webView,
    LoanByLinkAddLink: {
      screen: 'LoanByLinkAddLinkScreen',
      title: editOrAdd,
      identity: ['shopUuid', 'paylinkUuid', 'item'],
    },
    LoanByLinkLinksDetail: {
      screen: 'LoanByLinkLinksDetailScreen',
      title: panel,
      identity: ['shopUuid', 'item'],
    },
    LoanByLinkAddAddress: { screen: 'LoanByLinkAddAddressScreen', title: panel },
    LoanByLinkAddVoucher: {
      screen: 'LoanByLinkAddVoucherScreen',
      title: editOrAdd,
      identity: ['shopUuid', 'item'],
    },
    LoanByLinkVouchers: {
      screen: 'LoanByLinkVouchersScreen',
      title: vouchers,
      header: 'none',
      identity: ['shopUuid'],
    },
    LoanByLinkVouchersDetail: {
      screen: 'LoanByLinkVouchersDetailScreen',
      title: vouchers,
      identity: ['shopUuid', 'item'],
    },
    LoanByLinkVouchersCodes: {
      screen: 'LoanByLinkVouchersCodesScreen',
      title: 'codes',
      identity: ['shopUuid', 'item'],
    },
    LoanByLinkAddVoucherCode: {
      screen: 'LoanByLinkAddVoucherCodeScreen',
      title: 'codes',
      identity: ['shopUuid', 'item'],
    },
    LoanByLinkLoans: {
      screen: 'LoanByLinkLoansScreen',
      title: 'loan_by_link__loan_requests',
      header: 'none',
      identity: ['shopUuid'],
    },
    LoanByLinkLoansDetail: {
      screen: 'LoanByLinkLoansDetailScreen',
      title: 'loan_by_link__loan_requests',
      identity: ['item'],
    },
    LoanByLinkOrders: {
      screen: 'LoanByLinkOrdersScreen',
      title: 'orders',
      header: 'none',
      identity: ['shopUuid'],
    },
    LoanByLinkOrdersDetail: {
      screen: 'LoanByLinkOrdersDetailScreen',
      title: 'orders',
      identity: ['shopUuid', 'item'],
    },
    LoanByLinkOrdersEdit: {
      screen: 'LoanByLinkOrdersEditScreen',
      title: 'edit',
      identity: ['orderUuid', 'item'],
    },
    LoanByLinkCampaign: { ...campaign, title: panel },
  }),
};
