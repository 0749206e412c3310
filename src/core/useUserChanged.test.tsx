import { act, renderHook } from '@testing-library/react';
import { User } from '@/models/User';
import { AppCenter } from './AppCenter';
import { useUserChanged } from './useUserChanged';

it('useUserChanged draws the member anew and calls the newest callback', () => {
  AppCenter.user = Object.assign(new User(), { coin: 5 });
  const heard: string[] = [];
  const { result, rerender, unmount } = renderHook(
    ({ name }) => {
      useUserChanged(() => heard.push(name));
      return AppCenter.user?.coin;
    },
    { initialProps: { name: 'first' } },
  );
  rerender({ name: 'second' });
  act(() => AppCenter.consumeUserCoin(7));
  expect(result.current).toBe(0);
  unmount();
  AppCenter.updateUserCoin(1);
  expect(heard).toEqual(['second']);
});
