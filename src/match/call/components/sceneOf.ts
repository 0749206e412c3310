/*
 * Translates the status of a call into the scene the stage plays, several statuses sharing one
 * scene.
 */
import type { SceneName } from '@/call/stage/scenes';
import { MatchStatus } from '../state/MatchStatus';

const {
  WaitApprove,
  WaitConnecting,
  WaitTooLong,
  WillTalk,
  Talking,
  OtherIsBusy,
  Decide,
  DecideResponse,
  WillPlay,
  FriendAway,
  AutoApprove,
  DecideFailed,
} = MatchStatus;
/**
 * The table is partial: a status without an entry still compiles and falls back to parted, as
 * BeHangup does.
 */
const sceneNames: { readonly [S in MatchStatus]?: SceneName } = {
  [WaitApprove]: 'meeting',
  [WaitConnecting]: 'meeting',
  [WaitTooLong]: 'meeting',
  [WillTalk]: 'meeting',
  [Talking]: 'talking',
  [OtherIsBusy]: 'talking',
  [Decide]: 'deciding',
  [DecideResponse]: 'deciding',
  [AutoApprove]: 'deciding',
  [WillPlay]: 'friends',
  [FriendAway]: 'friends',
  [DecideFailed]: 'refused',
};

export const sceneOf = (status: MatchStatus): SceneName => sceneNames[status] ?? 'parted';
