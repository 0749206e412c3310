/*
 * Listens for 'onlineBroadcast' events and turns those that fit the member into a notice, whose
 * press leads into a room.
 */
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { oneOf } from '@/core/oneOf';
import { isInLiveRoom } from '@/core/session/liveRoom';
import { session } from '@/core/session/state';
import { ModelMapper } from '@/models/ModelMapper';
import { User } from '@/models/User';
import { InAppNotice } from '@/ui/dialogs/InAppNotice';
import { joinAngelRadio } from '../openLiveRoom';

const NOTICE_SECONDS = 6;

/** Tells free members of their region's live rooms; a press opens a random one. */
export function tellBroadcasts(screen: MainScreen): void {
  const { navigator } = screen;
  screen.listen('onlineBroadcast', ({ payload }) => {
    const isFree = session.callState === session.CallState.None && !isInLiveRoom();
    // Only the first favoured language counts: with [2, 1], region 2 is told and region 1 is not.
    if (!payload || !isFree || session.user?.favorLanguages?.[0] !== payload.region_id) return;
    const hosts = payload.room_items ?? [];
    new InAppNotice(navigator).setDuration(NOTICE_SECONDS).show({
      screen: 'views.InAppNotification',
      payload,
      clickAction() {
        // Drawn at the press, not when the notice appears. An empty list gives no user, and the
        // press does nothing.
        const user = ModelMapper(oneOf(hosts), User);
        if (user) joinAngelRadio(user, navigator);
      },
    });
  });
}
