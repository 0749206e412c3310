import { isInTW } from '../session/languages';
import { changeUser } from '../session/member';
import { session } from '../session/state';

/** The main tabs that the app can show. The server may name others, which have no button. */
export const tabIds = [
  'ollive',
  'angel',
  'star',
  'live',
  'game',
  'match',
  'forum',
  'discover',
  'message',
  'prom',
  'foolsday',
  'dev',
] as const;
export type TabId = (typeof tabIds)[number];
const isKnown = (id: string): id is TabId => tabIds.some((tab) => tab === id);

/** The member's own page has no button. */
const hasPage = (id: string) => isKnown(id) || id === 'personal';

const getUserTabsIds = (): string[] => session.user?.tabs ?? [];
const exists = (id: TabId) => () => getUserTabsIds().includes(id);
const isStarTabExist = exists('star');
const isMatchTabExist = exists('match');

/** Which main tabs the signed-in member has, in the server's order. */
export const UserTabs = {
  /** Takes out what is not for this member; once after each sign-in. */
  async initUserTabs() {
    const { user } = session;
    if (!user) return;
    const hidden = [
      !isInTW() && 'online-game',
      (await user.isStarTabLocked()) && 'star',
      user.hideTumo && 'live',
    ];
    changeUser({ tabs: user.tabs?.filter((id) => !hidden.includes(id)) });
  },

  getUserTabsIds,

  /** The tabs that have a button. Their pages are found by `determineTabIndex`, not by the button's place. */
  getUserTabsIcons: () => getUserTabsIds().filter(isKnown),

  /** A tab's place among the pages; one that can't be shown leads to the first that can. */
  determineTabIndex(id = '') {
    const ids = getUserTabsIds();
    return Math.max(0, hasPage(id) && ids.includes(id) ? ids.indexOf(id) : ids.findIndex(isKnown));
  },

  isOLLiveTabExist: exists('ollive'),
  isAngelTabExist: exists('angel'),
  isStarTabExist,
  isMatchTabExist,
  isForumTabExist: exists('forum'),
  hasDatingFeature: () => isStarTabExist() || isMatchTabExist(),

  unlockStarTab() {
    if (!isStarTabExist()) changeUser({ tabs: ['star', ...getUserTabsIds()] });
  },
};
