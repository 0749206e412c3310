/*
 * Checks that leaving the screen compares the draft with the filter as shown, not with the last
 * one the service confirmed.
 */
import { renderHook } from '@testing-library/react';
import { act } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import type { Navigator, NavigatorEvent } from '@/platform/navigator/types';
import { useFilterDraft } from './useFilterDraft';

it('stores a choice that is taken back before the answer to it has come', async () => {
  session.user = Object.assign(new User(), { orientation: 3, favorLanguages: [1] });
  const sent: number[] = [];
  const client = ApiClient.sharedInstance();
  jest.spyOn(client, 'meFilterUpdate').mockImplementation(async (filter) => {
    sent.push(Object(filter).orientation);
    return {} as never;
  });
  let tell: (event: NavigatorEvent) => void = () => {};
  const navigator = {
    listen(listener: typeof tell) {
      tell = listener;
      return { remove() {} };
    },
  } as unknown as Navigator;
  const { result } = renderHook(() => useFilterDraft(navigator));
  const leave = () => act(() => tell({ type: 'willDisappear' }));
  const choose = (orientation: number) => act(() => result.current.change({ orientation }));
  // Nothing has been chosen yet, so this sends nothing. The next two send 1 and then 3: the record
  // already shows 1 by then, which makes 3 a change again.
  leave();
  choose(1);
  leave();
  choose(3);
  leave();
  // The second request waits for the first to end, so pending promises must run before the check.
  await act(() => new Promise((resolve) => setTimeout(resolve)));
  expect(sent).toEqual([1, 3]);
});
