import { ApiClient } from '@/api/ApiClient';
import { retryUntilAnswered } from '@/api/retry';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { today } from '@/core/time/dates';
import { onAppState } from '@/platform/appState';
import { fetchFreeGift, fetchMyPresents } from '../gifts/stock';

const CALM_MS = 2_000;
const client = ApiClient.sharedInstance();

async function fetchStreamerDecoationBonus(): Promise<void> {
  const bonuses = (await client.fetchStreamerDecoationBonus()) ?? [];
  session.streamerDecoationBonusFrames = bonuses.filter(({ category }) => category === 'frames');
}

/**
 * Loads the member's gifts and the bonus of the host's frame, each independently. Repeated daily, since phones keep
 * apps open for days and each day has a free gift.
 */
export function loadPresents(screen: MainScreen): void {
  let loadedOn: string | undefined;
  function loadToday() {
    if (loadedOn === today()) return;
    loadedOn = today();
    // A waking phone is not connected yet.
    for (const load of [fetchFreeGift, fetchMyPresents, fetchStreamerDecoationBonus])
      quietly(() => retryUntilAnswered(load));
  }
  screen.after(CALM_MS, () => {
    loadToday();
    screen.keep(onAppState((state) => state === 'active' && loadToday()));
  });
}
