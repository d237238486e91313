/** The codes of our dictionaries. */
export const languages = (
  'be bg bn bs ca cs cy da de el en es et eu fi fr ga gl hi hr hu is it jp jw ko lt lv mk mr mt nl no pa pl pt ' +
  'ro ru sk sl sq sr sv ta te tr uk ur vi zh zhcn'
).split(' ');

export const isRightToLeft = (code: string): boolean => code === 'ur';

/** Language codes that phones report, where our dictionaries carry another one. */
const ALIASES: Record<string, string> = { ja: 'jp', jv: 'jw', nb: 'no', nn: 'no' };

/** The other way round: what browsers, calendars and servers call a language of ours. */
const TAGS: Record<string, string> = { jp: 'ja', jw: 'jv', zhcn: 'zh-CN' };

export const tagOf = (code: string): string => TAGS[code] ?? code;

export const DEFAULT_LANGUAGE = 'pl';

/** Polish stands where these have no text. */
export const WITH_GAPS = ['te'];

/** The dictionary for a code of ours ("zhcn") or a tag of the phone ("nb-NO"); Polish when there is none. */
export function resolveLanguage(tag: string | null | undefined, available: readonly string[]): string {
  const code = String(tag ?? '').toLowerCase();
  if (available.includes(code)) return code;
  const base = code.split(/[-_]/)[0];
  const known = ALIASES[base] ?? base;
  return available.includes(known) ? known : DEFAULT_LANGUAGE;
}
