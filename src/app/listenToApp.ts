/*
 * Turns events from anywhere in the app into dialogs, pages and session checks. The navigator is
 * passed as a function, so that listeners without one from their event get the one in use when the
 * event comes. Dialog and member modules are imported only when an event needs them. Nothing here
 * removes a listener, so call this once per run: a second call would double every reaction.
 */
import { AuthHelper } from '@/auth/AuthHelper';
import { EventBus } from '@/core/EventBus';
import { followVoice } from '@/core/session/followVoice';
import { session } from '@/core/session/state';
import { settings } from '@/core/settings';
import { EventTracker } from '@/core/tracking/EventTracker';
import { Strings } from '@/i18n/Strings';
import { onAppState } from '@/platform/appState';
import { languageTag } from '@/platform/lang';
import type { Navigator } from '@/platform/navigator/types';
import { setBadgeNumber } from '@/platform/notifications';
import { isIOS } from '@/platform/os';
import { PurchaseController } from '@/purchase/PurchaseController';

const NOTICE_SECONDS = 5;

/** Handles the app's own events, on every screen, for as long as it runs. */
export function listenToApp(navigator: () => Navigator): void {
  // One tracker hears every change of state, so it is told before the early returns below.
  const tracker = new EventTracker();
  followVoice();
  onAppState((state) => {
    tracker.appStateChanged(state);
    if (state !== 'active') return;
    if (isIOS) setBadgeNumber(0);
    if (!session.showSystemMaintenance) return;
    // The maintenance may be over. Its page has no way on.
    session.showSystemMaintenance = false;
    // The flag is cleared before this check: if the service is still down, a new
    // `SystemMaintenance` sets it again, and the next return to the app tries once more.
    void new AuthHelper(navigator()).determineStartView();
  });

  EventBus.addListener('MemberRefused', () => void new AuthHelper(navigator()).checkSession());
  EventBus.addListener('CallWhileSeeking', async ({ other }) => {
    const { OLNotificationBuilder } = await import('@/ui/dialogs/OLNotificationBuilder');
    const title = Strings.formatString(Strings.isCalling, other?.name ?? '');
    new OLNotificationBuilder(navigator())
      .setType('success')
      .setMessage(`${title}\n${Strings.isCallingDesc}`)
      .setDuration(NOTICE_SECONDS)
      .show();
  });

  // The navigator comes with the event here and hides the outer function of the same name, so the
  // store opens from where it was asked for.
  EventBus.addListener('OpenCoinStore', ({ navigator, scenario }) =>
    new PurchaseController(navigator).showCoin(scenario),
  );
  EventBus.addListener('OpenPremiumPaywall', ({ navigator, introBtnEvent }) =>
    new PurchaseController(navigator).showIntro(undefined, { introBtnEvent }),
  );
  EventBus.addListener('ReportOrBlock', async ({ userId, navigator }) => {
    const { ReportService } = await import('@/ui/members/ReportService');
    new ReportService(userId, navigator).reportOrBlock();
  });
  // Both events end alike: the member with this id is taken out everywhere.
  for (const event of ['BlockedElsewhere', 'MemberLeft'] as const)
    EventBus.addListener(event, async ({ id }) => {
      const { removeEverywhere } = await import('@/ui/members/blockMember');
      removeEverywhere(id);
    });
  EventBus.addListener('UnblockedElsewhere', async ({ id }) => {
    const { bringBack } = await import('@/ui/members/blockMember');
    bringBack(id);
  });
  // Chosen once, when listening begins: a tag such as "zh-TW" gives `503_tw`, and "de" gives
  // `503_en`.
  const page = languageTag().includes('zh') ? '503_tw' : '503_en';
  const url = `${settings.EVENT_PAGE_DOMAIN}/Web/system_maintenance/${page}.html`;
  // Sent by `openMaintenance` on status 503. The page replaces the whole stack and has neither
  // back button nor back gesture, so the way out is the state listener above, which relies on this
  // flag.
  EventBus.addListener('SystemMaintenance', () => {
    session.showSystemMaintenance = true;
    const title = Strings.browserView_systemMaintenanceTitle;
    navigator().resetTo({
      screen: 'views.BrowserView',
      title,
      passProps: { url, title },
      backButtonHidden: true,
      navigatorStyle: { disabledBackGesture: true },
    });
  });
}
