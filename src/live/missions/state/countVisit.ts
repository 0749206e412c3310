import { ApiClient } from '@/api/ApiClient';
import { retryUntilAccepted } from '@/api/retry';
import { Once } from '@/api/route';
import { quietly } from '@/core/quietly';
import type { LiveRoom } from '../../room/Room';

/** A newcomer's reward grows with the first visit of each day. */
export async function countVisit(room: LiveRoom): Promise<void> {
  const { missionDue } = await import('@/lobby/missions');
  const rule_condition = 'stream_room_login';
  const mission = await missionDue(rule_condition);
  if (!mission || !room.isOpen) return;
  const { showLiveGift } = await import('@/lobby/showLiveGift');
  const once = new Once();
  // A missing day would break the series.
  const count = () =>
    retryUntilAccepted(() =>
      ApiClient.sharedInstance().accomplishMission({ rule_condition }, once),
    );
  showLiveGift(room.navigator, () => quietly(count), mission);
}
