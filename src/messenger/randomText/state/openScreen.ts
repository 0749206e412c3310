import { closesItself } from '@/core/navigation';
import type { Navigator, Screens } from '@/platform/navigator/types';

type RandomTextScreen =
  | 'views.RandomTextChatView'
  | 'views.RandomTextChatWaitingView'
  | 'views.RandomTextChatroomView'
  | 'views.RandomTextChatTimesUpView';

/** The chat's screens have no bar and no way back: only their own buttons move the member. */
export const openScreen = <N extends RandomTextScreen>(
  navigator: Navigator,
  screen: N,
  passProps?: Screens[N],
): void =>
  navigator.push({
    screen,
    passProps,
    ...closesItself,
    backButtonHidden: true,
  });
