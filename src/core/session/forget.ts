import { secureStorage, storage } from '@/platform/storage';
import { Constants } from '../Constants';
import { AccountState, session } from './state';

type Forget = () => unknown;

/**
 * Everything that must not reach the next account on this device. A feature adds its stored keys here,
 * and what it keeps in memory through `forgetAtLogout`.
 */
const storedKeys = [
  Constants.LAST_MEMBER,
  Constants.STAR_FILTER_KEY,
  Constants.WANT_TARGET_KEY,
  Constants.VOICE_TYPE_KEY,
  Constants.DEEP_LINK_KEY,
  // Where the member wants to be matched, but not where the phone is.
  Constants.MATCH_LOCATION_KEY,
  Constants.LOCATION_HISTORY,
  Constants.FLYING_MODE,
  Constants.FORUM_AUTOMATIC_PAYMENT,
  Constants.FORUM_FILTER_KEY,
  Constants.LIVE_ROOM_STICKER_TEXT,
  Constants.USER_ON_MIC,
  Constants.LIVE_GENDER_KEY,
  Constants.LIVE_REGION_KEY,
  Constants.SEARCHES_KEY,
  Constants.CLAN_SEARCHES_KEY,
];

const inMemory: Forget[] = [
  () => {
    Object.assign(session, new AccountState());
    if (session.config?.radioCampaignRoomEffect) session.config.radioCampaignRoomEffect = false;
  },
];

/** Adds a function that clears, at each logout, what a module keeps in memory. */
export function forgetAtLogout(forget: Forget) {
  inMemory.push(forget);
}

/** Clears all that belongs to the account, except for `session.user`: screens that are closing still read it. */
export async function forgetSession() {
  const done = await Promise.allSettled([
    secureStorage.remove(Constants.TOKEN_KEY),
    ...storedKeys.map((key) => storage.remove(key)),
    ...inMemory.map(async (forget) => forget()),
  ]);
  const failed = done.find((one) => one.status === 'rejected');
  if (failed) throw failed.reason;
}
