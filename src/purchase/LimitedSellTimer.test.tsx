/*
 * Renders the sale timer under a fixed clock and checks its texts, its end and what a tap does.
 * `offer` puts a sale on the session's user and has to run before each render, because the
 * component finds the sale there. Alerts, the trial check and the opening of the paywall are
 * mocked, so the tests see the calls without their effects.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { LimitedSellTimer } from './LimitedSellTimer';
import { PurchaseController } from './PurchaseController';

// Jest lifts these calls above the imports, so the timer and its banner already load the mocked
// modules.
jest.mock('@/platform/alerts', () => ({ alert: jest.fn() }));
// The free days count as used in all these tests, so a tap leads to the alert first.
jest.mock('./products', () => ({ isTrialUsed: jest.fn(async () => true) }));

const NOW = Date.parse('2026-03-01T12:00:00Z');
const navigator = {} as Navigator;
/**
 * Spied on the prototype, because the banner makes a controller of its own for each opening.
 */
const show = jest.spyOn(PurchaseController.prototype, 'showIntro').mockResolvedValue();

beforeAll(() => loadStrings('en'));
beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => jest.useRealTimers());

/** A sale of ten minutes, halfway through. */
const offer = (scenario: 'time' | 'quota' | 'time_quota', fields: Partial<User> = {}) => {
  // The start is in milliseconds and the limit in seconds: begun 300 s ago and 600 s long, the
  // sale has 300 s left, shown as 00:05:00. Half the time is gone, and of the quota of 20 the
  // tests expect 10 left.
  session.user = Object.assign(new User(), fields, {
    limitedSellConfig: {
      start_time: NOW - 300_000,
      time_limit: 600,
      quota: 20,
      scenario,
      purchase_desc: 'Ends in {0}',
      quota_desc: 'Only {0} left',
      quota_hint: 'Hot',
      quota_banner_hint: '{0} left',
      match: { title: 'Orlem Boost', desc: 'Free days' },
    },
  });
};

// Each row has the scenario, the text of the bare line and the text of the banner. `textContent`
// joins neighbouring texts without a space, hence 'HotOnly 10 left'.
it.each([
  ['time', 'Ends in 00:05:00', 'Free daysOrlem BoostEnds in 00:05:00'],
  ['quota', 'HotOnly 10 left', 'Free daysOrlem BoostOnly 10 left'],
  ['time_quota', '10 leftEnds in 00:05:00', 'Free daysOrlem Boost10 leftEnds in 00:05:00'],
] as const)('counts by %s', (scenario, line, banner) => {
  offer(scenario);
  const paywall = render(<LimitedSellTimer showTimerOnly />);
  expect(paywall.container.textContent).toBe(line);
  const callbacks = { dismiss: () => {}, buttonClickEvent: () => {} };
  const stage = render(
    <LimitedSellTimer type="match_premium" navigator={navigator} {...callbacks} />,
  );
  expect(stage.container.textContent).toBe(banner);
});

it('ends by the clock, also when the phone has slept, and tells its host once', () => {
  offer('time');
  const dismiss = jest.fn();
  const props = { navigator, dismiss, buttonClickEvent: () => {} };
  render(<LimitedSellTimer type="match_premium" {...props} />);
  // Moves the clock without running any timers, as sleep does. At 299 s plus 0.5 s the sale still
  // runs; 5 s later the clock stands at 304.5 s, past the end at 300 s. Counting ticks instead of
  // reading the clock would miss this.
  jest.setSystemTime(NOW + 299_000);
  act(() => jest.advanceTimersByTime(500));
  expect(dismiss).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(5000));
  expect(screen.getByRole('timer').textContent).toBe('The limited sale will expire soon.');
  expect(dismiss).toHaveBeenCalledTimes(1);
});

it('tells whoever has used up the free days, and leads them to the other plans', async () => {
  offer('time');
  const buttonClickEvent = jest.fn();
  const props = { navigator, buttonClickEvent, dismiss: () => {} };
  render(<LimitedSellTimer type="match_premium" {...props} />);
  // The async `act` lets the awaited trial check finish, so that the alert has been called before
  // it is examined.
  await act(async () => void fireEvent.click(screen.getByRole('timer')));
  expect(buttonClickEvent).toHaveBeenCalledTimes(1);
  expect(show).not.toHaveBeenCalled();
  // The default keeps a missing alert from throwing here; the check of the title fails instead.
  const [[title, , buttons] = []] = jest.mocked(alert).mock.calls;
  expect(title).toBe('Oops');
  // The mocked alert shows no button, so the test presses it by calling its handler.
  buttons?.[0]?.onPress?.();
  expect(show).toHaveBeenCalledWith('match_premium');
});
