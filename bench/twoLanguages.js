// The app's own build without the other languages: the difference is what they weigh.
const config = require('../metro.config');

const others = /i18n[\\/](dictionaries|more)[\\/](?!pl\.|en\.)[a-z]{2,4}\.json$/;
config.resolver.blockList = [config.resolver.blockList ?? [], others].flat();

module.exports = config;
