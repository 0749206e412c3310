/*
 * Leads from a shared link to the host's live room, or to a dialog that offers their profile and
 * the live tab when no room is running.
 */
import { equalMe } from '@/core/session/member';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { openScreen, openTab } from '@/ui/opening';
import { joinAngelRadio, mayJoinRoom } from './openLiveRoom';

/** Enters the live room of a shared link, or explains why that is not possible. */
export async function openSharedStream(host: User, navigator: Navigator): Promise<void> {
  if (equalMe(host)) return;
  if (host.peepRoomName) return joinAngelRadio(host, navigator);
  // joinAngelRadio checks this itself. Here it keeps the dialog's ways out from a member whose
  // voice is in use, and they see the refusal instead.
  if (!mayJoinRoom(navigator)) return;
  (await catalog()).streamEndedDialog({
    navigator,
    goProfile: () =>
      openScreen({
        screen: 'views.ProfileView',
        passProps: { userId: host.id, viewFrom: 'star' },
      }),
    goLiveTab: () => openTab('ollive', navigator),
  });
}
