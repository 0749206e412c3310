import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import { isLiveRoomShown } from '@/core/session/liveRoom';
import type { Id } from '@/core/session/state';
import { visibleEntry } from '@/platform/navigator/layers';
import { getLayers } from '@/platform/navigator/navigator';
import type { Navigator } from '@/platform/navigator/types';
import '../requests';
import { openProfile } from './openProfile';

/** Who was asked for last: on a slow connection members press again, or somebody else. */
let latest: object | undefined;

const screenInView = () => visibleEntry(getLayers())?.id;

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
  const place = screenInView();
  const user = await client.fetchProfessionUser(id, { view_from: 'star' }).catch(() => undefined);
  // Whoever has gone on meanwhile is not brought back.
  if (latest !== own || screenInView() !== place) return;
  const isInRoom = isLiveRoomShown();
  if (user?.peepRoomName && user.peepRoomHistoryId && !isInRoom)
    return EventBus.emit('JoinAngelRadio', { user, navigator });
  openProfile(user ?? { id }, navigator, { viewFrom: isInRoom ? 'live' : viewFrom });
}
