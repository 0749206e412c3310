import { CallPresenter } from '@/call/CallPresenter';
import { NativeBridge } from '@/core/NativeBridge';
import { session } from '@/core/session/state';
import { joinAngelRadio } from '@/live/openLiveRoom';
import type { RoomCall } from '@/models/RoomCall';
import { isAndroid } from '@/platform/os';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { useShown } from './ShownProfile';
import { findChat } from './useProfile';

/** Android and iPhones answer differently. */
const mayFilm = () =>
  new Promise<boolean>((answer) => {
    void NativeBridge.checkCameraPermissions(answer).then((isAllowed) => {
      if (isAndroid) answer(isAllowed);
    });
  });

/** The actions on a member's profile. */
export function useActions(chat?: RoomCall) {
  const { member, navigator, isLive, contentType, viewFrom, buttonClickEvent } = useShown();
  const presenter = CallPresenter.sharedInstance();
  const areFriends = chat?.mode === 'normal';
  const call = (isVideo: boolean) =>
    areFriends
      ? presenter.callRoom(chat, navigator, isVideo)
      : presenter.callStar(member, navigator, isVideo, contentType, viewFrom);
  /** The room may have closed since the list was loaded. */
  const isRoomOpen = Boolean(isLive && member.peepRoomName);

  return {
    /** Friends talk and write for free, also with a host. */
    areFriends,
    isRoomOpen,
    /** A member in a call can't be called; a host is notified. */
    isBusy: Boolean(member.busy && !member.isAngel && !isRoomOpen),

    call() {
      buttonClickEvent('ClickCall');
      if (isRoomOpen) joinAngelRadio(member, navigator);
      else call(false);
    },

    async callWithVideo() {
      if (await mayFilm()) call(true);
      else (await catalog()).cameraPermissionDialog(navigator);
    },

    async openChat() {
      buttonClickEvent('ClickChatRoom');
      if (session.user?.needVerified('C'))
        return navigator.push({ screen: 'views.AuthenticationView' });
      try {
        const room = chat ?? (await findChat(member.id ?? ''));
        if (!room?.id) throw new Error();
        navigator.push({
          screen: 'views.ChatroomViewV2',
          passProps: { viewFrom: 'star', roomId: room.id, isStar: room.mode === 'professional' },
        });
      } catch (error) {
        Alerts.failure(error);
      }
    },

    /** Opens a chat between a host and a member; each message costs cans. */
    write: () => void presenter.createRoomFromUser(member, navigator),
    writeAsHost: () => void presenter.sendMessageFromAngel(member, navigator),
  };
}
