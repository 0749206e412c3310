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

// What a browser does better by itself than by the libraries, under the libraries' names.
const own = new Map(
  [
    ['react-native-web/dist/exports/Image', 'image'],
    ['expo-linear-gradient', 'gradient'],
  ].map(([library, folder]) => [
    require.resolve(library),
    join(__dirname, 'src', 'platform', folder, 'index.web.tsx'),
  ]),
);

config.resolver.resolveRequest = (context, name, platform) => {
  if (platform !== 'web') return context.resolveRequest(context, name, platform);
  if (movingList.test(name)) return { type: 'empty' };
  const found = context.resolveRequest(context, name, platform);
  const filePath = own.get(found.filePath);
  return filePath && filePath !== context.originModulePath ? { ...found, filePath } : found;
};

module.exports = config;
