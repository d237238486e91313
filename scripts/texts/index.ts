import { readFileSync } from 'node:fs';
import { codesIn, FOLDERS, readSources, textsOf, writeSources } from './files';
import { awaiting, codes, hasKey, rulesOf, sourcesOf } from './languages';
import { validate } from './validate';
import { readRows, worksheet } from './worksheet';

// npm run texts                            checks all languages
// npm run texts -- <code>...               checks these
// npm run texts -- sheet                   prints the worksheet
// npm run texts -- put <code> <file>...    takes rows "number, tab, tag, tab, text" into a language, and checks it

function report(heading: string, faults: string[]) {
  console.log([heading, ...faults].join('\n  '));
  if (faults.length) process.exitCode = 1;
}

function check(code: string) {
  const faults = codes.includes(code)
    ? validate(code, rulesOf(code), readSources(code))
    : ['is no language: it has no file in src/i18n/rules/languages'];
  report(`${code}: ${faults.length} faults`, faults);
}

/** Whoever releases sees which languages show a text in English. */
function tellAwaiting(key: string) {
  const lacks = (code: string) => hasKey(rulesOf(code), key) && !(key in textsOf(readSources(code)));
  const without = codes.filter(lacks).join(' ');
  console.log(
    `${key} ${without ? `awaits: ${without}` : 'is translated: take it out of extra-strings.json'}`,
  );
}

function put(code: string, names: string[]) {
  const language = rulesOf(code);
  const files = names.map((name) => ({ name, content: readFileSync(name, 'utf8') }));
  const { texts, faults } = readRows(language, files);
  writeSources(code, sourcesOf(language, { ...textsOf(readSources(code)), ...texts }));
  report(`${Object.keys(texts).length} texts put into ${code}, ${faults.length} rows refused`, faults);
}

const words = process.argv.slice(2);
if (words[0] === 'sheet') console.log(worksheet());
else if (words[0] === 'put') {
  const [, code, ...names] = words;
  if (codes.includes(code)) put(code, names);
  check(code);
} else {
  const all = new Set([...codes, ...FOLDERS.flatMap(codesIn)]);
  for (const code of words.length ? words : all) check(code);
  if (!words.length) awaiting.forEach(tellAwaiting);
}
