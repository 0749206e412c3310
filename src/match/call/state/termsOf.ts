import { Constants } from '@/core/Constants';
import { session } from '@/core/session/state';
import { Mate } from '@/models/Mate';
import type { Terms } from './call';

/** The rules of the next call, from the match and the member's settings. */
export function termsOf({ state, needApprove, connection }: Mate): Terms {
  const { matchRestrictionConfig, matchPunishmentConfig, enableAutoRematch, enableMatchReport } =
    session.user ?? {};
  const isRestricted = Boolean(matchRestrictionConfig?.enabled);
  return {
    isContinued: state === Mate.State.Continuable,
    needsApproval: Boolean(needApprove),
    hasVoice: connection === 'agora',
    limit: (isRestricted && matchRestrictionConfig?.match_call_duration) || Constants.TALK_SECOND,
    isRestricted,
    autoApproves: isRestricted && Boolean(matchRestrictionConfig?.enable_auto_approve),
    rematches: Boolean(enableAutoRematch),
    punishes: Boolean(matchPunishmentConfig?.enabled),
    asksForReport: Boolean(enableMatchReport),
  };
}
