// Exports the app for browsers: node scripts/exportWeb.mjs [folder]
import { execFileSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { brotliCompressSync, constants } from 'node:zlib';

const folder = process.argv[2] ?? 'dist';
const expo = ['node_modules/expo/bin/cli', 'export', '-p', 'web', '--output-dir', folder];
execFileSync('node', expo, { stdio: 'inherit', env: { ...process.env, CI: '1' } });

/** How the names of the scripts begin that a user can need before the login. */
const BEFORE_LOGIN = 'Introduce|NonMember|Errors|HelpMenu|drawings';

splitShared();
compress();

/**
 * Metro puts what two or more screens share into one file that the page loads at the start, so every new
 * feature would make the start slower. Here it becomes two: what the screens before the login share, and the
 * rest. Each is fetched with the first screen that needs it.
 */
function splitShared() {
  const scripts = '_expo/static/js/web';
  const files = readdirSync(join(folder, scripts)).filter((name) => name.endsWith('.js'));
  const shared = files.find((name) => name.startsWith('__common-'));
  if (!shared) return;

  const modulesOf = (name) =>
    readFileSync(join(folder, scripts, name), 'utf8')
      .split(/\n(?=__d\()/)
      .map((code) => ({ code, parts: /,(\d+),(\[[\d,]*\]|\{"0":.*\})\);?\s*$/.exec(code) }))
      .filter(({ parts }) => parts)
      .map(({ code, parts: [, id, needs] }) => ({ code, id, needs: needs.match(/\d+(?=[,\]}])/g) ?? [] }));

  const modules = new Map(modulesOf(shared).map((module) => [module.id, module]));
  const isBeforeLogin = (name) => new RegExp(`^(${BEFORE_LOGIN})`).test(name);
  const early = new Set();
  const take = ({ needs }) => {
    for (const id of needs) {
      if (!modules.has(id) || early.has(id)) continue;
      early.add(id);
      take(modules.get(id));
    }
  };
  files.filter(isBeforeLogin).flatMap(modulesOf).forEach(take);

  const write = (label, lines) => {
    const code = lines.map((module) => module.code).join('\n');
    const name = `${label}-${createHash('md5').update(code).digest('hex')}.js`;
    writeFileSync(join(folder, scripts, name), code);
    return `/${scripts}/${name}`;
  };
  const all = [...modules.values()];
  const login = write(
    '__login',
    all.filter(({ id }) => early.has(id)),
  );
  const member = write(
    '__member',
    all.filter(({ id }) => !early.has(id)),
  );
  rmSync(join(folder, scripts, shared));

  // A module that is shared and also loaded late has no address of its own: it comes with the shared parts.
  // What is written here follows from the file alone, so its name still tells its content.
  for (const name of readdirSync(join(folder, scripts))) {
    const file = join(folder, scripts, name);
    const code = readFileSync(file, 'utf8');
    const changed = code.replace(/\{("0":[\d,:"]*),"paths":\{([^}]*)\}\}/g, (_all, ids, paths) => {
      const known = paths ? [paths] : [];
      const others = (ids.match(/\d+(?=,|$)/g) ?? []).filter((id) => !paths.includes(`"${id}":`));
      return `{${ids},"paths":{${[...known, ...others.map((id) => `"${id}":"shared"`)].join()}}}`;
    });
    if (changed !== code) writeFileSync(file, changed);
  }

  const page = join(folder, 'index.html');
  const tag = new RegExp(`<script src="[^"]*${basename(shared)}"[^>]*></script>`);
  writeFileSync(
    page,
    readFileSync(page, 'utf8').replace(tag, () => loader(login, member)),
  );
}

/** Runs before the app: has the shared parts loaded ahead of the first screen that needs them. */
function loader(login, member) {
  return `<script>
(() => {
  let load;
  const loaded = {};
  const once = (path) => (loaded[path] ??= load(path).catch((error) => { delete loaded[path]; throw error; }));
  const partsFor = (path) =>
    /\\/([a-z]{2,4}|otherLanguages)-\\w{32}\\.js/.test(path) ? [] // texts
    : /\\/(${BEFORE_LOGIN})\\w*-/.test(path) ? ['${login}']
    : ['${login}', '${member}'];
  Object.defineProperty(globalThis, '__loadBundleAsync', {
    configurable: true,
    set: (value) => (load = value),
    get: () => load && ((path) => Promise.all(partsFor(path).map(once)).then(() => path !== 'shared' && load(path))),
  });
})();
</script>`;
}

/** Servers that can send compressed files find them ready. */
function compress() {
  // The last few percent take seconds, which builds for tests can save.
  const params = { [constants.BROTLI_PARAM_QUALITY]: process.env.EXPO_PUBLIC_KIT === '1' ? 3 : 11 };
  for (const entry of readdirSync(folder, { recursive: true, withFileTypes: true })) {
    if (!/\.(js|css|html|ttf|svg|json)$/.test(entry.name)) continue;
    const file = join(entry.parentPath ?? entry.path, entry.name);
    writeFileSync(`${file}.br`, brotliCompressSync(readFileSync(file), { params }));
  }
}
