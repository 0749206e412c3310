import type { ExpoConfig } from 'expo/config';

const prefix = 'ORLEM_SETTING_';

/** Variables with this prefix, from the environment or a file `.env`, replace the defaults of `src/core/settings.ts`. */
const settings = Object.fromEntries(
  Object.entries(process.env)
    .filter(([name]) => name.startsWith(prefix))
    .map(([name, value]) => [name.slice(prefix.length), value]),
);

const ground = '#0A0A0C';
const drawn = (icon: string) => `./assets/drawn/${icon}.png`;

/** The phone returns from the provider's app by an address that the provider derives from this id. */
const googleReturn = (clientId = 'local.apps.googleusercontent.com') =>
  clientId.split('.').reverse().join('.');

const config: ExpoConfig = {
  name: 'Orlem',
  slug: 'orlem',
  version: '1.0.0',
  scheme: 'orlem',
  orientation: 'portrait',
  userInterfaceStyle: 'dark',
  backgroundColor: ground,
  icon: drawn('icon'),
  ios: { bundleIdentifier: 'app.orlem', supportsTablet: false, usesAppleSignIn: true },
  android: {
    package: 'app.orlem',
    // Without any key the app would end where it shows a map.
    config: { googleMaps: { apiKey: settings.GOOGLE_MAPS_KEY ?? 'local' } },
    // Notifications reach only builds that know the push service's project.
    googleServicesFile: settings.GOOGLE_SERVICES_FILE,
    // Calls reach wireless headsets, and go on when the phone changes its network.
    permissions: [
      'android.permission.BLUETOOTH',
      'android.permission.BLUETOOTH_CONNECT',
      'android.permission.CHANGE_NETWORK_STATE',
    ],
    adaptiveIcon: {
      foregroundImage: drawn('adaptiveForeground'),
      backgroundImage: drawn('adaptiveBackground'),
      monochromeImage: drawn('monochrome'),
    },
  },
  web: { bundler: 'metro', output: 'single', favicon: drawn('favicon') },
  plugins: [
    'expo-apple-authentication',
    [
      '@react-native-google-signin/google-signin',
      { iosUrlScheme: googleReturn(settings.GOOGLE_IOS_CLIENT_ID) },
    ],
    [
      '@react-native-seoul/kakao-login',
      // Its own default would take the whole app back to a compiler of years ago.
      { kakaoAppKey: settings.KAKAO_APP_KEY ?? 'local', kotlinVersion: '2.1.20' },
    ],
    '@xmartlabs/react-native-line',
    // Tells the app's opened links to where members come from.
    'react-native-appsflyer',
    ['expo-font', { fonts: ['./public/drawn/orlem_icon.ttf'] }],
    ['expo-splash-screen', { image: drawn('splash'), imageWidth: 125, backgroundColor: ground }],
    ['expo-notifications', { icon: drawn('notification'), color: '#F0476C' }],
    ['expo-localization', { supportsRTL: true }],
    ['expo-audio', { microphonePermission: 'Orlem lets others hear you in calls and live rooms.' }],
    [
      'expo-image-picker',
      {
        cameraPermission: 'Orlem takes your pictures and shows you in video calls.',
        photosPermission: 'Orlem shows the pictures that you choose to others.',
      },
    ],
    [
      'expo-media-library',
      {
        photosPermission: 'Orlem shows the pictures that you choose to others.',
        savePhotosPermission: 'Orlem keeps the pictures that you save among your own.',
        // It only writes.
        granularPermissions: [],
      },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: 'Orlem finds people near you.',
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        motionUsagePermission: false,
      },
    ],
    [
      'expo-tracking-transparency',
      { userTrackingPermission: 'Orlem learns which ads bring people here.' },
    ],
    [
      'react-native-google-mobile-ads',
      {
        // The network's own sample accounts: without any, the app would end at its start.
        androidAppId: settings.AD_APP_ID_ANDROID ?? 'ca-app-pub-3940256099942544~3347511713',
        iosAppId: settings.AD_APP_ID_IOS ?? 'ca-app-pub-3940256099942544~1458002511',
      },
    ],
  ],
  extra: { settings },
};

export default config;
