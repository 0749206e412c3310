import { navigatorSetting } from '@/core/navigation';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';

/** The anonymous chat has no way back but its own. */
export const openRandomTextChat = (navigator: Navigator): void =>
  navigator.push(
    navigatorSetting({
      screen: 'views.RandomTextChatView',
      title: Strings.randomTextChatTitle1,
      navigatorStyle: { navBarHidden: true, disabledBackGesture: true },
      backButtonHidden: true,
      overrideBackPress: true,
    }),
  );
