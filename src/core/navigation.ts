import type {
  Navigator,
  NavigatorStyle,
  ScreenOptions,
  ViewName,
} from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { getTheme } from './Theme';

const { ground } = getTheme().surface;

/** How every screen looks unless its opener says otherwise. */
export const look: NavigatorStyle = {
  screenBackgroundColor: ground,
  navBarButtonColor: 'white',
  navBarTextColor: 'white',
  statusBarColor: '#2F2E36',
  statusBarTextColorScheme: 'light',
  statusBarTextColorSchemeSingleScreen: 'light',
  navBarNoBorder: false,
  modalPresentationStyle: 'fullScreen',
};

/** For a screen without a bar that alone decides when it closes. */
export const closesItself = {
  navigatorStyle: { navBarHidden: true, disabledBackGesture: true },
  overrideBackPress: true,
} as const;

/** Opens a screen as a modal on an iPhone and as a pushed screen on Android; `dismissModalDetect` closes it. */
export function showModalDetect<N extends ViewName>(
  navigator: Navigator,
  options: ScreenOptions<N>,
) {
  if (isIOS) navigator.showModal(options);
  else navigator.push(options);
}

export function dismissModalDetect(navigator: Navigator) {
  if (isIOS) navigator.dismissModal();
  else navigator.pop();
}
