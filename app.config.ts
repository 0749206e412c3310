import type { ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  CodeGenerator,
  withAndroidManifest,
  withMainActivity,
} from 'expo/config-plugins';
import reasons from './src/platform/permissions/reasons.json';

const prefix = 'ORLEM_SETTING_';

/** Variables with this prefix, from the environment or a file `.env`, replace the defaults of `src/core/defaultSettings.ts`. */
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

/** The app opens what members share at this address. Its host has to name the app in files of its own. */
const shared = settings.APP_LINK_URL?.startsWith('https:') && new URL(settings.APP_LINK_URL);

const config: ExpoConfig = {
  name: 'Orlem',
  slug: 'orlem',
  version: '1.0.0',
  scheme: 'orlem',
  orientation: 'portrait',
  userInterfaceStyle: 'dark',
  backgroundColor: ground,
  icon: drawn('icon'),
  // Whatever the script, the app speaks one Chinese.
  locales: {
    en: { ios: reasons.en },
    ko: { ios: reasons.ko },
    'zh-Hant': { ios: reasons.zh },
    'zh-Hans': { ios: reasons.zh },
  },
  ios: {
    bundleIdentifier: 'app.orlem',
    supportsTablet: false,
    usesAppleSignIn: true,
    associatedDomains: shared ? [`applinks:${shared.host}`] : undefined,
    // Calls and live rooms go on while the phone is locked, and calls ring there.
    infoPlist: {
      ...reasons.en,
      UIBackgroundModes: ['audio', 'voip'],
      LSApplicationQueriesSchemes: ['instagram-stories'],
    },
  },
  android: {
    package: 'app.orlem',
    // Without any key the app would end where it shows a map.
    config: { googleMaps: { apiKey: settings.GOOGLE_MAPS_KEY ?? 'local' } },
    // Notifications reach only builds that know the push service's project.
    googleServicesFile: settings.GOOGLE_SERVICES_FILE,
    intentFilters: shared
      ? [
          {
            action: 'VIEW',
            autoVerify: true,
            category: ['BROWSABLE', 'DEFAULT'],
            data: { scheme: 'https', host: shared.host, pathPrefix: shared.pathname },
          },
        ]
      : undefined,
    // Calls reach wireless headsets, and go on when the phone sleeps or changes its network.
    permissions: [
      'android.permission.BLUETOOTH',
      'android.permission.BLUETOOTH_CONNECT',
      'android.permission.CHANGE_NETWORK_STATE',
      'android.permission.WAKE_LOCK',
    ],
    // Only development draws over other apps.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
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
    [
      'react-native-fbsdk-next',
      {
        // Its kit would end an iPhone's app without any.
        appID: settings.FACEBOOK_APP_ID ?? '0',
        clientToken: settings.FACEBOOK_CLIENT_TOKEN ?? 'local',
        displayName: 'Orlem',
      },
    ],
    // Tells the app's opened links to where members come from.
    'react-native-appsflyer',
    // The iPhone's own call screen shows it on the button that leads to the app.
    ['expo-asset', { assets: [drawn('notification')] }],
    ['expo-font', { fonts: ['./public/drawn/orlem_icon.ttf'] }],
    ['expo-splash-screen', { image: drawn('splash'), imageWidth: 125, backgroundColor: ground }],
    [
      'expo-notifications',
      {
        icon: drawn('notification'),
        color: '#F0476C',
        defaultChannel: 'default',
        sounds: ['./assets/drawn/sounds/incoming_call.wav'],
      },
    ],
    ['expo-localization', { supportsRTL: true }],
    // Its own service would only serve players on the locked screen.
    ['expo-audio', { enableBackgroundPlayback: false }],
    'expo-image-picker',
    // It only writes.
    ['expo-media-library', { granularPermissions: [] }],
    [
      'expo-location',
      {
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        motionUsagePermission: false,
      },
    ],
    // A backup leaves out what only this phone's key can read.
    ['expo-secure-store', { faceIDPermission: false }],
    'expo-tracking-transparency',
    [
      'expo-build-properties',
      {
        android: {
          manifestQueries: { package: ['com.instagram.android'] },
          // The local backend has no certificate.
          usesCleartextTraffic: !settings.API_DOMAIN?.startsWith('https:'),
        },
      },
    ],
    [
      'react-native-google-mobile-ads',
      {
        // The network's own sample accounts: without any, the app would end at its start.
        androidAppId: settings.AD_APP_ID_ANDROID ?? 'ca-app-pub-3940256099942544~3347511713',
        iosAppId: settings.AD_APP_ID_IOS ?? 'ca-app-pub-3940256099942544~1458002511',
        // Members are asked first.
        delayAppMeasurementInit: true,
      },
    ],
  ],
  extra: { settings },
};

/** What members may change of an Android phone while they talk. Otherwise it would open the app anew, and end the call. */
const changes = ['fontScale', 'fontWeightAdjustment', 'density', 'navigation'];

const withManifest = withAndroidManifest(config, (android) => {
  const { getMainActivityOrThrow, getMainApplicationOrThrow } = AndroidConfig.Manifest;
  const { $: application } = getMainApplicationOrThrow(android.modResults);
  // The library that tells where members come from has rules for backups, too. Of two, the build would take none.
  application['tools:replace'] = 'android:fullBackupContent,android:dataExtractionRules';
  const { $: activity } = getMainActivityOrThrow(android.modResults);
  const known = activity['android:configChanges']?.split('|') ?? [];
  activity['android:configChanges'] = [...new Set([...known, ...changes])].join('|');
  return android;
});

/**
 * What Android does with the link or notification that the member has pressed. It hands over an old one again with each
 * window that it restores, such as after it has ended the app, and a new one only afterwards, when nobody listens yet.
 */
const presses = [
  {
    tag: 'intent',
    anchor: /^import android.os.Bundle/,
    offset: 0,
    newSrc: 'import android.content.Intent',
  },
  {
    tag: 'forget-old-press',
    anchor: /super\.onCreate\(/,
    offset: 0,
    newSrc: `    val isFromHistory = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) intent = Intent()`,
  },
  {
    tag: 'keep-new-press',
    anchor: /^class MainActivity/,
    offset: 1,
    newSrc: `  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }`,
  },
];

export default withMainActivity(withManifest, (android) => {
  for (const press of presses) {
    const src = android.modResults.contents;
    android.modResults.contents = CodeGenerator.mergeContents({
      ...press,
      src,
      comment: '//',
    }).contents;
  }
  return android;
});
