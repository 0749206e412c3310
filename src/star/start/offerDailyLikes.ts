import { ApiClient } from '@/api/ApiClient';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { showModalDetect } from '@/core/navigation';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { appState, onAppState } from '@/platform/appState';
import type { Navigator } from '@/platform/navigator/types';

const CALM_MS = 2_000;

/** Offers the day's picks a moment after the member has come, and after each return from elsewhere. */
export function offerDailyLikes(screen: MainScreen): void {
  let isOffered = false;

  async function offer(navigator: Navigator) {
    if (!session.user?.enableFemaleDailyPicks || isOffered) return;
    isOffered = true;
    const release = () => {
      isOffered = false;
    };
    const { users } = (await ApiClient.sharedInstance().dailyPick().catch(release)) ?? {};
    // Without picks, or during a call, there is no other offer until the next sign-in.
    if (!users?.length || session.callState !== session.CallState.None) return;
    showModalDetect(navigator, {
      screen: 'views.DailyLike',
      passProps: { list: users, unmount: release },
      navigatorStyle: { navBarHidden: true },
    });
  }

  const soon = () => screen.after(CALM_MS, () => quietly(() => offer(screen.navigator)));
  soon();
  let last = appState();
  screen.keep(
    onAppState((state) => {
      // An iPhone is inactive while something of the system lies above the app: the member was never away.
      if (state === 'active' && last !== 'inactive') soon();
      last = state;
    }),
  );
}
