import { EventBus } from '@/core/EventBus';
import { isMemberFree } from '@/core/mainScreen/isMemberFree';
import type { Occasion } from '@/core/mainScreen/Occasion';
import { session } from '@/core/session/state';
import { showNotice } from '@/ui/dialogs/showNotice';
import { missionDue } from '../missions';

const SHOWN_SECONDS = 3;

/** Pearls for coming every day. */
export const offerDailyMission: Occasion = async (screen) => {
  if (!session.user?.loginMissionEnabledConfig?.enabled) return false;
  const mission = await missionDue('app_login');
  if (!mission) return false;
  const { showDailyMission } = await import('../components/DailyMission');
  if (!isMemberFree()) return false;
  showDailyMission(screen.navigator, mission, (text) => {
    showNotice(screen.navigator, 'success', text, SHOWN_SECONDS);
    screen.after(SHOWN_SECONDS * 1000, () => EventBus.emit('ActivityEnded', 'live_claimpearls'));
  });
  return true;
};
