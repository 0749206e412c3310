/*
 * Keeps the navigation bar in step with the conversation's model. One effect serves clans, with a
 * title and buttons; two serve the other rooms, one for the header with the partner and one for
 * the buttons. They are separate so that a change sets only the part that depends on it. Presses
 * go through `act`, which reaches the current actions.
 */
import { useEffect, useEffectEvent } from 'react';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { Room } from '@/models/Room';
import type { Navigator, NavigatorButton } from '@/platform/navigator/types';
import type { ChatroomProps } from '../../screens';
import { ChatMoreActions } from '../../state/ChatMoreActions';
import type { ChatroomViewModel } from '../ChatroomViewModel';
import { giveUpRecording } from './recording';

interface BarActions {
  openProfile: () => void;
  call: () => void;
  callWithVideo: () => void;
  more: () => void;
}

/** The ways to call that the bar offers. */
function callsIn(model: ChatroomViewModel, isLocked: boolean): ('call' | 'video')[] {
  // The order of the checks matters, since the first that applies decides.
  const { other, roomCall, invalidChat, state } = model.get();
  if (state === Room.State.Left) return [];
  if (model.room.kind === 'randomText') return isLocked || invalidChat ? [] : ['call'];
  // This is decided before `invalidChat` and the likes are looked at. The order of the names is
  // that of the buttons.
  if (other?.allowVideoCall && session.user?.enableAngelVideoCall) return ['video', 'call'];
  // In professional mode a like from one side is not enough: with `liked` but not `likedByOther`,
  // a partner who is no angel still counts as a stranger.
  const isStranger =
    roomCall.mode === 'professional' &&
    !other?.isAngel &&
    !(roomCall.liked && roomCall.likedByOther);
  return invalidChat || isStranger ? [] : ['call'];
}

/** Sets the navigation bar: the partner or clan, and the actions. */
export function useChatBar(
  navigator: Navigator,
  model: ChatroomViewModel,
  { isStar, viewFrom }: ChatroomProps,
  isLocked: boolean,
  actions: BarActions,
): void {
  // `callsIn` reads the same values through `get()`. They are taken here as well so that the last
  // effect can depend on them.
  const { other, invalidChat, roomCall, state } = model.use();
  // As an effect event it sees the latest `actions` without being a dependency, so a new object on
  // each render does not set the bar again.
  const act = useEffectEvent((name: keyof BarActions) => {
    if (name === 'more' || name === 'openProfile') giveUpRecording();
    actions[name]();
  });
  const isClan = model.room.kind === 'clan';
  const { groupName = '' } = roomCall;
  const hasActions = ChatMoreActions.isOffered({ state }, model.room.kind);

  useEffect(() => {
    if (!isClan) return;
    navigator.setTitle(groupName);
    // A conversation opened from the clan gets the title but none of the buttons below.
    if (viewFrom === 'clan') return;
    const openClan = () =>
      navigator.push({
        screen: 'views.ClanView',
        title: Strings.discoverViewClanTitle,
        navigatorStyle: { navBarHidden: true },
        backButtonHidden: true,
        overrideBackPress: true,
      });
    navigator.setButtons({
      rightButtons: [
        button('button.MessengerGroupHomeButton', openClan),
        ...moreButton(hasActions, () => act('more')),
      ],
    });
  }, [navigator, isClan, groupName, viewFrom, hasActions]);

  // Until the conversation has loaded, the list's shorter record will do.
  const partner = other ?? roomCall.other;
  const isRandomTextRoom = model.room.kind === 'randomText';
  const hasLeft = state === Room.State.Left;
  useEffect(() => {
    if (isClan || !partner) return;
    // They have no name and no profile any more.
    if (hasLeft) return navigator.setStyle({ navBarCustomView: undefined });
    // The header gets these values as they are when the effect runs, so each one must be among the
    // dependencies.
    navigator.setStyle({
      navBarCustomView: 'button.MessengerHeaderButton',
      navBarCustomViewInitialProps: {
        viewFrom,
        user: partner,
        isStar,
        isRandomTextRoom,
        isRoomLocked: isLocked,
        onPress: () => act('openProfile'),
      },
    });
  }, [navigator, isClan, partner, hasLeft, isStar, isRandomTextRoom, isLocked, viewFrom]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: `callsIn` reads these from the model
  useEffect(() => {
    if (isClan) return;
    const calls = {
      call: button('button.MessengerCallButton', () => act('call')),
      video: button('button.MessengerVideoCallButton', () => act('callWithVideo')),
    };
    // This waits for `other` itself, unlike the header, which makes do with the list's record.
    // With video allowed the order is video, call, more.
    navigator.setButtons({
      rightButtons: other
        ? [
            ...callsIn(model, isLocked).map((kind) => calls[kind]),
            ...moreButton(hasActions, () => act('more')),
          ]
        : [],
    });
  }, [navigator, isClan, other, invalidChat, roomCall, isLocked, state, hasActions]);
}

/**
 * The component's name is also the button's id, so one bar cannot tell apart two buttons of the
 * same component.
 */
const button = (component: NonNullable<NavigatorButton['component']>, onPress: () => void) => ({
  id: component,
  component,
  passProps: { onPress },
});

/** No button without actions. */
const moreButton = (hasActions: boolean, onPress: () => void) =>
  hasActions ? [button('button.MessengerMoreButton', onPress)] : [];
