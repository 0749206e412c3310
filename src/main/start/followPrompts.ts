import { checkSurvey } from '@/core/mainScreen/checkSurvey';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { quietly } from '@/core/quietly';
import { tellMissedCalls } from '../occasions/paidTalk';
import { askForStars } from '../occasions/rating';

/** What other features have the main screen ask or tell. */
export function followPrompts(screen: MainScreen): void {
  const { navigator } = screen;
  screen.listen('appStoreRatingDialog', (place) => quietly(() => askForStars(place, navigator)));
  screen.listen('AngelMissedCallCheck', () => quietly(() => tellMissedCalls(screen)));
  screen.listen('SuccessCall', (scenario) => quietly(() => checkSurvey(scenario, screen)));
}
