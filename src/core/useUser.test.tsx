/*
 * Checks how components hear of changes to the member: the first test counts renders, the second
 * notes which listener was called. Both put a new member into the shared session first, so neither
 * depends on what an earlier test left there.
 */
import { act, renderHook } from '@testing-library/react';
import { User } from '@/models/User';
import { changeUser } from './session/member';
import { session } from './session/state';
import { useEvent } from './useEvent';
import { useUser } from './useUser';

it('useUser draws the member anew after each change, and only then', () => {
  session.user = Object.assign(new User(), { coin: 5, name: 'Mia', genderTicket: 3 });
  let drawn = 0;
  const { result } = renderHook(() => {
    drawn += 1;
    const { name, coin } = useUser() ?? {};
    return { name, coin };
  });
  act(() => changeUser({ coin: 0 }));
  expect(result.current).toEqual({ name: 'Mia', coin: 0 });
  act(() => changeUser({ name: 'Ada' }));
  expect(result.current).toEqual({ name: 'Ada', coin: 0 });
  // One drawing at mounting, one for the coins and one for the name.
  expect(drawn).toBe(3);
  // Values equal to the present ones cause no drawing, so the count stays at 3.
  act(() => changeUser({ name: 'Ada', coin: 0 }));
  act(() => session.user?.updateGenderTicket(3));
  expect(drawn).toBe(3);
});

it('useEvent calls the newest listener, for as long as the component is shown', () => {
  session.user = new User();
  const heard: string[] = [];
  const { rerender, unmount } = renderHook(
    ({ name }) => useEvent('AppCenterUserChanged', () => heard.push(name)),
    { initialProps: { name: 'first' } },
  );
  rerender({ name: 'second' });
  changeUser({ coin: 1 });
  unmount();
  changeUser({ coin: 2 });
  expect(heard).toEqual(['second']);
});
