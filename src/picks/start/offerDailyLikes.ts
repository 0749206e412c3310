import { ApiClient } from '@/api/ApiClient';
import { isMemberFree } from '@/core/mainScreen/isMemberFree';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import type { Occasion } from '@/core/mainScreen/Occasion';
import { showModalDetect } from '@/core/navigation';
import { session } from '@/core/session/state';
import { today } from '@/core/time/dates';

/** The day whose picks were offered already, or can't be. */
const offered = new WeakMap<MainScreen, string>();

/** Offers the day's picks. Without any, there is no other offer on that day. */
export const offerDailyLikes: Occasion = async (screen) => {
  if (!session.user?.enableFemaleDailyPicks || offered.get(screen) === today()) return false;
  const { users } = await ApiClient.sharedInstance().dailyPick();
  if (!isMemberFree()) return false;
  offered.set(screen, today());
  if (!users?.length) return false;
  showModalDetect(screen.navigator, {
    screen: 'views.DailyLike',
    passProps: { list: users, unmount: () => offered.delete(screen) },
    navigatorStyle: { navBarHidden: true },
  });
  return true;
};
