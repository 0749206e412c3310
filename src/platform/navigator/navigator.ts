import { runningTime } from '../runningTime';
import {
  type Entry,
  entriesOf,
  type LayerAction,
  type Layers,
  lightBoxesOf,
  noLayers,
  step,
  visibleEntry,
} from './layers';
import { lightBoxMoves } from './lightBoxGone';
import type {
  LightBoxOptions,
  Navigator,
  NavigatorEvent,
  NavigatorStyle,
  NoticeOptions,
  ScreenName,
  ScreenOptions,
  Screens,
  Subscription,
  ViewName,
} from './types';

/** The duration of a screen's movement; "did" events come after it. */
export const TRANSITION_MS = 220;

/**
 * The pause before a waiting lightbox opens. A press in the last one often opens a related one half a second later,
 * which should come first.
 */
const QUIET_MS = 700;

/** Within this time a second press on the same button opens nothing, even if the service is asked first. */
const PRESSES_MS = 2000;

type Loader = () => Promise<{ default: unknown }>;
type Closed = (how: 'closed' | 'replaced') => void;

let layers = noLayers;
let lastId = 0;
const watchers = new Set<() => void>();
const loaders = new Map<string, Loader>();
const listeners = new Map<number, Set<(event: NavigatorEvent) => void>>();
/** Appearances of a screen while its code was loading, for its first listener. */
const missed = new Map<number, NavigatorEvent[]>();

/** Registers the code of a screen. */
export const register = (name: ScreenName, loader: Loader) => void loaders.set(name, loader);

export function loaderOf(name: string): Loader {
  const loader = loaders.get(name);
  if (!loader) throw new Error(`No screen is registered as ${name}`);
  return loader;
}

export const getLayers = () => layers;

export function watchLayers(watcher: () => void): () => void {
  watchers.add(watcher);
  return () => watchers.delete(watcher);
}

let look: NavigatorStyle = {};

/** Sets the default style of screens. */
export function setLook(style: NavigatorStyle) {
  look = style;
}

const complete = (options: object) => {
  const { navigatorStyle, ...others } = options as ScreenOptions;
  return { ...others, navigatorStyle: { ...look, ...navigatorStyle } };
};

let latest = { id: 0, at: 0 };

/** Opens a screen, unless it has just been opened. */
function open(options: object, action: { type: 'push'; stack: number } | { type: 'showModal' }) {
  const next = complete(options);
  const top = visibleEntry(layers);
  const isFresh = top?.id === latest.id && runningTime() - latest.at < PRESSES_MS;
  if (isFresh && showsSame(top.options, next)) return;
  latest = { id: nextId(), at: runningTime() };
  const older =
    next.isSingle && entriesOf(layers).find(({ options }) => options.screen === next.screen);
  if (older) dispatch({ type: 'close', id: older.id });
  dispatch({ ...action, id: latest.id, options: next });
}

/** Compares only ids and plain values, since objects and functions are new for each press. */
function showsSame(a: ScreenOptions, b: ScreenOptions): boolean {
  const tellTale = (value: unknown) => (Object(value) === value ? Object(value).id : value);
  const plain = ({ screen, title, passProps }: ScreenOptions) =>
    JSON.stringify([
      screen,
      title,
      Object.entries(passProps ?? {}).map(([name, value]) => [name, tellTale(value)]),
    ]);
  return plain(a) === plain(b);
}

/** Replaces everything with this screen. */
export function startSingleScreen(options: ScreenOptions) {
  dispatch({ type: 'start', id: nextId(), options: complete(options) });
}

export function emit(entry: number, event: NavigatorEvent) {
  if (event.type === 'willDisappear') missed.delete(entry);
  else if (!listeners.has(entry) && event.type.endsWith('Appear'))
    missed.set(entry, [...(missed.get(entry) ?? []), event]);
  for (const listener of [...(listeners.get(entry) ?? [])]) listener(event);
}

/** Handles the back key of the phone or the browser. Returns false when the app should close. */
export function pressBack(): boolean {
  const top = layers.lightBox ?? visibleEntry(layers);
  if (!top?.options.overrideBackPress) return closeTop();
  emit(top.id, { type: 'backPress' });
  return true;
}

/** Whether anything is open above the lowest screen. */
export const canCloseTop = () =>
  Boolean(layers.lightBox) || layers.stacks.length > 1 || entriesOf(layers).length > 1;

/** Closes the topmost layer, even a screen that handles the back key itself. The lowest screen stays. */
export function closeTop(): boolean {
  const { lightBox, stacks } = layers;
  const stack = stacks.at(-1);
  if (lightBox) dispatch({ type: 'dismissLightBox' });
  else if (stack && stack.entries.length > 1) dispatch({ type: 'pop', stack: stack.id });
  else if (stacks.length > 1) dispatch({ type: 'dismissModal' });
  else return false;
  return true;
}

export function dispatch(action: LayerAction) {
  const before = layers;
  layers = step(before, action);
  if (layers === before) return;
  announceVisibility(before, layers);
  for (const watcher of [...watchers]) watcher();
  if (before.lightBox !== layers.lightBox) lightBoxMoves();
  if (before.lightBox && !layers.lightBox && layers.waiting.length > 0)
    setTimeout(() => dispatch({ type: 'showWaiting' }), QUIET_MS);
  announceClosed(before, layers, action);
}

/** The navigator of a screen. `stack` is the screen's stack, or for a lightbox or notice the stack below. */
export function navigatorOf(id: number, stack: number): Navigator {
  const isOpen = () =>
    [...entriesOf(layers), ...lightBoxesOf(layers), ...layers.notices].some(
      (entry) => entry.id === id,
    );
  const change = (options: Partial<ScreenOptions>) => dispatch({ type: 'change', id, options });
  const own = () => entriesOf(layers).find((entry) => entry.id === id);
  const changeStyle = (style: NavigatorStyle) =>
    change({ navigatorStyle: { ...own()?.options.navigatorStyle, ...style } });

  return {
    push: (options) => open(options, { type: 'push', stack }),
    // After its screen has closed, a late pop would close the screen below.
    pop: () => {
      if (isOpen()) dispatch({ type: 'pop', stack });
    },
    popToRoot: () => dispatch({ type: 'popToRoot', stack }),
    close: () => dispatch({ type: 'close', id }),
    resetTo: (options) =>
      dispatch({ type: 'resetTo', stack, id: nextId(), options: complete(options) }),
    showModal: (options) => open(options, { type: 'showModal' }),
    dismissModal: () => dispatch({ type: 'dismissModal' }),
    dismissAllModals: () => dispatch({ type: 'dismissAllModals' }),
    showLightBox: (options) => {
      const box = nextId();
      dispatch({ type: 'showLightBox', id: box, options: options as LightBoxOptions });
      return () => dispatch({ type: 'dismissLightBox', id: box });
    },
    dismissLightBox: (options) => dispatch({ type: 'dismissLightBox', ...options }),
    showInAppNotification: (options) => {
      const notice = nextId();
      dispatch({ type: 'showNotice', id: notice, options: options as NoticeOptions });
      return () => dispatch({ type: 'dismissNotice', id: notice });
    },
    dismissInAppNotification: () => dispatch({ type: 'dismissNotice' }),
    setButtons: (buttons) =>
      change({ navigatorButtons: { ...own()?.options.navigatorButtons, ...buttons } }),
    setTitle: (title) => change({ title }),
    setStyle: changeStyle,
    toggleNavBar: (to) => changeStyle({ navBarHidden: to === 'hidden' }),
    listen: (handler) => listen(id, handler),
  };
}

/** Whether this screen is in view with the same content. */
export function isOpen<N extends ViewName>(name: N, isSame: (props: Screens[N]) => boolean) {
  const top = visibleEntry(layers)?.options;
  return top?.screen === name && isSame(top.passProps as Screens[N]);
}

/** Opens screens above everything, even above a modal, which stays open. */
export const topNavigator = () =>
  navigatorOf(visibleEntry(layers)?.id ?? 0, layers.stacks.at(-1)?.id ?? 0);

function listen(id: number, handler: (event: NavigatorEvent) => void): Subscription {
  const own = listeners.get(id) ?? new Set();
  listeners.set(id, own.add(handler));
  const waiting = missed.get(id);
  missed.delete(id);
  for (const event of waiting ?? []) queueMicrotask(() => own.has(handler) && handler(event));
  return {
    remove() {
      own.delete(handler);
      if (own.size === 0 && listeners.get(id) === own) listeners.delete(id);
    },
  };
}

function nextId() {
  lastId += 1;
  return lastId;
}

function announceVisibility(before: Layers, after: Layers) {
  const hidden = visibleEntry(before);
  const shown = visibleEntry(after);
  if (hidden?.id === shown?.id) return;
  const staysOpen = entriesOf(after).some((entry) => entry.id === hidden?.id);
  if (hidden) {
    emit(hidden.id, { type: 'willDisappear' });
    // A closed screen gets its last event now, since it is gone after the movement.
    if (!staysOpen) emit(hidden.id, { type: 'didDisappear' });
  }
  if (shown) emit(shown.id, { type: 'willAppear' });
  setTimeout(() => {
    if (hidden && staysOpen && visibleEntry(layers)?.id !== hidden.id)
      emit(hidden.id, { type: 'didDisappear' });
    if (shown && visibleEntry(layers)?.id === shown.id) emit(shown.id, { type: 'didAppear' });
  }, TRANSITION_MS);
}

function announceClosed(before: Layers, after: Layers, action: LayerAction) {
  const announce = <O extends { onClosed?: Closed }>(
    old: readonly Entry<O>[],
    open: readonly Entry<O>[],
    replaced: boolean,
  ) => {
    for (const entry of old)
      if (!open.some(({ id }) => id === entry.id))
        entry.options.onClosed?.(replaced ? 'replaced' : 'closed');
  };
  const isReplaced = action.type === 'dismissLightBox' && Boolean(action.replaced);
  announce(entriesOf(before), entriesOf(after), false);
  announce(lightBoxesOf(before), lightBoxesOf(after), isReplaced);
  announce(before.notices, after.notices, action.type === 'showNotice');
}
