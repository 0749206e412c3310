import * as clockTexts from './time/clockTexts';
import * as dates from './time/dates';
import * as dayPhase from './time/dayPhase';

/** Times as the screens write them, and the phases of the match tab's day. */
export const TimeUtils = { ...clockTexts, ...dates, ...dayPhase };
