import { ApiClient } from '@/api/ApiClient';
import { retryUntilAccepted } from '@/api/retry';
import { Once } from '@/api/route';
import { quietly } from '@/core/quietly';
import type { LiveRoom } from '../../room/Room';

/** What a newcomer was given grows with the first visit of each day. */
export async function countVisit(room: LiveRoom): Promise<void> {
  const { missionDue } = await import('@/lobby/missions');
  const rule_condition = 'stream_room_login';
  const mission = await missionDue(rule_condition);
  if (!mission || !room.isOpen) return;
  const { showLiveGift } = await import('@/lobby/showLiveGift');
  const once = new Once();
  // A day that is missing would end the row.
  const count = () =>
    retryUntilAccepted(() =>
      ApiClient.sharedInstance().accomplishMission({ rule_condition }, once),
    );
  showLiveGift(room.navigator, () => quietly(count), mission);
}
