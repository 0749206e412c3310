const { join } = require('node:path');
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
const libraryImage = join('react-native-web', 'dist', 'exports', 'Image', 'index.js');
const ownImage = join(__dirname, 'src', 'platform', 'image', 'index.web.tsx');
config.resolver.resolveRequest = (context, name, platform) => {
  if (platform !== 'web') return context.resolveRequest(context, name, platform);
  if (movingList.test(name)) return { type: 'empty' };
  const found = context.resolveRequest(context, name, platform);
  return found.filePath?.endsWith(libraryImage) ? { ...found, filePath: ownImage } : found;
};

module.exports = config;
