import { twoDigitsFormatter } from '@/core/time/clockTexts';
import { Strings } from '@/i18n/Strings';
import { runningTime } from '@/platform/runningTime';
import type { SearchHint } from './matchSteps';

interface Waiting {
  hint?: Partial<SearchHint>;
  isGroup: boolean;
  /** Women see no waiting time. */
  isMan: boolean;
}

/** Missing until the hint has both place and time. */
const estimateOf = ({ hint }: Waiting) =>
  hint?.second && hint.number ? { ...hint, second: hint.second, number: hint.number } : undefined;

const wait = (minutes: number) => Strings.formatString(Strings.lineupWait, minutes);

/** The place in the line, and the wait. */
export function titleOf(waiting: Waiting): string {
  const estimate = estimateOf(waiting);
  if (!estimate) return waiting.isGroup ? Strings.waitingView_waitForOtherPeople : Strings.matching;
  const { second, number, lineupText } = estimate;
  const place = Strings.formatString(Strings.lineupTitle, number);
  return lineupText || `${place}${Strings.comma}${wait(Math.floor(second / 60) + 1)}`;
}

/** The text under the waiting clock. */
export function clockHintOf(waiting: Waiting): string {
  const estimate = estimateOf(waiting);
  if (!estimate) return titleOf(waiting);
  if (!waiting.isMan) return Strings.waitingView_waitHint;
  const { second, lineupText } = estimate;
  const time = [Math.floor(second / 60), second % 60].map(twoDigitsFormatter).join(':');
  return lineupText || `${Strings.waitingView_waitingFor} ${time}`;
}

/** The effect of a boost. */
export function boostHintOf(waiting: Waiting): string {
  const estimate = estimateOf(waiting);
  if (!estimate) return Strings.waitingView_fastMatchHint;
  const { number, lineupText } = estimate;
  const place = Strings.formatString(
    Strings.boostingLineupTitle,
    Math.max(1, Math.floor(number / 10)),
  );
  return lineupText || `${Strings.lineupFastMatch}${place}${Strings.comma}${wait(1)}`;
}

/** The time since the search began, as a clock that starts over every hour. */
export function waitedSince(startedAt: number): string {
  if (!startedAt) return '00:00';
  const seconds = Math.max(0, Math.floor((runningTime() - startedAt) / 1000));
  return [Math.floor(seconds / 60) % 60, seconds % 60].map(twoDigitsFormatter).join(':');
}
