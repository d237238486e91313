/*
 * Checks settingsFrom with plain objects of entries, read as user 4 on top of the present screen
 * fields. The cases cover which entry wins when several speak of the same feature, how odd texts
 * are read, and that a damaged entry costs no more than the fields of its own setting. A silenced
 * console.warn doubles as the sign that a setting has thrown.
 */
import { type ScreenProps, screenProps } from '#/app/services/screenProps';
import type { RemoteConfig } from './configList';
import { settingsFrom } from './settings';

/** What the operator needs to say at least. */
const LEAST = {
  'root_chat_ai:mode': 'prod',
  'root_chat_ai_stripe:mode': 'prod',
  root_application_prod_version: '1.0',
  root_application_prod_info_v2: '{}',
  'root_mobilet:mode': 'prod',
  'root_profiauto:mode': 'prod',
  'root_orvane:mode': 'prod',
};

/**
 * Entries are spread over LEAST, so a case can replace a needed one; those in `first` come before
 * them, which lets a test choose the order of the list.
 */
const read = (entries: Record<string, string | null>, first: RemoteConfig[] = []): Partial<ScreenProps> =>
  settingsFrom(
    [...first, ...Object.entries({ ...LEAST, ...entries }).map(([name, value]) => ({ name, value }))],
    4,
    screenProps(),
  );

const warn = jest.spyOn(console, 'warn').mockImplementation();
beforeEach(() => warn.mockClear());

test("a user's own switch beats the common one and the version needed, in any order", () => {
  // Stands before the common switch in the list, so a reading in which the later entry wins would
  // fail.
  const own = { name: '4_module:cashback', value: '1' };
  const { userDisabledModules } = read(
    {
      'root_module:cashback': '0',
      'root_module:games': '1',
      'root_module:talvek': '1',
      '4_module:talvek': '1',
      root_modules_versions: '[{"name":"games","version":"3.5"},{"name":"talvek","version":"3.5"}]',
      // The assistant number 4 is nobody's own switch.
      '4_module:loan': '0',
      'root_module:chat_ai_4': '0',
      'root_module:paypal_min_amount': '10',
      'root_module:budget': 'yes',
      '14_module:cashback': '0',
    },
    [own],
  );
  // Games is barred by version 3.5 although its common switch is on, while the user's own switch
  // frees talvek from the same bar. Number('yes') is NaN, hence budget counts as off; '10' counts
  // as on. No entry speaks of lbl, so its value comes from the present fields.
  expect(userDisabledModules).toMatchObject({
    cashback: false,
    games: true,
    talvek: false,
    loan: true,
    chat_ai_4: true,
    paypal_min_amount: false,
    budget: true,
    lbl: true,
  });
  const beaten = read({ '4_module:chat_ai_4': '1' }, [{ name: 'root_module:chat_ai_4', value: '0' }]);
  expect(beaten.userDisabledModules!.chat_ai_4).toBe(false);
});

test.each<[string, Record<string, string | null>, Partial<ScreenProps>]>([
  ['notifications are on or absent', {}, { userNotificationSettings: {} }],
  [
    'notifications of one user',
    { 'root_notifications:cashback': '1', 'root_notifications:talvek': '1', '4_notifications:talvek': '0' },
    { userNotificationSettings: { cashback: true, talvek: false } },
  ],
  ['any text opens the tickets', { root_funnel_mobilet_transport: '0' }, { funnelConfig: { mobilet: true } }],
  [
    'only where all are kept out one can be let in',
    { 'root_module:etoll': '0', '4_module:etoll': '1', 'root_etoll:mode': 'dev' },
    { etollConfig: { etollAvailable: '1', etollMode: 'DEV', etollUserMode: undefined } },
  ],
  [
    'where all are let in nobody is kept out',
    { 'root_module:etoll': '1', '4_module:etoll': '0' },
    { etollConfig: { etollAvailable: '1', etollMode: undefined, etollUserMode: undefined } },
  ],
  [
    'news of later versions only',
    { root_application_prod_info_v2: '{"0.9":"old","1.0":"one","1.1":"two","1.0.1":"no number"}' },
    { appInfo: { content: 'one\n\ntwo' } },
  ],
  [
    'the address belongs to the mode of the user',
    { '4_orvane:mode': 'DEV', 'root_orvane:url_dev': 'd', 'root_orvane:url_prod': 'p' },
    { orvaneConfig: { url: 'd', mode: 'dev' } },
  ],
  [
    "a user's own shares",
    { root_operation_donate_percentages: '["0","5"]', '4_operation_donate_percentages': '["1"]' },
    { userConfigSettings: { operation_donate_percentages: ['1'] } },
  ],
])('%s', (_case, entries, fields) => {
  expect(read(entries)).toEqual(expect.objectContaining(fields));
  // settingsFrom catches what a setting throws, so without this a failure in a setting that the
  // case doesn't look at would pass unseen.
  expect(warn).not.toHaveBeenCalled();
});

test('the merchant follows the mode', () => {
  const merchant = (mode: string) =>
    read({ 'root_chat_ai_stripe:mode': mode }).chatAIStripeConfig?.appleMerchantIdentifier;
  expect(merchant('dev')).not.toBe(merchant('prod'));
});

test.each([
  ['root_chat_ai:mode', null, 'chatAIConfig'],
  ['root_application_prod_version', 'soon', 'appVersion'],
  ['root_application_prod_info_v2', '{', 'appInfo'],
  ['root_operation_donate_percentages', '5', 'userConfigSettings'],
  ['root_mobilet:mode', 'test', 'mobiletConfig'],
  ['root_orvane:mode', null, 'orvaneConfig'],
])('a damaged %s spoils only its own field', (name, value, field) => {
  // Without a list of percentages donations gives no field, and userConfigSettings would be absent
  // from both readings.
  const whole = Object.keys(read({ root_operation_donate_percentages: '[]' }));
  const damaged = read({ root_operation_donate_percentages: '[]', [name]: value });
  // chatAI gives two fields in one object, so when it throws both are absent.
  expect(whole.filter((key) => !(key in damaged))).toEqual(
    field === 'chatAIConfig' ? ['chatAIConfig', 'chatModalVisible'] : [field],
  );
});
