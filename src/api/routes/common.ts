import type { User } from '@/models/User';
import {
  all,
  aside,
  deviceOnly,
  get,
  type Held,
  type Id,
  keys,
  list,
  none,
  nothing,
  params,
  post,
  queued,
  raw,
  rows,
  sessionOnly,
  shaped,
  theDelete,
} from '../route';

const RECEIPT_CHECK_LIMIT = 30;
/** How many seconds somebody waits for what a screen can do without. */
const PATIENCE = 5;

/** Links are made and opened before the sign-in as well. */
const shortLinks = {
  host: 'GO_API_DOMAIN',
  carry: nothing,
  async headers({ session, storedToken }: Held): Promise<Record<string, string>> {
    const token = session.token || (await storedToken());
    return token ? { token } : {};
  },
} as const;

/** What belongs to no feature: catalogues, the app's version, time, receipts and short links. */
export const common = {
  fetchInterests: get('/api/interests', none, list('Interest')),
  /**
   * Asks by its idempotency key what has come of a write whose answer was lost, and thereby closes it: what is not done
   * by then never will be.
   */
  closeRequest: theDelete('/api/requests/{key}', none, shaped(closed), queued),
  signupExamplePhotos: get(
    '/api/static_assets/signup_example_photos',
    none,
    raw<{ good_examples?: ExamplePhoto[]; bad_examples?: ExamplePhoto[] }>(),
  ),
  getSchoolInfo: get(
    '/api/common/get_school_info',
    none,
    rows<{ school_name: string; school_domain: string; locate?: string }>(),
  ),
  fetchRestrictWords: get(
    '/api/common/restrict_words',
    none,
    raw<{ blocklist?: string[]; allowlist?: string[] }>(),
    aside,
  ),
  fetchStreamerDecoationBonus: get(
    '/api/common/streamer_decoration_bonus',
    none,
    rows<{ category: string; name?: string; count?: number }>(),
    aside,
  ),
  fetchPresentToLikesLevel: get(
    '/api/common/get_present_to_likes_level',
    none,
    raw<{ persent_to_likes_level?: { start: number; end: number; rate: number }[] }>(),
    aside,
  ),
  getAdaStreamers: get(
    '/api/common/get_ada_streamers',
    none,
    raw<{ ada_streamer_list?: number[] }>(),
    { ...aside, limit: PATIENCE },
  ),
  fetchStreamerCatnipWeightList: post(
    '/api/common/contracted_streamer_catnip_weight',
    params<{ room_history_id: Id }>(),
    raw<unknown>('catnip_weight'),
  ),

  /** Whether this version of the app is under store review. The start waits for the answer. */
  validVersionInReview: post(
    '/api/common/valid_ios_version_in_review',
    none,
    raw<boolean | undefined>('enabled'),
    { limit: PATIENCE },
  ),
  appUpdate: get(
    '/mobileapi/reactnative/app_update',
    none,
    raw<{
      /** The member has to update the app. */
      update?: boolean;
      updateUrl?: string;
      next?: string;
    }>(),
    { carry: (own, held) => ({ uuid: held.cloudUUID, ...all(own, held) }) },
  ),
  fetchMapKey: get('/mobileapi/location/map_key', none, raw<string | undefined>('key'), {
    carry: deviceOnly,
  }),
  correctTime: post(
    '/mobileapi/location/correct_time',
    keys((time_zone: string) => ({ time_zone })),
    raw<{ time: string }>(),
  ),
  correctTimeWithLocation: get('/timezone', params<object>(), raw<{ time: string }>(), {
    host: 'SOCKET_DOMAIN',
    carry: sessionOnly,
  }),

  purchaseIosProduct: post(
    '/mobileapi/receipt/ios',
    keys((receipt_data: string) => ({ receipt_data })),
    raw<ReceiptReply>(),
    { limit: RECEIPT_CHECK_LIMIT, anyStatus: true },
  ),
  purchaseAndroidProduct: post(
    '/mobileapi/receipt/android',
    keys((receipt_data: string, signature: string) => ({ receipt_data, signature })),
    raw<ReceiptReply>(),
    { limit: RECEIPT_CHECK_LIMIT, anyStatus: true },
  ),
  restoreAndroidProduct: post(
    '/mobileapi/receipt/android/batch',
    keys((receipts: readonly { receipt_data: string; signature: string }[]) => ({ receipts })),
    raw<ReceiptReply>(),
  ),

  /** Resolves with the link's keys and values, joined as in a query. */
  decodeAppLink: get(
    'shortener/decode',
    keys(({ code, ...link }: { code?: string }) => ({ ...link, code: code?.split(/[?#&]/)[0] })),
    raw<{ path?: string }>(),
    shortLinks,
  ),
  /** Takes a path whose values and "&" are encoded, because the service decodes it once before it keeps it. */
  encodeAppLink: get('shortener/encode', params<{ path: string }>(), raw<{ code?: string }>(), {
    ...shortLinks,
    encoded: true,
  }),
};

interface Closed {
  done?: boolean;
  /** What was answered then. */
  answer?: unknown;
}

/** The service also says no in ordinary answers. Then nothing was done, as after any refusal. */
function closed(reply: Closed | null): Closed {
  const { done, answer } = reply ?? {};
  return { done: done && Object(answer).success !== false, answer };
}

interface ExamplePhoto {
  url?: string;
  content?: string;
}

/** What the server says about a store receipt. */
export interface ReceiptReply {
  success?: boolean;
  message?: string;
  /** Android: the server knows the purchase as bought, so that it may be used up even without `success`. */
  purchased?: boolean;
  coin?: number;
  increasing_coin?: number;
  membership?: User['membership'];
  /** The member is shown what the membership brings. */
  display_popup?: boolean;
}
