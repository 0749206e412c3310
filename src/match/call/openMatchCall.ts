import { navigatorSetting } from '@/core/navigation';
import type { Mate } from '@/models/Mate';
import type { Navigator } from '@/platform/navigator/types';

/** Nothing but the screen's own controls leads away from it. */
export const openMatchCall = (mate: Mate, navigator: Navigator): void =>
  navigator.push(
    navigatorSetting({
      screen: 'views.MatchView',
      passProps: { mate },
      navigatorStyle: { navBarHidden: true, disabledBackGesture: true },
      overrideBackPress: true,
    }),
  );
