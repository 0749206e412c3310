import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { GLevelInfo } from '@/models/GLevelInfo';
import { shareBetween } from './shareBetween';

/** Progress ends here, though the number may go on. */
const LAST_LEVEL = 99;

/** How a member's experience leads to the next level. */
export function gLevelProgress(info: GLevelInfo) {
  const { gLevel = 0, currentStage = 0, lastStage = 0, nextStage = 0 } = info;
  return {
    share: shareBetween(lastStage, currentStage, nextStage),
    text:
      gLevel === LAST_LEVEL
        ? Strings.formatString(Strings.glevelViewExpDesc1, commafy(currentStage))
        : Strings.formatString(
            Strings.glevelViewExpDesc2,
            commafy(currentStage - lastStage),
            commafy(Math.max(0, nextStage - currentStage)),
          ),
  };
}
