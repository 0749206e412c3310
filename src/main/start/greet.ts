import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { isInLiveRoom } from '@/core/session/liveRoom';
import { session } from '@/core/session/state';
import { appState, onAppState } from '@/platform/appState';
import { occasions } from '../occasions';

const CALM_MS = 2_000;

const isFree = () =>
  session.callState === session.CallState.None && !session.callingViewOpened && !isInLiveRoom();

/** Tells the member what there is to tell, one thing each time that they come to the app. */
export function greet(screen: MainScreen): void {
  let isGreeting = false;
  async function go() {
    for (const occasion of occasions) {
      if (!screen.isOpen || !isFree()) return;
      if (await occasion(screen).catch(() => false)) return;
    }
  }
  const soon = () =>
    screen.after(CALM_MS, () => {
      if (isGreeting) return;
      isGreeting = true;
      void go().finally(() => {
        isGreeting = false;
      });
    });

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
