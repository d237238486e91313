/** The two letters of a country as its flag. */
const flag = (country: string) =>
  String.fromCodePoint(...[...country].map((letter) => 0x1f1a5 + letter.charCodeAt(0)));

/** The black flag with the name of a region behind it, in signs that aren't seen. */
const regionFlag = (region: string) =>
  String.fromCodePoint(0x1f3f4, ...[...region].map((letter) => 0xe0000 + letter.charCodeAt(0)), 0xe007f);

/** Flag, label, our code of the language, and what its speakers call it (for screen readers). */
const ROWS = [
  [flag('AL'), 'AL', 'sq', 'Shqip'],
  [flag('BG'), 'BG', 'bg', 'Български'],
  [flag('BA'), 'BS', 'bs', 'Bosanski'],
  [flag('BY'), 'BY', 'be', 'Беларуская'],
  [regionFlag('esct'), 'CA', 'ca', 'Català'],
  [flag('GB'), 'CY', 'cy', 'Cymraeg'],
  [flag('CZ'), 'CZ', 'cs', 'Čeština'],
  [flag('DE'), 'DE', 'de', 'Deutsch'],
  [flag('DK'), 'DK', 'da', 'Dansk'],
  [flag('GB'), 'EN', 'en', 'English'],
  [flag('EE'), 'EE', 'et', 'Eesti'],
  [flag('ES'), 'ES', 'es', 'Español'],
  [flag('EU'), 'EU', 'eu', 'Euskara'],
  [flag('FI'), 'FI', 'fi', 'Suomi'],
  [flag('ES'), 'GA', 'gl', 'Galego'],
  [flag('HR'), 'HR', 'hr', 'Hrvatski'],
  [flag('FR'), 'FR', 'fr', 'Français'],
  [flag('IN'), 'HI', 'hi', 'हिन्दी'],
  [flag('IN'), 'TA', 'ta', 'தமிழ்'],
  [flag('IE'), 'IE', 'ga', 'Gaeilge'],
  [flag('GR'), 'GR', 'el', 'Ελληνικά'],
  [flag('HU'), 'HU', 'hu', 'Magyar'],
  [flag('IS'), 'IS', 'is', 'Íslenska'],
  [flag('IT'), 'IT', 'it', 'Italiano'],
  [flag('JP'), 'JP', 'jp', '日本語'],
  [flag('ID'), 'JW', 'jw', 'Basa Jawa'],
  [flag('KR'), 'KO', 'ko', '한국어'],
  [flag('LT'), 'LT', 'lt', 'Lietuvių'],
  [flag('LV'), 'LV', 'lv', 'Latviešu'],
  [flag('MK'), 'MK', 'mk', 'Македонски'],
  [flag('MT'), 'MT', 'mt', 'Malti'],
  [flag('NO'), 'NO', 'no', 'Norsk'],
  [flag('NL'), 'NL', 'nl', 'Nederlands'],
  [flag('PK'), 'PA', 'pa', 'ਪੰਜਾਬੀ'],
  [flag('PL'), 'PL', 'pl', 'Polski'],
  [flag('PT'), 'PT', 'pt', 'Português'],
  [flag('RU'), 'RU', 'ru', 'Русский'],
  [flag('SK'), 'SK', 'sk', 'Slovenčina'],
  [flag('SI'), 'SL', 'sl', 'Slovenščina'],
  [flag('RO'), 'RO', 'ro', 'Română'],
  [flag('RS'), 'RS', 'sr', 'Српски'],
  [flag('SE'), 'SV', 'sv', 'Svenska'],
  [flag('IN'), 'TE', 'te', 'తెలుగు'],
  [flag('TR'), 'TR', 'tr', 'Türkçe'],
  [flag('UA'), 'UK', 'uk', 'Українська'],
  [flag('PK'), 'UR', 'ur', 'اردو'],
  [flag('VN'), 'VI', 'vi', 'Tiếng Việt'],
  [flag('CN'), 'ZH', 'zh', '中文'],
  [flag('CN'), 'ZH CN', 'zhcn', '简体中文'],
] as const;

/** In the order in which they are offered. */
export const languageRows = ROWS.map(([flagText, label, code, name]) => ({
  flag: flagText,
  label,
  code,
  name,
}));
