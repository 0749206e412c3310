/*
 * Tests the iPhone and Android stores against a fake of the native library. `storeOf` loads the
 * store modules afresh for one system, a test then sets what the fake answers, and the results of
 * the store or the calls recorded by the fake are compared. `tell` plays a purchase that the
 * library reports by itself. The fake is shared by the tests, so its answers are reset before each
 * of them.
 */
import type { Purchase } from 'expo-iap';
import type { PhoneStore } from './types';

/** The native part of the stores, as the library exposes it. */
const native = {
  ErrorCode: { UserCancelled: 'user-cancelled' },
  initConnection: jest.fn(async () => true),
  fetchProducts: jest.fn(),
  isEligibleForIntroOfferIOS: jest.fn(),
  getAvailablePurchases: jest.fn(),
  getAllTransactionsIOS: jest.fn(),
  getReceiptDataIOS: jest.fn(),
  requestReceiptRefreshIOS: jest.fn(),
  requestPurchase: jest.fn(),
  finishTransaction: jest.fn(),
  // The two listener functions are plain ones, since `resetAllMocks` would take the behavior from
  // a `jest.fn`.
  purchaseErrorListener: () => ({ remove() {} }),
  purchaseUpdatedListener: (listener: (purchase: unknown) => void) => {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  },
};
const listeners = new Set<(purchase: unknown) => void>();
/**
 * Goes through a copy, so listeners that are added or removed during the round don't change who is
 * told.
 */
const tell = (purchase: unknown) => {
  for (const listener of [...listeners]) listener(purchase);
};

/**
 * The reset has to come first: the system is read when modules load, and remembered offer tokens
 * live in them too. `doMock` isn't hoisted like `mock`, so it can use the parameter, but it must
 * run before the store is required.
 */
function storeOf(os: 'ios' | 'android'): PhoneStore {
  jest.resetModules();
  jest.doMock('../os', () => ({ isIOS: os === 'ios', os }));
  jest.doMock('../device', () => ({ appId: () => 'app' }));
  jest.doMock('expo-store-review', () => ({}));
  jest.doMock('expo-iap', () => native);
  return jest.requireActual<typeof import('.')>('./index.ts').phoneStore;
}

/**
 * `more` comes last, so a test can override the defaults as well as add fields.
 */
const bought = (id: string, productId: string, more: object = {}) =>
  ({ id, productId, purchaseState: 'purchased', isAutoRenewing: false, ...more }) as Purchase;
/**
 * The ids are joined by commas inside the encoded text: '2' and '4' give "signed 2,4 signed"
 * before the encoding. Without ids, the receipt contains no purchase.
 */
const receiptWith = (...ids: string[]) => btoa(`signed ${ids} signed`);

beforeEach(() => {
  // Also drops answers queued with `mockResolvedValueOnce`, and so has to precede the defaults
  // below.
  jest.resetAllMocks();
  native.initConnection.mockResolvedValue(true);
  native.getAvailablePurchases.mockResolvedValue([]);
  native.getAllTransactionsIOS.mockResolvedValue([]);
  // Renewing a receipt fails unless a test provides one.
  native.requestReceiptRefreshIOS.mockRejectedValue(new Error('No password'));
});

describe('the prices of a plan', () => {
  const euros = (price: number) => ({ price, displayPrice: `€${price}` });
  const sold = (price: number, subscriptionOffers: object[]) => ({
    id: 'plan',
    currency: 'EUR',
    ...euros(price),
    subscriptionOffers,
    subscriptionGroupIdIOS: 'group',
  });
  // Returns the store with the product, because a later `buy` needs the offer token that this very
  // copy of the modules remembered while loading.
  const load = async (os: 'ios' | 'android', product: object) => {
    native.fetchProducts.mockResolvedValue([product]);
    const store = storeOf(os);
    const [loaded] = await store.loadProducts(['plan'], 'auto_renew_subscription');
    return { store, loaded };
  };

  // The library marks the plain plan as introductory, and gives the product the first price of the first offer.
  const offer = (name: string, ...prices: number[]) => ({
    type: name === 'plain' ? 'introductory' : 'promotional',
    ...euros(prices[0] ?? 0),
    offerTokenAndroid: name,
    pricingPhasesAndroid: {
      pricingPhaseList: prices.map((price) => ({
        priceAmountMicros: String(price * 1_000_000),
        formattedPrice: `€${price}`,
      })),
    },
  });
  // With phases 0 and 10, the first price is lower than the last, so it becomes the introductory
  // one. The plain plan has the single phase 10, so both are equal and none is reported. In the
  // second row the plain plan stands first, which shows that the price of 4 decides and not the
  // order.
  it.each([
    ['free days', [offer('free', 0, 10), offer('plain', 10)], 'free', { price: 0, text: '€0' }],
    ['a cheap month', [offer('plain', 10), offer('less', 4, 10)], 'less', { price: 4, text: '€4' }],
    ['nothing', [offer('plain', 10)], 'plain', undefined],
  ])('on Android with %s at first', async (_, offers, token, introductoryPrice) => {
    // The product itself carries the price of the first offer, 0 in the first row, yet 10 is
    // expected: the regular price has to come from the last phase.
    const { store, loaded } = await load('android', sold(offers[0]?.price ?? 0, offers));
    expect(loaded).toMatchObject({ price: 10, priceText: '€10', currencySymbol: '€' });
    expect(loaded?.introductoryPrice).toEqual(introductoryPrice);

    const purchase = bought('1', 'plan');
    native.requestPurchase.mockResolvedValue([purchase]);
    await store.buy({ productId: 'plan', type: 'auto_renew_subscription', buyer: '5' });
    expect(native.requestPurchase.mock.calls[0]?.[0].request.google).toMatchObject({
      subscriptionOffers: [{ sku: 'plan', offerToken: token }],
    });
  });

  it.each([
    ['an account that has had none', true, { price: 0, text: '€0' }],
    ['an account that has had them', false, undefined],
  ])('on an iPhone, whose store names the free days to everybody: %s', async (_, isNew, first) => {
    native.isEligibleForIntroOfferIOS.mockResolvedValue(isNew);
    // This offer has no phases, so its own price of 0 is the first one and the product's 10 the
    // regular one.
    const { loaded } = await load('ios', sold(10, [{ type: 'introductory', ...euros(0) }]));
    expect(loaded).toMatchObject({ price: 10, priceText: '€10' });
    expect(loaded?.introductoryPrice).toEqual(first);
  });
});

describe('an iPhone', () => {
  const plan = bought('1', 'vip.month', { isAutoRenewing: true });
  const pack = bought('2', 'cans.100');
  const order = { productId: 'cans.100', type: 'consumable', buyer: '5' } as const;

  it('finds the packs that nobody has delivered, and finishes those that somebody has', async () => {
    const store = storeOf('ios');
    const refunded = bought('3', 'cans.300', { revocationDateIOS: 1 });
    // Packs are never active.
    native.getAvailablePurchases.mockResolvedValue([plan]);
    // The refunded pack is in this list but must be missing from the result, as `toMatchObject`
    // also compares the length of arrays.
    native.getAllTransactionsIOS.mockResolvedValue([plan, pack, refunded]);
    // The receipt names purchase 1 but not 2, so the pack is still listed, with `isOld` set.
    native.getReceiptDataIOS.mockResolvedValue(receiptWith('1'));
    expect(await store.owned()).toMatchObject([
      { productId: 'vip.month', type: 'auto_renew_subscription', isFinished: true },
      { productId: 'cans.100', type: 'consumable', isFinished: false, receipt: { isOld: true } },
    ]);
    await store.finish('cans.100');
    // Comparing the whole list of calls also proves that nothing but the pack was finished.
    expect(native.finishTransaction.mock.calls).toEqual([[{ purchase: pack, isConsumable: true }]]);
  });

  it('takes a purchase that is only given back, and hears of it no second time', async () => {
    const store = storeOf('ios');
    const late = jest.fn();
    store.onPurchase(late);
    // Contains both purchases of this test, so neither has to wait for a newer receipt.
    native.getReceiptDataIOS.mockResolvedValue(receiptWith('2', '4'));
    native.requestPurchase.mockResolvedValue(pack);
    await expect(store.buy(order)).resolves.toMatchObject({ receipt: { isOld: false } });
    // `buy` has already returned this one, so the listener must not get it. The next has the same
    // product but another id, and accounts for the single call expected.
    tell(pack);
    tell(bought('4', 'cans.100'));
    // Lets the asynchronous work behind the listeners run before the calls are counted.
    await new Promise(process.nextTick);
    expect(late).toHaveBeenCalledTimes(1);
  });

  // The order is for 'vip.week'. An answer that names 'vip.month' means that the change comes
  // later, and null means that approval is pending.
  it.each([
    ['a smaller plan, which begins later', plan, 'later'],
    ['what somebody else has to allow', null, 'pending'],
  ])('ends an order of %s', async (_, answer, reason) => {
    native.requestPurchase.mockResolvedValue(answer);
    const change = { ...order, productId: 'vip.week', type: 'auto_renew_subscription' } as const;
    await expect(storeOf('ios').buy(change)).rejects.toMatchObject({ reason });
  });

  // The columns after the name are the receipts read one after another, the renewed receipt, and
  // the expected text and `isOld`. In the last row no receipt ever contains purchase 2, and the
  // order still resolves, with `isOld` true.
  it.each([
    ['is written a moment later', [receiptWith(), receiptWith('2')], '', receiptWith('2'), false],
    ['has to be renewed', [receiptWith()], receiptWith('2'), receiptWith('2'), undefined],
    ['is not renewed', [receiptWith()], '', receiptWith(), true],
  ])('waits for a receipt that %s', async (_, written, renewed, data, isOld) => {
    // Has to precede the order, so that its pauses run on the fake clock and `runAllTimersAsync`
    // can skip them.
    jest.useFakeTimers();
    for (const receipt of written) native.getReceiptDataIOS.mockResolvedValueOnce(receipt);
    // Once the queue is used up, further reads repeat the last receipt.
    native.getReceiptDataIOS.mockResolvedValue(written.at(-1));
    if (renewed) native.requestReceiptRefreshIOS.mockResolvedValue(renewed);
    native.requestPurchase.mockResolvedValue(pack);
    const purchase = storeOf('ios').buy(order);
    await jest.runAllTimersAsync();
    jest.useRealTimers();
    // `toEqual` ignores undefined fields, so the renewed receipt may lack `isOld` altogether.
    expect((await purchase).receipt).toEqual({ data, isOld });
  });
});

describe('an Android phone', () => {
  // Both purchases have `isAutoRenewing` false and are acknowledged. What differs is the
  // `autoRenewing` key in the data: its presence marks a plan even when its value is false, and a
  // pack stays unfinished despite the acknowledgement.
  it('knows a plan that was cancelled and still runs, and a pack that is not used up', async () => {
    native.getAvailablePurchases.mockResolvedValue([
      bought('1', 'vip.month', {
        isAcknowledgedAndroid: true,
        dataAndroid: '{"autoRenewing":false}',
      }),
      bought('2', 'cans.100', { isAcknowledgedAndroid: true, dataAndroid: '{}' }),
    ]);
    expect(await storeOf('android').owned()).toMatchObject([
      { productId: 'vip.month', type: 'auto_renew_subscription', isFinished: true },
      { productId: 'cans.100', type: 'consumable', isFinished: false },
    ]);
  });

  // The first query fails and the second gets the empty default list. The two connections are the
  // initial one and the one made before the second try.
  it('calls the store again when it has hung up', async () => {
    native.getAvailablePurchases.mockRejectedValueOnce(new Error('Not prepared'));
    await expect(storeOf('android').owned()).resolves.toEqual([]);
    expect(native.initConnection).toHaveBeenCalledTimes(2);
  });
});
