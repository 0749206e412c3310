import type { ExpoConfig } from 'expo/config';

/** Every variable named ORLEM_… (from the environment or a file `.env`) is a setting of the app. */
const settings = Object.fromEntries(
  Object.entries(process.env)
    .filter(([name]) => name.startsWith('ORLEM_'))
    .map(([name, value]) => [name.slice('ORLEM_'.length), value]),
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
