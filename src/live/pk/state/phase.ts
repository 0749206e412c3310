import { monsterCountdown } from '@/core/time/clockTexts';
import { SECOND } from '@/core/time/units';
import { Strings } from '@/i18n/Strings';
import type { Contest } from './Contest';

export const LivePKState = {
  BeforeStart: 0,
  Progressing: 1,
  /** The last seconds. */
  BeforeEnd: 2,
  /** It is over, without a winner yet. */
  PKEnd: 3,
  /** The winner is shown. */
  EndResult: 4,
  /** The hosts say goodbye. */
  AfterEnd: 5,
} as const;
export type LivePKState = (typeof LivePKState)[keyof typeof LivePKState];

type Times = Pick<Contest, 'startAt' | 'endAt'>;

const { BeforeStart, Progressing, BeforeEnd, PKEnd, EndResult, AfterEnd } = LivePKState;
const LAST_MS = 11 * SECOND;
/** Times after the end: when the result shows, when it disappears, and when the hosts part. */
const RESULT_MS = 3 * SECOND;
const GONE_MS = 13 * SECOND;
const PARTING_MS = 73 * SECOND;

/** A contest's phase by the clock alone, so that it is right even after sleep. Missing once the hosts have parted. */
export function phaseAt(now: number, { startAt, endAt }: Times): LivePKState | undefined {
  const remaining = endAt - now;
  if (startAt - now > SECOND) return BeforeStart;
  if (remaining >= LAST_MS) return Progressing;
  if (remaining >= SECOND) return BeforeEnd;
  if (remaining > -RESULT_MS) return PKEnd;
  if (remaining > -GONE_MS) return EndResult;
  return remaining > -PARTING_MS ? AfterEnd : undefined;
}

/** The text above the two scores. */
export function countdownAt(now: number, times: Times): string {
  const { startAt, endAt } = times;
  const phase = phaseAt(now, times);
  if (phase === BeforeStart) return String(Math.floor((startAt - now) / SECOND));
  if (now <= startAt) return Strings.angelRadioView_pkStart;
  if (phase === Progressing || phase === BeforeEnd) return monsterCountdown(endAt - now);
  if (phase !== AfterEnd) return Strings.angelRadioView_pkEnd;
  const seconds = Math.ceil((endAt + PARTING_MS - now) / SECOND);
  return Strings.formatString(
    Strings.angelRadioView_pkEndCountdown,
    monsterCountdown(seconds * SECOND),
  );
}
