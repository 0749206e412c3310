import type { Mission } from '@/api/routes/rewards';
import { EventBus } from '@/core/EventBus';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import type { Occasion } from '@/core/mainScreen/Occasion';
import { quietly } from '@/core/quietly';
import { forgetAtLogout } from '@/core/session/forget';
import { session } from '@/core/session/state';
import { today } from '@/core/time/dates';
import { showNotice } from '@/ui/dialogs/showNotice';
import { missionDue } from '../missions';

const SHOWN_SECONDS = 3;

/** The pearls of a day, until they have been offered. */
let known: { day: string; mission?: Mission } | undefined;
forgetAtLogout(() => {
  known = undefined;
});

const loadDialog = () => import('../components/DailyMission');

/** Asks beforehand: on the live tab an answer would come up under a finger that goes for a room. */
export async function prepareDailyMission(screen: MainScreen): Promise<void> {
  if (!session.user?.loginMissionEnabledConfig?.enabled || known?.day === today()) return;
  const [mission] = await Promise.all([missionDue('app_login'), loadDialog()]);
  // The answer may be for a member who has signed out.
  if (screen.isOpen) known = { day: today(), mission };
}

/** Pearls for coming every day, offered once, and again where they could not be had. */
export const offerDailyMission: Occasion = async (screen) => {
  if (known?.day !== today()) {
    quietly(() => prepareDailyMission(screen));
    return false;
  }
  const { mission } = known;
  if (!mission) return false;
  known = { day: today() };
  const { showDailyMission } = await loadDialog();
  showDailyMission(screen.navigator, mission, {
    onEarned(text) {
      showNotice(screen.navigator, 'success', text, SHOWN_SECONDS);
      screen.after(SHOWN_SECONDS * 1000, () => EventBus.emit('ActivityEnded', 'live_claimpearls'));
    },
    onFailed() {
      known = undefined;
    },
  });
  return true;
};
