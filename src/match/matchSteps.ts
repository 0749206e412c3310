import { useEffect, useEffectEvent } from 'react';
import type { Events } from '@/core/EventBus';
import { EventBus } from '@/core/EventBus';
import type { Mate } from '@/models/Mate';

export type SearchHint = Events['searchHint'];

/** What `MatchManager` tells of the way to a partner, each step with what comes along. */
export interface MatchSteps {
  onSocketConnected: boolean;
  onMatchStart: undefined;
  onMatchJoinSuccess: undefined;
  onMatchJoinFailed: undefined;
  onMatchSearchHint: SearchHint;
  /** The wait is over, for whatever reason but a partner. */
  onMatchStopped: undefined;
  onMatchSuccess: Mate;
  onMatchFailed: undefined;
  /** A partner who was found while the app was away. */
  onMatchSuccessRestore: Mate;
  /** The same, but the partner has gone again. */
  onMatchLeftRestore: undefined;
  onFakeMatchSuccess: object;
  onGroupMatchSuccess: Mate;

  onMatchFastLineUpEnabled: boolean;
  onMatchFastLineupSuccess: undefined;
  onMatchFastLineupDuration: number;
  onMatchFastLineupTimeOut: undefined;
  onBGWaitingSuccess: undefined;
  onShowRadarDialog: Events['radar_dialog'];

  onSMSVerification: undefined;
  onSchoolMatchNotAvailable: undefined;
  onCoinNotSufficient: undefined;
  onGenderCoinNotSufficient: undefined;
  onCoinLoadedSuccess: undefined;
  onMatchPunishment: undefined;
  onGroupMatchPunishment: undefined;
}

export type MatchStep = keyof MatchSteps;

export const announce = <N extends MatchStep>(name: N, value?: MatchSteps[N]) =>
  EventBus.emit('MatchManager', { name, value });

type Reactions = { [N in MatchStep]?: (value: MatchSteps[N]) => void };

/** Follows the way to a partner for as long as the component is shown. */
export function useMatchSteps(reactions: Reactions): void {
  const react = useEffectEvent((name: string, value: unknown) =>
    reactions[name as MatchStep]?.(value as never),
  );
  useEffect(() => {
    const subscription = EventBus.addListener('MatchManager', ({ name, value }) =>
      react(name, value),
    );
    return () => subscription.remove();
  }, []);
}
