import { givenSettings, localOrigin } from '@/platform/settings';

const local = localOrigin();

/**
 * Everything that differs between deployments: addresses, account ids, client keys.
 * The defaults lead to the local backend; a build replaces one by the variable `ORLEM_` + name.
 */
const defaults = {
  API_DOMAIN: local,
  SOCKET_DOMAIN: local,
  SOCKET_DOMAIN_NEW: local,
  WEB_FORUM_DOMAIN: local,
  GO_API_DOMAIN: `${local}/`,
  APP_LINK_URL: `${local}/applinks/`,
  EVENT_PAGE_DOMAIN: local,
  EVENT_SCHEDULE_URL: `${local}/Web/event/schedule/index.html`,
  FIREBASE_DATABASE_URL: `${local}/`,
  FIREBASE_AUTH_DOMAIN: 'localhost',
  FIREBASE_STORAGE_BUCKET: 'localhost',
  FIREBASE_API_KEY: 'local',
  IOS_APP_URL: `${local}/store/ios`,
  ANDROID_APP_URL: 'market://details?id=app.orlem',
  FANPAGE_URL: `${local}/fanpage`,
  GA_ID: 'UA-0000000-0',
  CONVERSION_ID: '',
  CONVERSION_LABEL_REGISTER: '',
  CONVERSION_LABEL_PURCHASE: '',
  CONVERSION_LABEL_FREE_TRIAL: '',
};

export type SettingName = keyof typeof defaults;

export const settings: Readonly<Record<SettingName, string>> = { ...defaults, ...givenSettings };
