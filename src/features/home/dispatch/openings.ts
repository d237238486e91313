import { isAmount } from '#/app/services/money';
import {
  isRouteName,
  openAbove,
  type ParamsArgument,
  type ParamsOf,
  type RouteName,
  type RouteTo,
} from '#/app/services/navigation';
import { toast } from '#/app/services/notices';
import type { INTAKE_FIELDS, ScreenProps } from '#/app/services/screenProps';
import { session } from '#/app/services/session';
import { fetchMoneybox, joinFeeders, markPushShown, PAY_BILL } from './requests';

/** Leads to what a link or a push asked for. */
type Open = () => void;

/** Looks into what was left and finds the way there: none when it is damaged or has gone. */
type Find = (value: any, props: ScreenProps) => Open | undefined | Promise<Open | undefined>;

type Field = (typeof INTAKE_FIELDS)[number];

export interface Opening {
  field: Field;
  find: Find;
  /** Opens without letting the home screen be seen first: finding the way has taken its time. */
  isAtOnce?: boolean;
  /** The confirmation that it opens: it waits while another payment stands there, even out of sight. */
  confirmation?: RouteName;
}

const to =
  <Name extends RouteName>(name: Name, ...params: ParamsArgument<Name>): Open =>
  () =>
    openAbove(name, ...params);

const isId = (value: unknown): value is string | number =>
  typeof value === 'number' || (typeof value === 'string' && value !== '');

/** The chat with an assistant; there are seven. */
function toAssistant(chatId: unknown, params: ParamsOf<'ChatAI_1'>): Open | undefined {
  const name = `ChatAI_${chatId}`;
  return isId(chatId) && isRouteName(name)
    ? to(name as RouteTo<'ChatAIScreen'>, { chatId, ...params })
    : undefined;
}

const toGame = (productId: unknown, name: unknown): Open | undefined =>
  isId(productId)
    ? to('GamesAndSoftwareDetail', { productId, screenTitle: isId(name) ? String(name) : undefined })
    : undefined;

const moneybox: Find = async (id) => {
  const fundraisingData = await fetchMoneybox(id);
  return fundraisingData ? to('FundraisingPayUp', { fundraisingData }) : undefined;
};

/** A restaurant's bill. The operator decides whether it can be paid, and for how much. */
const bill: Find = async ({ operation_uuid, amount_operation, title, recipent }) => {
  if (!operation_uuid || !isAmount(amount_operation)) return undefined;
  const { anyAnswer, openConfirmation, openFinishing, sendPayment } = await import('#/features/transfers');
  return () =>
    openConfirmation('Home_TransferConfirmation', {
      currency: 'PLN',
      amountOperation: amount_operation,
      title: title ?? '',
      recipient: recipent ?? '',
      linkedOrder: String(operation_uuid),
      sendData: (confirmation) =>
        void sendPayment(confirmation, {
          path: PAY_BILL,
          once: true,
          body: { operation_uuid, amount_operation, title },
          isPaid: anyAnswer,
          onPaid: () => openFinishing('Home_TransferFinishing'),
        }),
    });
};

const feeders: Find = async ({ group_id }) => {
  const outcome = await joinFeeders(group_id);
  if (outcome === 'joined') return to('HomeAnimalFeeders');
  if (outcome === 'inAGroup') return to('HomeAnimalFeeders', { isGroup: true });
  if (outcome === 'noSuchGroup') toast('Niestety grupa już nie istnieje');
  return undefined;
};

/** Pushes carry records as JSON texts. A damaged one is none. */
function recordOf(value: unknown): Record<string, any> | undefined {
  try {
    const record = typeof value === 'string' ? JSON.parse(value) : value;
    return record && typeof record === 'object' ? record : undefined;
  } catch {
    return undefined;
  }
}

const push: Find = ({ id, action, row_id, ...records }) => {
  if (isId(id)) void markPushShown(id);
  const cashback = recordOf(records.cashback);
  const game = recordOf(records.kinguin);
  const chat = recordOf(records.chatAI);
  const notification = recordOf(records.notification);
  const all = [
    action === 'users_loans' &&
      isId(row_id) &&
      to('AasaLoanHistoryDetails', { data: { item: { id: row_id } } }),
    isId(cashback?.uuid) && to('CashbackDetail', { uuid: cashback.uuid, item: cashback }),
    toGame(game?.product_id, game?.name),
    toAssistant(chat?.chat_id, { chatNotificationData: chat }),
    notification && to('Notification_Preview', { item: notification }),
  ].filter((open) => !!open);
  // One after another, so that the last one is in front.
  return all.length ? () => all.forEach((open) => open()) : undefined;
};

const feature = (field: Field, name: RouteName): Opening => ({ field, find: () => to(name) });

/** What is looked at first comes first. */
const openings: Opening[] = [
  { field: 'moneyBoxId', find: moneybox, isAtOnce: true },
  { field: 'twirloData', find: bill, confirmation: 'Home_TransferConfirmation' },
  { field: 'kinguinData', find: ({ product_id, product_name }) => toGame(product_id, product_name) },
  { field: 'feedersData', find: feeders, isAtOnce: true },
  { field: 'notificationData', find: push, isAtOnce: true },
  feature('loanData', 'HomeLoan'),
  feature('talvekData', 'HomeTalvek'),
  feature('cardsData', 'HomeCard'),
  feature('billsData', 'HomeDocuments'),
  feature('budgetData', 'HomeBudget'),
  feature('parkingData', 'HomeParking'),
  feature('gamesData', 'HomeGamesAndSoftware'),
  feature('insuranceData', 'HomeInsurance'),
  feature('recommendData', 'HomeAffiliate'),
  feature('inpostData', 'HomeInpost'),
  feature('fundraisingData', 'HomeFundraising'),
  feature('transportData', 'HomePublicTransport'),
  feature('foundationsData', 'HomeDonation'),
  feature('lblData', 'HomeLoanByLink'),
  feature('currencyCalculationData', 'HomeCurrencyCalculation'),
  feature('cashbackData', 'AllCashback'),
  feature('etollData', 'HomeEtoll'),
  {
    field: 'chatAIData',
    find: (_query, { chatAIDataID, chatAIDataToken }) =>
      toAssistant(chatAIDataID, { chatDeepLinkToken: chatAIDataToken }),
  },
];

/** What is to be opened next, if anything can be now. */
export function nextOpening(props: ScreenProps): Opening | undefined {
  // The home that a logout has left stays for a moment: what comes then is for the next login.
  if (!session.isLoggedIn()) return undefined;
  const next = openings.find(({ field }) => {
    if (props[field] === null) return false;
    // The assistants' settings tell how a chat is reached.
    if (field === 'notificationData') return Boolean(props.chatAIConfig);
    // The tips' own page has an address that also looks like a bill's.
    if (field === 'twirloData') return props.twirloMainData === null;
    if (field === 'chatAIData') return props.chatAIDataID !== null;
    return true;
  });
  // A push waits for the user, and all that comes after it waits along.
  return next?.field === 'notificationData' && props.appState !== 'active' ? undefined : next;
}
