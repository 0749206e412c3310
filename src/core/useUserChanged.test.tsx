/*
 * Follows one component through a new callback, a change of coins and its unmounting.
 */
import { act, renderHook } from '@testing-library/react';
import { User } from '@/models/User';
import { consumeUserCoin, updateUserCoin } from './session/member';
import { session } from './session/state';
import { useUserChanged } from './useUserChanged';

it('useUserChanged draws the member anew and calls the newest callback', () => {
  session.user = Object.assign(new User(), { coin: 5 });
  const heard: string[] = [];
  const { result, rerender, unmount } = renderHook(
    ({ name }) => {
      useUserChanged(() => heard.push(name));
      return session.user?.coin;
    },
    { initialProps: { name: 'first' } },
  );
  rerender({ name: 'second' });
  // Taking 7 from 5 coins ends at 0, not at -2.
  act(() => consumeUserCoin(7));
  expect(result.current).toBe(0);
  unmount();
  // The subscription went with the component, so `heard` keeps its one entry.
  updateUserCoin(1);
  expect(heard).toEqual(['second']);
});
