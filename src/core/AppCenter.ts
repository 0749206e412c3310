import * as banners from './config/banners';
import * as campaigns from './config/campaigns';
import * as categories from './config/categories';
import * as effects from './config/effects';
import * as games from './config/games';
import * as gifts from './config/gifts';
import * as liveRooms from './config/liveRooms';
import * as marquees from './config/marquees';
import * as offers from './config/offers';
import * as paidChat from './config/paidChat';
import * as signIn from './config/signIn';
import * as stickers from './config/stickers';
import * as tracking from './config/tracking';
import { initLiveCustomReward } from './decorations/defaults';
import * as decorations from './decorations/owned';
import * as angelMission from './session/angelMission';
import * as languages from './session/languages';
import * as marks from './session/marks';
import * as member from './session/member';
import { waitForFirebaseReady } from './session/readiness';
import { clearStarCache } from './session/starLists';
import { session } from './session/state';
import * as stored from './session/stored';

/**
 * The app's one session object: the signed-in member, the remote configuration with its rules, the decorations and
 * the state of calls. It is read at the moment of use and never copied; whoever shows the member draws again through
 * `useUserChanged`. Each subject has a file of its own; here they are joined.
 */
export const AppCenter = Object.assign(session, {
  ...angelMission,
  ...banners,
  ...campaigns,
  ...categories,
  ...decorations,
  ...effects,
  ...games,
  ...gifts,
  ...languages,
  ...liveRooms,
  ...marks,
  ...marquees,
  ...member,
  ...offers,
  ...paidChat,
  ...signIn,
  ...stickers,
  ...stored,
  ...tracking,
  clearStarCache,
  initLiveCustomReward,
  waitForFirebaseReady,
});
