import { connectDatabase } from '@/call/start/connectDatabase';
import {
  hangupOngoingCalls,
  registerVOIPToken,
  reportCallSteps,
  ringByNotification,
  startCallEngine,
} from '@/call/start/connections';
import { followCalls } from '@/call/start/followCalls';
import { loadDrafts } from '@/core/drafts';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { UserTabs } from '@/core/mainScreen/UserTabs';
import { loadUnreadNotificationCount } from '@/core/mainScreen/unreadCounts';
import { NativeBridge } from '@/core/NativeBridge';
import { quietly } from '@/core/quietly';
import { reloadAngelCallCoupon } from '@/core/reloadAngelCallCoupon';
import { renewUser } from '@/core/renewUser';
import { getRadioRoomFontSize } from '@/core/session/stored';
import { FootprintLogger } from '@/core/tracking/FootprintLogger';
import { loadLeftPosts } from '@/forum/composer/leftPosts';
import { followMegaphone } from '@/forum/megaphone';
import { closePeepMode, connectRoomMessages } from '@/live/start/connections';
import { followRooms } from '@/live/start/followRooms';
import { keepFiles } from '@/live/start/keepFiles';
import { loadPresents } from '@/live/start/loadPresents';
import { tellBroadcasts } from '@/live/start/tellBroadcasts';
import { tellReturnedCans } from '@/live/start/tellReturnedCans';
import { prepareDailyMission } from '@/lobby/start/offerDailyMission';
import { startPartnerLive } from '@/lobby/start/startPartnerLive';
import { followTickets } from '@/match/start/afterMatch';
import { findPartners } from '@/match/start/findPartners';
import { guardLine } from '@/match/start/guardLine';
import { sendWaiting } from '@/messenger/start/sendWaiting';
import { tellChatNews } from '@/messenger/start/tellChatNews';
import { tellWindows } from '@/messenger/start/tellWindows';
import { onAppState } from '@/platform/appState';
import { keepPicture } from '@/platform/artwork';
import { prepareScreen } from '@/platform/navigator/screenCode';
import type { ScreenName } from '@/platform/navigator/types';
import { followSpotlight } from '@/rewards/start/followSpotlight';
import { enterHotRoom } from '@/star/start/enterHotRoom';
import { goPublicInSpotlight } from '@/star/start/goPublicInSpotlight';
import { loadGiftLikes } from '@/star/start/loadGiftLikes';
import { removeBannerKey } from '@/star/start/removeBannerKey';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { loadPage } from './pageCode';
import { followContentSwitch } from './start/followContentSwitch';
import { followLinks } from './start/followLinks';
import { followPrompts } from './start/followPrompts';
import { greet } from './start/greet';
import { keepMember, reportLocation } from './start/memberRecord';
import { prepareAds } from './start/prepareAds';
import { stayOnline } from './start/stayOnline';
import { tellLateDeeds } from './start/tellLateDeeds';
import { tryNewScripts } from './start/tryNewScripts';
import { followDatabase } from './state/databaseOnline';

const UNREAD_MS = 60_000;
const CALM_MS = 2_000;

/** Where members go first from the tabs, with what stands in the bars there. */
const likelyScreens: readonly ScreenName[] = [
  'views.ChatroomViewV2',
  'button.MessengerHeaderButton',
  'button.MessengerCallButton',
  'button.MessengerMoreButton',
  'views.ProfileView',
  'views.MatchAllHistoryView',
];

/** Dialogs, which also have to open without a connection, over which a browser would load them. */
const dialogs: readonly ScreenName[] = [
  'views.OLDialog',
  'views.OLTextDialog',
  'views.OLActionSheet',
  'views.OLSheetDialog',
];

/** What a step begins through the screen ends with it. */
export type StartStep = (screen: MainScreen) => unknown;

/** Now, and whenever the member comes back to the app. */
const atEachReturn =
  (action: StartStep): StartStep =>
  (screen) => {
    screen.keep(onAppState((state) => state === 'active' && quietly(() => action(screen))));
    return action(screen);
  };

/** Leaves the connection to the open tab for the first seconds. */
const calmly =
  (action: StartStep): StartStep =>
  (screen) =>
    screen.after(CALM_MS, () => quietly(() => action(screen)));

/** Can wait for the tabs: a paywall that opens earlier loads its products itself. */
const startPurchases: StartStep = async (screen) =>
  (await import('@/purchase/start/followPurchases')).followPurchases(screen);

/**
 * The connection over which partners are found, after everything that hears what comes over it. A search waits
 * for it, so it is made while the first page is drawn. Old calls end before: a new one that the member has taken
 * would end with them.
 */
export const firstSteps: readonly StartStep[] = [
  hangupOngoingCalls,
  followCalls,
  tellChatNews,
  tellBroadcasts,
  tellReturnedCans,
  followSpotlight,
  findPartners,
];

/**
 * What begins when a member comes in. The steps start in this order, none waits for the one before, and one that
 * fails stops nothing else. A feature that has to start with the main screen adds its step here; what it needs
 * for that it loads in the step, so that the tabs are there first.
 */
export const startSteps: readonly StartStep[] = [
  followDatabase,
  getRadioRoomFontSize,
  followLinks,
  reportCallSteps,
  // With it comes what has happened on the phone's own call screen before, and all who hear of that are there now.
  (screen) => screen.keep(NativeBridge.followCallDisplay()),
  connectDatabase,
  calmly(() => reloadAngelCallCoupon()),
  followRooms,
  connectRoomMessages,
  startCallEngine,
  startPartnerLive,
  () => NativeBridge.getDeviceState(),
  followTickets,
  guardLine,
  removeBannerKey,
  calmly(loadUnreadNotificationCount),
  (screen) => screen.every(UNREAD_MS, loadUnreadNotificationCount),
  tellWindows,
  sendWaiting,
  loadDrafts,
  calmly(followMegaphone),
  reportLocation,
  stayOnline,
  tryNewScripts,
  registerVOIPToken,
  calmly(ringByNotification),
  calmly(prepareAds),
  calmly(atEachReturn(prepareDailyMission)),
  ({ navigator }) => navigator.setStyle({ disabledBackGesture: true }),
  followContentSwitch,
  greet,
  followPrompts,
  calmly(closePeepMode),
  enterHotRoom,
  goPublicInSpotlight,
  loadGiftLikes,
  loadPresents,
  keepFiles,
  calmly(renewUser),
  keepMember,
  tellLateDeeds,
  loadLeftPosts,
  calmly(startPurchases),
  calmly(() => FootprintLogger.logEvent('Login')),
  calmly(() => UserTabs.getUserTabsIds().forEach(loadPage)),
  calmly(() => [...likelyScreens, ...dialogs].forEach(prepareScreen)),
  calmly(catalog),
  calmly(() => keepPicture('img_dialog_wait_too_long_sad')),
];
