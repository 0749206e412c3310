import { ApiClient } from '@/api/ApiClient';
import { updateSpotlightConfigInfo } from '@/core/session/member';
import { getIsSpotlightActive } from '@/core/session/spotlight';
import { session } from '@/core/session/state';
import { serviceNow } from '@/core/time/serviceClock';
import { MINUTE } from '@/core/time/units';

const USUAL_MINUTES = 60;

const current = () => session.user?.spotlightConfigInfo ?? {};

/** How long one spotlight is, in minutes. */
export const getTotalTime = (): number => current().minutes || USUAL_MINUTES;
export const getSpotlightEndTime = (): number => Date.parse(current().end_at ?? '');

export type SpotlightStatus = 'PendingPurchase' | 'Spotlighting' | 'Completed';

/** After the end, the service tells that it is over; then there is a report to read. */
export function getCurrentStatus(): SpotlightStatus {
  if (getIsSpotlightActive()) return 'Spotlighting';
  const { end_at, enabled } = current();
  return end_at && enabled === false ? 'Completed' : 'PendingPurchase';
}

const PAUSES_MS = [2_000, 8_000, 30_000, 120_000];
let newest = 0;

/**
 * Asks the service how things stand, and asks again until it answers. Of several requests the last one counts; the others
 * answer false.
 */
export async function renewSpotlight(): Promise<boolean> {
  newest += 1;
  const own = newest;
  const { user } = session;
  for (const pause of [0, ...PAUSES_MS]) {
    if (pause) await new Promise((resolve) => setTimeout(resolve, pause));
    if (own !== newest || session.user !== user) return false;
    const answer = await ApiClient.sharedInstance()
      .fetchSpotlightConfigInfo()
      .catch(() => undefined);
    if (own !== newest || session.user !== user) return false;
    if (!answer) continue;
    updateSpotlightConfigInfo(answer);
    return true;
  }
  return false;
}

/**
 * A spotlight was paid for, and runs from now on. Until the service says to the second how long, this device knows it
 * by itself, so that nobody is offered another one meanwhile.
 */
export function beginSpotlight(): void {
  const from = getIsSpotlightActive() ? getSpotlightEndTime() : serviceNow();
  updateSpotlightConfigInfo({
    ...current(),
    enabled: true,
    end_at: new Date(from + getTotalTime() * MINUTE).toISOString(),
  });
  void renewSpotlight();
}

/** The service has ended it. */
export const endSpotlight = () => updateSpotlightConfigInfo({ ...current(), enabled: false });
