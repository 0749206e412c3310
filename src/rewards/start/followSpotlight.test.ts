/*
 * Runs followSpotlight on a real MainScreen with a stubbed navigator and fake timers. comeIn plays
 * the start of the app for a given spotlight record; the tests then advance the clock or emit
 * events, and look at the collected notices and at the spotlightPanel store.
 */
import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import { MainScreen } from '@/core/mainScreen/MainScreen';
import { RemoteConfigManager } from '@/core/RemoteConfigManager';
import { session } from '@/core/session/state';
import { HOUR } from '@/core/time/units';
import { User } from '@/models/User';
import type { Navigator, NoticeOptions } from '@/platform/navigator/types';
import { spotlightPanel } from '../state/spotlightPanel';
import { followSpotlight } from './followSpotlight';

/**
 * ms counts from the faked present: -HOUR gives an end one hour ago, HOUR one that is still ahead.
 */
const record = (ms: number, enabled: boolean) => ({
  enabled,
  end_at: new Date(Date.now() + ms).toISOString(),
  is_enable_at_region: true,
});

let notices: NoticeOptions<'views.SpotlightTopSnackBar'>[];
let screen: MainScreen;

/**
 * Each call starts over with a new user, an empty list of notices and a new screen. afterEach
 * closes only the latest screen, so a test that calls this twice closes the first one itself.
 */
function comeIn(spotlightConfigInfo: User['spotlightConfigInfo']) {
  notices = [];
  session.user = Object.assign(new User(), { spotlightConfigInfo });
  const showInAppNotification = (notice: (typeof notices)[number]) => {
    notices.push(notice);
    return () => {};
  };
  // Just the three methods these tests need; the cast hides that the others are absent.
  const navigator = { showInAppNotification, dismissAllModals() {}, popToRoot() {} };
  screen = new MainScreen(navigator as unknown as Navigator);
  followSpotlight(screen);
}

beforeEach(() => {
  jest.useFakeTimers();
  // tellEnd returns without a notice while spotlights are disabled.
  jest.spyOn(RemoteConfigManager.sharedInstance(), 'isSpotlightEnable').mockReturnValue(true);
});
afterEach(() => {
  screen.close();
  // The store belongs to the module, so a status left in it would reach the next test.
  spotlightPanel.set(undefined);
  jest.useRealTimers();
});

it('tells once of an end that the member has missed, and leads to the report', async () => {
  const missed = record(-HOUR, false);
  comeIn(missed);
  // Ten seconds are well past the three that followSpotlight waits before it looks for a missed
  // end. The async form also lets the read from storage finish.
  await jest.advanceTimersByTimeAsync(10_000);
  expect(notices).toHaveLength(1);
  notices[0]?.passProps?.dismiss();
  expect(spotlightPanel.get()).toMatchObject({ status: 'Completed' });
  screen.close();
  // The report may be read later.
  comeIn(missed);
  // The first notice stored its end_at as told. The same end differs from it by 0 ms, which is
  // under a minute, so nothing is shown.
  await jest.advanceTimersByTimeAsync(10_000);
  expect(notices).toHaveLength(0);
});

it('opens the report when the service ends the spotlight, whatever the clock of the phone says', () => {
  comeIn(record(HOUR, true));
  jest.advanceTimersByTime(10_000);
  expect(notices).toHaveLength(0);
  // The recorded end is still an hour away, so only this event can have caused the notice.
  EventBus.emit('spotlight_report');
  notices[0]?.passProps?.dismiss();
  expect(spotlightPanel.get()).toMatchObject({ status: 'Completed' });
});

it('lights up what was paid for earlier and is delivered now', async () => {
  comeIn({ end_at: '', is_enable_at_region: true });
  const isPublic = jest.fn();
  screen.listen('SpotlightBegins', isPublic);
  const fetchInfo = jest.spyOn(ApiClient.sharedInstance(), 'fetchSpotlightConfigInfo');
  // The first delivery finds no end yet and must leave the panel alone; the second finds a running
  // spotlight and lights it.
  fetchInfo.mockResolvedValueOnce({ end_at: '' }).mockResolvedValue(record(HOUR, true));
  EventBus.emit('PurchaseDelivered');
  // Zero is enough: the first attempt of renewSpotlight has no pause, so only promises have to
  // settle.
  await jest.advanceTimersByTimeAsync(0);
  expect(spotlightPanel.get()).toBeUndefined();
  EventBus.emit('PurchaseDelivered');
  await jest.advanceTimersByTimeAsync(0);
  expect(spotlightPanel.get()).toBe('light');
  expect(isPublic).toHaveBeenCalledTimes(1);
});
