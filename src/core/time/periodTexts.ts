import { Strings } from '@/i18n/Strings';
import { getCompareTime, getTimePeriodFromNow, type Time } from './periods';

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const units = [
  [7 * DAY, 'weeksAgo', 'weekAgo'],
  [DAY, 'daysAgo', 'dayAgo'],
  [HOUR, 'hrsAgo', 'hrAgo'],
  [MINUTE, 'minsAgo', 'minAgo'],
  [1, 'secsAgo', 'secAgo'],
] as const;

/** How long ago it was, in the largest unit that fits: "2 hours". */
export function getTimePeriodText(time: Time): string {
  const seconds = getTimePeriodFromNow(time);
  const [size, many, one] = units.find(([size]) => seconds >= size) ?? units[4];
  const count = Math.floor(seconds / size);
  return Strings.formatString(Strings[count > 1 ? many : one], count);
}

const split = (seconds: number) =>
  [seconds / DAY, (seconds % DAY) / HOUR, (seconds % HOUR) / MINUTE, seconds % MINUTE].map(
    Math.floor,
  );

/** What is left of a match ticket's time: "1d 1hr 1min left". */
export const getTimePeriodDetailText = (seconds?: number | null) =>
  seconds == null
    ? ''
    : Strings.formatString(Strings.partyView_matchTicketTimeLimitCountDown, ...split(seconds));

/** When match tickets are loaded again; never less than a minute. */
export function getMatchWillReloadAtText(reload: Time): string {
  const seconds = Math.max(MINUTE, getCompareTime(reload));
  return Strings.formatString(
    Strings.partyView_matchTicketHintWithCountDown,
    Math.floor(seconds / HOUR),
    Math.floor((seconds % HOUR) / MINUTE),
  );
}

/** Fills days, hours, minutes and seconds into the text. */
export const getFormattedTimePeriodText = (text: string, ms: number) =>
  Strings.formatString(text, ...split(ms / 1000));
