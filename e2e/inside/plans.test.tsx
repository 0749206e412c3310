/*
 * Runs the app's own gates and the backend's rules in one process, without HTTP, and compares what
 * a member can do with what the plan's pages promise. `broughtBy` makes two fresh members,
 * delivers a plan if one is given, signs the buyer in and then runs the tries one after the other.
 * The tries share `me`, `other`, the world and the session, so what one leaves behind is there for
 * the next. `promisedBy` reads the buyer's record afterwards and turns page titles back into the
 * names that the tries bear.
 */
import { act, cleanup, fireEvent, render, renderHook, screen } from '@testing-library/react';
import type { Socket } from 'socket.io';
import { ApiClient } from '@/api/ApiClient';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { useMoveGates } from '@/match/location/state/useMoveGates';
import { Mate } from '@/models/Mate';
import { ModelMapper } from '@/models/ModelMapper';
import { Room } from '@/models/Room';
import type { RecordClass } from '@/models/serverRecord';
import { User } from '@/models/User';
import { navigatorOf } from '@/platform/navigator/navigator';
import type { PictureLock } from '@/profile/pictures/PictureLock';
import { useOpened } from '@/profile/pictures/state/unlocking';
import { PurchaseController } from '@/purchase/PurchaseController';
import { ApiRequest } from '../../backend/http/ApiRequest';
import { Connections } from '../../backend/realtime/Connections';
import { MatchLine } from '../../backend/realtime/match/MatchLine';
import { MatchTalks } from '../../backend/realtime/match/MatchTalks';
import { mateRecord } from '../../backend/records/mate';
import { memberRecord, ownRecord } from '../../backend/records/member';
import { roomRecord } from '../../backend/records/room';
import { contact } from '../../backend/routes/contact';
import { wallet } from '../../backend/routes/wallet';
import { type PageName, paywallWords } from '../../backend/seed/paywallWords';
import { answerMatch } from '../../backend/world/answerMatch';
import type { Member } from '../../backend/world/Member';
import { type Product, products } from '../../backend/world/products';
import { World } from '../../backend/world/World';

// Each page that introduces a plan says what it brings. Here a member tries all of it after buying, and before.

jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, bottom: 0 }),
}));
jest.mock('@legendapp/list/react-native', () => ({
  // Only the first row is drawn, which is enough for the list of one mate in `MatchProfiles`.
  LegendList: ({ data, renderItem }: { data: object[]; renderItem: (row: object) => unknown }) =>
    renderItem({ item: data[0] }),
}));
globalThis.structuredClone ??= (value) => JSON.parse(JSON.stringify(value));

const world = new World('http://localhost');
afterAll(() => world.clock.stop());
/**
 * Offers are counted here instead of shown; `passes` reads the count.
 */
const offer = jest.spyOn(PurchaseController.prototype, 'showIntro').mockResolvedValue();
const client = ApiClient.sharedInstance();

const request = (by: Member, id = '', fields = {}) =>
  new ApiRequest(world, [id], { token: by.token, fields });
/** What the app makes of a record of the service. */
function take<Model extends object>(record: unknown, model: RecordClass<Model>): Model {
  // The round trip leaves what a reply would carry: undefined fields vanish and dates become
  // strings.
  const sent: unknown = JSON.parse(JSON.stringify(record));
  return ModelMapper(sent, model) ?? new model();
}

/**
 * Both are replaced on each run of `broughtBy`, so a try must read them when it is called.
 */
let me: Member;
let other: Member;
const navigator = navigatorOf(1, 1);
jest.spyOn(navigator, 'push').mockImplementation();

/** Whether the app lets the member do it, and offers them no plan instead. */
async function passes(press: () => unknown): Promise<boolean> {
  // Forgets the offers of earlier tries; the stubbed answer stays.
  offer.mockClear();
  await press();
  return offer.mock.calls.length === 0;
}

/** Whether the member can do it without cans. */
function isFree(act: () => unknown): boolean {
  // The balance is compared right after the call, so `act` must take its cans synchronously. What
  // it returns is ignored.
  const { coin } = me;
  act();
  return me.coin === coin;
}

/**
 * The hook is rendered anew for each press, so it starts without state from an earlier run.
 * `withPlan` gives back a guarded function, which is called at once.
 */
const pressMove = (move: () => void) =>
  renderHook(() => useMoveGates(navigator)).result.current.withPlan('', move)();
const isOpen = (lock: PictureLock) => !renderHook(() => useOpened([], lock)).result.current.lock;

/**
 * A page counts as brought if its try gives anything truthy. A page without a try is never
 * counted, so a plan that promises it fails the first test.
 */
const tries: Partial<Record<PageName, () => unknown>> = {
  MatchSpeedUp() {
    const line = new MatchLine(world, new MatchTalks(world, new Connections()));
    line.join(me, { handshake: { query: {} } } as unknown as Socket);
    // The result is kept until the member has left the line, so that nobody still waits there in
    // later tries.
    const isFast = isFree(() => line.hurry(me));
    line.leave(me);
    return isFast;
  },
  MoveLocation() {
    const move = jest.fn();
    pressMove(move);
    return move.mock.calls.length > 0;
  },
  MatchRecord: () =>
    isFree(() =>
      answerMatch(world, world.mates.create(me, other), { by: me, isYes: true, isLate: true }),
    ),
  async CallOnlineList() {
    // The module is loaded by the first run at the latest and then comes from the cache, so
    // anything it works out while loading is not worked out again for the next member.
    const { mayTalkToHosts } = await import('@/call/state/premiumChat');
    return mayTalkToHosts();
  },
  async FreeWink() {
    const { sayHello } = await import('@/star/state/hello');
    const member = take(memberRecord(world, me, other), User);
    const says = await passes(() => sayHello({ navigator, member, onSent() {} }));
    // Ann starts with 0 likes, so these 10 have come since. The count is read after the greeting:
    // one that took a like from ten would leave 9 and fail.
    return says && me.likes_count === 10;
  },
  async WriteBack() {
    const { getStarLikeStatus, StarLikeStatus } = await import('@/messenger/chat/starLike');
    // An answer needs no wave of one's own.
    for (const [from, to] of [
      [other, me],
      [me, other],
    ] as const)
      contact.sendLike(request(from, `${to.id}`));
    const room = world.rooms.between(me, other);
    const status = getStarLikeStatus(take(room && roomRecord(world, room, me), Room));
    // Liking each other is not enough: the talk must be unlocked as well.
    return status === StarLikeStatus.LikeEachOtherAndUnlocked;
  },
  async WhoViewsMe() {
    const { maskOf } = await import('@/star/state/masks');
    return !maskOf('whoViewsU');
  },
  async NearBy() {
    const { maskOf } = await import('@/star/state/masks');
    return !maskOf('starNearby');
  },
  async LockedPictures() {
    const { lockOf } = await import('@/profile/page/state/lockOf');
    const record = memberRecord(world, me, other);
    const lock = lockOf('star_online', session.user ?? new User(), take(record, User));
    // If nothing were locked, the try would succeed for everybody and prove nothing about the
    // plan.
    if (typeof lock !== 'object') throw new Error('The pictures are not locked.');
    // Both sides must agree: the app opens the lock, and the service sends the second picture, the
    // cat, in its record.
    return isOpen(lock) && JSON.stringify(record.profile_pictures).includes('cat.webp');
  },
  async SeeFriendPic() {
    const { headerBlur } = await import('@/ui/navbar/headerBlur');
    return !headerBlur({ user: take(memberRecord(world, me, other), User) }, session.user);
  },
  async FindTargetFilter() {
    const { default: Filter } = await import('@/star/screens/VoiceTypeFilterModal');
    render(<Filter navigator={navigator} />);
    return passes(() => fireEvent.click(screen.getAllByRole('radio')[0] ?? document.body));
  },
  // Looks at the products too: each one that is not for a week must carry cans. A monthly one
  // without cans would fail this.
  IncludeVip: () =>
    me.membership.is_premium_aurix &&
    products.aurix.every(({ membership, cans }) => membership?.unit === 'week' || cans),
  async AlreadyRead() {
    const { ChatProvider } = await import('@/messenger/chat/ChatContext');
    const { ReadStatus } = await import('@/messenger/chat/components/EntryStatus');
    const chat = { navigator, model: { get: () => ({ other: {} }) } };
    render(
      <ChatProvider value={chat as never}>
        <ReadStatus message={{ isRead: true } as never} />
      </ChatProvider>,
    );
    // Gives the element or null, which counts as yes or no.
    return screen.queryByText('Read');
  },
  async MatchProfiles() {
    const { default: Matches } = await import('@/match/history/screens/MatchHistoryView');
    const mate = take(mateRecord(world, world.mates.create(me, other), me), Mate);
    jest.spyOn(client, 'fetchPendingMates').mockResolvedValue([mate]);
    // The asynchronous `act` lets the stubbed answer arrive and be drawn before the click looks
    // for Kim.
    await act(async () => void render(<Matches navigator={navigator} />));
    return passes(async () => {
      // `act` stands inside `passes`, so an offer that comes up while the click's effects settle
      // is still counted.
      await act(async () => void fireEvent.click(screen.getByText(/Kim/)));
    });
  },
};

/** What a new member can do, perhaps with a plan. */
async function broughtBy(plan?: Product, fields: object = {}): Promise<string[]> {
  const pictures = ['dog', 'cat'].map((one) => world.files.picture(`/pictures/scene/${one}.webp`));
  const locked = { is_pic_locked: true, pic_lock_start_at: 2, profile_pictures: pictures };
  other = world.members.add({ ...locked, name: 'Kim', gender: false });
  // The given fields come last and win: `gender: false` makes this member a woman.
  me = world.members.add({ name: 'Ann', gender: true, coin: 1_000, likes_count: 0, ...fields });
  // The plan must be delivered before the next line, which takes a copy of the member's record for
  // the session.
  if (plan) world.wallet.deliver(me, plan, `${me.id}`);
  session.user = take(ownRecord(world, me), User);
  session.user.updateFirstTimeClickLike('true');
  // The app's reload is answered by the backend's route directly, for whoever `me` is at that
  // moment.
  jest
    .spyOn(client, 'reloadLikesCount')
    .mockImplementation(async () => wallet.reloadLikesCount(request(me)) as never);
  const brought: string[] = [];
  for (const [page, works] of Object.entries(tries)) {
    // One after the other, because they share the members and the screen. A try that throws ends
    // the test instead of counting as a no.
    if (await works()) brought.push(page);
    // What one try has rendered would otherwise be found by the queries of the next.
    cleanup();
  }
  return brought.sort();
}

const introduced = {
  star: 'star_intro_v2_config',
  match: 'match_intro_v2_config',
  vip: 'vip_intro_v2_config',
  aurix: 'premium_aurix_intro_config',
} as const;
type Plan = keyof typeof introduced;

/** The pages about a plan that its buyer has seen. */
function promisedBy(plan: Plan): string[] {
  const words = Object.entries(paywallWords({ language: 'en' }).pages);
  // Read from the present `me`, so `broughtBy` must have run before.
  const { intro_pager } = ownRecord(world, me)[introduced[plan]];
  return intro_pager.map(({ title }) => words.find(([, [known]]) => known === title)?.[0] ?? '');
}

beforeAll(() => loadStrings('en'));

/** Everybody around is hidden from him. */
const nearby = { star_nearby_config: { enabled: true, is_blurred: true } };

it.each<[Plan, includes: Plan[]]>([
  ['star', []],
  ['match', []],
  ['vip', []],
  ['aurix', ['vip']],
])('the plan "%s" brings all that its pages say, and nothing else', async (plan, includes) => {
  const brought = await broughtBy(products[plan][1], nearby);
  // The premium plan is also held to the pages of the plan it includes.
  const promised = [plan, ...includes].flatMap(promisedBy);
  // A page that both plans show counts once, and both lists are sorted because `toEqual` minds the
  // order.
  expect(brought).toEqual([...new Set(promised)].sort());
});

it.each([
  ['a man', nearby],
  ['a woman', { gender: false }],
])('%s is sold nothing that is there without a plan', async (_, fields) => {
  const brought = await broughtBy(undefined, fields);
  const promised = (Object.keys(introduced) as Plan[]).flatMap(promisedBy);
  // Compares with an empty list, so a failure names the pages that are sold although they are
  // free.
  expect(promised.filter((page) => brought.includes(page))).toEqual([]);
});
