/*
 * Sorts the names of operation types into money in, money out and requests, and picks the avatar
 * picture that belongs to a type. The three tables are plain lists for lookups by name, and the
 * two request lists are cut from the third table by prefix. The pictures are written as groups of
 * types that share one image function, then flattened once at load into a map. A lookup calls the
 * function with the current palette, so theme colours are read at that moment and not when the
 * module loads.
 */
import type { IconName } from '#/ui/artwork/SvgIcon';
import type { ThemePalette } from '#/ui/theme';

/** Money that came in. */
export const inTypes: readonly string[] = [
  'incomingTransferRozozedo',
  'incomingTransferToFoundation',
  'incomingTransferOnInvoice',
  'incomingTransferForAffiliate',
  'incomingTransferInsurance',
  'incomingTransferMoneybox',
  'incomingTransferWithApp',
  'incomingTransferWithOutApp',
  'incomingTransferAny',
  'incomingLoan',
  'incomingTransferWithPayPlugin',
  'incomingTransferFromAvailableDiscount',
  'loadUp',
  'paysafecashLoadUp',
  'incomingTransferCorrect',
  'incomingTransferFromCampaign',
  'incomingTransferFromTwirlo',
  'incomingTransferFromTwirloDotPay',
  'returnMoneyAfterReject',
  'incomingTransferEtoll',
];

/** Money that went out. Types that stand nowhere count as outgoing too. */
export const outTypes: readonly string[] = [
  'outgoingTransferEtoll',
  'outgoingTransferTalvekGroupedOrders',
  'outgoingTransferRepaymentLoan',
  'outgoingTransferKinguin',
  'outgoingTransferCardsServices',
  'outgoingTransferToFoundation',
  'outgoingTransferRozozedo',
  'outgoingTransferOnInvoice',
  'outgoingTransferMoneybox',
  'outgoingTransferWithApp',
  'outgoingTransferWithOutApp',
  'outgoingTransferAny',
  'outgoingTransferWithPayPlugin',
  'outgoingTransferInsurance',
  'rejectTransferFromAvailableDiscount',
  'outgoingTransferCorrect',
  'outgoingTransferInpost',
  'outgoingTransferMobilet',
  'outgoingTransferBuyingPlan',
  'outgoingTransferBuyingChatAIPlan',
  'outgoingTransferBuyingRozozedoCard',
  'outgoingTransferTalvekServices',
  'outgoingTransferPaymentForOrderTwirlo',
];

/** Transfer requests, which move no money of their own. */
export const inOutRequestTypes: readonly string[] = [
  'incomingTransferRequestWithApp',
  'incomingTransferRequestWithOutApp',
  'outgoingTransferRequestWithApp',
  'outgoingTransferRequestWithOutApp',
  'incomingTransferRequestWithPayPlugin',
  'outgoingTransferRequestWithPayPlugin',
];

/** Requests that the user received, and those that they sent. */
export const inRequestTypes = inOutRequestTypes.filter((type) => type.startsWith('incoming'));
/**
 * Both request lists depend on the prefix of the name. A request type that began with neither
 * "incoming" nor "outgoing" would still be in inOutRequestTypes but in neither of these two.
 */
export const outRequestTypes = inOutRequestTypes.filter((type) => type.startsWith('outgoing'));

/**
 * The finished description of an avatar. Entries of the table below may leave out fields, which is
 * why they are typed as Partial; the lookup fills in the size.
 */
interface OperationImage {
  /**
   * Missing for a type without an entry in the table, such as a transfer between people.
   */
  operationImage?: IconName;
  /** Share of the avatar that the icon takes. */
  imageSize: '60%' | '90%';
  /** Ground of the avatar; without it the letter's colour applies. */
  iconColor?: string;
}

/** Transfers between people have no picture; they show a letter. */
const IMAGES: [types: string[], image: (palette: ThemePalette) => Partial<OperationImage>][] = [
  [
    ['incomingTransferToFoundation', 'outgoingTransferToFoundation'],
    ({ other }) => ({ operationImage: 'donation', iconColor: other.purple }),
  ],
  [
    ['incomingTransferOnInvoice', 'outgoingTransferOnInvoice'],
    ({ primary }) => ({ operationImage: 'documents', iconColor: primary.secondary }),
  ],
  [['incomingTransferForAffiliate'], () => ({ operationImage: 'affiliate', iconColor: '#65e66b' })],
  [
    ['incomingTransferInsurance', 'outgoingTransferInsurance'],
    () => ({ operationImage: 'insurance', iconColor: '#ffbf47' }),
  ],
  [
    ['incomingTransferMoneybox', 'outgoingTransferMoneybox'],
    () => ({ operationImage: 'fundraising', iconColor: '#e0f266' }),
  ],
  [
    ['incomingLoan', 'outgoingTransferRepaymentLoan'],
    () => ({ operationImage: 'loan', iconColor: '#56f5bd' }),
  ],
  [
    ['outgoingTransferCardsServices'],
    ({ other }) => ({ operationImage: 'entertainment', iconColor: other.orange }),
  ],
  [['loadUp', 'paysafecashLoadUp'], () => ({ operationImage: 'topUp' })],
  [
    ['outgoingTransferTalvekServices', 'outgoingTransferTalvekGroupedOrders'],
    ({ other }) => ({ operationImage: 'talvekLogo', imageSize: '90%', iconColor: other.talvekPurple }),
  ],
  [
    ['outgoingTransferKinguin'],
    ({ other }) => ({ operationImage: 'gamesAndSoftware', iconColor: other.blue }),
  ],
  [['outgoingTransferMobilet'], ({ other }) => ({ operationImage: 'parking', iconColor: other.green })],
  [
    ['outgoingTransferEtoll', 'incomingTransferEtoll'],
    () => ({ operationImage: 'etoll', iconColor: '#184166' }),
  ],
  [
    ['outgoingTransferInpost'],
    ({ other }) => ({ operationImage: 'inpostLogo', imageSize: '90%', iconColor: other.yellow }),
  ],
  [
    [
      'incomingTransferFromTwirlo',
      'incomingTransferFromTwirloDotPay',
      'outgoingTransferPaymentForOrderTwirlo',
    ],
    () => ({ operationImage: 'dovrinLogo', imageSize: '90%', iconColor: '#ff6a13' }),
  ],
];

/**
 * One group becomes one pair per type: the loan group gives a pair for incomingLoan and one for
 * outgoingTransferRepaymentLoan, both with the same function. flatMap flattens a single level, so
 * the pairs themselves stay whole. A type may stand in one group only, since a later pair would
 * silently replace an earlier one in the map.
 */
const imageOf = new Map(IMAGES.flatMap(([types, image]) => types.map((type) => [type, image] as const)));

/**
 * The default size comes first so that an entry can override it: outgoingTransferInpost ends up
 * with 90%, loadUp keeps 60%. For a type that isn't in the map the optional call gives undefined,
 * and spreading that adds nothing, so the result is the size alone. The order of the two lines
 * matters, as a default written last would shrink the logos to 60%.
 */
export const handleOperationImages = (operationType: string, palette: ThemePalette): OperationImage => ({
  imageSize: '60%',
  ...imageOf.get(operationType)?.(palette),
});
