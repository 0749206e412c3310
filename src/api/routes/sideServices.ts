import type { RankedMember } from '../replies';
import {
  aside,
  type Carry,
  get,
  type Held,
  type Id,
  type Json,
  keys,
  none,
  nothing,
  optional,
  orElse,
  params,
  post,
  raw,
  rows,
  sessionOnly,
  shaped,
  text,
  type Upload,
  unchecked,
  unread,
  upload,
} from '../route';
import { toQueryString } from '../toQueryString';

export interface Pharmacy {
  name?: string;
  address?: string;
  phone?: string;
  mask_adult?: number;
  mask_child?: number;
  /** Metres from the place that was asked about. */
  distance?: number;
  /** Of the figures. */
  updated?: string;
  note?: string;
  custom_note?: string;
}

export interface PharmacyFeature {
  geometry?: { coordinates: [lon: number, lat: number] };
  properties?: Pharmacy;
}

/** How long the launch and the profile forms wait for an answer that they can do without. */
const PATIENCE = 5;

/** Whoever holds the session token is the member, so it stays out of records that others may read. */
const allButToken: Carry = (own, { session: { token: _, ...session }, device }) => ({
  ...own,
  ...session,
  ...device,
});
const withToken: Carry = (own, { session: { token } }) => ({ token, ...own });
const language: Carry = (_, { session, device }) => ({
  country_code: session.country_code,
  locale: device.locale,
});

/** The partner knows the app by one id a platform; nothing names the member. */
const vardoForm: Carry = (_, { settings, device }) => {
  const os = device.device_system_name;
  return {
    serviceId: settings.VARDO_SERVICE_ID,
    appId: os === 'iOS' ? settings.VARDO_APP_ID_IOS : settings.VARDO_APP_ID_ANDROID,
    os,
    device: device.device_model,
  };
};

const moderated = (picture: string, fields: Json): Upload => ({ picture, fields });

const sessionBearer = ({ session }: Held) => ({ Authorization: `Bearer ${session.token}` });
const trackerBearer = ({ settings }: Held) => ({
  Authorization: `Bearer ${settings.TRACKER_TOKEN}`,
});

const presence = { host: 'PRESENCE_API_URL', carry: nothing, headers: sessionBearer } as const;
const lists = { host: 'LIST_SERVICE_URL', carry: language, limit: PATIENCE } as const;
const events = { host: 'EVENT_CONSOLE_URL', carry: nothing } as const;
const functions = { host: 'CLOUD_FUNCTIONS_URL', carry: nothing } as const;
const trackers = { ...functions, ...aside, headers: trackerBearer };

interface LanguageList {
  languages?: { lang_id: number; localized_name?: string; name?: string }[];
  default_lang_id?: number;
}

/** Newcomers choose among them, and get no further without a sound list. */
const readLanguages = (reply: LanguageList | null): LanguageList => ({
  languages: Array.isArray(reply?.languages) ? reply.languages.filter(Boolean) : undefined,
  default_lang_id: reply?.default_lang_id,
});

/** The smaller services beside the API. Each has an address of its own and takes no more than its row says. */
export const sideServices = {
  onlinePing: post('/v1/ping', none, unread, {
    ...presence,
    ...aside,
    body: () => '',
  }),
  /** When each member was last active, by id. Takes the ids joined by commas. */
  fetchUserStatus: get(
    '/v1/last_active',
    keys((ids: string) => ({ ids })),
    raw<Record<string, number | string>>(),
    presence,
  ),

  fetchCountryCode: get('', none, orElse(raw<string | undefined>('country'), undefined), {
    host: 'GEO_IP_URL',
    carry: nothing,
    limit: PATIENCE,
  }),

  fetchLanguagesV2: get('/lang_list', none, unchecked(shaped(readLanguages)), lists),
  fetchInterestsV2: get(
    '/interests',
    none,
    orElse(
      shaped((reply: { interests?: string[] }) => reply.interests ?? []),
      [],
    ),
    { ...lists, headers: ({ settings }) => ({ 'X-API-KEY': settings.INTERESTS_API_KEY }) },
  ),
  registerFCM: post(
    '/push_reg/',
    params<{ token: string; platform: string; is_sandbox: boolean }>(),
    unread,
    { ...aside, host: 'LIST_SERVICE_URL', carry: nothing, headers: sessionBearer },
  ),

  fetchEventCatnipRankings: get(
    '/rankings/{event}.json',
    keys((_: { event: string }) => ({})),
    raw<{ users?: RankedMember[] }>(),
    events,
  ),
  fetchRadioCampaign: get(
    '/api/events',
    keys(({ regionId }: { regionId?: Id }) => ({
      available_type: 'stream',
      region_id: regionId,
    })),
    rows<RadioCampaign>(),
    { ...events, carry: withToken },
  ),
  fetchVoteTickets: get(
    '/api/voting/tickets',
    keys(({ event }: { event: string }) => ({ vote_topic: event })),
    raw<{ remaining_tickets?: number }>(),
    { ...events, carry: withToken },
  ),
  /** The tickets for each option, by the option's key. */
  voteTickets: post(
    '/api/voting/vote',
    params<{ vote_topic: string; vote_for: Record<string, number> }>(),
    raw(),
    { ...events, carry: sessionOnly },
  ),

  /** Of the present hour, or of the one that lies `hourShift` hours back. */
  fetchLiveStreamHourRanking: get(
    '/HourlyRanking',
    keys(({ regionId, hourShift }: { regionId?: Id; hourShift?: number }) => ({
      region_id: regionId,
      hour_shift: hourShift || 0,
    })),
    orElse(unchecked(shaped((reply: HourRanking | null) => reply || {})), {}),
    {
      ...functions,
      carry: (own, { settings }) => ({ ...own, api_token: settings.HOURLY_RANKING_TOKEN }),
    },
  ),
  fetchStreamerEventCatnip: get(
    '/FetchStreamerEventCatnip',
    params<{ event: string; user_id: Id }>(),
    raw<{ users?: { catnip?: number }[]; ranking_type?: string }>(),
    functions,
  ),
  /** The ids of the members who are on air. */
  fetchStreamingUser: post('/FetchStreamingUsers', optional<Json>(), rows<number>(), {
    ...functions,
    carry: sessionOnly,
    query: ({ settings }) => ({ token: settings.STREAMING_USERS_TOKEN }),
  }),
  VIPTracker: post('/VIPTracker', params<Json>(), raw(), trackers),
  StreamerTracker: post('/StreamerTracker', params<Json>(), raw(), trackers),
  sendRadioGiftMarquee: post('/SendGiftMarquee', params<Json>(), raw(), functions),
  fetchUserMasks: get(
    '/FetchUserMasks',
    keys(({ lat, lon }: { lat?: number; lon?: number }) => ({ ol_lon: lon, ol_lat: lat })),
    rows<PharmacyFeature>(),
    functions,
  ),

  collectEvent: post('/events/{collection}', params<Json>(), raw(), {
    ...aside,
    host: 'EVENT_COLLECTION_URL',
    carry: nothing,
    headers: ({ settings }) => ({ Authorization: settings.EVENT_COLLECTION_KEY }),
  }),
  eventTracking: post('', params<Json>(), unread, {
    ...aside,
    host: 'EVENT_TRACKING_URL',
    carry: allButToken,
  }),
  eventTrackingV2: post('', params<Json>(), unread, {
    ...aside,
    host: 'EVENT_TRACKING_V2_URL',
    carry: nothing,
  }),
  postTestError: post('', params<Json>(), unread, {
    ...aside,
    host: 'ERROR_REPORT_URL',
    carry: allButToken,
  }),
  recordPushNotification: post(
    '/histories/click',
    params<{ historyId: Id; device: string }>(),
    unread,
    { ...aside, host: 'PUSH_HISTORY_URL', carry: nothing },
  ),
  /** Takes the finished text of the notice. */
  notifyPurchaseEventToSlackChannel: post(
    '',
    keys((text: string) => ({ text })),
    raw(),
    {
      host: 'PURCHASE_WEBHOOK_URL',
      carry: nothing,
      body: (notice) => (notice as { text: string }).text,
    },
  ),

  getMatchTopics: get('', none, rows<MatchTopics>(), {
    host: 'MATCH_TOPICS_URL',
    carry: nothing,
    // Android names no language by itself.
    headers: ({ device }) => ({ 'Accept-Language': String(device.locale) }),
  }),
  getAdminConfig: get('', none, raw<Json>(), {
    host: 'ADMIN_CONFIG_URL',
    carry: nothing,
    headers: () => ({ 'Cache-Control': 'no-cache' }),
  }),

  /** Resolves with XML. */
  checkVardoPass: post('/VardoPass/AuthCS', none, text, {
    host: 'VARDO_AUTH_URL',
    carry: vardoForm,
    headers: () => ({ 'Content-Type': 'application/x-www-form-urlencoded;charset=UTF-8' }),
    body: toQueryString,
  }),

  imageModeration: upload('', moderated, raw<{ invalid?: boolean }>(), {
    host: 'IMAGE_MODERATION_URL',
  }),
  imageModerationInfo: upload('', moderated, raw<{ rate?: number; label?: number }>(), {
    host: 'IMAGE_MODERATION_INFO_URL',
  }),
};

export interface RadioCampaign {
  name_id: string;
  name?: string;
  float_url?: string;
  event_page_url?: string;
  [field: string]: unknown;
}

export interface HourRanking {
  users?: RankedMember[];
}

export interface MatchTopics {
  category: string;
  topics: { tag?: string; title: string }[];
}
