const mockPurchase = { productId: 'cans_100', purchaseState: 'purchased', isAutoRenewing: false };
jest.mock('../os', () => ({ isIOS: true, isAndroid: false, os: 'ios' }));
jest.mock('../native', () => ({ nativeModule: () => ({}) }));
jest.mock('expo-store-review', () => ({}));
jest.mock('expo-iap', () => ({
  ErrorCode: {},
  initConnection: async () => true,
  getAvailablePurchases: async () => [mockPurchase],
  getReceiptDataIOS: async () => 'receipt',
}));

it("keeps an iPhone's receipt when the store doesn't know for whom it was bought", async () => {
  const { phoneStore } = jest.requireActual<typeof import('.')>('./index.ts');
  expect(await phoneStore.owned()).toEqual([
    {
      productId: 'cans_100',
      type: 'consumable',
      buyer: undefined,
      isFinished: false,
      receipt: { data: 'receipt' },
    },
  ]);
});
