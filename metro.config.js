const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Settings and the gallery's switch are written into the modules, so a change of them makes earlier results useless.
const written = Object.entries(process.env).filter(([name]) =>
  /^(ORLEM_SETTING_|EXPO_PUBLIC_)/.test(name),
);
config.cacheVersion = JSON.stringify(written.sort());

config.transformer.asyncRequireModulePath = require.resolve('./tools/web/asyncRequire.js');

// In a browser, `Animated` brings along moving forms of all lists, and the first screen would wait for them.
const movingList = /^\.\/components\/Animated(Flat|Section)List$/;
config.resolver.resolveRequest = (context, name, platform) =>
  platform === 'web' && movingList.test(name)
    ? { type: 'empty' }
    : context.resolveRequest(context, name, platform);

module.exports = config;
