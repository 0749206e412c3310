/*
 * Ties two events of the main screen to prompts: a closed calling view may tell of missed calls, a
 * successful call may bring the survey for its scenario.
 */
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { quietly } from '@/core/quietly';
import { tellMissedCalls } from '../occasions/paidTalk';
import { checkSurvey } from '../state/checkSurvey';

/** Shows questions and hints of other features. */
export function followPrompts(screen: MainScreen): void {
  screen.listen('CallingViewClosed', () => quietly(() => tellMissedCalls(screen)));
  screen.listen('SuccessCall', (scenario) => quietly(() => checkSurvey(scenario, screen)));
}
