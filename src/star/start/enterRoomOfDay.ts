import { setAsyncStorageItem } from '@/core/keep';
import { isMemberFree } from '@/core/mainScreen/isMemberFree';
import { selectedTab } from '@/core/mainScreen/mainTabs';
import type { Occasion } from '@/core/mainScreen/Occasion';
import { equalMe } from '@/core/session/member';
import { session } from '@/core/session/state';
import { storage } from '@/platform/storage';

const KEY = 'LastForceEnterRadioRoomTimestamp';

/** Leads members chosen by the service into the most popular live room, on their first visit to the tab each day. */
export const enterRoomOfDay: Occasion = async ({ navigator }) => {
  const { user } = session;
  if (!user?.forceEnterRadioRoomFlag?.enabled || user.isAdmin) return false;
  if (Number(await storage.get(KEY)) >= new Date().setHours(0, 0, 0, 0)) return false;
  const { enterPopularRoom, popularRooms } = await import('../state/popularRooms');
  const [member] = await popularRooms();
  const isWaiting = isMemberFree() && selectedTab() === 'ollive';
  if (!member || equalMe(member) || !isWaiting) return false;
  enterPopularRoom(member, navigator);
  setAsyncStorageItem(KEY, String(Date.now()));
  return true;
};
