// Exports the app for browsers: node scripts/exportWeb.mjs [folder]
import { execFileSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants } from 'node:zlib';
import { loadScripts } from './loadScripts.mjs';

const folder = process.argv[2] ?? 'dist';
const expo = ['node_modules/expo/bin/cli', 'export', '-p', 'web', '--output-dir', folder];
execFileSync('node', expo, { stdio: 'inherit', env: { ...process.env, CI: '1' } });

const SCRIPTS = '/_expo/static/js/web/';
/** How the names of the scripts begin that a user can need before the login. */
const BEFORE_LOGIN = 'NonMember|Errors|HelpMenu|drawings';
/** Those that every start needs. */
const FIRST_SCREENS = 'NonMemberRegionScreen|NonMemberPhoneScreen|ErrorsScreen';
const isForTests = process.env.EXPO_PUBLIC_KIT === '1';
/**
 * Has browsers compile a whole script beside the page while it arrives, not each function at its first call.
 * That is more work on a spare core, of which tests have none.
 */
const COMPILE_AHEAD = isForTests ? '' : '//# allFunctionsCalledOnLoad\n';

const pathOf = (name) => join(folder, SCRIPTS, name);
const named = (start) =>
  readdirSync(pathOf('')).filter((name) => new RegExp(`^(${start}).*\\.js$`).test(name));
const read = (name) => readFileSync(pathOf(name), 'utf8');
const hashOf = (code) => createHash('md5').update(code).digest('hex');

/** The script's code, which gets another home. */
function takeOut(name) {
  const code = read(name);
  rmSync(pathOf(name));
  return code;
}

const modulesOf = (script) =>
  script
    .split(/\n(?=__d\()/)
    .map((code) => ({ code, parts: /,(\d+),(\[[\d,]*\]|\{"0":.*\})\);?\s*$/.exec(code) }))
    .filter(({ parts }) => parts)
    .map(({ code, parts: [, id, needs] }) => ({ code, id, needs: needs.match(/\d+(?=[,\]}])/g) ?? [] }));

const texts = joinTexts();
const shared = splitShared();
for (const name of named('')) {
  if (!name.endsWith(texts.textsEnd))
    writeFileSync(pathOf(name), COMPILE_AHEAD + withAllAddresses(read(name)));
}
writePage({ folder: SCRIPTS, beforeLogin: BEFORE_LOGIN, firstScreens: FIRST_SCREENS, ...shared, ...texts });
await compress();

/** One file a language, all with the same ending: so the page knows the address of any without a table. */
function joinTexts() {
  const languages = readdirSync('src/i18n/dictionaries').flatMap(
    (name) => /^[a-z]{2,4}(?=\.json)/.exec(name) ?? [],
  );
  const scripts = languages.map((language) => named(`${language}-`).map(takeOut).join('\n'));
  const textsEnd = `-${hashOf(scripts.join())}.js`;
  for (const [at, language] of languages.entries()) writeFileSync(pathOf(language + textsEnd), scripts[at]);
  return { languages, textsEnd, otherLanguages: named('otherLanguages-')[0] };
}

/**
 * Metro puts what two or more screens share into one file that the page loads at the start, so every new
 * feature would make the start slower. Here it becomes two: the first screens with what all before the login
 * share, and the rest, which is fetched with the first screen that needs it.
 */
function splitShared() {
  const modules = new Map(modulesOf(takeOut(named('__common-')[0])).map((module) => [module.id, module]));
  const early = new Set();
  const take = ({ needs }) => {
    for (const id of needs) {
      if (!modules.has(id) || early.has(id)) continue;
      early.add(id);
      take(modules.get(id));
    }
  };
  named(BEFORE_LOGIN).map(read).flatMap(modulesOf).forEach(take);

  const write = (label, parts) => {
    const name = `${label}-${hashOf(parts.join())}.js`;
    writeFileSync(pathOf(name), parts.join('\n'));
    return name;
  };
  const codeOf = (isEarly) =>
    [...modules.values()].filter(({ id }) => early.has(id) === isEarly).map(({ code }) => code);
  return {
    login: write('__login', [...codeOf(true), ...named(FIRST_SCREENS).map(takeOut)]),
    member: write('__member', codeOf(false)),
  };
}

/**
 * A module that is shared and also loaded late has no address of its own: it comes with the shared parts.
 * What is written here follows from the script alone, so its name still tells its content.
 */
function withAllAddresses(code) {
  return code.replace(/\{("0":[\d,:"]*),"paths":\{([^}]*)\}\}/g, (_all, ids, paths) => {
    const known = paths ? [paths] : [];
    const others = (ids.match(/\d+(?=,|$)/g) ?? []).filter((id) => !paths.includes(`"${id}":`));
    return `{${ids},"paths":{${[...known, ...others.map((id) => `"${id}":"shared"`)].join()}}}`;
  });
}

/** Metro's small runtime stands in the page itself, so that other scripts can run before the app's is there. */
function writePage(names) {
  const page = join(folder, 'index.html');
  const tagOf = (start) => new RegExp(`<script src="${SCRIPTS}${start}[^>]*></script>`);
  const runtime = takeOut(named('__expo-metro-runtime-')[0]);
  const loader = `(${loadScripts})(${JSON.stringify(names)})`.replace(/^\s*(\/[/*].*\n)?/gm, '');
  writeFileSync(
    page,
    readFileSync(page, 'utf8')
      .replace(tagOf('__expo-metro-runtime-'), '')
      .replace(tagOf('__common-'), () => `<script>${runtime};\n${loader}</script>`),
  );
}

/** Servers that can send compressed files find them ready. */
async function compress() {
  // The last few percent take seconds, which builds for tests can save.
  const params = { [constants.BROTLI_PARAM_QUALITY]: isForTests ? 3 : 11 };
  const files = readdirSync(folder, { recursive: true }).filter((name) =>
    /\.(js|css|html|svg|json)$/.test(name),
  );
  await Promise.all(
    files.map(async (name) => {
      const file = join(folder, name);
      await writeFile(`${file}.br`, await promisify(brotliCompress)(await readFile(file), { params }));
    }),
  );
}
