/*
 * Tests that a paid purchase reaches its buyer exactly once, whatever happens to the network, the
 * store, the app or the signed-in member. A store, a service and a network are simulated in
 * variables outside the app's modules, and `start` loads those modules anew, so calling it twice
 * in a test plays a restart. A purchase goes from `buy` through the store to `accept`, which meets
 * the next fault or credits the cans in `redeem`. The outcome shows in the promise of `buy` if it
 * comes in time, otherwise in `told`. Set the phone and the stored list before `start`; the clock
 * is fake and moves only through `pass` and `after`.
 */
import type { ReceiptReply } from '@/api/routes/common';
import type { Order, PhoneStore, ProductType, StorePurchase } from '@/platform/store/types';

const HOUR = 3600 * 1000;
const PACK = 'cans.100';
const PURCHASED = "You've purchased 100 cans successfully!";

/** Survives a restart: the purchases of the store account, and the members' cans at the service. */
let owned: StorePurchase[];
/**
 * The member credited for each order number. `redeem` adds cans only for numbers that are not in
 * here, so a receipt may be sent repeatedly and still counts once.
 */
let credited: Map<number, string>;
let cans: Record<string, number>;
/**
 * Gives the order numbers, and shows whether the store has charged again: it stays as it is when a
 * second `buy` is served from an earlier payment.
 */
let sold: number;
/** The faults of the next uploads; later ones succeed. */
let faults: ('answer lost' | 'unreachable' | 'gateway' | 'refused' | 'error' | 'never answers')[];
/**
 * The receipts that reached `accept`, including those that then failed. The mocked Android restore
 * adds nothing here.
 */
let uploads: string[];
/** All uploads fail, as long as this is set. */
let isOffline: boolean;

/**
 * Jest lifts `jest.mock` above the other statements and lets its factory use only outside
 * variables whose names begin with `mock`.
 */
const mockNetwork = new Set<() => void>();
jest.mock('@/platform/network', () => ({
  onNetworkReturn(listener: () => void) {
    mockNetwork.add(listener);
    return { remove: () => mockNetwork.delete(listener) };
  },
}));
const reconnect = () => {
  isOffline = false;
  // Loops over a copy, because a listener may remove itself or add a new one while it runs, and a
  // `Set` would visit the added one in the same loop.
  for (const listener of [...mockNetwork]) listener();
};

const isIPhone = () => location.search === '?phone=ios';
/**
 * Android data is one order and iPhone data a list; wrapping and flattening makes a list of both.
 * `{…1}` becomes `[{…1}]`, and `[{…1}, {…2}]` stays as it is.
 */
const ordersIn = (data: string): { orderId: number; productId: string }[] =>
  [JSON.parse(data)].flat();

/** An iPhone's receipt holds all that is not finished. */
function bought({ productId, type, buyer }: Order): StorePurchase {
  sold += 1;
  const order = { productId, orderId: sold };
  // Read before the caller adds the new purchase to `owned`. With order 1 unfinished on an iPhone,
  // order 2 gets a receipt with 1 and 2, so its upload can bring both.
  const before = owned.flatMap(({ receipt }) => ordersIn(receipt.data));
  const data = JSON.stringify(isIPhone() ? [...before, order] : order);
  const receipt = { data, signature: 's' };
  return { id: String(sold), productId, type, buyer, isFinished: false, receipt };
}

const mockStore: jest.Mocked<Pick<PhoneStore, 'buy' | 'owned' | 'finish' | 'receipt'>> = {
  buy: jest.fn(),
  owned: jest.fn(),
  finish: jest.fn(),
  receipt: jest.fn(),
};
// The factory reads `mockStore` when the module is first loaded. That works because the app's
// modules are loaded only in `start`; the imports at the top are types and vanish.
jest.mock('@/platform/store', () => ({ phoneStore: mockStore }));

/** Restarts the app with a member signed in. */
async function start(member: string) {
  // Kept over the restart, so that the hours a test has let pass before it still count for
  // receipts that wait for their next try.
  const now = Date.now();
  // It also sets the clock back.
  jest.clearAllTimers();
  jest.setSystemTime(now);
  // Listeners of the previous run belong to modules that are gone; left here, they would go on
  // delivering beside the new ones.
  mockNetwork.clear();
  // The imports below must follow this line to get new modules without memory. Classes are new as
  // well, so `toBeInstanceOf` needs the `StoreFailure` or `PurchaseUnderWay` that this very
  // `start` returns.
  jest.resetModules();
  const { ApiClient } = await import('@/api/ApiClient');
  const { ServerError } = await import('@/api/ServerError');
  const { EventBus } = await import('@/core/EventBus');
  const { session } = await import('@/core/session/state');
  const { EventTracker } = await import('@/core/tracking/EventTracker');
  const { loadStrings } = await import('@/i18n/Strings');
  const { User } = await import('@/models/User');
  const { StoreFailure } = await import('@/platform/store/types');
  const { IAPManager } = await import('./IAPManager');
  const { newsOf } = await import('./takeReceipt');
  const { deliverLate, keepDelivering, PurchaseUnderWay, RefusedPurchase } = await import(
    './delivery'
  );
  await loadStrings('en');
  const signIn = (id: string) => {
    // The balance comes from the service, as after a real sign-in. Cans whose answer was lost are
    // therefore already in `coin` after a restart.
    session.user = Object.assign(new User(), { id, coin: cans[id] });
  };
  signIn(member);

  async function accept(data: string): Promise<ReceiptReply> {
    // Read at the moment of the upload: the service credits whoever is signed in then, not the
    // buyer named in the order.
    const id = String(session.user?.id);
    uploads.push(data);
    // While offline no entry of `faults` is used up, so a test can set the fault that the first
    // upload after `reconnect` will meet.
    const fault = isOffline ? 'unreachable' : faults.shift();
    if (fault === 'never answers') return new Promise(() => {});
    if (fault === 'unreachable') throw new TypeError('Failed to fetch');
    if (fault === 'gateway') return {};
    if (fault === 'error') throw new ServerError({ message: 'Busy' });
    if (fault === 'refused') return { success: false, message: 'No' };
    const reply = redeem(id, data);
    // Thrown after `redeem`: the cans are credited, but the app can't know it. With `unreachable`
    // and `gateway` nothing has been credited.
    if (fault === 'answer lost') throw new Error('Request Timeout');
    return reply;
  }
  const api = ApiClient.sharedInstance();
  jest.spyOn(api, 'reloadLikesCount').mockRejectedValue(new Error('No waves'));
  jest.spyOn(api, 'purchaseAndroidProduct').mockImplementation(accept);
  jest.spyOn(api, 'purchaseIosProduct').mockImplementation(accept);
  jest.spyOn(api, 'restoreAndroidProduct').mockImplementation(async (receipts) => {
    if (isOffline) throw new TypeError('Failed to fetch');
    const replies = receipts.map(({ receipt_data }) =>
      redeem(String(session.user?.id), receipt_data),
    );
    const increasing_coin = replies.reduce((sum, reply) => sum + (reply.increasing_coin ?? 0), 0);
    // The amounts are added up, but all else comes from the last reply. One receipt of another
    // member followed by a new one gives 0 + 100 cans and `success: true`.
    return { ...replies.at(-1), increasing_coin };
  });

  mockStore.buy.mockImplementation(async (order) => {
    // Like a real store, it does not sell a product again until `finish` has removed it. The check
    // precedes `bought`, so a refusal leaves the counter alone.
    if (owned.some(({ productId }) => productId === order.productId))
      throw new StoreFailure('owned');
    const purchase = bought(order);
    owned.push(purchase);
    return purchase;
  });
  /** The words in which the member is told of what took its time; `Refused` where the service does not deliver. */
  const told: string[] = [];
  // Hears only of purchases that come after their `buy` has given up, or from an earlier run. Each
  // `start` has a bus and a list of its own, so news before and after a restart stay apart.
  EventBus.addListener(
    'LatePurchase',
    ({ brought }) => void told.push(brought ? newsOf(brought) : 'Refused'),
  );
  // Hides the counter of the same name within `start`; `bought` stands outside and still raises
  // the counter. The count is 100 for each product, `cans.300` too, which is why `PURCHASED` fits
  // them all.
  const sold = { category: 'coin', count: 100, getPrice: () => 2, getCurrency: () => 'USD' };
  const buy = (id = PACK, type: ProductType = 'consumable') =>
    IAPManager.purchaseProduct({ id, type, ...sold } as never);
  /** What the revenue reports say. */
  const reported: unknown[] = [];
  jest.spyOn(EventTracker, 'trackPurchaseCoinEvent').mockImplementation((product) => {
    reported.push([product.id, product.getPrice(), product.getCurrency()]);
  });
  return {
    IAPManager,
    StoreFailure,
    PurchaseUnderWay,
    RefusedPurchase,
    session,
    signIn,
    buy,
    deliverLate,
    deliver: keepDelivering,
    told,
    reported,
  };
}

/**
 * Credits the orders of a receipt to this member. If order 1 is already bob's and 2 is new, ann
 * gets 100 for 2. If both were hers before, the reply is a success with 0 cans, which looks the
 * same as a payment that brought nothing.
 */
function redeem(member: string, data: string): ReceiptReply {
  const orders = ordersIn(data).map(({ orderId }) => orderId);
  const fresh = orders.filter((id) => !credited.has(id));
  for (const id of fresh) credited.set(id, member);
  // Asked after the new orders are credited, so it refuses only receipts in which every order
  // belongs to somebody else.
  if (!orders.some((id) => credited.get(id) === member))
    return { success: false, message: 'Not yours' };
  const increasing_coin = 100 * fresh.length;
  cans[member] = (cans[member] ?? 0) + increasing_coin;
  return { success: true, coin: cans[member], increasing_coin, membership: {} };
}

const KEY = 'FAIL_RECEIPT_ITEMS';
const waiting = () => JSON.parse(localStorage.getItem(KEY) ?? '[]');

beforeEach(() => {
  jest.useFakeTimers();
  window.history.replaceState(null, '', '/');
  localStorage.clear();
  [owned, credited, cans, sold, faults, uploads] = [[], new Map(), { ann: 0, bob: 0 }, 0, [], []];
  isOffline = false;
  // A copy, so that a later sale does not change a list the app is still working through.
  mockStore.owned.mockImplementation(async () => [...owned]);
  mockStore.receipt.mockImplementation(async () => owned.at(-1)?.receipt.data);
  // Goes by product, not by purchase, as the store's `buy` does when it looks for what is still
  // owned.
  mockStore.finish.mockImplementation(async (productId) => {
    owned = owned.filter((purchase) => purchase.productId !== productId);
  });
});

/**
 * Also lets promises settle between the timers; `pass(0)` moves no time and only runs what is
 * already due.
 */
const pass = (seconds: number) => jest.advanceTimersByTimeAsync(1000 * seconds);
/** What has come of it after so many seconds; nothing if it still runs. */
async function after(seconds: number, pending: Promise<unknown>): Promise<unknown> {
  let outcome: unknown;
  // Attached before the clock moves, so that a rejection on the way counts as handled. Errors are
  // returned, not thrown, and can be compared like values.
  pending.then(
    (value) => {
      outcome = value;
    },
    (error) => {
      outcome = error;
    },
  );
  await pass(seconds);
  return outcome;
}

const until = async (isSo: () => boolean) => {
  // Yields without moving the clock, which stops the test in the middle of a delivery. The
  // condition must come true through promises alone: waiting for a timer here would loop forever.
  while (!isSo()) await Promise.resolve();
};

const hundred = { cans: 100 };

it('hands over what was bought, and keeps nothing', async () => {
  const { buy } = await start('ann');
  await expect(buy()).resolves.toMatchObject(hundred);
  expect([owned, waiting(), cans.ann]).toEqual([[], [], 100]);
});

it.each([['answer lost'], ['unreachable'], ['gateway'], ['answer lost', 'unreachable']] as const)(
  'hands over at the paywall what only half a second without a network held up: %s',
  async (...given) => {
    faults = [...given];
    const { buy, session, told } = await start('ann');
    const purchase = buy();
    // Undefined means that `buy` is still waiting, so the buyer has not been sent away with an
    // error yet.
    expect(await after(0.5, purchase)).toBeUndefined();
    reconnect();
    await pass(4);
    await expect(purchase).resolves.toMatchObject(hundred);
    // `told` stays empty, because the paywall itself gets the result; an event besides would tell
    // the member twice. After a lost answer the second reply adds 0 cans, yet the result must
    // still say 100.
    expect([session.user?.coin, told, owned, waiting()]).toEqual([100, [], [], []]);
  },
);

it.each(['android', 'ios'])(
  'calls nothing without an answer a failure, and tells of it once when it comes: %s',
  async (phone) => {
    window.history.replaceState(null, '', `/?phone=${phone}`);
    isOffline = true;
    const { buy, told, reported, session, PurchaseUnderWay } = await start('ann');
    expect(await after(5, buy())).toBeInstanceOf(PurchaseUnderWay);
    expect(await after(5, buy('cans.101'))).toBeInstanceOf(PurchaseUnderWay);
    // Nothing is sold again that is paid and has not come.
    expect(await after(5, buy())).toBeInstanceOf(PurchaseUnderWay);
    // Three tries, two sales: the third `buy` asked for a pack that was already paid. Nothing is
    // reported as revenue before it is delivered.
    expect([sold, told, reported]).toEqual([2, [], []]);
    reconnect();
    await pass(0);
    expect(reported).toEqual([PACK, 'cans.101'].map((id) => [id, 2, 'USD']));
    expect([session.user?.coin, told, owned, waiting()]).toEqual([
      200,
      [PURCHASED, PURCHASED],
      [],
      [],
    ]);
    await pass(600);
    // The retries have to take their listeners away once nothing is waiting.
    expect(mockNetwork.size).toBe(0);
  },
);

it('tries again by itself, also when no network is reported', async () => {
  // More failures than the first five seconds use up; no `reconnect` follows, so only the app's
  // own timer can bring the pack.
  faults = Array(4).fill('gateway');
  const { buy, told } = await start('ann');
  await after(5, buy());
  await pass(60);
  expect([told, waiting()]).toEqual([[PURCHASED], []]);
});

it.each([
  [['answer lost', 'answer lost'], 0],
  [['never answers'], 0],
  [['refused'], 13],
  [['error'], 13],
] as const)('brings it at a later start when the service did not: %s', async (given, hours) => {
  faults = [...given];
  const first = await start('ann');
  await after(5, first.buy());
  expect(waiting()).toMatchObject([{ memberId: 'ann', productId: PACK }]);
  // Unanswered uploads are due again at the next start, so 0 hours will do. After a refusal or an
  // error the receipt rests first: 13 hours are enough, while 11 are too few in the test of the
  // waiting receipts.
  await pass(hours * 3600);
  const { session, deliver, deliverLate, told } = await start('ann');
  // An iPhone's store tells of it, too.
  const [purchase] = owned;
  // Not awaited, so that both ways deliver the same purchase at the same time. The member must
  // still be told only once.
  if (purchase) void deliverLate(purchase);
  await deliver();
  await pass(0);
  expect([session.user?.coin, told, owned, waiting()]).toEqual([100, [PURCHASED], [], []]);
});

it('says at once what the service refuses, and later what it refuses after all', async () => {
  faults = ['refused'];
  const { buy, told, RefusedPurchase } = await start('ann');
  await expect(buy()).rejects.toBeInstanceOf(RefusedPurchase);
  isOffline = true;
  await after(5, buy('cans.300'));
  faults = ['refused'];
  reconnect();
  await pass(600);
  // Only the second refusal is an event: the first one was thrown to the caller, while the caller
  // of the second had already left with `PurchaseUnderWay`.
  expect(told).toEqual(['Refused']);
  expect(waiting()).toMatchObject([{ currentRetryCount: 1 }, { currentRetryCount: 1 }]);
});

it('counts an old purchase once that the receipt of a newer one has brought', async () => {
  window.history.replaceState(null, '', '/?phone=ios');
  faults = ['refused'];
  const { buy, told } = await start('ann');
  await buy().catch(() => {});
  // Order 1 was refused and stays unfinished, so the receipt of order 2 holds both and brings 100
  // + 100. The entry of order 1 has to go with it, or the start a day later would tell of it
  // again.
  await expect(buy('cans.101')).resolves.toMatchObject({ cans: 200 });
  await pass(24 * 3600);
  const { deliver, told: later } = await start('ann');
  await deliver();
  expect([told, later, owned, waiting()]).toEqual([[], [], [], []]);
});

it('sells a pack again of which the store has not heard that it was delivered, also after a restart', async () => {
  const { buy, signIn } = await start('ann');
  // The cans have arrived, but the store still counts the pack as owned and would refuse the next
  // sale. The app has to finish the leftover and then sell, not take it for a new payment.
  mockStore.finish.mockRejectedValueOnce(new Error('No connection'));
  await buy();
  signIn('bob');
  await expect(buy()).resolves.toMatchObject(hundred);
  mockStore.finish.mockRejectedValueOnce(new Error('No connection'));
  await expect(buy()).resolves.toMatchObject(hundred);
  const again = await start('bob');
  await expect(again.buy()).resolves.toMatchObject(hundred);
  // Four real sales, one to ann and three to bob: each `buy` was a new payment, and no leftover
  // was credited to the wrong member.
  expect([sold, cans, owned]).toEqual([4, { ann: 100, bob: 300 }, []]);
});

it.each([
  ['holds another purchase', JSON.stringify({ orderId: 99 })],
  ["holds only another member's", JSON.stringify({ orderId: 98 })],
  ['can not be read yet', ''],
])("waits by itself for an iPhone's new receipt where the old one %s", async (_, data) => {
  window.history.replaceState(null, '', '/?phone=ios');
  credited.set(98, 'bob');
  const { buy, told, PurchaseUnderWay } = await start('ann');
  mockStore.buy.mockImplementationOnce(async (order) => {
    const purchase = bought(order);
    owned.push(purchase);
    // Only the returned copy has the old receipt. The entry in `owned` keeps the right one, which
    // `mockStore.receipt` gives when the app asks later.
    return { ...purchase, receipt: { data, isOld: true } };
  });
  expect(await after(5, buy())).toBeInstanceOf(PurchaseUnderWay);
  // The purchase must not be finished on the strength of an old receipt, since order 1 has not
  // been credited to anyone.
  expect([owned.length, credited.has(1)]).toEqual([1, false]);
  await pass(60);
  expect([told, owned, waiting(), credited.get(1)]).toEqual([[PURCHASED], [], [], 'ann']);
});

it('finds the buyer where the store does not know them', async () => {
  const purchase = bought({ productId: PACK, type: 'consumable', buyer: 'ann' });
  owned.push({ ...purchase, buyer: undefined });
  // Needed because `redeem` would credit the first member who sends the receipt. The refusal must
  // leave the purchase to be found when ann signs in.
  faults = ['refused'];
  const { deliver } = await start('bob');
  await deliver();
  const ann = await start('ann');
  await ann.deliver();
  expect([cans, ann.told, owned]).toEqual([{ ann: 100, bob: 0 }, [PURCHASED], []]);
});

it('delivers at the paywall what an older version of the app has left', async () => {
  faults = ['refused'];
  const { buy, told } = await start('ann');
  await buy().catch(() => {});
  // Takes away the fields that an older entry lacks. The pack must then be recognised without
  // them, and `sold` stays at 1.
  const [{ purchaseId, awaited, ...old }] = waiting();
  localStorage.setItem(KEY, JSON.stringify([old]));
  await expect(buy()).resolves.toMatchObject(hundred);
  expect([told, sold, owned, waiting()]).toEqual([[], 1, [], []]);
});

it('tells of cans whose answer an older version of the app has missed', async () => {
  faults = ['answer lost', 'answer lost'];
  const { buy } = await start('ann');
  await after(5, buy());
  const [{ isSent, ...old }] = waiting();
  // The service has credited this pack, so the next reply adds 0 cans. The news can only come from
  // the amount noted in `awaited`.
  localStorage.setItem(KEY, JSON.stringify([{ ...old, awaited: hundred }]));
  const { deliver, told } = await start('ann');
  await deliver();
  expect([told, waiting()]).toEqual([[PURCHASED], []]);
});

it('tells of the cans also when another window has brought them', async () => {
  const { buy, session } = await start('ann');
  const sell = mockStore.buy.getMockImplementation();
  mockStore.buy.mockImplementationOnce(async (order) => {
    const purchase = (await sell?.(order)) as StorePurchase;
    redeem('ann', purchase.receipt.data);
    // The upload that follows adds 0 cans, but the balance has grown since the purchase began, so
    // the result is 100. In the next test the balance stays at 0, and so does the result.
    if (session.user) session.user.coin = 100;
    return purchase;
  });
  await expect(buy()).resolves.toMatchObject(hundred);
});

it('tells of no cans where the service has accepted a receipt and added nothing', async () => {
  const { buy, told, reported, session } = await start('ann');
  const sell = mockStore.buy.getMockImplementation();
  mockStore.buy.mockImplementation(async (order) => {
    const purchase = (await sell?.(order)) as StorePurchase;
    credited.set(Number(purchase.id), 'ann');
    return purchase;
  });
  await expect(buy()).resolves.toMatchObject({ cans: 0 });
  faults = ['gateway', 'gateway'];
  await after(5, buy());
  await pass(60);
  // Here the lost answer may have brought them.
  expect([told, reported.length, session.user?.coin, waiting()]).toEqual([[PURCHASED], 1, 0, []]);
});

it('sells nobody what the store still owes another member', async () => {
  const { buy } = await start('bob');
  mockStore.buy.mockImplementationOnce(async (order) => bought({ ...order, buyer: 'ann' }));
  await expect(buy()).rejects.toMatchObject({ reason: 'owned' });
  // The check of the buyer comes before any upload, since the service would credit bob.
  expect(uploads).toEqual([]);
});

it('tells once of what a restore finds waiting', async () => {
  faults = Array(2).fill('answer lost');
  const { buy, IAPManager, told } = await start('ann');
  await after(5, buy());
  // The lost answers had already credited the pack, so the restore adds nothing new but must still
  // name the 100 cans. It also ends the retries, which would otherwise tell of them within the
  // next minute.
  await expect(IAPManager.refreshPurchase()).resolves.toMatchObject([hundred]);
  await pass(60);
  expect([told, sold, owned, waiting()]).toEqual([[], 1, [], []]);
});

it('tells once of what a restore brings that was refused before', async () => {
  faults = ['refused', 'refused'];
  const { buy, IAPManager } = await start('ann');
  await buy().catch(() => {});
  await expect(IAPManager.refreshPurchase()).resolves.toMatchObject([hundred]);
  // Long enough for a refused receipt to be due again; an entry left behind by the restore would
  // be sent and told at this start.
  await pass(13 * 3600);
  const { deliver, told } = await start('ann');
  await deliver();
  expect([told, owned, waiting()]).toEqual([[], [], []]);
});

it('calls no restore empty whose answer was lost, or that was refused', async () => {
  faults = ['refused', 'answer lost'];
  const { buy, IAPManager, RefusedPurchase } = await start('ann');
  await buy().catch(() => {});
  await expect(IAPManager.refreshPurchase()).rejects.toThrow();
  await expect(IAPManager.refreshPurchase()).resolves.toMatchObject([hundred]);

  faults = ['refused', 'refused'];
  await buy().catch(() => {});
  // Order 2 is the second sale of this test. Giving it to bob makes the mocked restore refuse it
  // as well, as that one knows no `faults`.
  credited.set(2, 'bob');
  await expect(IAPManager.refreshPurchase()).rejects.toBeInstanceOf(RefusedPurchase);
});

it('gives nobody what another member has paid for', async () => {
  const { buy, signIn, StoreFailure, deliver, told, IAPManager } = await start('ann');
  const sell = mockStore.buy.getMockImplementation();
  mockStore.buy.mockImplementation((order) => {
    // The member changes while the store's dialog is open. The receipt is kept under ann's name
    // and neither sent nor restored for bob.
    signIn('bob');
    return sell?.(order) as Promise<StorePurchase>;
  });
  expect(await after(5, buy())).toBeInstanceOf(StoreFailure);
  await deliver();
  await expect(IAPManager.refreshPurchase()).rejects.toThrow();
  expect([uploads, told, waiting()]).toMatchObject([[], [], [{ memberId: 'ann' }]]);
  signIn('ann');
  await deliver();
  expect([told, cans]).toEqual([[PURCHASED], { ann: 100, bob: 0 }]);
});

it("stops sending a member's receipts when another one signs in, and tells them when they are back", async () => {
  isOffline = true;
  const { buy, signIn, told } = await start('ann');
  await after(5, buy());
  await after(5, buy('cans.300'));
  // Signs bob in just as the first pack has been credited. The second must not be sent any more,
  // and the news of the first has to wait for ann, even over a restart.
  mockStore.finish.mockImplementationOnce(async () => signIn('bob'));
  reconnect();
  await pass(600);
  expect([cans, told]).toEqual([{ ann: 100, bob: 0 }, []]);
  const { deliver, told: later } = await start('ann');
  await deliver();
  expect([cans, later]).toEqual([{ ann: 200, bob: 0 }, [PURCHASED, PURCHASED]]);
});

it('runs one purchase at a time, and keeps nothing of one that the store refuses', async () => {
  const { buy, StoreFailure } = await start('ann');
  const [first, second] = await Promise.allSettled([buy(), buy('cans.300')]);
  // The second call ends as cancelled without reaching the store, so `sold` is 1 in the end.
  expect([first.status, second]).toMatchObject(['fulfilled', { reason: { reason: 'cancelled' } }]);
  for (const reason of ['cancelled', 'pending', 'failed'] as const) {
    mockStore.buy.mockRejectedValueOnce(new StoreFailure(reason));
    await expect(buy()).rejects.toMatchObject({ reason });
  }
  expect([sold, uploads.length, waiting()]).toEqual([1, 1, []]);
});

/**
 * One name serves as product, order and purchase, so that a test can tell the entries apart.
 * `more` comes last and overrides; a field set to `undefined` disappears when the list is written
 * as JSON.
 */
const entry = (name: string, more: object) => ({
  receiptData: JSON.stringify({ productId: name, orderId: name }),
  receiptSignature: null,
  currentRetryCount: 1,
  purchaseId: name,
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
    entry('of an older version', { ...hoursAgo(1), purchaseId: undefined }),
  ];
  localStorage.setItem(KEY, JSON.stringify(entries));
  // Meets the first upload only, so the entry named `refused` must stand before the others that
  // are sent.
  faults = ['error'];
  const { deliver } = await start('ann');
  await deliver();
  const names = (list: string[]) => list.map((data) => JSON.parse(data).productId);
  expect(names(uploads)).toEqual(['refused', 'accepted', 'of an older version']);
  // The lengths must match, too: the unreadable entries and the one with 11 tries are dropped, the
  // last without an upload. Another member's receipt stays untouched, and the failed one counts
  // one try more.
  expect(waiting()).toMatchObject([
    entry('refused', { currentRetryCount: 2 }),
    entry('too early', {}),
    entry('of another member', {}),
  ]);
});

it('loses no receipt that comes while the old ones are sent, nor one over a damaged list', async () => {
  localStorage.setItem(KEY, '[{"receiptData":');
  faults = ['refused', 'refused', 'refused'];
  const { buy, deliver } = await start('ann');
  await buy('cans.300').catch(() => {});
  await pass(13 * 3600);
  const sent = deliver();
  // The first upload was the purchase, the second is its resend. Buying now adds an entry while
  // `deliver` still works on the list it has read; writing that one back as it was would lose the
  // new pack.
  await until(() => uploads.length === 2);
  await Promise.all([sent, buy().catch(() => {})]);
  expect(waiting()).toMatchObject([{ productId: 'cans.300' }, { productId: PACK }]);
});

it('keeps the store from forgetting a pack that a restore has not brought', async () => {
  faults = ['refused'];
  const { buy, IAPManager } = await start('ann');
  await buy().catch(() => {});
  // Makes the restore bring only order 2. The pack of order 1 must stay unfinished, or the store
  // would no longer offer it for a later try.
  credited.set(1, 'bob');
  owned.push(bought({ productId: 'cans.300', type: 'consumable', buyer: 'ann' }));
  await expect(IAPManager.refreshPurchase()).resolves.toMatchObject([hundred]);
  expect(owned).toMatchObject([{ productId: PACK }]);
});
