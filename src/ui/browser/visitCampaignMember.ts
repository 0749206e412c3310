import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import { session } from '@/core/session/state';
import type { Navigator } from '@/platform/navigator/types';
import '../requests';

/** Enters the live room of a member named by an event page, or opens the member's profile. */
export async function visitCampaignMember(id: string, navigator: Navigator): Promise<void> {
  const client = ApiClient.sharedInstance();
  const user = await client.fetchProfessionUser(id, { view_from: 'star' }).catch(() => undefined);
  if (!user) return;
  const isInLiveRoom = session.angelRadioViewOpened;
  if (user.peepRoomName && user.peepRoomHistoryId && !isInLiveRoom)
    return EventBus.emit('JoinAngelRadio', { user, navigator });
  navigator.push({
    screen: 'views.ProfileView',
    title: user.name,
    passProps: { userId: user.id, viewFrom: isInLiveRoom ? 'live' : 'campaignRanking' },
  });
}
