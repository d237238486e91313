/**
 * Bundles the empty app from its own folder, with packages taken from the node_modules two folders
 * up.
 */
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const root = path.join(__dirname, '..', '..');
const config = getDefaultConfig(__dirname);
config.watchFolders = [path.join(root, 'node_modules')];
config.resolver.nodeModulesPaths = [path.join(root, 'node_modules')];
config.transformer.minifierConfig.output.ascii_only = false;
module.exports = config;
