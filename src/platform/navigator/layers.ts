/*
 * Holds everything that is open as one immutable value, and computes the next value from an
 * action. Position carries the meaning: the last stack and its last entry are on top, and the last
 * notice is the first to be dismissed. Ids come with the actions; none are made here. A lightbox
 * closes in two steps, since the next one appears only with showWaiting.
 */
import type { LightBoxOptions, NoticeOptions, ScreenOptions } from './types';

/** One opened screen. */
export interface Entry<O = ScreenOptions> {
  readonly id: number;
  readonly options: O;
}

/** A stack with its own navigation bar and history: the first one is the app's, the others are modals. */
export interface Stack {
  /**
   * The id of the entry that opened the stack. It stays the same when resetTo replaces that entry.
   */
  readonly id: number;
  /**
   * Never empty: an action keeps at least one entry or removes the stack.
   */
  readonly entries: readonly Entry[];
}

export interface Layers {
  readonly stacks: readonly Stack[];
  readonly lightBox?: Entry<LightBoxOptions>;
  /** Lightboxes that wait until others close. */
  readonly waiting: readonly Entry<LightBoxOptions>[];
  /** The newest last; at most one for each position, and one that waits for a notice with `holdsPlace`. */
  readonly notices: readonly Entry<NoticeOptions>[];
}

/** `stack` is the stack of the calling navigator; if it has closed, the topmost one changes. */
export type LayerAction =
  | { type: 'start'; id: number; options: ScreenOptions }
  | { type: 'push'; stack: number; id: number; options: ScreenOptions }
  | { type: 'pop'; stack: number }
  | { type: 'popToRoot'; stack: number }
  | { type: 'resetTo'; stack: number; id: number; options: ScreenOptions }
  | { type: 'showModal'; id: number; options: ScreenOptions }
  /** Closes the screen, and those above it in its stack. */
  | { type: 'close'; id: number }
  | { type: 'dismissModal' }
  | { type: 'dismissAllModals' }
  /** The system has already removed the entry, for example after a swipe. */
  | { type: 'gone'; id: number }
  | { type: 'showLightBox'; id: number; options: LightBoxOptions }
  /** Closes the visible one, or that with this id. `replaced`: its opener is about to show the next. */
  | { type: 'dismissLightBox'; id?: number; replaced?: boolean }
  | { type: 'showWaiting' }
  | { type: 'showNotice'; id: number; options: NoticeOptions }
  | { type: 'dismissNotice'; id?: number }
  | { type: 'change'; id: number; options: Partial<ScreenOptions> };

export const noLayers: Layers = { stacks: [], waiting: [], notices: [] };

export const placeOf = (notice: NoticeOptions) => notice.position ?? 'top';

const holdsPlaceOf = (notice: NoticeOptions) => (other: Entry<NoticeOptions>) =>
  Boolean(other.options.holdsPlace) && placeOf(other.options) === placeOf(notice);

/** The visible notices; others wait. */
export const shownNotices = ({ notices }: Layers) =>
  notices.filter((notice) => {
    // If 3 holds the top and 5 waits there, 3 is found for both, so only 3 passes. Where nobody
    // holds the place, the notice is shown.
    const holder = notices.find(holdsPlaceOf(notice.options));
    return !holder || holder === notice;
  });

/** The visible screen: the top of the topmost stack, ignoring lightboxes and notices. */
export const visibleEntry = (layers: Layers) => layers.stacks.at(-1)?.entries.at(-1);

export const entriesOf = (layers: Layers) => layers.stacks.flatMap((stack) => stack.entries);

export const lightBoxesOf = ({ lightBox, waiting }: Layers) =>
  lightBox ? [lightBox, ...waiting] : waiting;

/**
 * Has no side effects and changes nothing in place.
 */
export function step(layers: Layers, action: LayerAction): Layers {
  switch (action.type) {
    // Drops whatever was open, notices included; resetTo keeps the notices.
    case 'start':
      return {
        ...noLayers,
        stacks: [{ id: action.id, entries: [{ id: action.id, options: action.options }] }],
      };
    case 'push':
      return inStack(layers, action.stack, (entries) => [
        ...entries,
        { id: action.id, options: action.options },
      ]);
    case 'pop':
      // The last entry stays, so a pop can't close a modal.
      return inStack(layers, action.stack, (entries) =>
        entries.length > 1 ? entries.slice(0, -1) : entries,
      );
    case 'popToRoot':
      return inStack(layers, action.stack, (entries) => entries.slice(0, 1));
    case 'resetTo': {
      const entry = { id: action.id, options: action.options };
      const changed = inStack(layers, action.stack, () => [entry]);
      const lowest = changed.stacks[0];
      // Asks by identity whether the new entry became the root of the lowest stack. The action's
      // stack id can't tell, because inStack may have fallen back to another stack. If so, modals
      // and lightboxes go.
      return lowest?.entries[0] === entry
        ? { ...noLayers, stacks: [lowest], notices: layers.notices }
        : changed;
    }
    case 'close': {
      const isClosed = ({ id }: Entry) => id === action.id;
      const stack = layers.stacks.find(({ entries }) => entries.some(isClosed));
      if (!stack) return layers;
      // Closing 2 in [1, 2, 3] leaves [1]. If nothing is left, the whole stack has to go.
      const left = stack.entries.slice(0, stack.entries.findIndex(isClosed));
      if (left.length > 0) return inStack(layers, stack.id, () => left);
      const [lowest, ...modals] = layers.stacks;
      // The app's first screen can't be closed.
      if (!lowest || stack === lowest) return layers;
      return { ...layers, stacks: [lowest, ...modals.filter((other) => other !== stack)] };
    }
    case 'showModal':
      return {
        ...layers,
        stacks: [
          ...layers.stacks,
          { id: action.id, entries: [{ id: action.id, options: action.options }] },
        ],
      };
    case 'dismissModal':
      return layers.stacks.length > 1 ? { ...layers, stacks: layers.stacks.slice(0, -1) } : layers;
    case 'dismissAllModals':
      return { ...layers, stacks: layers.stacks.slice(0, 1) };
    // One id may mean an entry or a whole stack. If modal 2 with entries [2, 3] is swiped away,
    // the first filter still leaves [3]; the check of the stack's id then removes it.
    case 'gone':
      return {
        ...layers,
        stacks: layers.stacks
          .map((stack) => ({
            ...stack,
            entries: stack.entries.filter((entry) => entry.id !== action.id),
          }))
          .filter((stack) => stack.entries.length > 0 && stack.id !== action.id),
      };
    case 'showLightBox': {
      const entry = { id: action.id, options: action.options };
      return layers.lightBox
        ? { ...layers, waiting: [...layers.waiting, entry] }
        : { ...layers, lightBox: entry };
    }
    case 'dismissLightBox':
      // The waiting ones stay where they are, so the opener can show a follow-up before
      // showWaiting takes the next.
      if (action.id === undefined || layers.lightBox?.id === action.id)
        return layers.lightBox ? { ...layers, lightBox: undefined } : layers;
      return { ...layers, waiting: layers.waiting.filter((entry) => entry.id !== action.id) };
    case 'showWaiting': {
      const [lightBox, ...waiting] = layers.waiting;
      // Does nothing while a lightbox is open or when none waits.
      return layers.lightBox || !lightBox ? layers : { ...layers, lightBox, waiting };
    }
    case 'showNotice': {
      const { id, options } = action;
      // A notice replaces those at its position, except one that holds the place, which is put
      // back at the end. From [2 bottom, 4 top, 3 top holding], a new 5 at the top gives [2, 5,
      // 3].
      const holder = options.holdsPlace ? undefined : layers.notices.find(holdsPlaceOf(options));
      const others = layers.notices.filter(
        (notice) => placeOf(notice.options) !== placeOf(options),
      );
      return { ...layers, notices: [...others, { id, options }, ...(holder ? [holder] : [])] };
    }
    case 'dismissNotice': {
      // Without an id the last one goes: the newest, or a holder put behind it. An empty list
      // stays empty.
      const id = action.id ?? layers.notices.at(-1)?.id;
      return { ...layers, notices: layers.notices.filter((notice) => notice.id !== id) };
    }
    // Merges one level deep: a new navigatorStyle replaces the old one as a whole. Lightboxes and
    // notices aren't searched.
    case 'change':
      return {
        ...layers,
        stacks: layers.stacks.map((stack) => ({
          ...stack,
          entries: stack.entries.map((entry) =>
            entry.id === action.id
              ? { ...entry, options: { ...entry.options, ...action.options } }
              : entry,
          ),
        })),
      };
  }
}

function inStack(
  layers: Layers,
  id: number,
  change: (entries: readonly Entry[]) => readonly Entry[],
): Layers {
  // A navigator may outlive its stack; its actions then reach the topmost one. Without any stack
  // nothing changes.
  const target = layers.stacks.find((stack) => stack.id === id) ?? layers.stacks.at(-1);
  return {
    ...layers,
    stacks: layers.stacks.map((stack) =>
      stack === target ? { ...stack, entries: change(stack.entries) } : stack,
    ),
  };
}
