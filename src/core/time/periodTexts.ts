import { Strings } from '@/i18n/Strings';
import { getCompareTime, getTimePeriodFromNow, type Time } from './periods';
import { DAY_S, HOUR_S, MINUTE_S } from './units';

const units = [
  [7 * DAY_S, 'weeksAgo', 'weekAgo'],
  [DAY_S, 'daysAgo', 'dayAgo'],
  [HOUR_S, 'hrsAgo', 'hrAgo'],
  [MINUTE_S, 'minsAgo', 'minAgo'],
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
  [
    seconds / DAY_S,
    (seconds % DAY_S) / HOUR_S,
    (seconds % HOUR_S) / MINUTE_S,
    seconds % MINUTE_S,
  ].map(Math.floor);

/** What is left of a match ticket's time: "1d 1hr 1min left". */
export const getTimePeriodDetailText = (seconds?: number | null) =>
  seconds == null
    ? ''
    : Strings.formatString(Strings.partyView_matchTicketTimeLimitCountDown, ...split(seconds));

/** When match tickets are loaded again; never less than a minute. */
export function getMatchWillReloadAtText(reload: Time): string {
  const seconds = Math.max(MINUTE_S, getCompareTime(reload));
  return Strings.formatString(
    Strings.partyView_matchTicketHintWithCountDown,
    Math.floor(seconds / HOUR_S),
    Math.floor((seconds % HOUR_S) / MINUTE_S),
  );
}

/** Fills days, hours, minutes and seconds into the text. */
export const getFormattedTimePeriodText = (text: string, ms: number) =>
  Strings.formatString(text, ...split(ms / 1000));
