/*
 * Keeps the end of a block for normal and for group matches, and reads both again on mounting, on
 * each return to the screen and when a punishment is announced.
 */
import { useState } from 'react';
import { session } from '@/core/session/state';
import { serviceNow } from '@/core/time/serviceClock';
import type { Navigator } from '@/platform/navigator/types';
import { hangupPunishment } from './hangupPunishment';
import { CallType } from './MatchTabEnums';
import { useMatchSteps } from './matchSteps';
import { useAppReturn } from './useAppReturn';

/**
 * A missing time counts as 0 and so as no block.
 */
const isDue = (until?: number) => (until ?? 0) > serviceNow();

/** The end of the member's block after early hang-ups, for each kind of match. */
export function usePunishment(navigator: Navigator) {
  const [until, setUntil] = useState<{ normal?: number; group?: number }>({});
  // Starts as known when punishments are off; otherwise it waits for the normal check, whatever
  // the group check does.
  const [isKnown, setKnown] = useState(!session.user?.matchPunishmentConfig?.enabled);

  const check = (type: CallType) => async () => {
    const time = await hangupPunishment.getPunishmentTime(type);
    const end = isDue(time) ? time : undefined;
    // The two checks finish in any order, so each builds on the latest state to keep the other's
    // entry. Returning the same object for an unchanged end avoids a render.
    setUntil((known) => (known[type] === end ? known : { ...known, [type]: end }));
    if (type === CallType.Normal) setKnown(true);
  };
  const checkNormal = check(CallType.Normal);
  const checkGroup = check(CallType.Group);
  useAppReturn(() => {
    checkNormal();
    checkGroup();
  }, navigator);
  useMatchSteps({ onMatchPunishment: checkNormal, onGroupMatchPunishment: checkGroup });

  return { until, isKnown, end: (type: CallType) => setUntil({ ...until, [type]: undefined }) };
}
