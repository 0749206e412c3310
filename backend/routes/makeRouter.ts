/*
 * Builds the router that leads each request to its handler. Operations from the client's catalogue
 * are matched by name with the merged handlers, and their paths are worked out from the default
 * settings. They fall into three groups: open ones run without a look at the member, those of the
 * entrance need a member but admit the banned, and the rest turn the banned away. Pages, files and
 * media bring their own verbs and paths and are added last.
 */
import { catalogue } from '@/api/catalogue';
import { defaultSettings } from '@/core/defaultSettings';
import type { Handler, HandlersFor } from '../http/ApiRequest';
import { Router } from '../http/Router';
import { pages } from '../pages/pages';
import { planPages } from '../pages/planPages';
import { signInPages } from '../pages/signInPages';
import { withReasons } from '../pages/withReasons';
import { isBanned } from '../world/meeting';
import { banned } from '../world/refusals';
import type { World } from '../world/World';
import { account } from './account';
import { ads } from './ads';
import { calls } from './calls';
import { clans } from './clans';
import { common } from './common';
import { contact } from './contact';
import { contests } from './contests';
import { earnings } from './earnings';
import { files } from './files';
import { forum } from './forum';
import { friends } from './friends';
import { giftFiles } from './gifts';
import { hosting } from './hosting';
import { levels } from './levels';
import { matches } from './matches';
import { media } from './media';
import { monsterFiles } from './monsters';
import { notifications } from './notifications';
import { partners } from './partners';
import { places } from './places';
import { profiles } from './profiles';
import { randomText } from './randomText';
import { rankings } from './rankings';
import { rewards } from './rewards';
import { rooms } from './rooms';
import { sideServices } from './sideServices';
import { signUp } from './signUp';
import { store } from './store';
import { topPicks } from './topPicks';
import { wallet } from './wallet';

/**
 * Taken singly, because spreading all of `signUp` into `open` would let its other operations run
 * without a member.
 */
const { login, register, resetPassword, setPasswordFromSms } = signUp;
/** Requests before the sign-in, and those to services that know no members. */
const open = {
  ...common,
  ...sideServices,
  login,
  register,
  resetPassword,
  setPasswordFromSms,
};

/**
 * Where two families share a name, the later spread wins.
 */
const operations: HandlersFor<typeof catalogue> = {
  ...open,
  ...account,
  ...calls,
  ...clans,
  ...contact,
  ...contests,
  ...earnings,
  ...forum,
  ...friends,
  ...hosting,
  ...levels,
  ...matches,
  ...notifications,
  ...profiles,
  ...randomText,
  ...rankings,
  ...rewards,
  ...rooms,
  ...signUp,
  ...topPicks,
  ...wallet,
};

/** Whoever is banned still signs in, and fills in the profile: then the app tells them why it goes no further. */
const entrance = { ...open, ...signUp, meShow: account.meShow };

/** Verbs and paths come from the client's catalogue, the hosts from its default settings. */
export function makeRouter(world: World): Router {
  const router = new Router();
  const settings = defaultSettings(world.origin);
  for (const [operation, { verb, host, path }] of Object.entries(catalogue)) {
    // Parsing the joined address keeps a path prefix that belongs to the host and drops the host
    // name, so all services share one table of paths.
    const { pathname } = new URL(settings[host] + path);
    const handle = operations[operation as keyof typeof catalogue];
    // Without a member, `me` refuses the request.
    const forMembers: Handler = (request) => {
      // `request.me` is read before the name is looked up, so the question of a ban arises only
      // for somebody who is signed in.
      if (isBanned(request.me) && !(operation in entrance)) throw banned();
      return handle(request);
    };
    // `new URL` writes `{id}` as `%7Bid%7D`, and `decodeURI` restores the braces. Open operations
    // get the bare handler, since the wrapper would ask for a member.
    router.add(verb, decodeURI(pathname), operation in open ? handle : forMembers);
  }
  // These go in without the wrapper above, so a handler among them that needs a member has to read
  // `me` itself.
  router.addAll({
    ...ads,
    ...files,
    ...withReasons({ ...pages, ...planPages, ...signInPages }),
    ...partners,
    ...media,
    ...giftFiles,
    ...monsterFiles,
    ...places,
    ...store,
  });
  return router;
}
