const fs = require('node:fs');
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Letters of other scripts stay letters: escaped, a dictionary is more than twice as large.
config.transformer.minifierConfig.output.ascii_only = false;

// Browsers get lean views, texts and pressables, also within the library's own lists and animations.
const LEAN = /react-native-web[\\/]dist[\\/]exports[\\/](View|Text|Pressable)[\\/]index\.js$/;
config.resolver.resolveRequest = (context, name, platform) => {
  const found = context.resolveRequest(context, name, platform);
  const [, lean] = LEAN.exec(found.filePath) ?? [];
  return lean ? { ...found, filePath: path.join(__dirname, `src/platform/drawing/lean/${lean}.tsx`) } : found;
};

// The operator writes after each request, and the tests while they run; a file that Metro watches counts as code.
config.resolver.blockList = [config.resolver.blockList, /\b(operator[\\/]\.state|test-results)\b/].flat();

const isCodeFolder = (parent, name) =>
  !name.startsWith('.') && fs.statSync(path.join(parent, name), { throwIfNoEntry: false })?.isDirectory();

// The dev server answers for the operator too, so that phones and browsers need one address only.
config.server.enhanceMiddleware = (metro) => {
  const { getRequestListener } = require('@hono/node-server');
  const tsx = require('tsx/cjs/api');
  const folder = path.join(__dirname, 'operator') + path.sep;
  let answer;
  const forget = () => {
    for (const loaded of Object.keys(require.cache))
      if (loaded.startsWith(folder)) delete require.cache[loaded];
    answer = undefined;
  };
  // Folder by folder: a recursive watch loses files that an editor saves by replacing them.
  const watchers = new Map();
  const watch = (inner) => {
    watchers.get(inner)?.close();
    // persistent: false, or an export that also loads this file would not end.
    const watcher = fs.watch(inner, { persistent: false }, (_event, name) => {
      const isNewFolder = name && isCodeFolder(inner, name);
      if (isNewFolder) watch(path.join(inner, name));
      if (isNewFolder || !name || /\.tsx?$/.test(name)) forget();
    });
    watchers.set(inner, watcher);
    for (const name of fs.readdirSync(inner)) if (isCodeFolder(inner, name)) watch(path.join(inner, name));
  };
  watch(folder);
  return (req, res, next) => {
    if (!/^\/(operator|[\w-]+\/api)(\/|\?|$)/.test(req.url)) return metro(req, res, next);
    answer ??= getRequestListener(tsx.require('./operator/index.ts', __filename).operator.fetch, {
      overrideGlobalObjects: false,
    });
    return answer(req, res);
  };
};

// Builds with other settings, or of another copy, must not share what has been translated: the settings and the place
// of the documents' page stand in it.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify([__dirname, settings.sort()]);

module.exports = config;
