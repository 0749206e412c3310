/*
 * Draws the founding screen for a user without a clan, then gives the user one and expects the
 * screen to close itself exactly once.
 */
import { act, render } from '@testing-library/react';
import { changeUser } from '@/core/session/member';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import ClanCreateView from './ClanCreateView';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

it('closes as soon as it turns out that the clan was founded', () => {
  // Set before the render and without a group_id, so the screen has no reason to close yet.
  session.user = Object.assign(new User(), { groupConfig: { enabled: true } });
  const navigator = { close: jest.fn() } as unknown as Navigator;
  render(<ClanCreateView navigator={navigator} />);
  expect(navigator.close).not.toHaveBeenCalled();
  // act lets React finish its updates and effects before the next line counts the calls.
  act(() => changeUser({ groupConfig: { enabled: true, group_id: 9 } }));
  expect(navigator.close).toHaveBeenCalledTimes(1);
});
