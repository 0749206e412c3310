import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import { isInLiveRoom } from '@/core/session/liveRoom';
import type { Navigator } from '@/platform/navigator/types';
import '../requests';

/** Enters the live room of a member named by an event page, or opens the member's profile. */
export async function visitCampaignMember(id: string, navigator: Navigator): Promise<void> {
  const client = ApiClient.sharedInstance();
  const user = await client.fetchProfessionUser(id, { view_from: 'star' }).catch(() => undefined);
  if (!user) return;
  const isInRoom = isInLiveRoom();
  if (user.peepRoomName && user.peepRoomHistoryId && !isInRoom)
    return EventBus.emit('JoinAngelRadio', { user, navigator });
  navigator.push({
    screen: 'views.ProfileView',
    title: user.name,
    passProps: { userId: user.id, viewFrom: isInRoom ? 'live' : 'campaignRanking' },
  });
}
