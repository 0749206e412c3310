/*
 * Builds the screen of one conversation. It obtains the room's model and a voice player, attends
 * to the model while mounted, and packs both with the room's actions into the Chat value that
 * ChatProvider hands to the components below. Rendering reads the room through model.use, while
 * handlers ask get or current when they run and so see the newest state. useChatBar receives the
 * same profile and call actions.
 */
import { useEffect, useMemo, useState } from 'react';
import { CallPresenter } from '@/call/CallPresenter';
import { EventBus } from '@/core/EventBus';
import { NativeBridge } from '@/core/NativeBridge';
import { sameId } from '@/core/sameId';
import { equalMe } from '@/core/session/member';
import { ChatRoomBtn, PurchaseIntroBtn, PurchaseIntroFeature } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useEvent } from '@/core/useEvent';
import { useUser } from '@/core/useUser';
import { Room } from '@/models/Room';
import type { User } from '@/models/User';
import type { ScreenProps } from '@/platform/navigator/types';
import { isAndroid } from '@/platform/os';
import { PurchaseController } from '@/purchase/PurchaseController';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { openProfile } from '@/ui/members/openProfile';
import { SceneContainer } from '@/ui/SceneContainer';
import { ChatMoreActions } from '../../state/ChatMoreActions';
import { type Chat, ChatProvider } from '../ChatContext';
import { ChatroomMessenger } from '../components/ChatroomMessenger';
import { ClanGiftSheet } from '../components/ClanGiftSheet';
import { getStarLikeStatus } from '../starLike';
import { attend, conversationOf } from '../state/conversations';
import { useChatBar } from '../state/useChatBar';
import { useSeen } from '../state/useSeen';
import { createVoicePlayer } from '../voicePlayer';

type Props = ScreenProps<'views.ChatroomViewV2'>;

/** A conversation of two, of a clan, or from a random text chat. */
export default function ChatroomViewV2(props: Props) {
  const { navigator, roomId } = props;
  const { buttonClickEvent } = useScreenTracking('ChatroomView');
  useUser();
  // The function form keeps the first result, so the screen holds on to one model even if its
  // props change later.
  const [model] = useState(() => conversationOf(props));
  // Kept for the screen's whole life: a new player at each render would lose track of the voice
  // that is playing.
  const [player] = useState(createVoicePlayer);
  const { roomCall } = model.use();
  // Read once, at opening. A change of the room's state while the screen is open doesn't alter it.
  const [isLocked] = useState(
    () =>
      Boolean(roomCall.isRandomTextRoom) &&
      roomCall.randomTextChatRoomState === Room.RandomTextChatRoomState.Locked,
  );
  const isClan = model.room.kind === 'clan';
  // The clan member whose gift sheet is open. The setter travels to the profile through
  // openProfile below, and closing the sheet clears it.
  const [receiver, setReceiver] = useState<User>();
  // A clan's conversation is listed among those with stars, but is free.
  const isStar = !isClan && (roomCall.mode ? roomCall.mode === 'professional' : !!props.isStar);
  // A plain number, so the memo below keeps its value when a render yields the same status.
  const starLikeStatus = getStarLikeStatus(roomCall);

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each opening
  useEffect(() => {
    props.clearUnreadCount?.(roomId);
    // attend returns the function that ends it, and the cleanup has to call that. The player is
    // stopped there too, so that no voice goes on after the screen has closed.
    const leave = attend(model);
    return () => {
      leave();
      player.stop();
      EventBus.emit('ActivityEnded', 'end_1on1chat');
    };
  }, [model]);
  useSeen(model, navigator);
  // The partner was blocked on another screen. Whoever has left is told of here.
  useEvent('blockUserChanged', (blocked) => {
    const { other, state } = model.get();
    if (sameId(blocked, other?.id) && state !== Room.State.Left) navigator.close();
  });

  // Consumers of a context render again when its value is a new object, hence the memo. Whatever
  // the closures below capture from the render must be among its dependencies, or they would act
  // on old values.
  const chat = useMemo<Chat>(() => {
    const presenter = CallPresenter.sharedInstance();
    return {
      model,
      player,
      navigator,
      isStar,
      isClan,
      isLocked,
      starLikeStatus,
      call: () => void presenter.callRoom(model.current, navigator),
      // Without an argument it opens the partner known at that moment. It does nothing in a locked
      // room, without a member, or once the state is Left. In a clan, other members' profiles also
      // get the setter for the gift sheet, but the member's own does not.
      openProfile(member = model.get().other) {
        if (isLocked || !member || model.get().state === Room.State.Left) return;
        // This is the imported function: a method's name is not in scope inside its own body, so
        // it doesn't call itself.
        openProfile(member, navigator, {
          viewFrom: isStar ? 'star_record' : 'friend',
          ...(isClan && !equalMe(member) && { showGroupGiftPanel: setReceiver }),
        });
      },
      unlock: () =>
        new PurchaseController(navigator).showIntro('premium', {
          introBtnEvent: {
            btnName: PurchaseIntroBtn.WinkInboxMessageBuy,
            btnFeature: PurchaseIntroFeature.Wink,
          },
        }),
    };
  }, [model, player, navigator, isStar, isClan, isLocked, starLikeStatus]);

  async function callWithVideo() {
    // Serves both as the callback of the permission check and, on Android, as the handler of its
    // result. A refusal leads to the camera dialog, which is loaded only then.
    const answer = async (isAllowed: boolean) => {
      if (isAllowed) return CallPresenter.sharedInstance().callRoom(model.current, navigator, true);
      (await catalog()).cameraPermissionDialog(navigator);
    };
    const isAllowed = await NativeBridge.checkCameraPermissions(answer);
    // On Android the awaited result decides. Elsewhere it is ignored, and only the callback can
    // start the call.
    if (isAndroid) answer(isAllowed);
  }
  // isStar replaces the one in props, so a clan's conversation doesn't count as a star's here
  // either.
  useChatBar(navigator, model, { ...props, isStar }, isLocked, {
    openProfile() {
      buttonClickEvent(ChatRoomBtn.ClickProfile);
      chat.openProfile();
    },
    call: chat.call,
    callWithVideo,
    more: () => ChatMoreActions.more(model.current, model.room.kind, navigator),
  });

  return (
    <SceneContainer>
      <ChatProvider value={chat}>
        <ChatroomMessenger buttonClickEvent={buttonClickEvent} />
        {receiver && (
          <ClanGiftSheet
            receiver={receiver}
            close={() => setReceiver(undefined)}
            buttonClickEvent={buttonClickEvent}
          />
        )}
      </ChatProvider>
    </SceneContainer>
  );
}
