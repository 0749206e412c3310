import * as gifts from './config/gifts';
import * as decorations from './decorations/owned';
import * as languages from './session/languages';
import * as marks from './session/marks';
import * as member from './session/member';
import { clearStarCache } from './session/starLists';
import { session } from './session/state';

/**
 * The app's one session object: the signed-in member, the remote configuration and its rules, the decorations and
 * the state of calls. It is read at the moment of use and never copied; whoever shows the member draws again through
 * `useUserChanged`. Each subject has its file; here they are joined.
 */
export const AppCenter = Object.assign(session, {
  clearStarCache,
  ...decorations,
  ...gifts,
  ...languages,
  ...marks,
  ...member,
});
