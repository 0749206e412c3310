import * as clan from './clan';
import * as configuration from './configuration';
import { listenToOwnDecorations } from './decorations/listenToOwnDecorations';
import { setFirebaseLiveCustomRewardSetting } from './decorations/ownChoice';
import { renewDecorations } from './decorations/renewDecorations';
import * as session from './member/session';
import * as barring from './room/barring';
import * as reads from './room/reads';
import * as seats from './room/seats';
import { sendRealTimeMessage } from './room/sendRealTimeMessage';
import * as settings from './room/settings';
import { getStreamerRegion } from './room/sharedListeners';
import * as visit from './room/visit';
import { getStreamingAnnouncement, sendHistoryMessage } from './room/welcome';

const manager = {
  ...configuration,
  ...session,
  ...clan,
  ...visit,
  ...settings,
  ...seats,
  ...barring,
  ...reads,
  sendRealTimeMessage,
  sendHistoryMessage,
  getStreamingAnnouncement,
  getStreamerRegion,
  listenToOwnDecorations,
  renewDecorations,
  setFirebaseLiveCustomRewardSetting,
};

const { checkUserOnMic, removeUserOnMic } = seats;

/**
 * The app's access to the realtime databases: remote configuration, the member's presence and calls, and the open live
 * room. Changes are sent to the event bus.
 */
export const FirebaseManager = { sharedInstance: () => manager, checkUserOnMic, removeUserOnMic };
