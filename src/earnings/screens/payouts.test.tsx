/*
 * Drives the earnings screens through their rendered buttons and tabs, with methods of the shared
 * ApiClient spied on in place of the service. A test puts a member into the session, decides the
 * answers, mounts a screen with open and then presses controls by role and name. What counts is
 * how often the service was asked and what the member sees afterwards. Session and storage are
 * shared, so the member is set anew and a stored mark is cleared away.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { alert } from '@/platform/alerts';
import { navigatorOf } from '@/platform/navigator/navigator';
import { storage } from '@/platform/storage';

jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, bottom: 0 }),
}));
jest.mock('@/platform/alerts', () => ({ alert: jest.fn() }));

const client = ApiClient.sharedInstance();
const navigator = navigatorOf(1, 1);
const member = (fields: Partial<User>) => {
  session.user = Object.assign(new User(), { id: 7 }, fields);
};

/**
 * The strings are loaded before the screen is imported, because modules such as the reports and
 * the withdrawal rules read their texts once, on import. Rendering inside an async act lets
 * replies that are already settled reach the page before the test goes on.
 */
async function open<Props extends object>(
  load: () => Promise<{ default: React.ComponentType<Props> }>,
  props?: Omit<Props, 'navigator'>,
) {
  await loadStrings('en');
  const { default: Screen } = await load();
  return act(async () => render(<Screen {...({ ...props, navigator } as unknown as Props)} />));
}
const button = (name: string) => screen.getByRole('button', { name });
const isOff = (name: string) => button(name).getAttribute('aria-disabled') === 'true';
/**
 * Role matters as well as name: the cash page has both a tab and a button called Withdraw.
 */
const press = (name: string, role = 'button') =>
  act(async () => void fireEvent.click(screen.getByRole(role, { name })));

beforeEach(() => jest.restoreAllMocks());

describe('cash', () => {
  const balance = jest.fn<Promise<object>, []>();
  const openCash = async () => {
    // The cash tab exists only for a member who is no amateur and has enableCashChange.
    member({ isAngel: true, enableCashChange: true });
    jest.spyOn(client, 'fetchReportsStreamSummary').mockResolvedValue({});
    jest.spyOn(client, 'fetchReportWithdrawSummary').mockImplementation(balance);
    await open(() => import('./AngelReportsSummaryView'));
    await press('Withdraw', 'tab');
  };

  it('is paid out from NT$1,000 on', async () => {
    // One below the least sum of 1,000. The reset first drops answers left queued by another test.
    balance.mockReset().mockResolvedValueOnce({ cash_count: 999 });
    await openCash();
    expect(isOff('Withdraw')).toBe(true);
  });

  it('is paid out once, however often the button is pressed', async () => {
    balance.mockReset().mockResolvedValueOnce({ cash_count: 1000 });
    // The second load fails, the third finds an empty account.
    balance.mockRejectedValueOnce(new Error('offline')).mockResolvedValue({ cash_count: 0 });
    const request = jest.spyOn(client, 'requestWithdrawCash').mockResolvedValue({ success: true });
    await openCash();
    // Both clicks land before the request is answered, so a button turned off by the answer would
    // not be enough.
    await act(async () => {
      fireEvent.click(button('Withdraw'));
      fireEvent.click(button('Withdraw'));
    });
    expect(request.mock.calls).toEqual([[{ cash_count: 1000 }, expect.anything()]]);
    // The new balance could not be loaded: the page stays, and pays nothing out of the old one.
    screen.getByText('1,000');
    expect(screen.queryByRole('button', { name: 'Withdraw' })).toBeNull();
    await press('Retry');
    expect(isOff('Withdraw')).toBe(true);
  });

  it('tells a refusal in the service’s words', async () => {
    balance.mockReset().mockResolvedValue({ cash_count: 5000 });
    const refusal = new ServerError({ message: 'Your bank account is missing.' });
    jest.spyOn(client, 'requestWithdrawCash').mockRejectedValue(refusal);
    await openCash();
    await press('Withdraw');
    expect(jest.mocked(alert).mock.lastCall?.[0]).toBe('Your bank account is missing.');
    // A refusal means nothing was paid, so the old balance still counts and can be tried again.
    expect(isOff('Withdraw')).toBe(false);
  });
});

it('asks for each report when its tab is first chosen, and never again', async () => {
  member({});
  const streams = jest.spyOn(client, 'fetchReportsStreamSummary').mockResolvedValue({});
  const catnips = jest.spyOn(client, 'fetchReportCatnipSummary').mockResolvedValue({});
  await open(() => import('./AngelReportsSummaryView'));
  expect(catnips).not.toHaveBeenCalled();
  // Three presses over two tabs, one of them chosen twice, still make one request for each report.
  for (const tab of ['Catnips', 'Live', 'Catnips']) await press(tab, 'tab');
  expect([streams.mock.calls.length, catnips.mock.calls.length]).toEqual([1, 1]);
});

it('shows no figure of a month that could not be loaded', async () => {
  member({});
  jest.spyOn(client, 'fetchReportCatnipDetail').mockRejectedValue(new Error('offline'));
  await open(() => import('./AngelReportsDetailView'), { month: '2027/01', pageIndex: 2 });
  // A failed load must not pass for a month with nothing earned.
  expect([screen.queryByText('0'), button('Retry')]).toEqual([null, expect.anything()]);
});

describe('cans', () => {
  // 120 cans on top of the 5 the member has make the 125 that the service answers with.
  const worth = { convertible_cans: 120, can_exchange: true };
  const history = () => jest.spyOn(client, 'fetchWithdrawHistory').mockResolvedValue(worth);

  it('come once for all catnips', async () => {
    member({ coin: 5 });
    history();
    const exchange = jest
      .spyOn(client, 'withdrawCans')
      .mockResolvedValue({ success: true, cans: 125 });
    await open(() => import('./WithdrawCansView'));
    await act(async () => {
      fireEvent.click(button('Exchange Cans'));
      fireEvent.click(button('Exchange Cans'));
    });
    await press('Exchange Cans');
    expect([exchange.mock.calls.length, session.user?.coin]).toEqual([1, 125]);
  });

  it('may have come when the answer was lost', async () => {
    member({ coin: 5 });
    history();
    jest.spyOn(client, 'withdrawCans').mockRejectedValue(new Error('offline'));
    jest.spyOn(client, 'fetchCoin').mockResolvedValue(125);
    await open(() => import('./WithdrawCansView'));
    await press('Exchange Cans');
    expect(session.user?.coin).toBe(125);
    // Without an answer the exchange does not count as done, so it can be tried again.
    expect(isOff('Exchange Cans')).toBe(false);
  });
});

it('takes one application from each member of a phone', async () => {
  const rules = { type: 'cans', can_apply: true, exchange_threshold: '500' } as const;
  const allowed = { allow_to_ask_for_contract: true };
  const name = 'Become an Official Streamer';
  const apply = jest.spyOn(client, 'applyForOfficialStreamer').mockResolvedValue({ success: true });
  const openRules = () => open(() => import('./WithdrawRegulationView'), rules);

  member({ catnipsCansExchangeConfig: { enabled: true } });
  const first = await openRules();
  await press(name);
  screen.getByText(/not yet available/);
  expect(apply).not.toHaveBeenCalled();
  // Two mounted screens would both hold the button, and getByRole fails on more than one match.
  first.unmount();

  member({ catnipsCansExchangeConfig: { enabled: true, ...allowed } });
  const second = await openRules();
  await press(name);
  // The label is still the same after the first press, since only a new mount reads the stored
  // mark; the button is merely off.
  await press(name);
  expect(apply).toHaveBeenCalledTimes(1);
  second.unmount();
  const again = await openRules();
  button('Already applied for Official Streamer');
  again.unmount();

  // Another id means another storage key, so the mark of member 7 does not count here.
  member({ id: 8, catnipsCansExchangeConfig: { enabled: true, ...allowed } });
  await openRules();
  expect(isOff(name)).toBe(false);
  // Member 7 is the default of these tests, and the mark would outlast this one.
  await storage.remove('HasClickedBecomeOfficial_7');
});
