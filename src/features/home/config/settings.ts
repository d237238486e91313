/*
 * Turns the remote configuration into screen fields. settingsFrom builds one ConfigList from the
 * entries and hands it, with the present fields, to each function in SETTINGS; what they give is
 * merged into one partial object for the caller to apply. A setting throws when an entry that it
 * can't do without is missing or unreadable, and its fields are then absent from the result, so
 * the present ones stand.
 */
import { APIes, APINames, serviceAddress } from '#/app/services/appConfig';
import { Common } from '#/app/services/common';
import type { ScreenProps } from '#/app/services/screenProps';
import { type ConfigList, configList, type RemoteConfig } from './configList';

/** Reads the entries that it needs and gives the fields that follow from them. Throws when it can't. */
type Setting = (list: ConfigList, present: ScreenProps) => Partial<ScreenProps>;

/**
 * Any mode but dev gets the production addresses, while the mode itself is passed on in lower
 * case. Without a mode need throws, and chatModalVisible isn't reset either.
 */
const chatAI: Setting = ({ root, get, need }) => {
  const mode = need('chat_ai:mode').toLowerCase();
  const isDev = mode === 'dev';
  const stream = isDev ? APIes.chatAISSEDev : APIes.chatAISSEProd;
  return {
    chatAIConfig: {
      mode,
      url: (isDev ? APIes.chatAIDev : APIes.chatAIProd).url,
      urlSSE: stream.url,
      tokenSSE: stream.token,
      retryCountMax: root('chat_ai:retry_count_max'),
      saveQueryToUsersDevicesHistoryActions: get('chat_ai:save_query_to_users_devices_history_actions'),
      subMenuCoin: get('chat_ai:sub_menu_coin_option'),
    },
    chatModalVisible: false,
  };
};

const chatAIStripe: Setting = ({ root, need }) => {
  const mode = need('chat_ai_stripe:mode').toLowerCase();
  const isDev = mode === 'dev';
  const { url, appleMerchantIdentifier } = isDev ? APIes.laravelStripeApiDev : APIes.laravelStripeApiProd;
  const apiKey = root(`chat_ai_stripe:api_key_${isDev ? 'dev' : 'prod'}`);
  return { chatAIStripeConfig: { mode, url, apiKey, appleMerchantIdentifier } };
};

const topUpPayments: Setting = ({ root }) => ({
  topUpPaymentsConfig: {
    paymenterioMinAmount: root('module:paymenterio_min_amount'),
    dotpayMinAmount: root('module:dotpay_min_amount'),
    paypalMinAmount: root('module:paypal_min_amount'),
    dpayMinAmount: root('module:dpay_min_amount'),
    paysafescashMinAmount: root('module:paysafecash_min_amount'),
  },
});

const affiliateAmount: Setting = ({ root }, { affiliateAmountPerUser }) => ({
  affiliateAmountPerUser: root('affiliate_amount_per_user') ?? affiliateAmountPerUser,
});

const storeVersion: Setting = ({ root }) => {
  // A missing entry becomes an empty text, which parseFloat reads as NaN, so it throws just as
  // "soon" does. Of 1.0.3 only the leading number is checked, but the whole text is kept.
  const version = root('application_prod_version') ?? '';
  if (Number.isNaN(Number.parseFloat(version))) throw new Error('application_prod_version is no version');
  return { appVersion: { ios: version, android: version } };
};

/** What is new since the installed version. */
const releaseNotes: Setting = ({ root }) => {
  // Without the entry JSON.parse gets undefined and throws, so appInfo stays as it is; the JSON
  // text null gives empty content instead.
  const notes: Record<string, string> = JSON.parse(root('application_prod_info_v2')!) ?? {};
  const installed = Number(Common.getAppVersion());
  // With 1.0 installed, 1.0 and 1.1 are kept and 0.9 is dropped; Number('1.0.1') is NaN, which
  // passes no comparison.
  const news = Object.entries(notes).filter(([version]) => Number(version) >= installed);
  return { appInfo: { content: news.map(([, text]) => text).join('\n\n') } };
};

/** Features that a later version of the app brings. A list that can't be read bars nothing. */
function tooNew({ root }: ConfigList): string[] {
  const installed = Number.parseFloat(Common.getAppVersion());
  try {
    const versions: { name: string; version: string }[] = JSON.parse(root('modules_versions') ?? '[]');
    return versions.filter(({ version }) => installed < Number.parseFloat(version)).map(({ name }) => name);
  } catch {
    return [];
  }
}

/**
 * Entries say what is on, the fields what is disabled, hence the inversion. Of two switches with
 * one key the later wins.
 */
const off = (switches: [key: string, isOn: boolean][]) =>
  Object.fromEntries(switches.map(([key, isOn]) => [key, !isOn]));

/**
 * The order of the spreads decides, as later ones win: present values, common switches, version
 * bars, the user's own switches. With games on for everybody but needing 3.5, an older app gets
 * true; a user's own 1 makes it false again.
 */
const modules: Setting = (list, { userDisabledModules }) => ({
  userDisabledModules: {
    ...userDisabledModules,
    ...off(list.switches('module:', 'everybody')),
    ...Object.fromEntries(tooNew(list).map((name) => [name, true])),
    ...off(list.switches('module:', 'user')),
  },
});

const functionalities: Setting = ({ switches }, { userDisabledFunctionalities }) => ({
  userDisabledFunctionalities: {
    ...userDisabledFunctionalities,
    ...off(switches('functionality:', 'everybody')),
    ...off(switches('functionality:', 'user')),
  },
});

const cards: Setting = ({ root, own }, { cardsSettings }) => {
  // With || an empty own text falls back to the common one, and two empty ones to NaN, as
  // Number('') would give 0. The text "0" is truthy and counts as 0.
  const hide = Number(
    own('rozozedo_cards_hide_removed') || root('rozozedo_cards_hide_removed') || Number.NaN,
  );
  return Number.isNaN(hide) ? {} : { cardsSettings: { ...cardsSettings, hide } };
};

/**
 * Built afresh, not on the present settings, so kinds without an entry are absent. Values aren't
 * inverted here: true means on.
 */
const notifications: Setting = ({ switches }) => ({
  userNotificationSettings: Object.fromEntries([
    ...switches('notifications:', 'everybody'),
    ...switches('notifications:', 'user'),
  ]),
});

const donations: Setting = ({ root, own }, { userConfigSettings }) => {
  const text = own('operation_donate_percentages') || root('operation_donate_percentages');
  if (!text) return {};
  const percentages = JSON.parse(text);
  if (!Array.isArray(percentages)) throw new Error('operation_donate_percentages is no list');
  return { userConfigSettings: { ...userConfigSettings, operation_donate_percentages: percentages } };
};

/**
 * The user's switch counts only where the common one is 0; the two modes are passed on side by
 * side, unmerged.
 */
const aasa: Setting = ({ root, own, available }) => ({
  aasaConfig: {
    aasaAvailable: available('loans_aasa'),
    aasaMode: root('loans_aasa:mode'),
    aasaUserMode: own('loans_aasa:mode'),
  },
});

const ticketFunnel: Setting = ({ root }) => ({
  // Any text switches it on, "0" too.
  funnelConfig: { mobilet: Boolean(root('funnel_mobilet_transport')) },
});

const etoll: Setting = ({ root, own, available }) => ({
  etollConfig: {
    etollAvailable: available('etoll'),
    etollMode: root('etoll:mode')?.toUpperCase(),
    etollUserMode: own('etoll:mode')?.toUpperCase(),
  },
});

const netCredit: Setting = ({ root, own, available }) => ({
  netCreditConfig: {
    netCreditAvailable: available('loans_netcredit'),
    netCreditMode: root('loans_netcredit:mode'),
    netCreditUserMode: own('loans_netcredit:mode'),
  },
});

const mobilet: Setting = ({ root, own, available }) => {
  const mobiletMode = root('mobilet:mode')?.toUpperCase();
  const mobiletUserMode = own('mobilet:mode')?.toUpperCase() ?? null;
  // The user's mode comes first: DEV there looks up MOBILET_DEV whatever the common mode is.
  const service = `MOBILET_${mobiletUserMode ?? mobiletMode}`;
  if (!mobiletMode || !Object.hasOwn(APINames, service)) throw new Error(`There is no ${service}`);
  const mobiletUrl = serviceAddress(APINames[service as keyof typeof APINames]);
  return {
    mobiletConfig: { mobiletAvailable: available('mobilet'), mobiletMode, mobiletUserMode, mobiletUrl },
  };
};

const profiAuto: Setting = ({ root, need }) => {
  const mode = need('profiauto:mode').toLowerCase();
  return {
    profiAutoConfig: {
      url: root(`profiauto:url_${mode}`),
      url_web: root(`profiauto:url_web_${mode}`),
      mode,
    },
  };
};

/**
 * The mode may be the user's own, but the address is common: with 4_orvane:mode set to DEV, user 4
 * gets root_orvane:url_dev. An address without an entry is undefined and doesn't throw.
 */
const orvane: Setting = ({ root, need }) => {
  const mode = need('orvane:mode').toLowerCase();
  return { orvaneConfig: { url: root(`orvane:url_${mode}`), mode } };
};

const talvek: Setting = ({ get }) => ({
  TalvekConfig: {
    webViewMode: get('module:talvek_webview'),
    webViewUrl: get('module:talvek_webview_url'),
  },
});

const SETTINGS: Setting[] = [
  chatAI,
  chatAIStripe,
  topUpPayments,
  affiliateAmount,
  storeVersion,
  releaseNotes,
  modules,
  functionalities,
  cards,
  notifications,
  donations,
  aasa,
  ticketFunnel,
  etoll,
  netCredit,
  mobilet,
  profiAuto,
  orvane,
  talvek,
];

/** All that follows from the configuration. What a damaged entry spoils keeps its present value. */
export function settingsFrom(
  entries: readonly RemoteConfig[],
  userId: string | number | undefined,
  present: ScreenProps,
): Partial<ScreenProps> {
  const list = configList(entries, userId);
  const fields: Partial<ScreenProps> = {};
  for (const setting of SETTINGS) {
    try {
      // A setting that throws does so before the merge, so none of its fields arrive, and the next
      // settings still run.
      Object.assign(fields, setting(list, present));
    } catch (error) {
      console.warn('Part of the configuration is passed over:', String(error));
    }
  }
  return fields;
}
