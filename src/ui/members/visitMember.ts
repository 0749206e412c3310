import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import { hasRoom } from '@/core/hasRoom';
import { isLiveRoomShown } from '@/core/session/liveRoom';
import type { Id } from '@/core/session/state';
import { visibleEntry } from '@/platform/navigator/layers';
import { getLayers } from '@/platform/navigator/navigator';
import type { Navigator } from '@/platform/navigator/types';
import '../requests';
import { openProfile } from './openProfile';

/** The last request: on a slow connection members press again, or on somebody else. */
let latest: object | undefined;

const screenInView = () => visibleEntry(getLayers())?.id;

/**
 * Enters the live room of a member who should be on air. If there is none, or the viewer is in a room already, it opens
 * their profile. It does so after a failure, too, since the profile explains it.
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
  // Ignored if the viewer has moved on.
  if (latest !== own || screenInView() !== place) return;
  const isInRoom = isLiveRoomShown();
  if (user && hasRoom(user) && !isInRoom)
    return EventBus.emit('JoinAngelRadio', { user, navigator });
  openProfile(user ?? { id }, navigator, { viewFrom: isInRoom ? 'live' : viewFrom });
}
