import type { ExpoConfig } from 'expo/config';

const prefix = 'ORLEM_SETTING_';

/** Variables with this prefix, from the environment or a file `.env`, replace the defaults of `src/core/settings.ts`. */
const settings = Object.fromEntries(
  Object.entries(process.env)
    .filter(([name]) => name.startsWith(prefix))
    .map(([name, value]) => [name.slice(prefix.length), value]),
);

const config: ExpoConfig = {
  name: 'Orlem',
  slug: 'orlem',
  version: '1.0.0',
  scheme: 'orlem',
  orientation: 'portrait',
  userInterfaceStyle: 'dark',
  backgroundColor: '#0A0A0C',
  ios: { bundleIdentifier: 'app.orlem', supportsTablet: false },
  android: { package: 'app.orlem' },
  web: { bundler: 'metro', output: 'single' },
  extra: { settings },
};

export default config;
