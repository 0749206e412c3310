import { backgroundWaiting } from './backgroundWaiting';
import { forum } from './forum';
import { games } from './games';
import { general } from './general';
import { incomingCall } from './incomingCall';
import { leavingTheLine } from './leavingTheLine';
import { liveCards } from './liveCards';
import { liveRooms } from './liveRooms';
import { logoutDialog } from './logoutDialog';
import { matchFound } from './matchFound';
import { matchRules } from './matchRules';
import { offers } from './offers';
import { paidTalk } from './paidTalk';
import { people } from './people';
import { permissions } from './permissions';
import { rating } from './rating';
import { sharing } from './sharing';
import { verification } from './verification';
import { waiting } from './waiting';

/**
 * Every named dialog of the app: `DialogCatalog.hangupHint(actions, navigator)`. Whoever opens one learns the
 * member's choice through the actions, and gets the builder to close the dialog or to hear that another took its place.
 */
export const DialogCatalog = {
  ...matchFound,
  ...waiting,
  ...backgroundWaiting,
  ...leavingTheLine,
  ...matchRules,
  ...verification,
  ...permissions,
  ...incomingCall,
  ...paidTalk,
  ...offers,
  ...liveRooms,
  ...liveCards,
  ...games,
  ...general,
  ...rating,
  ...people,
  ...forum,
  ...sharing,
  logoutDialog,
};
