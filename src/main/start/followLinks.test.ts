/*
 * Runs `followLinks` on a real `MainScreen` and checks which tab is selected and what was opened.
 * Server, calls, matches and offers are replaced by fakes that write into one shared list, so a
 * single comparison covers both what happened and in which order. Links come in three ways: as an
 * `OpenNotification` event, parsed before the main screen looks, or as a device event. Time is
 * faked, so delayed steps run only when a test moves the clock.
 */
import { ApiClient } from '@/api/ApiClient';
import { CallPresenter } from '@/call/CallPresenter';
import { Constants } from '@/core/Constants';
import { DeepLinkParser } from '@/core/DeepLinkParser';
import { EventBus } from '@/core/EventBus';
import { MainScreen } from '@/core/mainScreen/MainScreen';
import { selectedTab, startWithTab } from '@/core/mainScreen/mainTabs';
import { wantedStarList } from '@/core/mainScreen/wantedStarList';
import { takeRoomStep } from '@/core/session/liveRoom';
import { session } from '@/core/session/state';
import { loadStrings, Strings } from '@/i18n/Strings';
import { MatchManager } from '@/match/MatchManager';
import { User } from '@/models/User';
import { emitDeviceEvent } from '@/platform/deviceEvents';
import type { Navigator } from '@/platform/navigator/types';
import { storage } from '@/platform/storage';
import { PurchaseController } from '@/purchase/PurchaseController';
import type { LinkKeys } from '../links/classify';
import { followLinks } from './followLinks';

/**
 * Jest lifts `jest.mock` calls above the imports and lets their factories use outer variables only
 * when the name starts with `mock`, so the prefix has to stay.
 */
const mockSeen: unknown[] = [];
jest.mock('@/ui/dialogs/catalog/catalog', () => ({
  catalog: async () => ({
    streamEndedDialog: () => mockSeen.push('ended'),
  }),
}));
jest.mock('@/live/openLiveRoom', () => ({
  ...jest.requireActual('@/live/openLiveRoom'),
  // The screen under test gets a copy of `mockNavigator`, while `topNavigator` answers the object
  // itself. Identity therefore tells whether the room was opened on top or with the screen's own
  // navigator.
  joinAngelRadio: ({ id }: User, navigator: Navigator) =>
    mockSeen.push(navigator === mockNavigator ? `room of ${id}` : 'a room below what is open'),
}));

jest.mock('@/purchase/offerCalls', () => ({ offerCalls: () => mockSeen.push('calls') }));
jest.mock('@/platform/navigator/navigator', () => ({
  ...jest.requireActual('@/platform/navigator/navigator'),
  topNavigator: () => mockNavigator,
}));

const note = (name: string) => () => void mockSeen.push(name);
const mockNavigator = {
  // Notes just the first of the passed props, so their order matters here. A push without props is
  // noted with `undefined`, as in the `forum_tab` row.
  push: ({ screen, passProps = {} }: { screen: string; passProps?: object }) =>
    mockSeen.push([screen, Object.values(passProps)[0]]),
  dismissAllModals: () => {},
  popToRoot: note('home'),
  showInAppNotification: ({ passProps }: { passProps: { message: string } }) =>
    mockSeen.push(passProps.message),
} as unknown as Navigator;

const client = ApiClient.sharedInstance();
const member = (id: number, fields: object = {}) => Object.assign(new User(), { id, ...fields });
/**
 * The room name is what sets this member apart: `radio_live` for 5 gives 'room of 5', while 6, who
 * has none, gets no further than 'home'.
 */
const onAir = member(5, { peepRoomName: 'r5' });
const decode = jest.spyOn(client, 'decodeAppLink');
const clicked = jest.spyOn(client, 'recordPushNotification').mockResolvedValue(undefined);

let screen: MainScreen;

beforeAll(async () => {
  await loadStrings('en');
  jest.spyOn(CallPresenter.sharedInstance(), 'handleHasCall').mockImplementation(async (rid) => {
    mockSeen.push(`call ${rid}`);
  });
  jest
    .spyOn(MatchManager.shareInstance(), 'enterGroupMatch')
    .mockImplementation(async ({ id }) => void mockSeen.push(`match ${id}`));
  jest
    .spyOn(client, 'fetchProfessionUser')
    .mockImplementation(async (id) => (id === '5' ? onAir : member(6)));
  // The digits after the first letter become the id: 's6' is member 6, who has no room, and 's1'
  // is member 1, the one logged in, for whom nothing opens.
  jest
    .spyOn(client, 'fetchProfessionUserByShareId')
    .mockImplementation(async (id) => (id === 's5' ? onAir : member(Number(String(id).slice(1)))));
  jest
    .spyOn(PurchaseController.prototype, 'showIntro')
    .mockImplementation(async () => void mockSeen.push('offer'));
  EventBus.addListener('StreamerVisited', note('visited'));
  EventBus.addListener('spotlight_report', note('spotlight'));
});

beforeEach(async () => {
  jest.useFakeTimers();
  // Emptied in place, because the fakes above hold on to this very array.
  mockSeen.length = 0;
  session.user = member(1, {
    tabs: ['match', 'forum', 'star', 'ollive', 'message'],
    forumConfig: { enabled: true },
  });
  // Room state, selected tab and stored link live outside the screen and would carry over from one
  // test to the next. Tab 0 is 'match', the first in the member's list.
  takeRoomStep('end');
  startWithTab(0);
  await storage.remove(Constants.DEEP_LINK_KEY);
  screen = new MainScreen({ ...mockNavigator });
});
afterEach(() => {
  // The event bus is shared, so a screen left open would also answer the links of the next test.
  screen.close();
  jest.useRealTimers();
});

/**
 * The async variant also lets promises settle, so `wait(0)` finishes work that needs no delay.
 */
const wait = (ms: number) => jest.advanceTimersByTimeAsync(ms);

// Each row holds the keys, the tab selected afterwards and what was noted. As every row starts on
// 'match', that tab with an empty list means that the link led nowhere. Near twins mark the
// borders: a `mate` object starts a match, the same data as a JSON string does not; the tab
// 'prom', which the member lacks, still leads home but leaves 'match' selected.
it.each<[LinkKeys, string, unknown[]]>([
  [{ pnType: 'share_profile', userId: '5' }, 'match', [['views.ProfileView', '5']]],
  [{ pnType: 'share_profile' }, 'match', []],
  [{ streamerId: '5' }, 'ollive', ['home', ['views.ProfileView', '5'], 'visited']],
  [{ forum_detail: '9' }, 'forum', ['home', ['views.ForumDetailView', '9']]],
  [{ tab: 'star', action: 'purchase' }, 'star', ['home', 'calls']],
  [{ tab: 'match', action: 'purchase' }, 'match', ['home', 'offer']],
  [{ tab: 'prom' }, 'match', ['home']],
  [{ rid: '7' }, 'match', ['call 7']],
  [{ t: 'message' }, 'message', ['home']],
  [{ pnType: 'live' }, 'match', []],
  [{ success: '1', mate: { id: 3 } }, 'match', ['match 3']],
  [{ success: '1', mate: '{"id":3}' }, 'match', []],
  [{ pnType: 'angel_online', userId: '5' }, 'star', ['home', ['views.ProfileView', '5']]],
  [{ pnType: 'radio_live', user_id: '5' }, 'ollive', ['home', 'room of 5']],
  [{ pnType: 'radio_live', user_id: '6' }, 'ollive', ['home']],
  [{ pnType: 'radio_share_live', share_id: 's5' }, 'match', ['room of 5']],
  [{ pnType: 'radio_share_live', share_id: 's6' }, 'match', ['ended']],
  [{ pnType: 'radio_share_live', share_id: 's1' }, 'match', []],
  [
    { pnType: 'live_share_campaign', campaignUrl: 'https://a' },
    'match',
    [['views.BrowserView', 'https://a']],
  ],
  [{ pnType: 'group_donate', groupRoomId: '8' }, 'match', [['views.ChatroomViewV2', '8']]],
  [{ pnType: 'spotlight_report' }, 'star', ['home', 'spotlight']],
  [{ pnType: 'forum_tab' }, 'match', [['views.ForumListView', undefined]]],
  [{ pnType: 'unheard_of' }, 'match', []],
])('%j leads to %s', async (additionalData, tab, seen) => {
  await followLinks(screen);
  EventBus.emit('OpenNotification', { additionalData } as never);
  await wait(4_000);
  expect([selectedTab(), mockSeen]).toEqual([tab, seen]);
});

it('leads to the member’s visitors', async () => {
  await followLinks(screen);
  EventBus.emit('OpenNotification', { additionalData: { pnType: 'who_views_you' } });
  await wait(0);
  expect([selectedTab(), wantedStarList.get()]).toEqual(['star', 'whoViewsU']);
});

it('opens the last link that came before the main screen, once', async () => {
  // Both links are parsed before anyone listens, so only the stored one can be opened, and that is
  // the second.
  DeepLinkParser.parse('orlem://open?tab=message');
  DeepLinkParser.parse('orlem://open?forum_detail=9');
  await wait(0);
  await followLinks(screen);
  // The page follows a full second after the way home: at 999 ms just 'home' is noted, and one
  // more millisecond brings the forum page.
  await wait(999);
  expect([selectedTab(), mockSeen]).toEqual(['forum', ['home']]);
  await wait(1);
  expect(mockSeen).toEqual(['home', ['views.ForumDetailView', '9']]);
  expect(await storage.get(Constants.DEEP_LINK_KEY)).toBeNull();
});

it('opens a link once that comes while the main screen looks for it', async () => {
  // Not awaited on purpose: `followLinks` listens before it reads the storage, so this link
  // reaches the listener during the read. `isOvertaken` then keeps a stored copy from being opened
  // too, which would note 'home' twice.
  const start = followLinks(screen);
  DeepLinkParser.parse('orlem://open?tab=message');
  await start;
  await wait(0);
  expect(mockSeen).toEqual(['home']);
});

it('opens a link once that the phone is still storing when the main screen looks for it', async () => {
  // Without a wait after parsing, the write may still be under way when `followLinks` starts to
  // read.
  DeepLinkParser.parse('orlem://open?tab=star');
  await followLinks(screen);
  await wait(0);
  expect(mockSeen).toEqual(['home']);
});

it('asks the server what a code stands for, and reports who opened what', async () => {
  await followLinks(screen);
  const open = async (additionalData: Record<string, string>) => {
    EventBus.emit('OpenNotification', { additionalData });
    await wait(1_000);
  };
  // The decoded path replaces the keys that came with the code: profile 42 opens, and `tab:
  // 'star'` has no effect. `push_id` occurs only in the path, so the report below has to come
  // after decoding.
  decode.mockResolvedValueOnce({ path: 'pnType=share_profile&userId=42&push_id=p1' });
  await open({ code: 'Xy7Q', tab: 'star' });
  expect(mockSeen).toEqual([['views.ProfileView', '42']]);
  expect(clicked.mock.calls).toEqual([[{ historyId: 'p1', device: 'android' }]]);

  decode.mockRejectedValueOnce(new TypeError('undefined is not a function'));
  // When decoding fails, the keys beside the code are no fallback: the tab stays 'match', and the
  // member reads a general text instead of the error's own message.
  await open({ code: 'Xy7Q', tab: 'star' });
  expect([selectedTab(), mockSeen.at(-1)]).toEqual(['match', Strings.tryAgainLater]);
});

it('does not wait for the member with calls and groups, but with everything else', async () => {
  await followLinks(screen);
  // The same keys select the message tab when the member presses the notification; on mere arrival
  // only calls and group matches are acted on. The empty payload after it must not throw.
  emitDeviceEvent('OnNotificationReceived', { t: 'message' });
  emitDeviceEvent('OnNotificationReceived', undefined);
  emitDeviceEvent('OnNotificationReceived', { rid: '7' });
  await wait(0);
  expect([selectedTab(), mockSeen]).toEqual(['match', ['call 7']]);
});
