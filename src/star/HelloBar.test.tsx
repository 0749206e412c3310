/*
 * Renders HelloBar for pairs of user and member, and checks which buttons it offers and what
 * pressing them does. sayHello is replaced by a stub that notes the call in mockSeen and keeps its
 * onSending callback, so a test can decide when a hello counts as sent or failed. The call and
 * write props add to the same list, which gives one sequence of effects to compare.
 */
import { act, render, screen } from '@testing-library/react';
import { EventBus } from '@/core/EventBus';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { startPhone } from '@/ui/dialogs/testPhone';
import { HelloBar } from './HelloBar';
import type { Hello } from './state/hello';

// Jest lifts this call above the imports, and its factory may refer to outer variables only if
// their names begin with "mock". They are touched when sayHello runs, by which time they have been
// set up.
jest.mock('./state/hello', () => ({
  async sayHello({ onSending }: Hello) {
    mockSeen.push('hello');
    mockReport = onSending;
  },
}));
let mockReport: Hello['onSending'];
const mockSeen: string[] = [];
const user = (fields: object) => Object.assign(new User(), fields);

let navigator: Navigator;
beforeAll(async () => {
  navigator = await startPhone();
});

// The columns are the title, the fields of the user, those of the member, the expected labels from
// left to right, and the effects of pressing each button once in that order. 'Call, Sent' with the
// effect 'call' means that the second button does nothing.
it.each<[string, object, object, string, string]>([
  ['a stranger', {}, {}, 'Call, Wave', 'call hello'],
  ['who is called for free', {}, { isFree: true }, 'Free Call, Wave', 'call hello'],
  [
    'who is free, but only for members',
    { starBuyWallConfig: { pay_to_reply: true } },
    { isFree: true },
    'Call, Wave',
    'call hello',
  ],
  ['who was greeted', {}, { liked: true }, 'Call, Sent', 'call'],
  ['who has waved back', {}, { liked: true, likedByOther: true }, 'Call, Message', 'call write'],
  ['who is waited for', {}, { likedByOther: true, busy: true }, 'Busy, Wave', 'hello'],
  ['who can’t be reached', {}, { callable: false }, 'Call, Wave', 'hello'],
  ['a guest', { isAngel: true }, { isFree: true }, 'Call, Message', 'call writeAsHost'],
])('offers to call and greet %s', async (_, me, member, words, effects) => {
  // The list is shared by the whole file, so each test empties it before rendering.
  session.user = user({ id: 1, ...me });
  mockSeen.length = 0;
  const does = (name: string) => () => void mockSeen.push(name);
  render(
    <HelloBar
      member={user({ id: 2, callable: true, ...member })}
      navigator={navigator}
      buttonClickEvent={() => {}}
      call={does('call')}
      write={does('write')}
      writeAsHost={does('writeAsHost')}
    />,
  );
  const buttons = screen.getAllByRole('button');
  expect(buttons.map((button) => button.getAttribute('aria-label')).join(', ')).toBe(words);
  // The buttons were collected before the first press, so each is pressed once even if its label
  // changes on the way.
  for (const button of buttons) await act(async () => button.click());
  expect(mockSeen.join(' ')).toBe(effects);
});

it('greets nobody twice while the first hello is on its way', async () => {
  session.user = user({ id: 1 });
  mockSeen.length = 0;
  const nothing = () => {};
  const member = user({ id: 2, likedByOther: true });
  render(
    <HelloBar
      member={member}
      navigator={navigator}
      call={nothing}
      write={nothing}
      buttonClickEvent={nothing}
    />,
  );
  await act(async () => screen.getByRole('button', { name: 'Wave' }).click());
  // The stub reports only when told to. With true the button reads 'Sent', and pressing it must
  // not add a second 'hello'; with false the hello has failed and 'Wave' comes back.
  act(() => mockReport?.(true));
  await act(async () => screen.getByRole('button', { name: 'Sent' }).click());
  expect(mockSeen).toEqual(['hello']);
  act(() => mockReport?.(false));
  expect(screen.getByRole('button', { name: 'Wave' })).toBeTruthy();
});

it('lets the two write as soon as the other has waved back', () => {
  session.user = user({ id: 1 });
  const nothing = () => {};
  render(
    <HelloBar
      member={user({ id: 2, liked: true })}
      navigator={navigator}
      buttonClickEvent={nothing}
      call={nothing}
      write={nothing}
    />,
  );
  // The outer id 7 belongs to the entry, the inner one to the person who waved. A wave from 3 must
  // change nothing, as the bar shows member 2; a wave from 2 completes the pair, because liked is
  // set already.
  const wave = (id: number) =>
    act(() => EventBus.emit('pairEntry', { kind: 'like', id: 7, user: { id, name: 'Ann' } }));
  wave(3);
  expect(screen.queryByRole('button', { name: 'Message' })).toBeNull();
  wave(2);
  expect(screen.getByRole('button', { name: 'Message' })).toBeTruthy();
});
