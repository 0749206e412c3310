/*
 * Tests the knight page through its buttons, with the clock fixed at NOW and the service, the
 * store and the dialogs mocked. open renders the page for a given balance, term and knight and
 * waits until it has loaded. After a press, a test calls pass before it looks at the outcome,
 * because bids run through promises.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { ServerError } from '@/api/ServerError';
import { session } from '@/core/session/state';
import { keyedService } from '@/core/testing/keyedService';
import { loadStrings } from '@/i18n/Strings';
import { KnightHistory, KnightInfo } from '@/models/KnightInfo';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { GuardianKnightPage } from './GuardianKnightPage';

const mockClient = {
  fetchRadioRoomKnightUserProfile: jest.fn(),
  postKnightAmount: jest.fn(),
  fetchCoin: jest.fn(async () => 800),
};
const mockStore = jest.fn(async () => {});
const mockAlert = jest.fn();
const mockQuestion = jest.fn();
jest.mock('@/api/ApiClient', () => ({
  ApiClient: {
    // The proxy looks a method up at each access, so mockClient needn't exist yet when the mocked
    // module is created.
    sharedInstance: () =>
      new Proxy({}, { get: (_, name) => mockClient[name as keyof typeof mockClient] }),
  },
}));
jest.mock('@/purchase/PurchaseController', () => ({
  PurchaseController: class {
    showCoin = mockStore;
  },
}));
jest.mock('@/ui/dialogs/Alerts', () => ({
  Alerts: { failure: (error: unknown) => mockAlert(error) },
}));
jest.mock('@/ui/dialogs/catalog/catalog', () => ({
  catalog: async () => ({ alert: (...asked: unknown[]) => mockQuestion(...asked) }),
}));

const NOW = Date.parse('2027-01-01T20:00:00Z');
/**
 * As a mock it leaves the page mounted, so a test can press again after a successful bid.
 */
const closePanel = jest.fn();
const hint = jest.fn();

/**
 * Even 0 ms lets waiting promises settle, and act has React apply the updates that follow.
 */
const pass = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));
/**
 * Finds the button anew for each press, because a new price replaces it.
 */
const steal = () => screen.getByRole('button', { name: 'Steal' });

/**
 * endsIn counts seconds from NOW, and a negative value means a term already over. The member has
 * the id 7, so knight: 7 makes them the present knight.
 */
async function open({ coin = 800, endsIn = 3600, knight = 3 } = {}) {
  session.user = Object.assign(new User(), { id: 7, coin });
  const currentKnight = Object.assign(new KnightHistory(), { id: knight, name: 'Kai' });
  const expiredAt = new Date(NOW + endsIn * 1000).toISOString();
  const info = { currentKnight, expiredAt, knightPrice: 500, knightPriceTolerance: 50 };
  mockClient.fetchRadioRoomKnightUserProfile.mockResolvedValue(
    Object.assign(new KnightInfo(), info),
  );
  render(
    <GuardianKnightPage
      navigator={{} as Navigator}
      streamerId={1}
      limit={7}
      closePanel={closePanel}
      handleShowAppHint={hint}
    />,
  );
  await pass();
}

beforeAll(() => loadStrings('en'));
beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => {
  cleanup();
  jest.clearAllMocks();
  jest.useRealTimers();
});

it('takes one bid, however often it is pressed', async () => {
  mockClient.postKnightAmount.mockResolvedValue({ success: true });
  // The balance after the bid: 800 − 500 = 300.
  mockClient.fetchCoin.mockResolvedValueOnce(300);
  await open();
  fireEvent.click(steal());
  fireEvent.click(steal());
  await pass();
  // price is the bid, while knight_id and knight_price tell the service which knight and price the
  // member saw.
  expect(mockClient.postKnightAmount.mock.calls).toEqual([
    [{ user_id: 1, price: 500, knight_id: 3, knight_price: 500 }, expect.anything()],
  ]);
  expect([session.user?.coin, closePanel.mock.calls.length]).toEqual([300, 1]);
});

it('asks the knight first, who would outbid themselves', async () => {
  mockClient.postKnightAmount.mockResolvedValue({ success: true });
  await open({ knight: 7 });
  fireEvent.click(steal());
  await pass();
  expect(mockClient.postKnightAmount).not.toHaveBeenCalled();
  // The second action of the dialog is the one that agrees; nothing is posted before it is
  // pressed.
  const [, question, [, agree]] = mockQuestion.mock.calls[0];
  expect(question).toContain('another 500 cans');
  act(() => agree.onPress());
  await pass();
  expect(mockClient.postKnightAmount).toHaveBeenCalledTimes(1);
});

it('opens the store when there are too few cans', async () => {
  // The session and the service both say 300 cans, too few for the price of 500.
  mockClient.fetchCoin.mockResolvedValueOnce(300);
  await open({ coin: 300 });
  fireEvent.click(steal());
  await pass();
  expect(mockStore).toHaveBeenCalledTimes(1);
  expect(mockClient.postKnightAmount).not.toHaveBeenCalled();
});

it('says why a bid was refused, and reloads when that is unknown', async () => {
  mockClient.postKnightAmount.mockRejectedValueOnce(new ServerError({ code: 2005 }));
  await open();
  fireEvent.click(steal());
  await pass();
  expect(hint).toHaveBeenCalledWith(expect.objectContaining({ title: 'Failed to deduct cans! ' }));
  // One load from opening the page and one after the refusal.
  expect(mockClient.fetchRadioRoomKnightUserProfile).toHaveBeenCalledTimes(2);

  const { line, operation } = keyedService(() => ({ success: true }));
  mockClient.postKnightAmount.mockImplementation(operation);
  // With the line cut, the outcome is unknown: the page alerts, loads again and stays open for
  // another press.
  line.push('cut', 'cut');
  fireEvent.click(steal());
  await pass();
  expect(mockAlert).toHaveBeenCalledTimes(1);
  expect(mockClient.fetchRadioRoomKnightUserProfile).toHaveBeenCalledTimes(3);
  expect(closePanel).not.toHaveBeenCalled();
  fireEvent.click(steal());
  await pass();
  expect(closePanel).toHaveBeenCalledTimes(1);
});

it('pays one bid after a lost answer, and shows who the knight is before it takes a higher one', async () => {
  const bids: unknown[] = [];
  const { line, operation } = keyedService(({ price }: { price: number }) => {
    bids.push(price);
    return { success: true };
  });
  mockClient.postKnightAmount.mockImplementation(operation);
  await open();
  line.push('lost', 'cut');
  fireEvent.click(steal());
  await pass();
  // The service has taken the bid, but the page doesn't know and stays open. The next press
  // settles that same bid, so 500 is recorded once.
  expect([bids, closePanel.mock.calls.length]).toEqual([[500], 0]);
  fireEvent.click(steal());
  await pass();
  expect([bids, closePanel.mock.calls.length]).toEqual([[500], 1]);

  // Somebody else has come first before the next press.
  const currentKnight = Object.assign(new KnightHistory(), { id: 4, price: 510 });
  const info = Object.assign(new KnightInfo(), { currentKnight, knightPrice: 520 });
  mockClient.fetchRadioRoomKnightUserProfile.mockResolvedValue(info);
  line.push('lost', 'cut');
  for (const _ of [1, 2, 3]) {
    fireEvent.click(steal());
    await pass();
  }
  // Three presses add two bids, 500 and 520, and one more close. The press that adds none keeps
  // the member from paying the higher price unawares.
  expect([bids, closePanel.mock.calls.length]).toEqual([[500, 500, 520], 2]);
});

// Five seconds pass in each case. A term with two seconds left ends in that time and closes the
// panel once; one that ended an hour ago must not, or the panel could never stay open without a
// running term.
it.each([
  ['ends while one looks', 2, 1],
  ['had ended before', -3600, 0],
])('a term that %s closes the panel only if it was running', async (_, endsIn, times) => {
  await open({ endsIn });
  await pass(5_000);
  expect(closePanel).toHaveBeenCalledTimes(times);
});
