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
 * All named dialogs: `DialogCatalog.hangupHint(actions, navigator)`. The actions report the member's choice, and the
 * returned builder can close the dialog or report that another one has replaced it.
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
