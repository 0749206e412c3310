const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Settings and the gallery's switch are written into the modules, so a change of them makes earlier results useless.
const written = Object.entries(process.env).filter(([name]) =>
  /^(ORLEM_SETTING_|EXPO_PUBLIC_)/.test(name),
);
config.cacheVersion = JSON.stringify(written.sort());

config.transformer.asyncRequireModulePath = require.resolve('./tools/asyncRequire.js');

module.exports = config;
