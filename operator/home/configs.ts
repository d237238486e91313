/*
 * Gives the app its settings as named texts from three layers: the defaults written here, changes
 * for everybody kept in the state, and one user's settings kept on the account. The defaults are
 * built anew for each request, because some contain an address taken from it, and the state's
 * changes are then laid over them. The wallet's index route lists both kinds of settings under
 * prefixes that tell them apart, while the key route looks up entries for everybody by their bare
 * names.
 */
import type { Context } from 'hono';
import { z } from 'zod';
import { anything, type Operator, origin, wrongField } from '../shared/http';
import { part } from '../shared/state';

/** Features that can be switched off for everybody or for one user. */
const MODULES = `etoll paymenterio currency_calculation rozozedo_epin rozozedo parking paysafecash tueuropa
  tueuropa_travel tueuropa_life dotpay dpay cashback affiliate entertainment moneybox mobilet inpost iban identify
  talvek games lbl lbl_limits paypal paypal_games twirlo animal_feeders loan documents foundations budget profiauto
  orvane chat_ai_for_not_verified chat_ai chat_ai_1 chat_ai_2 chat_ai_3 chat_ai_4 chat_ai_5 chat_ai_6 chat_ai_7
  loans_aasa loans_netcredit talvek_webview`.split(/\s+/);

/**
 * Later keys win. The spread sets each module to '1', and module:talvek_webview further down sets
 * that one to '0', so it has to stay below the spread.
 */
const entries = (address: string): Record<string, string> => ({
  ...Object.fromEntries(MODULES.map((key) => [`module:${key}`, '1'])),
  modules_versions: '[]',
  'functionality:operation_donate': '1',
  'notifications:cashback': '1',
  'notifications:show_balance': '1',
  'notifications:talvek': '1',
  application_prod_version: '1.0',
  application_prod_info_v2: '{}',
  affiliate_amount_per_user: '10',
  operation_donate_percentages: '["0","5","10"]',
  rozozedo_cards_hide_removed: '1',
  funnel_mobilet_transport: '1',
  regulations_pl_url: `${address}/operator/documents/terms`,
  regulations_global_url: `${address}/operator/documents/global-terms`,

  'module:paymenterio_min_amount': '1',
  'module:dotpay_min_amount': '1',
  'module:paypal_min_amount': '10',
  'module:dpay_min_amount': '1',
  'module:paysafecash_min_amount': '10',

  'chat_ai:mode': 'prod',
  'chat_ai:save_query_to_users_devices_history_actions': '0',
  'chat_ai:retry_count_max': '3',
  'chat_ai:sub_menu_coin_option': '1',
  'chat_ai_stripe:mode': 'prod',
  'chat_ai_stripe:api_key_dev': 'stand-in-key-dev',
  'chat_ai_stripe:api_key_prod': 'stand-in-key',
  'loans_aasa:mode': 'prod',
  'loans_netcredit:mode': 'prod',
  'etoll:mode': 'prod',
  'mobilet:mode': 'prod',

  'module:talvek_webview': '0',
  'module:talvek_webview_url': `${address}/operator/partners/vouchers`,
  'profiauto:mode': 'prod',
  'profiauto:url_prod': `${address}/operator/partners/car-service`,
  'profiauto:url_web_prod': `${address}/operator/partners/car-service`,
  'orvane:mode': 'prod',
  'orvane:url_prod': `${address}/operator/partners/exchange-office`,
});

/** Changes that the operator made to the entries for everybody; null takes one away. */
export const rootConfigs = (state: Operator['state']) =>
  part<Record<string, string | null>>(state, 'configs', () => ({}));

/** An entry for everybody, as it is now. */
export const rootConfig = (state: Operator['state'], name: string): string | null | undefined =>
  ({ ...entries(''), ...rootConfigs(state) })[name];

/** What is switched on, and the modes, limits and addresses of services. All values are texts. */
export function configs({ state, service }: Operator) {
  const main = service('laravel-wallet');
  // Nulls are dropped only after the merge. Dropping them from the state's changes first would let
  // the default show through again.
  const forEverybody = (context: Context) =>
    Object.entries({ ...entries(origin(context)), ...rootConfigs(state) }).filter(
      (entry): entry is [string, string] => entry[1] !== null,
    );

  // A user's setting doesn't replace the one for everybody: for userId 7, root_x and 7_x can both
  // be in the list.
  main.user('/wallet/configs/index', anything, ({ account, context }) => ({
    data: [
      ...forEverybody(context).map(([name, value]) => ({ name: `root_${name}`, value })),
      ...Object.entries(account.configs).map(([name, value]) => ({
        name: `${account.userId}_${name}`,
        value,
      })),
    ],
  }));

  // Values are kept as texts: true becomes '1', false '0' and 5 '5'. String alone would turn true
  // into 'true', which doesn't match the entries above.
  const change = z.object({
    name: z.string(),
    value: z
      .union([z.string(), z.number(), z.boolean()])
      .transform((value) => String(typeof value === 'boolean' ? Number(value) : value)),
  });
  main.user('/wallet/configs/update', change, ({ account, body }) => {
    const own = `${account.userId}_`;
    // Only names with the caller's own prefix pass, so root_ entries can't be changed here. The
    // underscore matters: without it, user 1 could pass 12_x as their own.
    if (!body.name.startsWith(own)) throw wrongField('name');
    // The prefix is cut off because the index route adds it again: 7_x is stored as x.
    account.configs[body.name.slice(own.length)] = body.value;
    return { status: 'ok' };
  });

  const keys = z.object({ keys: z.array(z.string()) });
  const providers: Record<string, string> = {
    login_social_facebook: '1',
    login_social_apple: '1',
    login_social_google: '1',
  };
  main.key('/service/configs/show', keys, ({ body, context }) => {
    // An entry for everybody can replace a provider's '1' with another text, but a null there
    // leaves the '1', since forEverybody has already dropped it.
    const all = { ...providers, ...Object.fromEntries(forEverybody(context)) };
    return Object.fromEntries(body.keys.filter((key) => key in all).map((key) => [key, all[key]]));
  });
}
