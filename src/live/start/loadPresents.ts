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
