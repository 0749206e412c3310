/**
 * Everything that differs between deployments: addresses, account ids, client keys.
 * These defaults lead to the local backend, which reads them too: they tell it where its routes are expected.
 */
export const defaultSettings = (local: string) => ({
  API_DOMAIN: local,
  SOCKET_DOMAIN: local,
  SOCKET_DOMAIN_NEW: local,
  /** Carries the voices of calls and live rooms, and the messages there. `platform/settings` reads it. */
  VOICE_DOMAIN: local,
  /** The service here knows idempotency keys: it does once what comes twice, so that a write may be repeated. */
  IDEMPOTENT_DOMAIN: local,
  WEB_FORUM_DOMAIN: local,
  GO_API_DOMAIN: `${local}/`,
  APP_LINK_URL: `${local}/applinks/`,
  EVENT_PAGE_DOMAIN: local,
  /**
   * The origins, with a blank between them, whose pages learn who the member is and may tell the app what to do: the
   * service's own, and nobody else's.
   */
  EVENT_PAGE_ORIGINS: local,
  /** Where members' uploads stand. On whichever origin that is, none of them is a page of the service. */
  UPLOADS_URL: `${local}/files/`,
  /**
   * The origins, with a blank between them, where the service keeps pictures. In live rooms members' devices name
   * pictures to each other, and none of another origin is loaded.
   */
  PICTURE_ORIGINS: local,
  EVENT_SCHEDULE_URL: `${local}/Web/event/schedule/index.html`,
  /** The realtime databases: the members' own by default, the configuration's copy, and the live rooms'. */
  FIREBASE_DATABASE_URL: `${local}/?ns=member`,
  CONFIG_DATABASE_URL: `${local}/?ns=configuration`,
  LIVE_DATABASE_URL: `${local}/?ns=live`,
  /** Where devices sign in to these databases. Empty: at the Firebase project itself. */
  FIREBASE_AUTH_URL: local,
  FIREBASE_AUTH_DOMAIN: 'localhost',
  FIREBASE_STORAGE_BUCKET: 'localhost',
  FIREBASE_API_KEY: 'local',
  IOS_APP_URL: `${local}/store/ios`,
  ANDROID_APP_URL: 'market://details?id=app.orlem',
  /** Where the LINE app takes what members share. */
  LINE_URL: 'https://line.me',
  /** What members pass on to invite others to the match tab. */
  MATCH_SHARE_URL: local,
  /** Hosts and parts of addresses, with blanks between them, that lead from a web page into other apps. */
  OUTSIDE_LINKS: '_open_app&redirect apps.apple.com onelink.me app.link',
  /** The event page where pearls are played for. */
  PEARL_GACHA_URL: `${local}/event/pearl-gacha`,
  FANPAGE_URL: `${local}/fanpage`,
  /** Where others find out which cat they are. */
  CAT_TEST_URL: `${local}/event/catTest`,
  /** The pages of the partner of the song game in `divination/`. */
  TARVEL_PARTY_URL: `${local}/event/party`,
  TARVEL_GIFT_URL: `${local}/event/countdown`,
  WEBSITE_URL: local,
  SUPPORT_EMAIL: 'support@orlem.example',
  /** How the sign-in providers know the app. In a browser the pages at the address play them. */
  GOOGLE_IOS_CLIENT_ID: '',
  GOOGLE_WEB_CLIENT_ID: '',
  LINE_CHANNEL_ID: '',
  /** By it Facebook says that a member is real, and Instagram takes stories. Phones without it do without both. */
  FACEBOOK_APP_ID: '',
  CONSENT_PAGES_URL: `${local}/signin`,
  /** The page that verifies a phone number, for members whose record names no other. */
  PHONE_VERIFICATION_URL: `${local}/phone-verification`,
  /** The form in which members prove who they are. */
  IDENTITY_FORM_URL: `${local}/identity-verification`,
  /** The form in which members ask for more than they were verified for. */
  UPGRADE_FORM_URL: `${local}/upgrade-verification`,
  /** What members agree to; in Taiwan other versions hold. */
  TERMS_URL: `${local}/terms/terms`,
  TERMS_URL_TW: `${local}/terms/terms_tw`,
  PRIVACY_URL: `${local}/terms/privacy`,
  PRIVACY_URL_TW: `${local}/terms/privacy_tw`,
  /** Two names, with a blank between them, under which the addresses of one university stand. */
  SCHOOL_DOMAIN_ALIASES: '',
  /** The Android edition that sells nothing any more: its package leads to the current one. */
  OLD_ANDROID_PACKAGE: '',
  /** Products that have a part of their own in the paywalls, by their ids in the stores. */
  WEEKLY_AURIX_PRODUCT: 'app.orlem.aurix.week.1',
  PROMOTED_PREMIUM_PRODUCT: 'app.orlem.vip.month.3',
  PROMOTED_PREMIUM_PRODUCT_WEEKLY: 'app.orlem.vip.month.1',
  PRESELECTED_AURIX_PRODUCT: 'app.orlem.aurix.month.3',
  PRESELECTED_AURIX_PRODUCT_WEEKLY: 'app.orlem.aurix.month.1',
  /** The plans after whose first purchase cans are given away, with blanks between them. */
  FIRST_PURCHASE_PRODUCTS: [1, 3, 6]
    .flatMap((months) => [`app.orlem.vip.month.${months}`, `app.orlem.aurix.month.${months}`])
    .join(' '),
  /** A trial of the yearly plan: the number of its free days follows. */
  PLUS_TRIAL_PREFIX: 'app.orlem.vip.plus.trial.',
  GA_ID: 'UA-0000000-0',
  APPSFLYER_DEV_KEY: '',
  APP_STORE_ID: 'id0000000000',
  CONVERSION_ID: '',
  CONVERSION_LABEL_REGISTER: '',
  CONVERSION_LABEL_PURCHASE: '',
  CONVERSION_LABEL_FREE_TRIAL: '',
  AD_UNIT_CALL_END_IOS: 'ca-app-pub-0000000000000000/1',
  AD_UNIT_CALL_END_ANDROID: 'ca-app-pub-0000000000000000/2',
  AD_UNIT_MATCH_END_IOS: 'ca-app-pub-0000000000000000/3',
  AD_UNIT_MATCH_END_ANDROID: 'ca-app-pub-0000000000000000/4',
  AD_UNIT_WAITING_END_IOS: 'ca-app-pub-0000000000000000/5',
  AD_UNIT_WAITING_END_ANDROID: 'ca-app-pub-0000000000000000/6',
  AD_UNIT_CALLING_IOS: 'ca-app-pub-0000000000000000/7',
  AD_UNIT_CALLING_ANDROID: 'ca-app-pub-0000000000000000/8',
  AD_UNIT_MATCH_IOS: 'ca-app-pub-0000000000000000/9',
  AD_UNIT_MATCH_ANDROID: 'ca-app-pub-0000000000000000/10',
  AD_UNIT_FORUM_LIST: 'ca-app-pub-0000000000000000/11',
  AD_UNIT_FORUM_COMMENT: 'ca-app-pub-0000000000000000/12',
  AD_UNIT_REWARDS_IOS: 'ca-app-pub-0000000000000000/13',
  AD_UNIT_REWARDS_ANDROID: 'ca-app-pub-0000000000000000/14',
  AD_UNIT_FREE_CANS_IOS: 'ca-app-pub-0000000000000000/15',
  AD_UNIT_FREE_CANS_ANDROID: 'ca-app-pub-0000000000000000/16',

  CONFIG_INFO_URL: `${local}/config_info.json`,
  /** The A/B flags. */
  REMOTE_FLAGS_URL: `${local}/remote_flags.json`,
  CONFIG_FILES_URL: local,
  BUNDLE_UPDATE_URL: local,
  /** The Ed25519 key, in hexadecimal, that signs script bundles. Without one no update is ever installed. */
  BUNDLE_PUBLIC_KEY: '',
  /** Whom the app dials to open a live room of the member's own. */
  LIVE_PROFESSION_ID: '6232322',
  /** Hosts whose streams never end by themselves: ids with blanks between them. */
  STREAM_TIMEOUT_WHITE_LIST: '',
  /** Before the paths under which live rooms are shared outside of the app. */
  SHORT_LINK_URL: local,
  /** Where hosts send their guests to top up; only links that lead there carry a token. */
  WEB_STORE_URL: `${local}/store`,
  /** Where the pictures of gifts and badges stand. */
  GIFT_ASSET_URL: local,
  /** The picture of cans given to a whole live room. */
  RED_ENVELOPE_PICTURE_URL: `${local}/pictures/emoji/red-envelope.webp`,
  DEFAULT_ROOM_BACKGROUND_URL: `${local}/live/background.png`,

  PRESENCE_API_URL: local,
  /** Pictures of the streets around a place, and the key that their service asks for. */
  STREET_MAP_URL: `${local}/maps/api/staticmap`,
  STREET_MAP_KEY: 'local',
  /** Names places for browsers, and for phones that don't know the names themselves. */
  PLACE_NAMES_URL: `${local}/place_names`,
  GEO_IP_URL: `${local}/v1`,
  LIST_SERVICE_URL: local,
  EVENT_CONSOLE_URL: local,
  CLOUD_FUNCTIONS_URL: local,
  EVENT_TRACKING_URL: `${local}/prod`,
  EVENT_TRACKING_V2_URL: `${local}/v2/prod`,
  /** The app's project at the service that collects events of calls. */
  EVENT_COLLECTION_URL: `${local}/3.0/projects/orlem`,
  MATCH_TOPICS_URL: `${local}/match_topics/topics-v1.json`,
  ADMIN_CONFIG_URL: `${local}/app_config.json`,
  PUSH_HISTORY_URL: local,
  ERROR_REPORT_URL: `${local}/error_report`,
  IMAGE_MODERATION_URL: `${local}/prod/image-moderation`,
  IMAGE_MODERATION_INFO_URL: `${local}/prod/image-moderation/info`,
  KIVO_API_URL: local,
  /** Where the pictures of that product's streams stand. */
  KIVO_PICTURE_URL: `${local}/`,
  /** The lives of Wave, and the pages on which they are heard. */
  WAVE_API_URL: local,
  WAVE_PAGE_URL: local,
  VARDO_AUTH_URL: local,
  VARDO_SERVICE_ID: '',
  VARDO_APP_ID_IOS: '',
  VARDO_APP_ID_ANDROID: '',

  /**
   * Secrets of the phone builds. Anyone can read what a browser is given, so a browser build leaves
   * them as they are: the backend that serves the page adds the tokens and forwards the purchase notices.
   */
  PURCHASE_WEBHOOK_URL: `${local}/purchase_webhook`,
  LOGIN_KEY_WORD: 'orlem',
  INTERESTS_API_KEY: '',
  HOURLY_RANKING_TOKEN: '',
  STREAMING_USERS_TOKEN: '',
  TRACKER_TOKEN: '',
  EVENT_COLLECTION_KEY: '',
});

export type Settings = Readonly<ReturnType<typeof defaultSettings>>;
