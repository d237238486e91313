import { create } from 'zustand';
import type { Campaign } from './campaignCheck';
import { clock } from './clock';
import { Country } from './country';
import { APINames, DataSource } from './dataSource';
import type { FeatureConfigs } from './featureConfigs';
import { AvailableResources, type NewByArea, Notification } from './resources';
import { listIn } from './rows';
import { session, type UserStatus } from './session';
import { Storage, settingsStorage, storageTypes, walletStorage } from './storage';

export const MODULES = [
  'etoll',
  'paymenterio',
  'currency_calculation',
  'rozozedo_epin',
  'rozozedo',
  'parking',
  'paysafecash',
  'tueuropa',
  'tueuropa_travel',
  'tueuropa_life',
  'dotpay',
  'dpay',
  'cashback',
  'affiliate',
  'entertainment',
  'moneybox',
  'mobilet',
  'inpost',
  'iban',
  'identify',
  'talvek',
  'games',
  'lbl',
  'lbl_limits',
  'paypal',
  'twirlo',
  'animal_feeders',
  'loan',
  'documents',
  'foundations',
  'budget',
  'profiauto',
  'orvane',
  'chat_ai_for_not_verified',
  'chat_ai',
  'chat_ai_1',
  'chat_ai_2',
  'chat_ai_3',
  'chat_ai_4',
  'chat_ai_5',
  'chat_ai_6',
  'chat_ai_7',
] as const;

export type Module = (typeof MODULES)[number];
export type ThemeName = 'default' | 'dark';
export type LoginMode = 'sms' | 'social';

export interface HelpMenuItem {
  label: string;
  /** A key of `SvgIcon`. */
  icon: string;
  onPress: () => void;
}

/** What links and pushes leave for the home screen, which opens it and sets it back to null. */
export const INTAKE_FIELDS = [
  'moneyBoxId',
  'notificationData',
  'twirloData',
  'kinguinData',
  'feedersData',
  'loanData',
  'talvekData',
  'cardsData',
  'billsData',
  'budgetData',
  'parkingData',
  'gamesData',
  'entertainmentData',
  'insuranceData',
  'recommendData',
  'fundraisingData',
  'transportData',
  'foundationsData',
  'lblData',
  'twirloMainData',
  'currencyCalculationData',
  'cashbackData',
  'etollData',
  'inpostData',
  'chatAIData',
  'chatAIDataID',
  'chatAIDataToken',
] as const;

/** The parameters of a link. */
export type LinkQuery = Record<string, string | null>;

interface OddIntake {
  moneyBoxId: string | null;
  chatAIDataID: string | null;
  chatAIDataToken: string | null;
  notificationData: Record<string, any> | null;
}

export type Intake = OddIntake &
  Record<Exclude<(typeof INTAKE_FIELDS)[number], keyof OddIntake>, LinkQuery | null>;

interface UserFields extends Intake, FeatureConfigs {
  availableResources: { loading: boolean; resources: Record<string, string | number> };
  /** When the latest answer was asked for that had another balance or number of messages. */
  newsAsOf: number;
  /** The user's record or balance was asked for and didn't come. */
  hasWalletFailed: boolean;
  /** The currency shown as the main balance. */
  monetaryUnit?: string;
  /** Empty until the user's record is there. */
  status: UserStatus | '';
  user_plan: '' | { name?: string; planId?: number; validTo?: string };
  accountNumber: string;
  services: Record<string, string>;
  notifications: NewByArea;
  unread: number;
  unreadEmails: number;
  unreadChats: number;
  /** True: the feature is switched off. */
  userDisabledModules: Record<string, boolean>;
  userDisabledFunctionalities: Record<string, boolean>;
  userConfigSettings: { operation_donate_percentages: string[]; [setting: string]: any };
  userNotificationSettings: { cashback?: boolean; show_balance?: boolean; talvek?: boolean };
  cardsSettings: { hide: number };
  affiliateAmountPerUser: number | string;
  appVersion: '' | { ios: string; android: string };
  appInfo: '' | { content: string };
  showHiddenOperations: boolean;
  surveyOrigin: string | null;
  /** What the screen in front adds to the help menu. */
  campaignData: Campaign | null;
  tutorialData: (() => void) | null;
  customGlobalData: HelpMenuItem[];
  recent: Record<string, any>;
  /** Gesture shortcuts are armed. */
  gestureMode: boolean;
}

/** The start values of all that belongs to one user; a logout brings them back. */
const userFields = (): Omit<UserFields, keyof Intake> => ({
  chatAIConfig: undefined,
  chatAIStripeConfig: undefined,
  chatModalVisible: undefined,
  aasaConfig: undefined,
  etollConfig: undefined,
  netCreditConfig: undefined,
  mobiletConfig: undefined,
  profiAutoConfig: undefined,
  orvaneConfig: undefined,
  TalvekConfig: undefined,
  topUpPaymentsConfig: undefined,
  funnelConfig: undefined,
  availableResources: { loading: true, resources: {} },
  newsAsOf: 0,
  hasWalletFailed: false,
  monetaryUnit: undefined,
  status: '',
  user_plan: '',
  accountNumber: '',
  services: {},
  notifications: {
    all: 0,
    availableResources: 0,
    bills: 0,
    card: 0,
    eLaw: 0,
    loan: 0,
    transfers: 0,
    wallet: 0,
  },
  unread: 0,
  unreadEmails: 0,
  unreadChats: 0,
  userDisabledModules: Object.fromEntries(MODULES.map((module) => [module, true])),
  userDisabledFunctionalities: { operation_donate: true },
  userConfigSettings: { operation_donate_percentages: ['0', '5'] },
  userNotificationSettings: { cashback: false, show_balance: false, talvek: false },
  cardsSettings: { hide: 1 },
  affiliateAmountPerUser: 10,
  appVersion: '',
  appInfo: '',
  showHiddenOperations: false,
  surveyOrigin: null,
  campaignData: null,
  tutorialData: null,
  customGlobalData: [],
  recent: {},
  gestureMode: false,
});

const emptyIntake = (): Intake =>
  Object.fromEntries(INTAKE_FIELDS.map((field) => [field, null])) as Record<keyof Intake, null>;

export interface ScreenProps extends UserFields {
  theme: ThemeName;
  locale: string;
  isTutorialEnabled: boolean;
  isHelpEnabled: boolean;
  appState: 'active' | 'inactive' | 'background';
  /** Taken over from the device at the start and at every login; null until it has been read. */
  loginMode: LoginMode | undefined | null;

  setState: (partial: Partial<ScreenProps>) => void;
  /** Settles with the answer, for those who need the record before they go on. */
  getUser: () => Promise<unknown>;
  getAvailableResources: () => void;
  checkNotifications: () => void;
  checkUnreadNotifications: () => void;
  checkUnreadEmails: () => void;
  changeTheme: (name: ThemeName, persist?: boolean) => void;
  setGestureMode: (on: boolean) => void;
  setSurveyOrigin: (origin: string | null) => void;
  setTutorialEnabled: (on?: boolean) => void;
  setHelpEnabled: (on?: boolean) => void;
}

/** Sets those of an answer's fields that say something new: most answers don't, and need draw nothing again. */
export function takeNews(fields: Partial<ScreenProps>, newsAsOf = screenProps().newsAsOf): void {
  const known = screenProps();
  const news = Object.entries(fields).filter(
    ([name, value]) => JSON.stringify(value) !== JSON.stringify(known[name as keyof ScreenProps]),
  );
  if (news.length > 0) useScreenProps.setState({ ...Object.fromEntries(news), newsAsOf });
}

const resources = AvailableResources.use(storageTypes.WALLET_API);
const counters = Notification.use(storageTypes.WALLET_API);

/**
 * The record that all screens share. Read a field with a selector, `useScreenProps((p) => p.status)`, and
 * a screen draws again only when that field changes. Outside of drawing: `screenProps()`.
 */
export const useScreenProps = create<ScreenProps>()((set, get) => ({
  ...userFields(),
  ...emptyIntake(),
  theme: 'default',
  locale: '',
  isTutorialEnabled: true,
  isHelpEnabled: true,
  appState: 'active',
  loginMode: null,

  setState: (partial) => set(partial),

  getUser: () =>
    noteFailure(
      session.get(({ data: { data: record } }) => {
        const firstName = record.private_user?.first_name;
        // It greets whoever types the kept number again, which a social account doesn't have.
        if (firstName && get().loginMode !== 'social') void settingsStorage.keep('firstName', firstName);
        const plan = record.current_plan;
        takeNews({
          services: Object.fromEntries(
            (listIn(record.user_services) ?? []).map(({ service, status }) => [service, status]),
          ),
          status: record.status,
          user_plan: { name: plan?.name, planId: plan?.plan_id, validTo: plan?.valid_until_at ?? undefined },
          accountNumber: record.user_accounts?.[0]?.account_number ?? '',
        });
      }),
    ),

  getAvailableResources: () => {
    const { loginMode } = get();
    if ((loginMode !== 'sms' && loginMode !== undefined) || !session.isLoggedIn()) return;
    const asked = session.number;
    const asOf = clock.now();
    const request = resources.get(async () => {
      const home = Country.getMonetaryUnitByAreaCode((await walletStorage.read('areaCode')) ?? '');
      if (asked !== session.number) return;
      const sorted = resources.getSortedByMonetaryUnit(home);
      const { monetaryUnit } = get();
      const unit = monetaryUnit && monetaryUnit in sorted ? monetaryUnit : Object.keys(sorted)[0];
      takeNews({ monetaryUnit: unit, availableResources: { loading: false, resources: sorted } }, asOf);
    });
    void noteFailure(request);
  },

  checkNotifications: () => void counters.checkNotifications((notifications) => takeNews({ notifications })),

  checkUnreadNotifications: () => {
    const asOf = clock.now();
    void counters.checkUnreadNotifications(({ data }) =>
      takeNews({ unread: data.unread.firebase_notification }, asOf),
    );
  },

  checkUnreadEmails: () => {
    if (get().loginMode !== 'sms') return;
    void DataSource.use(APINames.EMAILS).read<{ data: number }>(
      '/count-unread',
      {},
      { onStatus200: ({ data }) => set({ unreadEmails: data.data }) },
    );
  },

  changeTheme: (name, persist = true) => {
    const theme = name === 'dark' ? 'dark' : 'default';
    if (persist) void settingsStorage.keep('theme', theme);
    set({ theme });
  },

  setGestureMode: (gestureMode) => set({ gestureMode }),
  setSurveyOrigin: (surveyOrigin) => set({ surveyOrigin }),
  setTutorialEnabled: (on = true) => void switchFlag('tutorial', on),
  setHelpEnabled: (on = true) => void switchFlag('help', on),
}));

export const screenProps = useScreenProps.getState;

async function noteFailure<Answer extends { status: number }>(request: Promise<Answer | undefined>) {
  const asked = session.number;
  const answer = await request;
  if (answer?.status !== 200 && asked === session.number) useScreenProps.setState({ hasWalletFailed: true });
  return answer;
}

const FLAGS = { tutorial: 'isTutorialEnabled', help: 'isHelpEnabled' } as const;

async function switchFlag(key: keyof typeof FLAGS, on: boolean): Promise<void> {
  await settingsStorage.keep(key, on ? Storage.CONST.YES : Storage.CONST.NO);
  await readFlag(key);
}

/** Only "yes" is on; nothing stored counts, and is written, as "yes". */
export async function readFlag(key: keyof typeof FLAGS): Promise<void> {
  const stored = await settingsStorage.read(key);
  if (stored === undefined) await settingsStorage.keep(key, Storage.CONST.YES);
  useScreenProps.setState({ [FLAGS[key]]: stored === undefined || stored === Storage.CONST.YES });
}

/** The mode decides layouts, limits and ways back, so every login reads it anew. */
export async function takeLoginMode(): Promise<LoginMode | undefined> {
  const stored = await walletStorage.read<LoginMode>('loginMode');
  const loginMode = stored === 'sms' || stored === 'social' ? stored : undefined;
  useScreenProps.setState({ loginMode });
  return loginMode;
}

/** A link that came before the login waits for it, also when the start screen ends an earlier session. */
export const forgetUserFields = ({ keepsIntake = false } = {}) =>
  useScreenProps.setState({ ...userFields(), ...(keepsIntake ? {} : emptyIntake()) });
