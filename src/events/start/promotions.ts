/*
 * Covers that promote a streamer, a campaign or the hosts, all shown through `promote`, which
 * holds them back from members who want none. Each occasion gathers its picture and target first
 * and answers false if something needed is missing; then it awaits the cover and passes on whether
 * it came up. The first two leave that answer in the session, while the hosts' cover is remembered
 * per main screen.
 */
import { getPromotingRadioCampaign, getRadioStreamerPromotionInfo } from '@/core/config/campaigns';
import {
  getAngelCampaignCoverURL,
  getAngelCampaignURL,
  shouldShowAngelCampaignCover,
} from '@/core/config/paidChat';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { selectedTab } from '@/core/mainScreen/mainTabs';
import { mainTracker } from '@/core/mainScreen/mainTracker';
import type { Occasion } from '@/core/mainScreen/Occasion';
import { session } from '@/core/session/state';
import { BannerType } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import { openBanner } from '@/ui/banners/openBanner';
import { Alerts } from '@/ui/dialogs/Alerts';
import { openProfile } from '@/ui/members/openProfile';
import { showCover } from './showCover';

/** "true" means that the member wants no promotions. */
const promote: typeof showCover = async (...cover) =>
  session.user?.getTemporaryNotificationsSetting() !== 'true' && showCover(...cover);

/** A streamer whom members are to meet, once in a run. */
export const promoteStreamer: Occasion = async ({ navigator }) => {
  const { image, user_id } = getRadioStreamerPromotionInfo() ?? {};
  if (!image || user_id === undefined) return false;
  const isShown = await promote(navigator, {
    picture: image,
    open: () => openProfile({ id: user_id }, navigator, { viewFrom: 'star_record' }),
  });
  session.hasShownRadioStreamerPromotion = isShown;
  return isShown;
};

/** Events in live rooms, once in a run. */
export const promoteCampaign: Occasion = async ({ navigator }) => {
  const campaign = getPromotingRadioCampaign();
  if (!campaign?.promotion_banner_url) return false;
  const { promotion_banner_url, banner_title, action = '', action_user_id } = campaign;
  // `more` is spread last, so a click can add to the fields that it shares with the view.
  const report = (type: string, more = {}) =>
    mainTracker.bannerEvent({ type, source: 'live_promotion', banner_name: banner_title, ...more });
  const isShown = await promote(navigator, {
    picture: promotion_banner_url,
    title: banner_title,
    open() {
      // An id goes into the click's report for these two actions alone: 'follow' with the id 5
      // sends `userId: 5`, another action or none sends no id.
      const isOfMember = ['profile', 'follow'].includes(action);
      report(BannerType.Click, isOfMember ? { userId: action_user_id } : {});
      void openBanner(campaign, navigator, () => Alerts.alert(Strings.swiperBanner_followSuccess));
    },
  });
  // A cover that was held back or never loaded is not counted as a view.
  if (isShown) report(BannerType.View);
  session.hasPromotedCampaign = isShown;
  return isShown;
};

/**
 * Keyed by the screen object, so a newly made main screen may show the cover again. Weak, so that
 * an entry doesn't keep a discarded screen in memory.
 */
const promoted = new WeakSet<MainScreen>();

/**
 * Without a user, and on another tab, this is undefined, which its caller takes for a no.
 */
const seesHosts = () =>
  selectedTab() === 'angel' || session.user?.indexPagingConfig?.includes('premium');

/** Events of the hosts who can be called for cans. They have a tab, or a page among the other members. */
export const promoteHosts: Occasion = async (screen) => {
  if (!seesHosts()) return false;
  const [picture, url] = [getAngelCampaignCoverURL(), getAngelCampaignURL()];
  if (!shouldShowAngelCampaignCover() || !picture || !url || promoted.has(screen)) return false;
  const { navigator } = screen;
  const open = () => navigator.push({ screen: 'views.BrowserView', passProps: { url } });
  const isShown = await promote(navigator, { picture, open });
  // Added only after success: a cover that was held back may still come at a later call with the
  // same screen.
  if (isShown) promoted.add(screen);
  return isShown;
};
