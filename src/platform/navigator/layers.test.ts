/*
 * Runs lists of actions through step and compares what is left open. Every run begins with the
 * screen Main in the app's stack, and the results are reduced to a short string or a list of ids.
 * The cases cover the stacks first, then the notices, then the lightboxes.
 */
import { type LayerAction, type Layers, noLayers, shownNotices, step } from './layers';

const options = (name: string) => ({ screen: name }) as never;

/** "Main,Profile / Chat" is the app's stack with two screens under a modal with one. */
const shown = (layers: Layers) =>
  layers.stacks
    .map((stack) => stack.entries.map((entry) => entry.options.screen).join())
    .join(' / ');

/**
 * Main gets id 1 both as stack and as entry, so new ids start at 2 and `stack: 1` means the app's
 * stack.
 */
const layersAfter = (...actions: LayerAction[]) =>
  actions.reduce(step, step(noLayers, { type: 'start', id: 1, options: options('Main') }));

const push = (stack: number, id: number, name: string): LayerAction => ({
  type: 'push',
  stack,
  id,
  options: options(name),
});
/**
 * The id serves for the new stack and its first entry: after modal(2, 'A'), push(2, 3, 'B') lands
 * on that modal.
 */
const modal = (id: number, name: string): LayerAction => ({
  type: 'showModal',
  id,
  options: options(name),
});
const close = (id: number): LayerAction => ({ type: 'close', id });

describe('layers', () => {
  // Each row has a title, the actions after the start, and the expected stacks. In the row that
  // closes 2 and then 1, the first takes A and B away with their stack, while the second changes
  // nothing, as Main is the first screen of the lowest stack.
  it.each<[string, LayerAction[], string]>([
    ['push goes to the stack that was named', [modal(2, 'Chat'), push(1, 3, 'A')], 'Main,A / Chat'],
    ['pop keeps the last screen', [{ type: 'pop', stack: 1 }], 'Main'],
    ['pop takes the top', [push(1, 2, 'A'), push(1, 3, 'B'), { type: 'pop', stack: 1 }], 'Main,A'],
    ['popToRoot', [push(1, 2, 'A'), push(1, 3, 'B'), { type: 'popToRoot', stack: 1 }], 'Main'],
    [
      'reset of the lowest stack takes the modals away',
      [
        push(1, 2, 'A'),
        modal(3, 'Chat'),
        { type: 'resetTo', stack: 1, id: 4, options: options('X') },
      ],
      'X',
    ],
    [
      'reset of a modal leaves what lies below',
      [modal(2, 'Chat'), { type: 'resetTo', stack: 2, id: 3, options: options('X') }],
      'Main / X',
    ],
    ['the first stack is no modal', [{ type: 'dismissModal' }], 'Main'],
    ['all modals go at once', [modal(2, 'A'), modal(3, 'B'), { type: 'dismissAllModals' }], 'Main'],
    ['a stack that has gone stands for the topmost', [push(9, 2, 'A')], 'Main,A'],
    [
      'a screen closes with what was opened on top of it, wherever it lies',
      [push(1, 2, 'A'), push(1, 3, 'B'), modal(4, 'Chat'), close(2)],
      'Main / Chat',
    ],
    [
      'a modal closes with its stack, and the lowest screen stays',
      [modal(2, 'A'), push(2, 3, 'B'), modal(4, 'C'), ...[2, 1].map(close)],
      'Main / C',
    ],
    [
      'a modal swiped away by the phone',
      [modal(2, 'A'), push(2, 3, 'B'), { type: 'gone', id: 2 }],
      'Main',
    ],
  ])('%s', (_, actions, expected) => {
    expect(shown(layersAfter(...actions))).toBe(expected);
  });

  it('keeps one notice a position and closes the newest first', () => {
    const notice = (id: number, position: 'top' | 'bottom'): LayerAction => ({
      type: 'showNotice',
      id,
      options: { screen: 'Notice', position } as never,
    });
    const ids = (layers: Layers) => layers.notices.map(({ id }) => id);
    const three = layersAfter(notice(2, 'bottom'), notice(3, 'top'), notice(4, 'top'));
    // 4 has replaced 3, since both are at the top; 2 has the bottom for itself.
    expect(ids(three)).toEqual([2, 4]);
    expect(ids(step(three, { type: 'dismissNotice' }))).toEqual([2]);
    // 3 has already gone, so its late dismissal must not hit 4.
    expect(ids(step(three, { type: 'dismissNotice', id: 3 }))).toEqual([2, 4]);
  });

  it('keeps the newest notice waiting behind one that holds its place', () => {
    // Without a position all of these notices compete for the top.
    const notice = (id: number, holdsPlace = false): LayerAction => ({
      type: 'showNotice',
      id,
      options: { screen: 'Notice', holdsPlace } as never,
    });
    const ids = (layers: Layers) => shownNotices(layers).map(({ id }) => id);
    // 3 replaces 2, then 4 waits behind it until 5 takes its turn: the state is [5, 3].
    const held = layersAfter(notice(2), notice(3, true), notice(4), notice(5));
    expect(ids(held)).toEqual([3]);
    expect(ids(step(held, { type: 'dismissNotice' }))).toEqual([5]);
    // A new holder replaces both the old one and the notice that waits.
    expect(ids(step(held, notice(6, true)))).toEqual([6]);
  });

  it('shows one lightbox at a time, and loses none', () => {
    const box = (id: number): LayerAction => ({
      type: 'showLightBox',
      id,
      options: { screen: 'Box' } as never,
    });
    const close = (id?: number): LayerAction => ({ type: 'dismissLightBox', id });
    const next: LayerAction = { type: 'showWaiting' };
    // The visible lightbox comes first, or undefined if there is none, then the waiting ones in
    // their order.
    const ids = ({ lightBox, waiting }: Layers) => [lightBox?.id, ...waiting.map(({ id }) => id)];

    expect(ids(layersAfter(box(2), box(3), box(4)))).toEqual([2, 3, 4]);
    // Closing alone doesn't bring up the next one; that takes showWaiting.
    expect(ids(layersAfter(box(2), box(3), close()))).toEqual([undefined, 3]);
    expect(ids(layersAfter(box(2), box(3), close(3)))).toEqual([2]);
    expect(ids(layersAfter(box(2), box(3), close(2), next))).toEqual([3]);
    // A follow-up of the first lightbox comes before those from elsewhere.
    expect(ids(layersAfter(box(2), box(3), close(), box(4), next))).toEqual([4, 3]);
    // A reset of the lowest stack drops the visible lightbox and the waiting one.
    expect(
      ids(layersAfter(box(2), box(3), { type: 'resetTo', stack: 1, id: 5, options: options('X') })),
    ).toEqual([undefined]);
  });
});
