/*
 * Follows a mission with a goal of two calls from the first press to the end. expectCall() stands
 * for the press in the list and the event 'CallingViewOpened' for the call that really begins;
 * only a matching pair may raise the count and shorten the list. The title hook and the list's
 * store are read after the events.
 */
import { act, renderHook } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { navigatorOf } from '@/platform/navigator/navigator';
import { expectCall, useMissionTitle } from './angelMission';
import { starList } from './starLists';

/**
 * Jest lifts the mock above the imports and lets its factory use outer variables only if their
 * names begin with `mock`.
 */
const mockSeen: string[] = [];
jest.mock('@/ui/dialogs/catalog/catalog', () => ({
  catalog: async () => ({ angelmissionListEmptyDialog: () => mockSeen.push('nobody left') }),
}));

it('counts the calls that have begun, and takes whom they went to off the list', async () => {
  await loadStrings('en');
  const people = [5, 6].map((id) => Object.assign(new User(), { id }));
  const waiting = jest
    .spyOn(ApiClient.sharedInstance(), 'fetchAngelTargetOnline')
    .mockResolvedValue(people);
  // Without `isAngel` expectCall() would remember nobody, and no call would count.
  session.user = Object.assign(new User(), { id: 1, isAngel: true });
  session.config = {
    premium_chat_angel_call_mission: { enabled: true, goal: 2, title: '{0} of {1}' },
  };
  const list = starList('starAll');
  await list.start();
  const { result } = renderHook(useMissionTitle);
  expect(result.current).toBe('0 of 2');

  const pressed = {
    contentType: 'starAll',
    isMission: true,
    navigator: navigatorOf(1, 1),
  } as const;
  const opens = (other: User | undefined) =>
    act(async () =>
      EventBus.emit('CallingViewOpened', { type: 'callOut', room: { other }, isVideoCall: false }),
    );
  const [first, second] = people as [User, User];
  // The first call stops at a question. A later call to a friend comes from a chat.
  expectCall({ ...pressed, member: first });
  // The press was for 5 and the call goes to 6, so the count stays at 0 and both rows remain. The
  // press is used up as well, which is why the loop presses 5 again.
  await opens(second);
  expect([result.current, list.get().rows.length]).toEqual(['0 of 2', 2]);

  for (const member of people) {
    expectCall({ ...pressed, member });
    await opens(member);
  }
  expect(result.current).toBe('Done');
  expect(list.get().rows).toEqual([]);
  // The dialog comes once, when the second call empties the list.
  expect(mockSeen).toEqual(['nobody left']);
  // An emptied mission list ends the mission instead of loading again, so the request at the start
  // stays the only one.
  expect(waiting).toHaveBeenCalledTimes(1);
});
