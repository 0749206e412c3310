/*
 * Turns a banner's configuration into what happens after a press. `openBanner` looks the `action`
 * up in a table, whose entries push a screen or call a helper; a banner without an action opens
 * its address in the browser. Following takes more steps: it checks the notification permission
 * first and keeps its running requests in a set that all banners share. What an awaited action
 * throws ends in one alert.
 */
import { ApiClient } from '@/api/ApiClient';
import type { ActionBanner } from '@/core/config/banners';
import { getEventScheduleName } from '@/core/config/categories';
import { follow } from '@/core/follow';
import { changeUser } from '@/core/session/member';
import { session } from '@/core/session/state';
import { settings } from '@/core/settings';
import { Strings } from '@/i18n/Strings';
import { openUrl } from '@/platform/links';
import type { Navigator } from '@/platform/navigator/types';
import { checkNotificationPermission } from '@/platform/notifications';
import { openProfile } from '@/ui/members/openProfile';
import { visitMember } from '@/ui/members/visitMember';
import { Alerts } from '../dialogs/Alerts';
import { catalog } from '../dialogs/catalog/catalog';
import { openPermissionPage } from '../dialogs/openPermissionPage';

/**
 * An action may return a promise or nothing. `openBanner` awaits the result, so an action has to
 * return its promise for a failure to reach the alert.
 */
type Open = (banner: ActionBanner, navigator: Navigator, onFollowed: () => void) => unknown;

/** For games, which have their own bar. */
export const withoutBar = {
  navigatorStyle: {
    navBarHidden: true,
    navBarBackgroundColor: 'rgb(10,10,12)',
    navBarNoBorder: true,
    disabledBackGesture: true,
  },
} as const;

/**
 * `user_id` goes before `action_user_id`, and with neither the result is an empty string.
 */
const memberOf = ({ user_id, action_user_id }: ActionBanner) => user_id ?? action_user_id ?? '';

/** Hosts whose follow request is running. */
const following = new Set<string>();

/** The actions of banners, by the `action` in their configuration. */
const actions: Readonly<Record<string, Open>> = {
  orlem_divination: (_, navigator) =>
    navigator.push({ screen: 'views.OrlemCatDivinationView', ...withoutBar }),
  voice_divination: (_, navigator) =>
    navigator.push({ screen: 'views.VoiceDivinationView', ...withoutBar }),
  tarvel_voice_divination: (_, navigator) =>
    navigator.push({ screen: 'views.TarvelVoiceDivinationView', ...withoutBar }),

  live_tutorial: (_, navigator) =>
    navigator.push({
      screen: 'views.BrowserView',
      title: Strings.browserView_liveTutorialTitle,
      passProps: {
        url: `${settings.EVENT_PAGE_DOMAIN}/Web/tutorial/live/`,
        bottomButton: {
          show: !session.user?.isStreamer,
          text: Strings.browserView_liveTutorialEnableLive,
          // This press comes after `openBanner` has finished, outside its `try`, so it has to
          // handle its failures itself.
          onPress: (browser) => void enableLive(browser).catch(Alerts.failure),
        },
      },
    }),

  async follow(banner, navigator, onFollowed) {
    // A string, so that the ids 7 and '7' count as the same host.
    const host = String(memberOf(banner));
    if (following.has(host)) return;
    // Entered before the first `await`, so a second press can't slip in between the test and the
    // entry.
    following.add(host);
    try {
      const { status } = await checkNotificationPermission();
      if (status === 'granted') {
        // A rejected request leaves here for the alert in `openBanner`, so `onFollowed` runs only
        // after a success.
        await follow(memberOf(banner));
        onFollowed();
        return;
      }
    } finally {
      // Runs after success, failure and a missing permission alike. Without it, further presses
      // for this host would be ignored until the app restarts.
      following.delete(host);
    }
    // Reached only without the permission. The host is released by now, so a press after granting
    // it can follow.
    (await catalog()).requestNotificationHint(navigator, () =>
      openPermissionPage('app-settings://notification/myapp'),
    );
  },

  // The title is passed on only where `display_at` includes 'match'; with an empty one the browser
  // leaves its bar's title alone.
  browser: ({ campaign_url = '', banner_title, display_at, show_event_schedule }, navigator) =>
    navigator.push({
      screen: 'views.BrowserView',
      title: display_at?.includes('match') ? banner_title : '',
      passProps: { url: campaign_url, showEventSchedule: show_event_schedule },
    }),
  profile: (banner, navigator) =>
    openProfile({ id: memberOf(banner) }, navigator, { viewFrom: 'live_list_action_banner' }),
  hashtag: ({ hashtag }, navigator) =>
    navigator.push({
      screen: 'views.HashtagListView',
      title: `#${hashtag}`,
      navigatorStyle: { navBarNoBorder: true },
      passProps: { tagName: hashtag },
    }),
  article: ({ article_id }, navigator) =>
    navigator.push({
      screen: 'views.ForumDetailView',
      title: Strings.forumDetailView_feed,
      passProps: { id: article_id },
    }),
  live: ({ user_id }, navigator) => visitMember(String(user_id), navigator),
  openURL: ({ url = '' }) => openUrl(url),
};

/**
 * The local member becomes a streamer only once the service reports success, and the alert comes
 * after that change.
 */
async function enableLive(navigator: Navigator) {
  const { success } = await ApiClient.sharedInstance().unlockStreaming();
  if (!success) return;
  changeUser({ isStreamer: true });
  (await catalog()).alert(
    Strings.browserView_liveTutorialEnableLiveSuccessTitle,
    Strings.browserView_liveTutorialEnableLiveSuccessDesc,
    { text: Strings.ok },
    navigator,
  );
}

/** Runs a banner's action; without one it opens the banner's page. */
export async function openBanner(
  banner: ActionBanner,
  navigator: Navigator,
  onFollowed: () => void,
): Promise<void> {
  const url = banner.campaign_url ?? banner.event_page_url;
  try {
    // An `action` that the table doesn't know does nothing, even if the banner has an address: the
    // `else` is only for a missing or empty action.
    if (banner.action) await actions[banner.action]?.(banner, navigator, onFollowed);
    else if (url)
      navigator.push({
        screen: 'views.BrowserView',
        passProps: { url, showEventSchedule: getEventScheduleName() },
      });
  } catch (error) {
    Alerts.failure(error);
  }
}
