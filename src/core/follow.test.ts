import { act, renderHook } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { runningTime } from '@/platform/runningTime';
import { EventBus } from './EventBus';
import { follow, useFollowed } from './follow';

it('shows the newest word about a follow in every copy of a record, whichever phone has changed it', async () => {
  jest.spyOn(ApiClient.sharedInstance(), 'followUser').mockResolvedValue({});
  const copy = renderHook(() => useFollowed(7, false)).result;
  const shown = (answer: unknown, askedAt: number) => {
    act(() => EventBus.emit('Answered', { answer, askedAt }));
    return copy.current;
  };
  const before = runningTime();
  await act(() => follow(7));
  expect(copy.current).toBe(true);
  const page = { data: [{ user: { id: 7, followed: false } }] };
  // This answer was on its way before the change.
  expect(shown(page, before - 1)).toBe(true);
  expect(shown({ id: 7 }, runningTime())).toBe(true);
  expect(shown(page, runningTime())).toBe(false);
});
