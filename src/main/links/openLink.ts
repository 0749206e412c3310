/*
 * Turns the kind of a link into screens, through a table with one handler for each kind. A handler
 * takes what it needs from the keys, often lays or opens a tab, and puts a further screen over it,
 * in many cases after a pause set with screen.after. openLink returns whatever the handler
 * returns, so the promise of an asynchronous one, with its failure, reaches the caller. Some
 * handlers also leave word for other parts, through EventBus or wantedStarList.
 */
import { ApiClient } from '@/api/ApiClient';
import { confirmSchoolEmail, editSchoolEmail } from '@/auth/school/schoolEmail';
import { EventBus } from '@/core/EventBus';
import { isMemberFree } from '@/core/mainScreen/isMemberFree';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { selectedTab } from '@/core/mainScreen/mainTabs';
import { UserTabs } from '@/core/mainScreen/UserTabs';
import { wantedStarList } from '@/core/mainScreen/wantedStarList';
import { shrinkLiveRoom } from '@/core/session/liveRoom';
import { session } from '@/core/session/state';
import { EventTracker } from '@/core/tracking/EventTracker';
import { Live } from '@/core/tracking/TrackingEvents';
import { Strings } from '@/i18n/Strings';
import { joinAngelRadio } from '@/live/openLiveRoom';
import { openSharedStream } from '@/live/openSharedStream';
import { KivoLiveManager } from '@/lobby/KivoLiveManager';
import { Mate } from '@/models/Mate';
import { ModelMapper } from '@/models/ModelMapper';
import { topNavigator } from '@/platform/navigator/navigator';
import { PurchaseController } from '@/purchase/PurchaseController';
import { layTab, openScreen, openTab } from '@/ui/opening';
import { checkSurvey } from '../state/checkSurvey';
import { type LinkKeys, PNType } from './classify';

declare module '@/core/EventBus' {
  interface Events {
    /** A link has led to the page of a streamer, above the live tab. */
    StreamerVisited: undefined;
  }
}

/** How long a tab, or the main screen itself, is seen before the next screen covers it. */
const SETTLE_MS = 1_000;
/**
 * Longer than the pause for screens, so that the member sees the tab for a while before an offer
 * covers it.
 */
const OFFER_MS = 3_000;

/** Here members look for somebody to call. */
const tabsWithCalls = ['star', 'angel', 'ollive'];

const client = ApiClient.sharedInstance();

/** Opens the place for each kind. */
const routes: Readonly<Record<PNType, (keys: LinkKeys, screen: MainScreen) => unknown>> = {
  // classify knows this kind by its name alone, so the userId may be missing; then nothing opens.
  [PNType.ShareProfile]({ userId }, screen) {
    if (!userId) return;
    screen.after(SETTLE_MS, () =>
      openScreen({
        screen: 'views.ProfileView',
        passProps: { userId, viewFrom: 'forum' },
      }),
    );
  },

  [PNType.ShareStreamer]({ streamerId }, screen) {
    // Tab and profile come in the same step, so the member goes back from the profile to the live
    // tab.
    screen.after(SETTLE_MS, () => {
      layTab('ollive', screen.navigator);
      openScreen({
        screen: 'views.ProfileView',
        passProps: { userId: streamerId, viewFrom: 'live' },
      });
      // Comes last, when the tab is laid and the profile has been asked for.
      EventBus.emit('StreamerVisited');
    });
  },

  [PNType.ForumDetail]({ forum_detail }, screen) {
    // Laid at once, unlike for a streamer; only the post waits for the pause.
    layTab('forum', screen.navigator);
    screen.after(SETTLE_MS, () =>
      openScreen({
        screen: 'views.ForumDetailView',
        passProps: { id: forum_detail },
      }),
    );
  },

  [PNType.Tab]({ tab = '', action }, screen) {
    const { navigator } = screen;
    // Runs 3 seconds after it was set up. By then the member may be busy or on another tab, so
    // both are looked up now and not when the link opens.
    const offer = async () => {
      if (!isMemberFree()) return;
      if (tabsWithCalls.includes(selectedTab())) {
        // Loaded only when an offer is due, which keeps the purchase code out of opening a plain
        // tab.
        const { offerCalls } = await import('@/purchase/offerCalls');
        return offerCalls(navigator);
      }
      EventTracker.trackEvent('purchase_match_banner');
      return new PurchaseController(navigator).showIntro();
    };
    // Any action but purchase opens the tab and sets up no offer.
    openTab(tab, navigator, () => action === 'purchase' && screen.after(OFFER_MS, offer));
  },

  async [PNType.Call]({ rid = '' }) {
    const { CallPresenter } = await import('@/call/CallPresenter');
    await CallPresenter.sharedInstance().handleHasCall(rid);
  },

  [PNType.Message]: (_, { navigator }) => openTab('message', navigator),

  [PNType.Live]({ pnValue }, screen) {
    // Without a member, or with one who is not ready for live, the link ends here and not even the
    // tab opens.
    if (!session.user?.isLiveReady()) return;
    EventTracker.trackEvent(Live.OpenNotification);
    const enter = () => KivoLiveManager.shareInstance().enterLiveWithId(String(pnValue));
    // A notification without a pnValue leads to the tab alone, so enter never makes the text
    // "undefined" into a room's id.
    openTab('live', screen.navigator, () => pnValue && screen.after(SETTLE_MS, enter));
  },

  [PNType.Survey]: (_, screen) => checkSurvey('push', screen),

  async [PNType.MatchVOIP]({ mate }, { navigator }) {
    // The record arrives untyped and has to become a Mate first. If that yields nothing, the match
    // code is not even loaded.
    const partners = ModelMapper(mate, Mate);
    if (!partners) return;
    const { MatchManager } = await import('@/match/MatchManager');
    await MatchManager.shareInstance().enterGroupMatch(partners, false, navigator);
  },

  [PNType.PreimumChatOnline]({ userId }, { navigator }) {
    layTab('star', navigator);
    openScreen({
      screen: 'views.ProfileView',
      passProps: { userId, viewFrom: 'notification' },
    });
  },

  async [PNType.RadioLive]({ user_id = '' }, { navigator }) {
    // A failed request becomes null and ends like a host without a room: the member lands on the
    // live tab, with no error shown.
    const host = await client.fetchProfessionUser(user_id, { view_from: 'star' }).catch(() => null);
    if (!host?.peepRoomName) return openTab('ollive', navigator);
    layTab('ollive', navigator);
    // The navigator is asked for only now, since another screen may have come to the top while the
    // request ran.
    joinAngelRadio(host, topNavigator());
  },

  async [PNType.ShareLive]({ share_id = '' }) {
    const host = await client.fetchProfessionUserByShareId(share_id);
    if (host) await openSharedStream(host, topNavigator());
  },

  [PNType.ShareCampaign]: ({ campaignUrl = '' }) =>
    openScreen({ screen: 'views.BrowserView', passProps: { url: campaignUrl } }),

  [PNType.WhoViewsU](_, { navigator }) {
    // Chosen before the tab opens, so that the choice is already there when the star tab comes up.
    wantedStarList.set('whoViewsU');
    openTab('star', navigator);
  },

  // classify finds this kind only with a groupRoomId, so the default just satisfies the types. The
  // same holds for campaignUrl above.
  [PNType.GroupDonate]: ({ groupRoomId = '' }) =>
    openScreen({
      screen: 'views.ChatroomViewV2',
      passProps: { roomId: groupRoomId, roomCall: false, isGroupRoom: true },
    }),

  [PNType.Spotlight](_, { navigator }) {
    openTab('star', navigator);
    // The match server tells the same to members who are online.
    EventBus.emit('spotlight_report');
  },

  [PNType.SchoolEmailVerify]() {
    // Goes first, so that topNavigator is asked after the room has been told to shrink.
    shrinkLiveRoom();
    return editSchoolEmail(topNavigator());
  },
  [PNType.SchoolEmailConfirm]: ({ id_token = '' }, { navigator }) =>
    confirmSchoolEmail(id_token, navigator),

  [PNType.ForumTab](_, screen) {
    screen.after(SETTLE_MS, () => {
      // Checked after the pause, so that the member's tabs at that moment decide. Without a forum
      // tab nothing opens.
      if (!UserTabs.isForumTabExist()) return;
      openScreen({
        screen: 'views.ForumListView',
        title: Strings.mainViewTitleForum,
        navigatorStyle: { navBarHidden: true },
        backButtonHidden: true,
        overrideBackPress: true,
      });
    });
  },
};

/** Leads the member to what a link or a notification is about. */
export const openLink = (kind: PNType, keys: LinkKeys, screen: MainScreen): unknown =>
  routes[kind](keys, screen);
