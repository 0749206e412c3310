/*
 * Chooses the stage's scene for a call, where an outcome outweighs the status.
 */
import type { SceneName } from '../stage/scenes';
import { CallStatus } from '../state/CallStatus';
import type { Call } from '../state/call';

const { Initial, AcceptCall, Connecting, OnCall, OtherIsBusy, MatchDecide } = CallStatus;
/**
 * Entries are optional, so a new status compiles without one and shows as 'parted', as `End` does.
 */
const sceneNames: { readonly [S in CallStatus]?: SceneName } = {
  [Initial]: 'meeting',
  [AcceptCall]: 'meeting',
  [Connecting]: 'meeting',
  [OnCall]: 'talking',
  [OtherIsBusy]: 'talking',
  [MatchDecide]: 'deciding',
};

/** The stage's scene for a status. */
export function sceneOf({ status, outcome }: Pick<Call, 'status' | 'outcome'>): SceneName {
  // Every outcome other than 'friends' counts as refused.
  if (outcome) return outcome === 'friends' ? 'friends' : 'refused';
  return sceneNames[status] ?? 'parted';
}
