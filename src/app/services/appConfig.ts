import { operatorOrigin } from '#/platform/outside/operatorOrigin';

/** Names of the operator's services. Each has an address of its own that ends in "/api". */
export const APINames = {
  LARAVEL_WALLET: 'laravelWalletApi',
  WALLET: 'walletApi',
  MONEYBOX: 'moneyboxApi',
  CM: 'cmApi',
  BUDGET: 'budgetApi',
  EMAILS: 'emailsApi',
  EMAILS_RESPONSES: 'emailsResponsesApi',
  DOCUMENTS: 'documentsApi',
  DOCUMENT_TRANSFER: 'documentTransferApi',
  ATTACHMENTS: 'attachmentsApi',
  INPOST: 'inpostApi',
  M_BANK: 'mBankApi',
  ANIMAL_FEEDERS: 'animalFeeders',
  SERVICE: 'serviceApi',
  HELP_CHAT: 'helpChat',
  IDENTITY: 'identity',
  DONATIONS: 'donationsApi',
  GAMES_AND_SOFTWARE: 'gamesAndSoftware',
  DOTPAY: 'dotpay',
  DPAY: 'dpay',
  PAYMENTERIO: 'paymenterio',
  PAYPAL: 'paypal',
  TALVEK: 'talvek',
  TALVEK_SERVICES: 'talvekServices',
  TALVEK_SERVICES_STOCKS: 'talvekServicesStocks',
  TALVEK_SERVICES_FAVORITES: 'talvekServicesFavorites',
  DOVRIN: 'dovrin',
  MOBILET_PROD: 'mobiletProd',
  MOBILET_DEV: 'mobiletDev',
  ETOLL_PROD: 'etollProd',
  ETOLL_DEV: 'etollDev',
  CHAT_PROD: 'chat',
  CHAT_DEV: 'chatDev',
  PLAN_PAYMENTS_PROD: 'stripe',
  PLAN_PAYMENTS_DEV: 'stripeDev',
} as const;

/** Where a service answers. "laravelWalletApi" is found under /laravel-wallet/api. */
export const serviceAddress = (name: string): string =>
  `${operatorOrigin}/${name
    .replace(/Api$/, '')
    .replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`)}/api`;

const setting = (value: string | undefined, standIn: string) => value ?? standIn;

/** Keys and addresses of services are build settings; the values here are those of the stand-in operator. */
export const APIes = {
  serviceApi: {
    apiKey: setting(process.env.EXPO_PUBLIC_SERVICE_KEY, 'stand-in'),
    apiSecret: setting(process.env.EXPO_PUBLIC_SERVICE_SECRET, 'stand-in-secret'),
  },
  paypalApi: {
    apiKey: setting(process.env.EXPO_PUBLIC_PAYPAL_KEY, 'stand-in-paypal'),
    apiSecret: setting(process.env.EXPO_PUBLIC_PAYPAL_SECRET, 'stand-in-secret'),
  },
  identity: {
    url: serviceAddress('identity'),
    token: setting(process.env.EXPO_PUBLIC_IDENTITY_TOKEN, 'stand-in-identity'),
  },
  laravelStripeApiDev: {
    url: serviceAddress(APINames.PLAN_PAYMENTS_DEV),
    appleMerchantIdentifier: 'merchant.com.zelvora.dev',
  },
  laravelStripeApiProd: {
    url: serviceAddress(APINames.PLAN_PAYMENTS_PROD),
    appleMerchantIdentifier: 'merchant.com.zelvora',
  },
  chatAIDev: { url: serviceAddress(APINames.CHAT_DEV) },
  chatAIProd: { url: serviceAddress(APINames.CHAT_PROD) },
  chatAISSEDev: {
    url: serviceAddress('chatStreamDev'),
    token: setting(process.env.EXPO_PUBLIC_CHAT_STREAM_TOKEN, 'stand-in-stream'),
  },
  chatAISSEProd: {
    url: serviceAddress('chatStream'),
    token: setting(process.env.EXPO_PUBLIC_CHAT_STREAM_TOKEN, 'stand-in-stream'),
  },
  inpostLabels: { url: setting(process.env.EXPO_PUBLIC_PARCEL_LABELS, serviceAddress(APINames.INPOST)) },
  campaignAnimalFeeders: { url: serviceAddress(APINames.ANIMAL_FEEDERS) },
};

export const APIEndpoints = {
  availableResourcesGet: '/wallet/available-resources/get',
  notificationsCheck: '/wallet/notifications/check',
  notificationsUnreadCheck: '/wallet/notifications/unread',
  userShow: '/wallet/users/show',
  userIsValid: '/wallet/users/is-valid',
  userNeedResetEndpoints: '/wallet/users/need-reset-endpoints',
  userLogout: '/wallet/users/logout',
  tollToken: '/wallet/etoll/token',
  userActionsStore: '/wallet/user-actions/store',
} as const;

/** The company behind the wallet: it sells, lends and is paid in its own name. */
export const MAKER = 'Brellum';

/** The build's version per platform, compared with the least one that the operator accepts. */
export const AppVersion = { iOS: '1.0', Android: '1.0' };

const page = (name: string) => `${operatorOrigin}/operator/documents/${name}`;

/** Terms and policies that screens link to. */
export const Documents = {
  RULLE_APP: setting(process.env.EXPO_PUBLIC_APP_TERMS, page('terms')),
  PRIVACY_POLICY_APP: setting(process.env.EXPO_PUBLIC_PRIVACY_POLICY, page('privacy')),
  RULE_PROFIAUTO: setting(process.env.EXPO_PUBLIC_CAR_SERVICE_TERMS, page('car-service-terms')),
  RULE_ORVANE: setting(process.env.EXPO_PUBLIC_EXCHANGE_OFFICE_TERMS, page('exchange-office-terms')),
  RULE_GAMES: setting(process.env.EXPO_PUBLIC_GAMES_TERMS, page('games-terms')),
  RULE_TIPS: setting(process.env.EXPO_PUBLIC_TIPS_TERMS, page('tips-terms')),
  RULE_GIFT_CARDS: setting(process.env.EXPO_PUBLIC_GIFT_CARD_TERMS, page('gift-card-terms')),
  RULE_CASHBACK: setting(process.env.EXPO_PUBLIC_CASHBACK_TERMS, page('cashback-terms')),
  RULE_INPOST: setting(process.env.EXPO_PUBLIC_PARCEL_TERMS, page('parcel-terms')),
  RULE_TALVEK: setting(process.env.EXPO_PUBLIC_VOUCHER_TERMS, page('voucher-terms')),
  RULE_ETOLL: setting(process.env.EXPO_PUBLIC_TOLL_TERMS, page('toll-terms')),
  RULE_CARDS: setting(process.env.EXPO_PUBLIC_CARD_TERMS, page('card-terms')),
  RULE_ANIMAL_FEEDERS: setting(process.env.EXPO_PUBLIC_PET_BOWL_TERMS, page('pet-bowl-terms')),
  RULE_MONEYBOX: setting(process.env.EXPO_PUBLIC_MONEYBOX_TERMS, page('moneybox-terms')),
  VERIFICATION: setting(process.env.EXPO_PUBLIC_VERIFICATION_ARTICLE, page('identity-verification')),
};

const loanHost = setting(process.env.EXPO_PUBLIC_LOAN_DOCUMENTS, `${operatorOrigin}/operator/credit`);
const creditHost = setting(process.env.EXPO_PUBLIC_CREDIT_HOST, `${operatorOrigin}/operator/credit`);

/** The standard documents of the maker's loan and credit limit. */
export const LoanDocuments = {
  contract: `${loanHost}/umowa_pdf.php?type=6`,
  informationForm: `${loanHost}/forminf_pdf.php?type=6`,
  limitTerms: `${creditHost}/dokumenty/pl/limit_regulamin.pdf`,
};

const insurerHost = setting(process.env.EXPO_PUBLIC_INSURANCE_DOCUMENTS, `${operatorOrigin}/operator`);

const insuranceDocuments = (product: string) => {
  const file = (name: string) =>
    `${insurerHost}/documents/insurance/tu_europa/TuEuropa_${product}_${name}.pdf`;
  return {
    terms: file('OWU'),
    powerOfAttorney: file('Pelnomocnictwo'),
    productInfo: file('Informacje_o_produkcie'),
    dataProcessingCard: file('KIR_RODO'),
  };
};

export const TRAVEL_INSURANCE_DOCUMENTS = insuranceDocuments('Podroz');
export const LIFE_INSURANCE_DOCUMENTS = insuranceDocuments('Zycie');

const insurerContact = {
  phone: setting(process.env.EXPO_PUBLIC_INSURER_PHONE, '+48 58 500 00 20'),
  email: setting(process.env.EXPO_PUBLIC_INSURER_EMAIL, 'szkody@polisy.example'),
};

/** Where policies are printed, and whom their holders turn to. */
export const Insurer = {
  printService: setting(process.env.EXPO_PUBLIC_POLICY_PRINT, serviceAddress('print')),
  contacts: { travel: insurerContact, life: insurerContact },
};

/** What the in-app browser opens when it is given no address. */
export const BROWSER_START = setting(
  process.env.EXPO_PUBLIC_BROWSER_START,
  `${operatorOrigin}/operator/shops/szprycha`,
);

/** The sites on which a game is looked up: YouTube, Google and Twitch. */
export const GameSites = {
  videos: setting(process.env.EXPO_PUBLIC_YOUTUBE_SITE, `${operatorOrigin}/operator/games/videos`),
  search: setting(process.env.EXPO_PUBLIC_GOOGLE_SITE, `${operatorOrigin}/operator/games/search`),
  streams: setting(process.env.EXPO_PUBLIC_TWITCH_SITE, `${operatorOrigin}/operator/games/streams`),
};

/** The page on which a parcel locker is picked. Only its origin is listened to. */
export const LOCKER_MAP = setting(process.env.EXPO_PUBLIC_LOCKER_MAP, `${operatorOrigin}/operator/lockers`);

/** Where the pictures of tips codes are served. */
export const TIPS_PICTURES = setting(process.env.EXPO_PUBLIC_TIPS_PICTURES, `${operatorOrigin}/dovrin`);

/** Where the app is installed from. */
export const StorePages = {
  ios: setting(process.env.EXPO_PUBLIC_STORE_IOS, page('new-version')),
  android: setting(process.env.EXPO_PUBLIC_STORE_ANDROID, page('new-version')),
};

/** How a user reaches people. */
export const Support = {
  phone: setting(process.env.EXPO_PUBLIC_SUPPORT_PHONE, '+48585000000'),
  legalHotline: setting(process.env.EXPO_PUBLIC_LEGAL_HOTLINE, '+48 58 500 00 01'),
  contactForm: setting(
    process.env.EXPO_PUBLIC_CONTACT_FORM,
    `${operatorOrigin}/operator/formularz-zgloszenia`,
  ),
};

/** The customer service of the lender NetCredit. */
export const NetCreditContact = {
  phone: setting(process.env.EXPO_PUBLIC_NETCREDIT_PHONE, '+48585000020'),
  email: setting(process.env.EXPO_PUBLIC_NETCREDIT_EMAIL, 'pomoc@pozyczki.example'),
};

const ticketSite = setting(process.env.EXPO_PUBLIC_TICKETS_SITE, `${operatorOrigin}/operator/ticket-site`);

/** Who sells the tickets for public transport and parking, and how a user reaches them. */
export const TicketOperator = {
  site: ticketSite,
  siteName: ticketSite.replace(/^https?:\/\//, ''),
  terms: setting(process.env.EXPO_PUBLIC_TICKETS_TERMS, page('ticket-terms')),
  phone: setting(process.env.EXPO_PUBLIC_TICKETS_PHONE, '+48 58 500 00 10'),
  email: setting(process.env.EXPO_PUBLIC_TICKETS_EMAIL, 'pomoc@bilety.example'),
  vignette: setting(process.env.EXPO_PUBLIC_TICKETS_VIGNETTE, `${ticketSite}/vignette`),
  registration: setting(
    process.env.EXPO_PUBLIC_TICKETS_REGISTRATION,
    'REGON 000000000, NIP 000-000-00-00, KRS 0000000000, wpisana do rejestru przez Sąd Rejonowy w Przykładowie, I Wydział Gospodarczy, dnia 1 stycznia 2000 r',
  ),
};
