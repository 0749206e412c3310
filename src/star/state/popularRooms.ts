import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { mainLiveList } from './contentTypes';
import { enterRoom } from './press';
import { starList } from './starLists';

/** The live rooms in the order of the live tab, without pinned ones. */
export async function popularRooms(): Promise<readonly User[]> {
  const list = starList(mainLiveList());
  await list.start();
  return list.get().rows.filter(({ isPinned, peepRoomName }) => !isPinned && peepRoomName);
}

/** Enters one of them. */
export const enterPopularRoom = (member: User, navigator: Navigator): void =>
  enterRoom({ member, contentType: mainLiveList(), navigator });
