/*
 * Answers the event 'EnterHotLiveRoom' by drawing a room from the front of the popular ones and
 * handing it to enterPopularRoom(). During a call the event is dropped, not put off.
 */
import { getForceEnterLiveRoomPool } from '@/core/config/liveRooms';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { oneOf } from '@/core/oneOf';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';

/** Enters one of the popular live rooms, if the member agrees. */
async function enter({ navigator }: MainScreen): Promise<void> {
  if (session.callState !== session.CallState.None) return;
  const { enterPopularRoom, popularRooms } = await import('../state/popularRooms');
  const rooms = await popularRooms();
  // If the draw gives nothing, the first room steps in. Without rooms `member` is undefined and
  // nothing opens.
  const member = oneOf(rooms.slice(0, getForceEnterLiveRoomPool())) ?? rooms[0];
  if (member) enterPopularRoom(member, navigator);
}

export const enterHotRoom = (screen: MainScreen) =>
  screen.listen('EnterHotLiveRoom', () => quietly(() => enter(screen)));
