import { EventBus } from '@/core/EventBus';
import { openScreen, openTab } from '@/core/opening';
import { sameId } from '@/core/sameId';
import { afterLiveRoom } from '@/core/session/liveRoom';
import { equalMe } from '@/core/session/member';
import { session } from '@/core/session/state';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { openRoom } from '@/realtime/room/OpenRoom';
import { catalog } from '@/ui/dialogs/catalog/catalog';

/** Enters the live room of a host whose link was shared, or says why that is not possible now. */
export async function openSharedStream(host: User, navigator: Navigator): Promise<void> {
  if (equalMe(host)) return;
  const { callState, CallState, callingViewOpened } = session;
  if (callState === CallState.Matching || callingViewOpened) {
    (await catalog()).cannotJoinRadioDialog(navigator);
  } else if (!host.peepRoomName) {
    (await catalog()).streamEndedDialog({
      navigator,
      goProfile: () =>
        openScreen(navigator, {
          screen: 'views.ProfileView',
          passProps: { userId: host.id, viewFrom: 'star' },
        }),
      goLiveTab: () => openTab('ollive', navigator),
    });
  } else if (!sameId(openRoom()?.hostId, host.id)) {
    afterLiveRoom(() => EventBus.emit('JoinAngelRadio', { user: host, navigator }));
  }
}
