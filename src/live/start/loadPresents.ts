import { ApiClient } from '@/api/ApiClient';
import { retryUntilAnswered } from '@/api/retry';
import type { GiftRecord, OwnedGift } from '@/core/config/gifts';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { today } from '@/core/time/dates';
import { checkIsExpired } from '@/core/time/periods';
import { onAppState } from '@/platform/appState';

const CALM_MS = 2_000;
/** Gifts of later versions are drawn by later apps. */
const VERSION = 33;

const client = ApiClient.sharedInstance();

async function fetchFreeGift(): Promise<void> {
  const { gift } = await client.fetchFreeDailyPresent();
  session.freeGift = gift
    ? ({ ...gift, is_free: true, category: 'normal' } as unknown as GiftRecord)
    : false;
}

async function fetchMyPresents(): Promise<void> {
  const presents = (await client.myPresents()) ?? [];
  session.myPresents = presents
    .filter(
      ({ version = 0, use_firebase_gift, expires_at }) =>
        Number(version) <= VERSION &&
        use_firebase_gift &&
        !(expires_at && checkIsExpired(expires_at)),
    )
    .map((present) => ({
      ...present,
      times: present.additional_rate,
      times_starts_at: present.additional_start_at,
      times_expires_at: present.additional_end_at,
    })) as OwnedGift[];
}

async function fetchStreamerDecoationBonus(): Promise<void> {
  const bonuses = (await client.fetchStreamerDecoationBonus()) ?? [];
  session.streamerDecoationBonusFrames = bonuses.filter(({ category }) => category === 'frames');
}

/**
 * What the member has to give, and what the host's frame is worth. One that can't be had holds back none of the others.
 * Phones keep an app for days, and each day has a free gift of its own.
 */
export function loadPresents(screen: MainScreen): void {
  let loadedOn: string | undefined;
  function loadToday() {
    if (loadedOn === today()) return;
    loadedOn = today();
    // A phone that wakes up is not connected yet.
    for (const load of [fetchFreeGift, fetchMyPresents, fetchStreamerDecoationBonus])
      quietly(() => retryUntilAnswered(load));
  }
  screen.after(CALM_MS, () => {
    loadToday();
    screen.keep(onAppState((state) => state === 'active' && loadToday()));
  });
}
