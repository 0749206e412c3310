import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import { isLiveRoomShown } from '@/core/session/liveRoom';
import type { Id } from '@/core/session/state';
import type { Navigator } from '@/platform/navigator/types';
import '../requests';
import { openProfile } from './openProfile';

/** Who was asked for last: on a slow connection members press again, or somebody else. */
let latest: object | undefined;

/**
 * Enters the live room of somebody who is said to be on air. Whoever has none any more, or is met from inside another
 * room, has a profile; so has somebody of whom the service tells nothing, and there it says why.
 */
export async function visitMember(
  id: Id,
  navigator: Navigator,
  viewFrom: 'campaignRanking' | 'leaderboardRanking' = 'campaignRanking',
): Promise<void> {
  const client = ApiClient.sharedInstance();
  const own = {};
  latest = own;
  const user = await client.fetchProfessionUser(id, { view_from: 'star' }).catch(() => undefined);
  if (latest !== own) return;
  const isInRoom = isLiveRoomShown();
  if (user?.peepRoomName && user.peepRoomHistoryId && !isInRoom)
    return EventBus.emit('JoinAngelRadio', { user, navigator });
  openProfile(user ?? { id }, navigator, { viewFrom: isInRoom ? 'live' : viewFrom });
}
