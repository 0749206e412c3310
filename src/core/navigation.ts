import type {
  Navigator,
  NavigatorStyle,
  ScreenOptions,
  ViewName,
} from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { getTheme } from './Theme';

const { ground } = getTheme().surface;

const defaultStyle: NavigatorStyle = {
  screenBackgroundColor: ground,
  navBarBackgroundColor: ground,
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

/** Completes a caller's screen options, so that every screen looks the same unless its opener says otherwise. */
export function navigatorSetting<N extends ViewName>(options: ScreenOptions<N>) {
  return {
    screen: options.screen,
    title: options.title || '',
    passProps: options.passProps ?? ({} as NonNullable<ScreenOptions<N>['passProps']>),
    animated: options.animated ?? true,
    navigatorStyle: { ...defaultStyle, ...options.navigatorStyle },
    backButtonHidden: options.backButtonHidden || false,
    backButtonTitle: options.backButtonTitle || '',
    overrideBackPress: options.overrideBackPress || false,
    navigatorButtons: options.navigatorButtons ?? {},
  } satisfies ScreenOptions<N>;
}

/** Opens a screen as a modal on an iPhone and as a pushed screen on Android; `dismissModalDetect` closes it. */
export function showModalDetect<N extends ViewName>(
  navigator: Navigator,
  options: ScreenOptions<N>,
) {
  if (isIOS) navigator.showModal(options);
  else navigator.push(navigatorSetting(options));
}

export function dismissModalDetect(navigator: Navigator) {
  if (isIOS) navigator.dismissModal();
  else navigator.pop();
}
