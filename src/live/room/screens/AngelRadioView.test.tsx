/*
 * Renders the room screen with its contents mocked away and checks what it does to its navigator
 * and to `RadioManager` when another room opens and when it unmounts.
 */
import { act, render } from '@testing-library/react';
import { EventBus } from '@/core/EventBus';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { RadioManager } from '../RadioManager';
import type { LiveRoom } from '../Room';
import AngelRadioView from './AngelRadioView';

jest.mock('../../roomParts', () => ({ roomParts: {} }));
jest.mock('../components/RoomPager', () => ({ RoomPager: () => null }));
jest.mock('../components/RoomView', () => ({ RoomView: () => null }));
jest.mock('@/core/tracking/useScreenTracking', () => ({ useScreenTracking: () => ({}) }));

it('makes way for the screen of the next room, and leaves only a room of its own', () => {
  jest.spyOn(RadioManager, 'open').mockReturnValue();
  const leave = jest.spyOn(RadioManager, 'leave').mockReturnValue();
  const current = jest.spyOn(RadioManager, 'get');
  // Only the identity of the two navigators matters: the screen leaves a room if that room holds
  // the same navigator.
  const [own, next] = [{ close: jest.fn() }, {}] as unknown as [Navigator, Navigator];
  const screen = () => render(<AngelRadioView user={new User()} navigator={own} />);
  const first = screen();
  act(() => EventBus.emit('LiveRoomOpens'));
  expect(own.close).toHaveBeenCalledTimes(1);

  // The current room now belongs to the next screen, so unmounting the old one must not end it.
  current.mockReturnValue({ navigator: next } as LiveRoom);
  first.unmount();
  expect(leave).not.toHaveBeenCalled();
  current.mockReturnValue({ navigator: own } as LiveRoom);
  // Here the navigators match, so the same unmount leaves the room, once.
  screen().unmount();
  expect(leave).toHaveBeenCalledTimes(1);
});
