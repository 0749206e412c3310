import type { ComponentType } from 'react';
import type { ColorValue, ImageSourcePropType } from 'react-native';

/**
 * All screens by name, with the properties that their openers set. The registry (`app/screens.ts`) fills it from the
 * features' lists.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Screens {}

export type ScreenName = keyof Screens & string;
/** Components of navigation bars; all other names are screens. */
type ButtonName = Extract<ScreenName, `button.${string}`>;
export type ViewName = Exclude<ScreenName, ButtonName>;

/** The properties of a screen: its navigator, and those from its opener. */
export type ScreenProps<N extends ScreenName> = Screens[N] & { navigator: Navigator };

/** A feature's screens with a loader each, so that a screen's code is loaded when it is first opened. */
export type ScreenLoaders<S> = {
  readonly [N in keyof S]: () => Promise<{
    default: ComponentType<S[N] & { navigator: Navigator }>;
  }>;
};

export interface NavigatorStyle {
  screenBackgroundColor?: ColorValue;
  navBarHidden?: boolean;
  navBarBackgroundColor?: ColorValue;
  navBarButtonColor?: ColorValue;
  navBarTextColor?: ColorValue;
  /** The bar lies over the content instead of above it. */
  navBarTransparent?: boolean;
  navBarNoBorder?: boolean;
  /** Replaces the title. */
  navBarCustomView?: ButtonName;
  navBarCustomViewInitialProps?: object;
  statusBarColor?: ColorValue;
  statusBarTextColorScheme?: 'light' | 'dark';
  statusBarTextColorSchemeSingleScreen?: 'light' | 'dark';
  disabledBackGesture?: boolean;
  modalPresentationStyle?: 'fullScreen' | 'overCurrentContext';
}

export interface NavigatorButton {
  /** The name of the event when the button is pressed. */
  id: string;
  title?: string;
  icon?: ImageSourcePropType;
  /** Replaces title and icon, and handles its own presses. */
  component?: ButtonName;
  passProps?: object;
  disabled?: boolean;
  buttonColor?: ColorValue;
  /** The name for screen readers when there is no title. */
  label?: string;
}

interface NavigatorButtons {
  leftButtons?: readonly NavigatorButton[];
  rightButtons?: readonly NavigatorButton[];
}

export interface ScreenOptions<N extends ViewName = ViewName> {
  screen: N;
  title?: string;
  passProps?: Screens[N];
  /** `fade` suits a screen that continues the content of the one below. */
  animated?: boolean | 'fade';
  navigatorStyle?: NavigatorStyle;
  backButtonHidden?: boolean;
  /** The back key sends the event "backPress" to the screen instead of closing it. */
  overrideBackPress?: boolean;
  /** Opening it again closes the older one, with the screens above it. */
  isSingle?: boolean;
  navigatorButtons?: NavigatorButtons;
  /** Runs once when the screen has closed, even if it could never be drawn. */
  onClosed?: () => void;
}

export interface LightBoxOptions<N extends ViewName = ViewName> {
  screen: N;
  passProps?: Screens[N];
  style?: {
    backgroundBlur?: 'none' | 'dark' | 'light';
    backgroundColor?: ColorValue;
    tapBackgroundToDismiss?: boolean;
  };
  overrideBackPress?: boolean;
  /** Its name for screen readers. */
  label?: string;
  /** Runs once when the lightbox has closed, for any reason; `replaced` when another one takes its place. */
  onClosed?: (how: 'closed' | 'replaced') => void;
}

export interface NoticeOptions<N extends ViewName = ViewName> {
  screen: N;
  passProps?: Screens[N];
  position?: 'top' | 'bottom';
  /** Seconds until it closes by itself. */
  autoDismissTimerSec?: number;
  dismissWithSwipe?: boolean;
  /** Other notices wait until this one has closed. */
  holdsPlace?: boolean;
  /** Moves the screens down, for a notice about the content at their top. */
  makesRoom?: boolean;
  onClosed?: (how: 'closed' | 'replaced') => void;
}

export type NavigatorEvent =
  | { type: 'willAppear' | 'didAppear' | 'willDisappear' | 'didDisappear' | 'backPress' }
  | { type: 'buttonPress'; id: string };

export interface Subscription {
  remove(): void;
}

/** A screen's access to the navigation. Each screen has its own; push and pop act on its stack. */
export interface Navigator {
  push<N extends ViewName>(options: ScreenOptions<N>): void;
  pop(options?: { animated?: boolean }): void;
  popToRoot(options?: { animated?: boolean }): void;
  /** Closes this screen, wherever it lies, and those above it in its stack. */
  close(): void;
  /** Replaces the whole stack. On the lowest stack it also closes all modals and lightboxes. */
  resetTo<N extends ViewName>(options: ScreenOptions<N>): void;
  showModal<N extends ViewName>(options: ScreenOptions<N>): void;
  dismissModal(options?: { animated?: boolean }): void;
  dismissAllModals(options?: { animated?: boolean }): void;
  /** Only one lightbox is visible, others wait. Returns a function that closes or withdraws this one. */
  showLightBox<N extends ViewName>(options: LightBoxOptions<N>): () => void;
  /** Closes the visible one. `replaced` tells its opener that another one will follow. */
  dismissLightBox(options?: { replaced?: boolean }): void;
  /** Shows one notice at the top and one at the bottom; a new one replaces the one in its place. */
  showInAppNotification<N extends ViewName>(options: NoticeOptions<N>): () => void;
  /** Closes the newest notice. */
  dismissInAppNotification(): void;
  /** A missing side keeps its buttons. */
  setButtons(buttons: NavigatorButtons): void;
  setTitle(title: string): void;
  setStyle(style: NavigatorStyle): void;
  toggleNavBar(to: 'shown' | 'hidden'): void;
  listen(handler: (event: NavigatorEvent) => void): Subscription;
}
