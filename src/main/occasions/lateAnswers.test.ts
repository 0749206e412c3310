/*
 * Checks occasions that must wait for the service before they can open a dialog: if the member
 * joins a room in the meantime, nothing may appear, and the next attempt must still work. It also
 * covers how the count of missed calls that was already told decides whether the host hears of
 * them again.
 */
import { ApiClient } from '@/api/ApiClient';
import { MainScreen } from '@/core/mainScreen/MainScreen';
import { takeRoomStep } from '@/core/session/liveRoom';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { demandUpdate } from './demandUpdate';
import { tellMissedCalls } from './paidTalk';

/**
 * Both dialogs share this one mock, so a single count of calls serves either occasion.
 */
const mockTell = jest.fn();
jest.mock('@/ui/dialogs/catalog/catalog', () => ({
  catalog: async () => ({ alert: mockTell, checkAngelMissedCallDialog: mockTell }),
}));
const client = ApiClient.sharedInstance();

beforeAll(() => loadStrings('en'));

it.each([
  ['an update', demandUpdate],
  ['missed calls', tellMissedCalls],
])('tells of %s when nothing else has begun while the service answered', async (_, occasion) => {
  session.user = Object.assign(new User(), { isAngel: true });
  jest.spyOn(client, 'appUpdate').mockResolvedValue({ update: true, next: '9.9' });
  jest.spyOn(client, 'fetchStarMissedCallCount').mockResolvedValue({ unanswer_pro_calls_count: 2 });
  const screen = new MainScreen({} as Navigator);
  const answer = occasion(screen);
  // The occasion has started but its answer has not been awaited, so the room is joined while the
  // service still seems to be answering.
  takeRoomStep('join');
  expect(await answer).toBe(false);
  takeRoomStep('end');
  // The blocked attempt must leave no trace: had it noted the 2 calls as told, this second one
  // would give false.
  expect([await occasion(screen), mockTell.mock.calls.length]).toEqual([true, 1]);
  mockTell.mockClear();
});

it('tells of missed calls again when there are others', async () => {
  const screen = new MainScreen({} as Navigator);
  const hear = async (unanswer_pro_calls_count: number) => {
    jest.spyOn(client, 'fetchStarMissedCallCount').mockResolvedValue({ unanswer_pro_calls_count });
    return tellMissedCalls(screen);
  };
  // The second 3 equals the number already told. The 0 shows nothing but resets that number, so
  // the last 3 counts as new.
  const told = [await hear(3), await hear(3), await hear(0), await hear(3)];
  expect(told).toEqual([true, false, false, true]);
  jest.spyOn(client, 'clearStarMissedCallCount').mockResolvedValue(undefined);
  const look = mockTell.mock.lastCall[1];
  look();
  // Looking at the calls resets the number too, so the same 3 are told once more.
  expect(await hear(3)).toBe(true);
});
