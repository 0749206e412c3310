/*
 * Runs the own clan's shared state through loading, following, donating, leading and founding,
 * with the service's methods replaced by spies. `beforeEach` restores the user and the four reads
 * in `asked`; a test that needs other methods spies on them itself. `follow` stores the function
 * that ends the following in `leave`, and `afterEach` calls what is left there, so no clan stays
 * followed into the next test.
 */
import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import { openWishes } from '@/core/openWishes';
import { type Id, session } from '@/core/session/state';
import { keyedService } from '@/core/testing/keyedService';
import { Clan } from '@/models/Clan';
import { User } from '@/models/User';
import { SpokenError, Unreached } from '@/platform/SpokenError';
import { Alerts } from '@/ui/dialogs/Alerts';
import { donate } from './donation';
import { bringPicture, foundClan } from './found';
import { describeClan, raiseClan, renameClan, settleRequest } from './lead';
import { followClan, getOwnClan, renewClan } from './ownClan';

/**
 * Jest hoists `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with `mock`. The array is touched only when a clan is followed or left, by which
 * time it exists.
 */
const mockFollowed: unknown[] = [];
jest.mock('@/realtime/FirebaseManager', () => ({
  FirebaseManager: {
    sharedInstance: () => ({
      initClan: (id: number) => mockFollowed.push(id),
      leaveClan: () => mockFollowed.push('left'),
    }),
  },
}));

const client = ApiClient.sharedInstance();
const clan = (fields: Partial<Clan>) => Object.assign(new Clan(), { id: 7, ...fields });
const asked = {
  clan: jest.spyOn(client, 'fetchClan'),
  applyMembers: jest.spyOn(client, 'fetchClanApplyList'),
  unreadCount: jest.spyOn(client, 'groupChatroomUnreadStatus'),
  coin: jest.spyOn(client, 'clanCoin'),
};
/**
 * The timer fires after the promise callbacks queued before it, so loads from mocked answers have
 * ended by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve, 5));
const leave: (() => void)[] = [];
const follow = (id: number) => void leave.push(followClan(id));

beforeEach(() => {
  session.user = Object.assign(new User(), {
    id: 1,
    coin: 1500,
    groupConfig: { enabled: true, group_id: 7, apply_group_ids: [] },
  });
  asked.clan
    .mockReset()
    .mockResolvedValue(clan({ name: 'Night Owls', levelSkinInfo: { level: 1 } }));
  asked.applyMembers.mockReset().mockResolvedValue([clan({ id: 3 }), clan({ id: 4 })]);
  asked.unreadCount.mockReset().mockResolvedValue({ unread_count: 2 });
  asked.coin.mockReset().mockResolvedValue({ coin: 100 });
});
afterEach(() => {
  // `splice(0)` empties the array as it hands out the functions, so none is called again after a
  // later test.
  for (const end of leave.splice(0)) end();
  mockFollowed.length = 0;
});

it('loads each part by itself, and keeps the clan that is there when it cannot be loaded again', async () => {
  // The unread count fails every time but the clan only once, so the first load lacks a clan while
  // the coins still arrive, and the next one brings it.
  asked.unreadCount.mockRejectedValue(new Error('lost'));
  asked.clan.mockRejectedValueOnce(new Error('lost'));
  follow(7);
  await settle();
  expect(getOwnClan()).toMatchObject({ coin: 100, failure: new Error('lost'), unreadCount: 0 });
  expect(getOwnClan().clan).toBeUndefined();
  await renewClan();
  // An empty clan and a reply without `coin` must not replace the name and the 100 coins already
  // there.
  asked.clan.mockResolvedValueOnce(new Clan());
  asked.coin.mockResolvedValueOnce({});
  await renewClan();
  expect(getOwnClan().coin).toBe(100);
  expect(getOwnClan().clan?.name).toBe('Night Owls');
});

it('follows the donations of others, and lets no older answer cover a newer one', async () => {
  follow(7);
  await settle();
  let answer = (_: { coin: number }) => {};
  // Holds this reply back: its `resolve` goes into `answer`, and the test delivers it after the
  // donation.
  asked.coin.mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)));
  EventBus.emit('ClanAllActivity', { allActivityAmount: 5, allActivityList: [] });
  jest.spyOn(client, 'clanDonation').mockResolvedValueOnce({ success: true, coin: 150 });
  // The member's own cans after the donation: 1500 - 50 = 1450.
  jest.spyOn(client, 'fetchCoin').mockResolvedValueOnce(1450);
  expect(await donate(50)).toBe(true);
  // This request began before the donation, so its 100 must not cover the newer 150.
  answer({ coin: 100 });
  await settle();
  expect(getOwnClan()).toMatchObject({ coin: 150, allActivityAmount: 5 });
  expect(session.user?.coin).toBe(1450);

  // A request that begins after the donation counts again: 150 and another member's 500 make 650.
  asked.coin.mockResolvedValueOnce({ coin: 650 });
  EventBus.emit('ClanAllActivity', { allActivityAmount: 505, allActivityList: [] });
  await settle();
  expect(getOwnClan().coin).toBe(650);
});

it('shows a donation in the treasury, and closes its form, also when it turns out late to be there', async () => {
  follow(7);
  await settle();
  const { line, operation } = keyedService(() => ({ success: true }));
  jest.spyOn(client, 'clanDonation').mockImplementation(operation as never);
  // One fate for each attempt. The first reaches the service but its answer is lost, and the
  // second does not get through, so `donate` throws although the cans were taken.
  line.push('lost', 'cut');
  const close = jest.fn();
  await expect(donate(50, close)).rejects.toThrow(Unreached);
  // Read by the renewal in `arrive`, once the open wish is settled. The 150 are the first 100 and
  // the donated 50.
  asked.coin.mockResolvedValueOnce({ coin: 150 });
  await openWishes.settle();
  await settle();
  expect([getOwnClan().coin, close.mock.calls.length]).toEqual([150, 1]);
});

it('forgets one clan for the next, and follows until the last screen has closed', async () => {
  follow(7);
  await settle();
  follow(8);
  // Checked without waiting: the data of clan 7 must be gone before anything of clan 8 has loaded.
  expect(getOwnClan()).toMatchObject({ id: 8, coin: undefined, applyMembers: [] });
  // Ends the second following only. The first still holds, so 'left' must not appear until it ends
  // too.
  leave.pop()?.();
  expect(mockFollowed).toEqual([7, 8]);
  leave.pop()?.();
  expect(mockFollowed).toEqual([7, 8, 'left']);
});

it('changes nothing that the service has not agreed to', async () => {
  follow(7);
  await settle();
  // The refusal carries a `coin` on purpose: the treasury must stay at 100 and not become 5.
  jest.spyOn(client, 'clanDonation').mockResolvedValueOnce({ success: false, coin: 5 });
  expect(await donate(50)).toBe(false);
  jest.spyOn(client, 'approveClanMember').mockResolvedValueOnce({ success: true });
  jest.spyOn(client, 'rejectClanMember').mockResolvedValueOnce({ success: false });
  expect([await settleRequest(3, true), await settleRequest(4, false)]).toEqual([true, false]);
  const change = jest.spyOn(client, 'updateClan').mockResolvedValueOnce({ success: false });
  const failure = jest.spyOn(Alerts, 'failure').mockImplementation(() => {});
  await describeClan('Gone');
  expect(failure).toHaveBeenCalledTimes(1);
  // The clan has no description, which equals '', so this returns true without a call and
  // `updateClan` stays at one.
  expect(await describeClan('')).toBe(true);
  expect(change).toHaveBeenCalledTimes(1);
  expect(getOwnClan()).toMatchObject({ coin: 100, applyMembers: [{ id: 4 }] });
  expect(getOwnClan().clan?.description).toBeUndefined();
  expect(session.user?.coin).toBe(1500);
});

it('knows the new level at once, also when the clan cannot be loaded again', async () => {
  follow(7);
  await settle();
  // Later loads of the clan fail, so level 2 can only come from the change that `raiseClan` makes
  // itself.
  asked.clan.mockRejectedValue(new Error('lost'));
  jest.spyOn(client, 'updateClanLevel').mockResolvedValueOnce({ success: true, coin: 20 });
  await raiseClan(clan({ levelSkinInfo: { level: 1 } }));
  await settle();
  expect(getOwnClan()).toMatchObject({ coin: 20, clan: { levelSkinInfo: { level: 2 } } });
});

it('pays once for a name and a level whose answers were lost, and shows the name that there is', async () => {
  follow(7);
  await settle();
  // Collects the names that reach the service, which shows that none is paid for twice.
  const names: string[] = [];
  const renaming = keyedService((_: Id, { name = '' }: { name?: string }) => {
    names.push(name);
    return { success: true };
  });
  jest.spyOn(client, 'updateClan').mockImplementation(renaming.operation as never);
  renaming.line.push('masked');
  // The second call finds the name already shown and returns true without asking the service.
  expect([await renameClan('Early Birds'), await renameClan('Early Birds')]).toEqual([true, true]);

  renaming.line.push('lost', 'cut');
  await expect(renameClan('Earli Birds')).rejects.toThrow(Unreached);
  asked.clan.mockResolvedValue(clan({ name: 'Earli Birds', levelSkinInfo: { level: 1 } }));
  // The earlier renaming is still open and shares the key 'name', so it is settled first. It turns
  // out done, so 'Early Owls' is never sent and the clan is loaded again to show 'Earli Birds'.
  await expect(renameClan('Early Owls')).rejects.toThrow(SpokenError);
  await settle();
  expect(getOwnClan().clan?.name).toBe('Earli Birds');
  expect(names).toEqual(['Early Birds', 'Earli Birds']);

  const raising = keyedService(() => ({ success: true, coin: 20 }));
  jest.spyOn(client, 'updateClanLevel').mockImplementation(raising.operation as never);
  raising.line.push('lost');
  asked.clan.mockResolvedValue(clan({ levelSkinInfo: { level: 2 } }));
  // Only the first answer is lost, so the repeat succeeds. It asks for level 2 again, and the clan
  // does not rise twice.
  expect(await raiseClan(clan({ levelSkinInfo: { level: 1 } }))).toBe(true);
  expect(getOwnClan().clan?.levelSkinInfo?.level).toBe(2);
});

describe('a new clan', () => {
  const fields = { name: 'Quiet Corner', description: 'Shh', image: 'file://face.jpg' };
  const create = jest.spyOn(client, 'createClanGroups');
  const upload = jest.spyOn(client, 'uploadClanAvatar').mockResolvedValue({ asset: {} });
  const show = jest.spyOn(client, 'meShow');
  // The user as the service tells it after the founding: 1500 - 1000 leaves 500 cans. Without an
  // id, `role` is undefined too.
  const record = (group_id?: number) =>
    Object.assign(new User(), {
      id: 1,
      coin: 500,
      groupConfig: { enabled: true, group_id, role: group_id && 'president' },
    });
  beforeEach(() => {
    // `mockClear` forgets the calls but keeps the resolved value, which is set only once above.
    upload.mockClear();
    // Runs after the outer `beforeEach` and takes clan 7 away, so that each case starts without a
    // clan.
    if (session.user) session.user.groupConfig = { enabled: true };
  });

  it.each`
    is                                              | fates         | answer   | group_id     | result
    ${'with its picture'}                           | ${[]}         | ${true}  | ${9}         | ${true}
    ${'also when the answer was lost'}              | ${['masked']} | ${true}  | ${9}         | ${true}
    ${'but not when the service never heard of it'} | ${['cut']}    | ${true}  | ${undefined} | ${Unreached}
    ${'but not when the service refuses'}           | ${[]}         | ${false} | ${undefined} | ${false}
  `('is there $is', async ({ fates, answer, group_id, result }) => {
    const service = keyedService(() => answer);
    service.line.push(...fates);
    create.mockImplementation(service.operation as never);
    show.mockResolvedValue(record(group_id));
    const done = foundClan(fields);
    if (result === Unreached) await expect(done).rejects.toThrow(Unreached);
    else expect(await done).toBe(result);
    // The picture goes out once, under the id from the renewed user, and not at all when there is
    // no clan.
    expect(upload.mock.calls).toEqual(group_id ? [[{ group_id }, fields.image]] : []);
    expect(session.user?.groupConfig?.group_id).toBe(group_id);
  });

  it('is founded under the name that the member has corrected, or shown under the other one', async () => {
    const founded: string[] = [];
    const service = keyedService(({ name }: { name: string }) => Boolean(founded.push(name)));
    create.mockImplementation(service.operation as never);
    show.mockResolvedValue(record(9));
    const told = jest.fn();
    EventBus.addListener('DoneAfterAll', told);
    // In the first round neither attempt arrives, so the corrected name is founded. In the second,
    // 'Quiet Coner' was founded before its answer was lost, so the next call finds that clan, and
    // only then is 'DoneAfterAll' emitted.
    for (const fates of [['cut', 'cut'] as const, ['lost', 'cut'] as const]) {
      service.line.push(...fates);
      await expect(foundClan({ ...fields, name: 'Quiet Coner' })).rejects.toThrow(Unreached);
      expect(await foundClan(fields)).toBe(true);
    }
    expect(founded).toEqual(['Quiet Corner', 'Quiet Coner']);
    expect(told).toHaveBeenCalledTimes(1);
  });

  it('gets its picture later when its id is unknown at first', async () => {
    create.mockResolvedValueOnce(true);
    show.mockRejectedValueOnce(new Error('offline'));
    expect(await foundClan(fields)).toBe(true);
    // Without an id this returns early and must keep the picture waiting.
    await bringPicture();
    expect(upload).not.toHaveBeenCalled();
    if (session.user) session.user.groupConfig = { enabled: true, group_id: 9, role: 'president' };
    // The first call clears the waiting picture before it awaits the upload, so the second finds
    // nothing to send.
    await Promise.all([bringPicture(), bringPicture()]);
    expect(upload.mock.calls).toEqual([[{ group_id: 9 }, fields.image]]);
  });
});
