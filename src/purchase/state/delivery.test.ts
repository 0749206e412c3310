import type { ReceiptReply } from '@/api/routes/common';
import type { Order, PhoneStore, ProductType, StorePurchase } from '@/platform/store/types';

const HOUR = 3600 * 1000;
const PACK = 'cans.100';

/** Survives a restart: the purchases of the store account, and the members' cans at the service. */
let owned: StorePurchase[];
let credited: Map<string, string>;
let cans: Record<string, number>;
let sold: number;
/** The faults of the next uploads; later ones succeed. */
let faults: ('answer lost' | 'unreachable' | 'refused' | 'error' | 'never answers')[];
let uploads: string[];

const bought = ({ productId, type, buyer }: Order): StorePurchase => {
  sold += 1;
  const data = JSON.stringify({ productId, orderId: sold });
  return { productId, type, buyer, isFinished: false, receipt: { data, signature: 's' } };
};

const mockStore: jest.Mocked<Pick<PhoneStore, 'buy' | 'owned' | 'finish'>> = {
  buy: jest.fn(),
  owned: jest.fn(),
  finish: jest.fn(),
};
jest.mock('@/platform/store', () => ({ phoneStore: mockStore }));

/** Restarts the app with a member signed in. */
async function start(member: string) {
  jest.resetModules();
  const { ApiClient } = await import('@/api/ApiClient');
  const { ServerError } = await import('@/api/ServerError');
  const { session } = await import('@/core/session/state');
  const { User } = await import('@/models/User');
  const { StoreFailure } = await import('@/platform/store/types');
  const { IAPManager } = await import('./IAPManager');
  const { resendReceipts, UnsettledPurchase } = await import('./delivery');
  const signIn = (id: string) => {
    session.user = Object.assign(new User(), { id, coin: cans[id] });
  };
  signIn(member);

  const api = ApiClient.sharedInstance();
  jest.spyOn(api, 'reloadLikesCount').mockRejectedValue(new Error('No waves'));
  jest.spyOn(api, 'purchaseAndroidProduct').mockImplementation(async (data) => {
    const id = String(session.user?.id);
    uploads.push(data);
    const fault = faults.shift();
    if (fault === 'never answers') return new Promise(() => {});
    if (fault === 'unreachable') throw new TypeError('Failed to fetch');
    if (fault === 'error') throw new ServerError({ message: 'Busy' });
    if (fault === 'refused') return { success: false, message: 'No' };
    const reply = redeem(id, data);
    if (fault === 'answer lost') throw new Error('Request Timeout');
    return reply;
  });
  jest.spyOn(api, 'restoreAndroidProduct').mockImplementation(async (receipts) => {
    const replies = receipts.map(({ receipt_data }) =>
      redeem(String(session.user?.id), receipt_data),
    );
    const increasing_coin = replies.reduce((sum, reply) => sum + (reply.increasing_coin ?? 0), 0);
    return { ...replies.at(-1), increasing_coin };
  });

  mockStore.buy.mockImplementation(async (order) => {
    if (owned.some(({ productId }) => productId === order.productId))
      throw new StoreFailure('owned');
    const purchase = bought(order);
    owned.push(purchase);
    return purchase;
  });
  const buy = (id = PACK, type: ProductType = 'consumable') =>
    IAPManager.purchaseProduct({ id, type, count: 100 } as never);
  const told = jest.fn();
  const resend = () => resendReceipts(told);
  return { IAPManager, StoreFailure, UnsettledPurchase, session, signIn, buy, resend, told };
}

function redeem(member: string, data: string): ReceiptReply {
  const isNew = !credited.has(data);
  if (isNew) credited.set(data, member);
  if (credited.get(data) !== member) return { success: false, message: 'Not yours' };
  if (isNew) cans[member] = (cans[member] ?? 0) + 100;
  return { success: true, coin: cans[member], increasing_coin: isNew ? 100 : 0, membership: {} };
}

const KEY = 'FAIL_RECEIPT_ITEMS';
const waiting = () => JSON.parse(localStorage.getItem(KEY) ?? '[]');

beforeEach(() => {
  localStorage.clear();
  [owned, credited, cans, sold, faults, uploads] = [[], new Map(), { ann: 0, bob: 0 }, 0, [], []];
  mockStore.owned.mockImplementation(async () => [...owned]);
  mockStore.finish.mockImplementation(async (productId) => {
    owned = owned.filter((purchase) => purchase.productId !== productId);
  });
});

const until = async (isSo: () => boolean) => {
  while (!isSo()) await Promise.resolve();
};

/** Moves the last refusals back in time. */
const pass = (hours: number) => {
  const entries = waiting().map(({ lastFailTime, ...entry }: { lastFailTime?: string }) => ({
    ...entry,
    lastFailTime: lastFailTime && new Date(Date.parse(lastFailTime) - hours * HOUR).toISOString(),
  }));
  localStorage.setItem(KEY, JSON.stringify(entries));
};

it('hands over what was bought, and keeps nothing', async () => {
  const { buy } = await start('ann');
  await expect(buy()).resolves.toMatchObject({ coin: 100, increasing_coin: 100 });
  expect([owned, waiting(), cans.ann]).toEqual([[], [], 100]);
});

it('asks again at once when the answer gets lost', async () => {
  faults = ['answer lost'];
  const { buy } = await start('ann');
  await expect(buy()).resolves.toMatchObject({ coin: 100, increasing_coin: 100 });
  expect([owned, waiting(), cans.ann]).toEqual([[], [], 100]);
});

it.each([
  [['answer lost', 'unreachable'], 0],
  [['unreachable', 'answer lost'], 0],
  [['refused'], 13],
  [['error'], 13],
] as const)('brings it at a later start when the service did not: %s', async (given, hours) => {
  faults = [...given];
  const first = await start('ann');
  await expect(first.buy()).rejects.toBeInstanceOf(first.UnsettledPurchase);
  expect(waiting()).toMatchObject([{ memberId: 'ann', productId: PACK }]);

  pass(hours);
  const { session, resend, told } = await start('ann');
  await resend();
  expect(session.user?.coin).toBe(100);
  // For a pack whose answer was lost, only the balance changes.
  const isLost = given.some((fault) => fault === 'answer lost');
  expect(told.mock.calls).toMatchObject([[{ cans: isLost ? 0 : 100 }]]);
  expect([owned, waiting(), cans.ann]).toEqual([[], [], 100]);
});

it('brings it when the app was closed before the service could answer, or hear of it', async () => {
  faults = ['never answers'];
  const first = await start('ann');
  void first.buy();
  await until(() => uploads.length === 1);
  owned.push(bought({ productId: 'cans.300', type: 'consumable', buyer: 'ann' }));
  const { session, resend } = await start('ann');
  await resend();
  expect([session.user?.coin, owned, waiting()]).toEqual([200, [], []]);
});

it('brings what an older receipt does not hold with a newer one, and keeps it in the store until then', async () => {
  const { buy, resend, UnsettledPurchase } = await start('ann');
  credited.set('old', 'ann');
  mockStore.buy.mockImplementationOnce(async (order) => {
    const purchase = bought(order);
    owned.push(purchase);
    return { ...purchase, receipt: { data: 'old', isOld: true } };
  });
  await expect(buy()).rejects.toBeInstanceOf(UnsettledPurchase);
  expect([owned.length, waiting(), cans.ann]).toEqual([1, [], 0]);
  await resend();
  expect([owned, waiting(), cans.ann]).toEqual([[], [], 100]);
});

it('tells of the cans also when another window has brought them', async () => {
  const { buy, session } = await start('ann');
  const sell = mockStore.buy.getMockImplementation();
  mockStore.buy.mockImplementationOnce(async (order) => {
    const purchase = (await sell?.(order)) as StorePurchase;
    redeem('ann', purchase.receipt.data);
    if (session.user) session.user.coin = 100;
    return purchase;
  });
  await expect(buy()).resolves.toMatchObject({ coin: 100, increasing_coin: 100 });
});

it('sells nobody what the store still owes another member', async () => {
  const { buy } = await start('bob');
  mockStore.buy.mockImplementationOnce(async (order) => bought({ ...order, buyer: 'ann' }));
  await expect(buy()).rejects.toMatchObject({ reason: 'owned' });
  expect(uploads).toEqual([]);
});

it.each(['buys again', 'restores'])(
  'tells of the cans whose answer was lost when the member %s',
  async (way) => {
    faults = ['answer lost', 'answer lost'];
    const { buy, IAPManager, session } = await start('ann');
    await buy().catch(() => {});
    // Another request has already updated the balance.
    if (way === 'buys again' && session.user) session.user.coin = 100;
    const reply = way === 'restores' ? IAPManager.refreshPurchase() : buy();
    await expect(reply).resolves.toMatchObject({ coin: 100, increasing_coin: 100 });
    expect([sold, owned, waiting()]).toEqual([1, [], []]);
  },
);

it('gives nobody what another member has paid for', async () => {
  const { buy, signIn, StoreFailure, resend, IAPManager } = await start('ann');
  const sell = mockStore.buy.getMockImplementation();
  mockStore.buy.mockImplementation((order) => {
    signIn('bob');
    return sell?.(order) as Promise<StorePurchase>;
  });
  await expect(buy()).rejects.toBeInstanceOf(StoreFailure);
  await resend();
  await expect(IAPManager.refreshPurchase()).rejects.toThrow();
  expect([uploads, waiting()]).toMatchObject([[], [{ memberId: 'ann' }]]);
  signIn('ann');
  await resend();
  expect(cans).toEqual({ ann: 100, bob: 0 });
});

it("stops sending a member's receipts when another one signs in", async () => {
  faults = Array(4).fill('unreachable');
  const { buy, signIn, resend } = await start('ann');
  await buy().catch(() => {});
  await buy('cans.300').catch(() => {});
  const resent = resend();
  mockStore.finish.mockImplementationOnce(async () => signIn('bob'));
  await resent;
  expect(waiting()).toMatchObject([{ productId: 'cans.300', currentRetryCount: 0 }]);
  expect(cans).toEqual({ ann: 100, bob: 0 });
});

it('runs one purchase at a time, and keeps nothing of one that the store refuses', async () => {
  const { buy, StoreFailure } = await start('ann');
  const [first, second] = await Promise.allSettled([buy(), buy('cans.300')]);
  expect([first.status, second]).toMatchObject(['fulfilled', { reason: { reason: 'cancelled' } }]);
  for (const reason of ['cancelled', 'pending', 'failed'] as const) {
    mockStore.buy.mockRejectedValueOnce(new StoreFailure(reason));
    await expect(buy()).rejects.toMatchObject({ reason });
  }
  expect([sold, uploads.length, waiting()]).toEqual([1, 1, []]);
});

const entry = (name: string, more: object) => ({
  receiptData: JSON.stringify({ productId: name }),
  receiptSignature: null,
  currentRetryCount: 1,
  ...more,
});
const hoursAgo = (hours: number) => ({
  lastFailTime: new Date(Date.now() - hours * HOUR).toISOString(),
});

it('judges each waiting receipt alone', async () => {
  const entries = [
    null,
    { receiptData: 7 },
    entry('refused', hoursAgo(13)),
    entry('too early', hoursAgo(11)),
    entry('too often', { ...hoursAgo(13), currentRetryCount: 11 }),
    entry('of another member', { ...hoursAgo(13), memberId: 'bob' }),
    entry('accepted', hoursAgo(13)),
  ];
  localStorage.setItem(KEY, JSON.stringify(entries));
  faults = ['error'];
  const { resend } = await start('ann');
  await resend();
  const names = (list: string[]) => list.map((data) => JSON.parse(data).productId);
  expect(names(uploads)).toEqual(['refused', 'accepted']);
  expect(waiting()).toMatchObject([
    entry('refused', { currentRetryCount: 2 }),
    entry('too early', {}),
    entry('of another member', {}),
  ]);
});

it('loses no receipt that comes while the old ones are sent, nor one over a damaged list', async () => {
  localStorage.setItem(KEY, '[{"receiptData":');
  faults = ['refused', 'refused', 'refused'];
  const { buy, resend } = await start('ann');
  await buy('cans.300').catch(() => {});
  pass(13);
  const resent = resend();
  await until(() => uploads.length === 2);
  await Promise.all([resent, buy().catch(() => {})]);
  expect(waiting()).toMatchObject([{ productId: 'cans.300' }, { productId: PACK }]);
});

it('keeps the store from forgetting a pack that a restore has not brought', async () => {
  faults = ['refused', 'refused'];
  const { buy, IAPManager } = await start('ann');
  await buy().catch(() => {});
  credited.set(owned[0]?.receipt.data ?? '', 'bob');
  owned.push(bought({ productId: 'cans.300', type: 'consumable', buyer: 'ann' }));
  await expect(IAPManager.refreshPurchase()).resolves.toMatchObject({ increasing_coin: 100 });
  expect(owned).toMatchObject([{ productId: PACK }]);
});
