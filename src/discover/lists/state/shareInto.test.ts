/*
 * Checks that a share whose answer is lost is neither sent twice nor forgotten.
 */
import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import { keyedService } from '@/core/testing/keyedService';
import { Room } from '@/models/Room';
import { Unreached } from '@/platform/SpokenError';
import { shareInto } from './shareInto';

it('shares once, and shows it also if the answer comes only with the next connection', async () => {
  // Comes before the share, so that the waiting for a new try runs on the fake clock.
  jest.useFakeTimers();
  const shares = jest.fn();
  const { line, operation } = keyedService(shares);
  const client = ApiClient.sharedInstance();
  jest.spyOn(client, 'streamRoomShareGroup').mockImplementation(operation as never);
  const [shown, listed] = [jest.fn(), jest.fn()];
  EventBus.addListener('updateRoomList', listed);
  // `isGroupRoom` leads shareInto to `streamRoomShareGroup`, the call replaced above.
  const clan = Object.assign(new Room(), { id: 7, isGroupRoom: true });

  line.push('lost', 'cut');
  await expect(shareInto(clan, 9, shown)).rejects.toThrow(Unreached);
  expect(shown).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(10_000);
  // One each: the service shared once, the callback ran once, and the room list was told once.
  expect([shares, shown, listed].map(({ mock }) => mock.calls.length)).toEqual([1, 1, 1]);
});
