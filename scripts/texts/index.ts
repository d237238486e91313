import { readFileSync } from 'node:fs';
import { languages, moreLanguages, put, readMore, readSource, type Texts } from './files';
import { isWritten, type References, validate, validateMore } from './validate';

// npm run texts                          checks all languages
// npm run texts -- put <code> <file>     puts rows "number, tab, text" into a language first
const [command, code, file] = process.argv.slice(2);
if (command === 'put') console.log(`${put(code, readFileSync(file, 'utf8'))} texts put into ${code}`);

const references: References = { en: JSON.parse(readSource('en')), pl: JSON.parse(readSource('pl')) };
const report = (name: string, faults: string[], more = '') => {
  console.log(`${name}: ${faults.length} faults${more}`);
  for (const fault of faults) console.log(`  ${fault}`);
  if (faults.length) process.exitCode = 1;
};

for (const language of command === 'put' ? [code] : languages) {
  const source = readSource(language);
  const open = Object.values(JSON.parse(source) as Texts).filter((text) => !isWritten(text)).length;
  report(language, validate(language, source, references), `, ${open} texts not written`);
}
if (command !== 'put') {
  const english: Texts = JSON.parse(readMore('en'));
  for (const language of moreLanguages)
    report(`more/${language}`, validateMore(language, readMore(language), english));
}
