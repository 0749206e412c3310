const bought = { purchaseState: 'purchased', isAutoRenewing: false };
const mockPlan = { ...bought, productId: 'vip.month', isAutoRenewing: true };
const mockPack = { ...bought, productId: 'cans.100' };
const refunded = { ...bought, productId: 'cans.300', revocationDateIOS: 1 };
const mockEvery = [mockPlan, mockPack, refunded];
const mockFinish = jest.fn();
let mockReceipt = 'receipt';
jest.mock('../os', () => ({ isIOS: true, isAndroid: false, os: 'ios' }));
jest.mock('../native', () => ({ nativeModule: () => ({}) }));
jest.mock('expo-store-review', () => ({}));
jest.mock('expo-iap', () => ({
  ErrorCode: {},
  initConnection: async () => true,
  // What is used up is never active on an iPhone.
  getAvailablePurchases: async () => [mockPlan],
  getAllTransactionsIOS: async () => mockEvery,
  getReceiptDataIOS: async () => mockReceipt,
  requestReceiptRefreshIOS: async () => 'fresh receipt',
  finishTransaction: mockFinish,
}));

const { phoneStore } = jest.requireActual<typeof import('.')>('./index.ts');

it("finds an iPhone's packs that nobody has delivered, and tells the store when somebody has", async () => {
  const receipt = { data: 'receipt' };
  expect(await phoneStore.owned()).toEqual([
    { productId: 'vip.month', type: 'auto_renew_subscription', isFinished: true, receipt },
    { productId: 'cans.100', type: 'consumable', isFinished: false, receipt },
  ]);
  await phoneStore.finish('cans.100');
  expect(mockFinish.mock.calls).toEqual([[{ purchase: mockPack, isConsumable: true }]]);
});

it('fetches a receipt that an iPhone has not written yet', async () => {
  mockReceipt = '';
  await expect(phoneStore.receipt()).resolves.toBe('fresh receipt');
});
