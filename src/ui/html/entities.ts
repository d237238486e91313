const SIGNS = `amp & lt < gt > quot " apos ' nbsp \u00a0 shy \u00ad ndash – mdash — hellip … bull • middot ·
lsquo ‘ rsquo ’ sbquo ‚ ldquo “ rdquo ” bdquo „ laquo « raquo » copy © reg ® trade ™ deg ° sect § euro € pound £
times × plusmn ± rarr → sup2 ² sup3 ³ frac12 ½ szlig ß lstrok ł Lstrok Ł`;

const NAMED = new Map(Array.from(SIGNS.matchAll(/(\w+) (.)/g), ([, name, sign]) => [name, sign]));

/** Letters are named by their marks: "oacute", "Zdot". */
const MARKS = new Map(
  Object.entries({
    grave: '\u0300',
    acute: '\u0301',
    circ: '\u0302',
    tilde: '\u0303',
    dot: '\u0307',
    uml: '\u0308',
    ring: '\u030a',
    caron: '\u030c',
    cedil: '\u0327',
    ogon: '\u0328',
  }),
);

function named(name: string): string | undefined {
  const mark = MARKS.get(name.slice(1));
  return NAMED.get(name) ?? (mark && (name[0] + mark).normalize());
}

const numbered = (code: number) => (code > 0 && code <= 0x10ffff ? String.fromCodePoint(code) : '');

/** "&amp;", "&#380;" and their like as letters. One that we don't know stays as it is written. */
export const decodeEntities = (text: string): string =>
  text.replace(/&(?:#(\d+|x[\da-f]+)|([a-z]\w+));/gi, (written, number?: string, name?: string) =>
    number ? numbered(Number(`0${number}`)) : (named(name!) ?? written),
  );
