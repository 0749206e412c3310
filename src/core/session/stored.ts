import { storage } from '@/platform/storage';
import { Constants } from '../Constants';
import { setAsyncStorageItem } from '../keep';
import { setShowFirstMatchHint } from './marks';
import { session } from './state';

const FREE_GIFT_COUNT = 'FreeGiftCount';

/** How many free gifts were sent from this device. */
export const getFreeGiftCount = async () => Number((await storage.get(FREE_GIFT_COUNT)) ?? 0);
export const increaseFreeGiftCount = async () =>
  storage.set(FREE_GIFT_COUNT, String((await getFreeGiftCount()) + 1));

const CONSENT = 'ConsentInformation';

export const setUMPConsentInformation = (mayRequestAds: boolean) =>
  // Without a stored answer no ad is asked for, which is the safe side.
  setAsyncStorageItem(CONSENT, mayRequestAds);

/** Ads are asked for only when this is true; null when there is no answer yet. */
export async function canRequestAdsFromUMPConsent(): Promise<boolean | null> {
  try {
    return JSON.parse((await storage.get(CONSENT)) ?? 'null');
  } catch {
    return null;
  }
}

export async function setRadioRoomFontSize(size: typeof session.radioRoomFontSize = 'S') {
  await storage.set(Constants.RADIO_ROOM_FONT_SIZE, size);
  session.radioRoomFontSize = size;
}

export async function getRadioRoomFontSize() {
  const stored = await storage.get(Constants.RADIO_ROOM_FONT_SIZE);
  session.radioRoomFontSize = stored === 'M' || stored === 'L' ? stored : 'S';
  return session.radioRoomFontSize;
}

const GUIDELINES = 'SHOW_FIRST_MATCH_HINT_VIEW';

/** Members agree to the guidelines before their first match, once on a device. */
export async function checkFirstMatchHint(): Promise<void> {
  const isAsked = session.user?.enableFirstMatchHint && (await storage.get(GUIDELINES)) === null;
  setShowFirstMatchHint(Boolean(isAsked));
}

export function agreeToFirstMatchHint(): void {
  setShowFirstMatchHint(false);
  // Without a working store the question comes again after the next sign-in.
  storage.set(GUIDELINES, 'true').catch(() => {});
}
