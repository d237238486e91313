/**
 * Holds a Polish and an English label for every kind of history line, with a budget category for
 * some, and tells from a kind's name alone which way it goes and whether it is a request. One
 * table, `types`, feeds both exports: its keys become the union that writers of lines are checked
 * against, and the same object, seen with plain string keys, serves lookups by a stored text. The
 * two predicates at the end never look into the table, so the wording of a new key decides how its
 * lines are treated.
 */
interface OperationType {
  /**
   * Text for people and no key: labels repeat, as "Korekta" stands for a correction in either
   * direction and "Prośba o przelew" for two kinds of request, so a label doesn't lead back to one
   * type.
   */
  pl: string;
  /**
   * Required like `pl`: `satisfies` checks the table's entries at compile time, so a kind that
   * lacks one language is an error there and not an undefined label later. `category` may be
   * missing; the incoming kinds and the requests have none, so its readers must expect undefined.
   */
  en: string;
  /** Where spending of this type stands in the budget: group and category, as the app's texts name them. */
  category?: [group: string, category: string];
}

/** Every kind of line that a history can hold. */
const types = {
  incomingTransferRozozedo: { pl: 'Zwrot na kartę', en: 'Card refund' },
  incomingTransferToFoundation: { pl: 'Zwrot darowizny', en: 'Returned donation' },
  incomingTransferOnInvoice: { pl: 'Zwrot za rachunek', en: 'Bill refund' },
  incomingTransferForAffiliate: { pl: 'Nagroda za polecenie', en: 'Referral reward' },
  incomingTransferInsurance: { pl: 'Zwrot składki', en: 'Insurance refund' },
  incomingTransferMoneybox: { pl: 'Wypłata ze zbiórki', en: 'Payout from a collection' },
  incomingTransferWithApp: { pl: 'Przelew od użytkownika', en: 'Transfer from a user' },
  incomingTransferWithOutApp: { pl: 'Przelew przychodzący', en: 'Incoming transfer' },
  incomingTransferAny: { pl: 'Przelew z banku', en: 'Bank transfer received' },
  incomingLoan: { pl: 'Pożyczka', en: 'Loan' },
  incomingTransferWithPayPlugin: { pl: 'Wpłata ze sklepu', en: 'Payment from a shop' },
  incomingTransferFromAvailableDiscount: { pl: 'Cashback', en: 'Cashback' },
  loadUp: { pl: 'Doładowanie konta', en: 'Account top-up' },
  paysafecashLoadUp: { pl: 'Doładowanie gotówką', en: 'Cash top-up' },
  incomingTransferCorrect: { pl: 'Korekta', en: 'Correction' },
  incomingTransferFromCampaign: { pl: 'Nagroda z promocji', en: 'Promotion reward' },
  incomingTransferFromTwirlo: { pl: 'Napiwek', en: 'Tip' },
  incomingTransferFromTwirloDotPay: { pl: 'Napiwek z karty', en: 'Tip by card' },
  returnMoneyAfterReject: { pl: 'Zwrot po odrzuceniu', en: 'Returned after a rejection' },
  incomingTransferEtoll: { pl: 'Zwrot za przejazd', en: 'Road toll refund' },

  outgoingTransferEtoll: {
    pl: 'Bilet autostradowy',
    en: 'Motorway ticket',
    category: ['car_and_transport', 'Parking and fees'],
  },
  outgoingTransferTalvekGroupedOrders: {
    pl: 'Zakup bonów',
    en: 'Voucher order',
    category: ['personal', 'Gifts and support'],
  },
  outgoingTransferRepaymentLoan: {
    pl: 'Spłata pożyczki',
    en: 'Loan repayment',
    category: ['payments', 'Installment payments'],
  },
  outgoingTransferKinguin: {
    pl: 'Gra lub program',
    en: 'Game or software',
    category: ['entertainment', 'Games and more'],
  },
  outgoingTransferCardsServices: {
    pl: 'Karta podarunkowa',
    en: 'Gift card',
    category: ['personal', 'Gifts and support'],
  },
  outgoingTransferToFoundation: {
    pl: 'Darowizna',
    en: 'Donation',
    category: ['personal', 'Gifts and support'],
  },
  outgoingTransferRozozedo: {
    pl: 'Płatność kartą',
    en: 'Card payment',
    category: ['daily_expenses', 'Daily expenses other'],
  },
  outgoingTransferOnInvoice: {
    pl: 'Zapłata rachunku',
    en: 'Bill payment',
    category: ['house', 'House other'],
  },
  outgoingTransferMoneybox: {
    pl: 'Wpłata na zbiórkę',
    en: 'Payment into a collection',
    category: ['personal', 'Gifts and support'],
  },
  outgoingTransferWithApp: {
    pl: 'Przelew do użytkownika',
    en: 'Transfer to a user',
    category: ['payments', 'Payments other'],
  },
  outgoingTransferWithOutApp: {
    pl: 'Przelew do osoby',
    en: 'Transfer to a person',
    category: ['payments', 'Payments other'],
  },
  outgoingTransferAny: {
    pl: 'Przelew na konto',
    en: 'Transfer to a bank account',
    category: ['payments', 'Payments other'],
  },
  outgoingTransferWithPayPlugin: {
    pl: 'Zakupy w internecie',
    en: 'Online shopping',
    category: ['personal', 'Electronics'],
  },
  outgoingTransferInsurance: {
    pl: 'Ubezpieczenie',
    en: 'Insurance',
    category: ['payments', 'Insurance'],
  },
  rejectTransferFromAvailableDiscount: {
    pl: 'Wycofany cashback',
    en: 'Withdrawn cashback',
    category: ['payments', 'Payments other'],
  },
  outgoingTransferCorrect: { pl: 'Korekta', en: 'Correction', category: ['payments', 'Payments other'] },
  outgoingTransferInpost: {
    pl: 'Nadanie paczki',
    en: 'Parcel',
    category: ['daily_expenses', 'Mail and phone orders'],
  },
  outgoingTransferMobilet: {
    pl: 'Bilet lub parkowanie',
    en: 'Ticket or parking',
    category: ['car_and_transport', 'Local transport'],
  },
  outgoingTransferBuyingPlan: {
    pl: 'Plan konta',
    en: 'Account plan',
    category: ['payments', 'Fees and interest'],
  },
  outgoingTransferBuyingChatAIPlan: {
    pl: 'Plan asystentów',
    en: 'Assistant plan',
    category: ['personal', 'Digital'],
  },
  outgoingTransferBuyingRozozedoCard: {
    pl: 'Zamówienie karty',
    en: 'Card order',
    category: ['payments', 'Fees and interest'],
  },
  outgoingTransferTalvekServices: {
    pl: 'Bon',
    en: 'Voucher',
    category: ['personal', 'Gifts and support'],
  },
  outgoingTransferPaymentForOrderTwirlo: {
    pl: 'Zapłata i napiwek',
    en: 'Bill and tip',
    category: ['daily_expenses', 'Restaurants'],
  },
  moneyRelease: { pl: 'Zwolnienie środków', en: 'Released funds', category: ['payments', 'Payments other'] },

  incomingTransferRequestWithApp: { pl: 'Prośba o przelew', en: 'Transfer request' },
  incomingTransferRequestWithOutApp: { pl: 'Prośba o przelew', en: 'Transfer request' },
  outgoingTransferRequestWithApp: { pl: 'Wysłana prośba o przelew', en: 'Transfer request sent' },
  outgoingTransferRequestWithOutApp: { pl: 'Wysłana prośba o przelew', en: 'Transfer request sent' },
  incomingTransferRequestWithPayPlugin: { pl: 'Prośba sklepu o zapłatę', en: "Shop's payment request" },
  outgoingTransferRequestWithPayPlugin: { pl: 'Wysłana prośba o zapłatę', en: 'Payment request sent' },
} satisfies Record<string, OperationType>;

/**
 * The exact key names, because `satisfies` checks the table without widening it; annotated as a
 * Record with string keys, it would make this plain `string` and a misspelt type in a `Line` would
 * compile. Removing a key breaks the code that still writes it, but not the lines already in a
 * kept state: they hold the name as text, and looking it up in `OPERATION_TYPES` then gives
 * undefined.
 */
export type LineType = keyof typeof types;

/** For the lines of a history, whose types are texts. */
export const OPERATION_TYPES: Record<string, OperationType> = types;

/**
 * Looks inside the name because the word follows the direction: "incomingTransferRequestWithApp"
 * and "outgoingTransferRequestWithApp" both match, "outgoingTransferWithApp" doesn't. The asked
 * user's line satisfies `isIncoming` as well, so whoever adds up money received has to test for
 * requests too: `request` writes such lines without booking anything.
 */
export const isRequest = (type: string) => type.includes('TransferRequest');

/** Whether a line stands among the user's income: money that came, or a request that they received. */
export const isIncoming = (type: string) =>
  /^incoming|^(loadUp|paysafecashLoadUp|returnMoneyAfterReject)$/.test(type);
