import { APIEndpoints } from './appConfig';
import { APINames, DataSource, serviceHeaders } from './dataSource';
import { session } from './session';

const NAMES = [
  'START',
  'REGISTRATION',
  'MENU_START',
  'MENU_MAIN',
  'MENU_BUTTON',
  'HOME_CAMPAIGN',
  'HELP_CENTER',
  'NOTIFICATION',
  'TRANSFERS',
  'RECOMMEND',
  'DOCUMENTS',
  'BUDGET',
  'PROFILE',
  'IDENTITY',
  'PARKING',
  'ETOLL',
  'INPOST',
  'ENTERTAINMENT',
  'GAMES_AND_SOFTWARE',
  'CARDS',
  'LOAN',
  'INSURANCE',
  'INSURANCE_TRAVEL',
  'INSURANCE_LIFE',
  'TALVEK',
  'FUNDRAISING',
  'DONATIONS',
  'ANIMAL_FEEDERS',
  'TWIRLO',
] as const;

export const ACTION_NAMES = Object.fromEntries(NAMES.map((name) => [name, name])) as {
  [name in (typeof NAMES)[number]]: name;
};

export const ACTION_SUB_NAMES = {
  INIT_PAYMENT_CLICK: 'INIT_PAYMENT_CLICK',
  PAYMENT_CLICK: 'PAYMENT_CLICK',
  PRODUCT_CLICK: 'PRODUCT_CLICK',
} as const;

interface UserAction {
  action_name: string;
  action_sub_name?: string;
  /** Never secrets, never what was typed. */
  data?: unknown;
}

/** More than this is not worth keeping while the operator can't be reached. */
const MOST_KEPT = 200;

let waiting: UserAction[] = [];

/** Which features are used, for the operator's statistics. */
export const UserActions = {
  addUserAction: (action: UserAction): void => void (waiting = [...waiting, action].slice(-MOST_KEPT)),

  /** Sends what waits; what could not be sent waits on. */
  async recordUserActions(): Promise<void> {
    if (!waiting.length) return;
    const sent = waiting;
    waiting = [];
    const headers = session.credentials() ? undefined : serviceHeaders();
    const belongsTo = session.number;
    const response = await DataSource.use(APINames.LARAVEL_WALLET).post(APIEndpoints.userActionsStore, {
      body: sent,
      headers,
      statusOnly: true,
      isUnseen: true,
    });
    if (!response && belongsTo === session.number) waiting = [...sent, ...waiting].slice(-MOST_KEPT);
  },

  waiting: () => waiting,
};

/** What the user has done, such as "ProfileClick", in one of the areas that the operator counts. */
export const recordAction = (
  action_name: keyof typeof ACTION_NAMES,
  action_sub_name: string,
  data?: unknown,
): void => UserActions.addUserAction({ action_name, action_sub_name, data });

/** What has happened, such as "top_up", counted by the operator. */
export const recordEvent = (action_name: string): void => UserActions.addUserAction({ action_name });

/** Steps through a sale, counted by the operator. */
export const FunnelTracking = {
  recordFunnel: ({ name, step }: { name: string; step: string }) =>
    UserActions.addUserAction({ action_name: name, action_sub_name: step }),
};
