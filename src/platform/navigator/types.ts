import type { ComponentType } from 'react';
import type { ColorValue, ImageSourcePropType } from 'react-native';

/**
 * Every registered screen by name, with the properties its opener gives.
 * The registry (`app/screens.ts`) fills it from the features' lists.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Screens {}

export type ScreenName = keyof Screens & string;
/** Components that stand in a navigation bar; all other names are opened as screens. */
type ButtonName = Extract<ScreenName, `button.${string}`>;
export type ViewName = Exclude<ScreenName, ButtonName>;

/** What a screen component receives: its own navigator and what its opener passed. */
export type ScreenProps<N extends ScreenName> = Screens[N] & { navigator: Navigator };

/** A feature's screens: one loader a name, so that a screen's code comes when it is first opened. */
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
  /** The bar lies over the screen's content instead of above it. */
  navBarTransparent?: boolean;
  navBarNoBorder?: boolean;
  /** Stands in the bar in place of the title. */
  navBarCustomView?: ButtonName;
  navBarCustomViewInitialProps?: object;
  statusBarColor?: ColorValue;
  statusBarTextColorScheme?: 'light' | 'dark';
  statusBarTextColorSchemeSingleScreen?: 'light' | 'dark';
  disabledBackGesture?: boolean;
  modalPresentationStyle?: 'fullScreen' | 'overCurrentContext';
}

export interface NavigatorButton {
  /** Told to the screen when the button is pressed. */
  id: string;
  title?: string;
  icon?: ImageSourcePropType;
  /** A component of its own in place of title and icon; it handles its press itself. */
  component?: ButtonName;
  passProps?: object;
  disabled?: boolean;
  buttonColor?: ColorValue;
  /** What a screen reader says for a button without title. */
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
  /** It fades in where it goes on with what the screen below shows. */
  animated?: boolean | 'fade';
  navigatorStyle?: NavigatorStyle;
  backButtonHidden?: boolean;
  /** The back press reaches the screen as the event "backPress" instead of closing it. */
  overrideBackPress?: boolean;
  /** There is one of this screen at a time: an older one closes, with what was opened on top of it. */
  isSingle?: boolean;
  navigatorButtons?: NavigatorButtons;
  /** Runs once when the screen has gone, also when it could never be drawn. */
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
  /** What a screen reader says when it comes. */
  label?: string;
  /** Runs once when the lightbox has gone, whoever closed it; `replaced` when another takes its place. */
  onClosed?: (how: 'closed' | 'replaced') => void;
}

export interface NoticeOptions<N extends ViewName = ViewName> {
  screen: N;
  passProps?: Screens[N];
  position?: 'top' | 'bottom';
  /** Seconds until it closes by itself. */
  autoDismissTimerSec?: number;
  dismissWithSwipe?: boolean;
  /** No other notice takes its place: the newest one waits until this has gone. */
  holdsPlace?: boolean;
  /** The screens move down below it, for a notice that speaks of what they show at the top. */
  makesRoom?: boolean;
  onClosed?: (how: 'closed' | 'replaced') => void;
}

export type NavigatorEvent =
  | { type: 'willAppear' | 'didAppear' | 'willDisappear' | 'didDisappear' | 'backPress' }
  | { type: 'buttonPress'; id: string };

export interface Subscription {
  remove(): void;
}

/** A screen's handle on the navigation. Every screen has its own; push and pop act on the stack it stands in. */
export interface Navigator {
  push<N extends ViewName>(options: ScreenOptions<N>): void;
  pop(options?: { animated?: boolean }): void;
  popToRoot(options?: { animated?: boolean }): void;
  /** Closes this very screen, wherever it lies, and what was opened on top of it in its stack. */
  close(): void;
  /** Makes the screen the whole stack. On the lowest stack every modal and lightbox above goes too. */
  resetTo<N extends ViewName>(options: ScreenOptions<N>): void;
  showModal<N extends ViewName>(options: ScreenOptions<N>): void;
  dismissModal(options?: { animated?: boolean }): void;
  dismissAllModals(options?: { animated?: boolean }): void;
  /** One lightbox is in view; others wait their turn. Returns how to close, or withdraw, this one and no other. */
  showLightBox<N extends ViewName>(options: LightBoxOptions<N>): () => void;
  /** Closes the one in view. `replaced` tells its opener that it has to make room for another. */
  dismissLightBox(options?: { replaced?: boolean }): void;
  /** One notice at the top and one at the bottom; a new one replaces the one in its place. */
  showInAppNotification<N extends ViewName>(options: NoticeOptions<N>): () => void;
  /** Closes the newest notice. */
  dismissInAppNotification(): void;
  /** A side that isn't named keeps its buttons. */
  setButtons(buttons: NavigatorButtons): void;
  setTitle(title: string): void;
  setStyle(style: NavigatorStyle): void;
  toggleNavBar(to: 'shown' | 'hidden'): void;
  listen(handler: (event: NavigatorEvent) => void): Subscription;
}
