import { type LayerAction, type Layers, noLayers, step } from './layers';

const options = (name: string) => ({ screen: name }) as never;

/** "Main,Profile / Chat" is the app's stack with two screens under a modal with one. */
const shown = (layers: Layers) =>
  layers.stacks
    .map((stack) => stack.entries.map((entry) => entry.options.screen).join())
    .join(' / ');

const layersAfter = (...actions: LayerAction[]) =>
  actions.reduce(step, step(noLayers, { type: 'start', id: 1, options: options('Main') }));

const push = (stack: number, id: number, name: string): LayerAction => ({
  type: 'push',
  stack,
  id,
  options: options(name),
});
const modal = (id: number, name: string): LayerAction => ({
  type: 'showModal',
  id,
  options: options(name),
});

describe('layers', () => {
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
    expect(ids(three)).toEqual([2, 4]);
    expect(ids(step(three, { type: 'dismissNotice' }))).toEqual([2]);
    expect(ids(step(three, { type: 'dismissNotice', id: 3 }))).toEqual([2, 4]);
  });
});
