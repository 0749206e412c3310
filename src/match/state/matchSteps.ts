import { EventBus, type Events } from '@/core/EventBus';
import { useEvent } from '@/core/useEvent';
import type { Mate } from '@/models/Mate';
import type { RecordedMate } from '../call/RecordedMate';

declare module '@/core/EventBus' {
  interface Events {
    MatchManager: MatchNews;
  }
}

export type SearchHint = Events['searchHint'];

/** The steps of the search that `MatchManager` announces, with their payload. */
export interface MatchSteps {
  onSocketConnected: boolean;
  onMatchStart: undefined;
  onMatchJoinSuccess: undefined;
  onMatchJoinFailed: undefined;
  onMatchSearchHint: SearchHint;
  /** The search has ended without a partner. */
  onMatchStopped: undefined;
  /** The app went to the background without keeping the place. */
  onPlaceLost: undefined;
  onMatchSuccess: Mate;
  onMatchFailed: undefined;
  /** A partner who was found while the app was away. */
  onMatchSuccessRestore: Mate;
  /** The same, but the partner has gone again. */
  onMatchLeftRestore: undefined;
  onFakeMatchSuccess: RecordedMate;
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
type MatchNews = { [N in MatchStep]: { name: N; value: MatchSteps[N] } }[MatchStep];

export const announce = <N extends MatchStep>(name: N, value?: MatchSteps[N]) =>
  EventBus.emit('MatchManager', { name, value } as MatchNews);

export type MatchReactions = { readonly [N in MatchStep]?: (value: MatchSteps[N]) => unknown };

export const react = (reactions: MatchReactions, { name, value }: MatchNews) =>
  (reactions[name] as ((value: unknown) => unknown) | undefined)?.(value);

/** Follows the steps of the search while the component is mounted. */
export function useMatchSteps(reactions: MatchReactions): void {
  useEvent('MatchManager', (news) => react(reactions, news));
}
