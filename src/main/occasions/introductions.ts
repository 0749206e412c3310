/*
 * Introduces the star tab, and hands the surveys after login and after a match to `checkSurvey`,
 * each under its own occasion name.
 */
import { isMemberFree } from '@/core/mainScreen/isMemberFree';
import { changeTab } from '@/core/mainScreen/mainTabs';
import type { Occasion } from '@/core/mainScreen/Occasion';
import { UserTabs } from '@/core/mainScreen/UserTabs';
import { session } from '@/core/session/state';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { checkSurvey } from '../state/checkSurvey';

export const introduceStars: Occasion = async ({ navigator }) => {
  // The intro's own check is awaited only once the tab is known to exist; without a user it yields
  // undefined, which counts as no.
  if (!UserTabs.isStarTabExist() || !(await session.user?.shouldShowStarTabIntro())) return false;
  (await catalog()).starIntro(() => changeTab('star'), navigator);
  return true;
};

export const askWhatServiceWants: Occasion = (screen) => checkSurvey('login', screen, isMemberFree);
export const askAfterMatch: Occasion = (screen) => checkSurvey('after_match', screen, isMemberFree);
