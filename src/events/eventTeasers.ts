/*
 * Builds the temporary teasers as plain data for a caller that draws them itself. It reads the
 * session and the campaign config at the moment of the call and subscribes to nothing, so a caller
 * that wants fresh teasers has to call again. Places without something to show hold undefined
 * until the last step removes them, which keeps the order fixed: compensation, season, then the
 * campaigns in their configured order.
 */
import { getCampaignBubbles } from '@/core/config/campaigns';
import { session } from '@/core/session/state';
import { OrlemLiveViewBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { ImageAssets } from '@/ui/images';
import type { TeaserProps } from '@/ui/Teaser';
import { compensationTeaser } from './state/compensationTeaser';

/** Temporary teasers: cans that the member is owed, the season's campaign, and events in live rooms. */
export function eventTeasers(
  navigator: Navigator,
  buttonClickEvent: (name: string) => void,
): TeaserProps[] {
  // The address is renamed so that it doesn't read like that of a campaign. Both it and the flag
  // must be set, or the season's place stays undefined.
  const { enabled, url: season } = session.user?.cnyConfig ?? {};
  const openPage = (url: string, title?: string) =>
    navigator.push({ screen: 'views.BrowserView', title, passProps: { url } });
  return [
    compensationTeaser(navigator),
    enabled && season
      ? {
          picture: ImageAssets.img_float_cny,
          title: Strings.cnyBubble_title,
          text: Strings.cnyBubble_desc,
          onPress: () => openPage(season, Strings.cnyBubble_title),
        }
      : undefined,
    ...getCampaignBubbles().map(({ campaign_url, float_url, float_text = '' }) =>
      campaign_url
        ? {
            picture: { uri: float_url },
            title: float_text,
            // The press is reported before the page is pushed. A campaign without a text is named
            // by the empty default, so its event name ends in the underscore.
            onPress() {
              buttonClickEvent(`${OrlemLiveViewBtn.ClickLiveCampaign}_${float_text}`);
              openPage(campaign_url);
            },
          }
        : undefined,
    ),
  ].filter((teaser) => teaser !== undefined);
}
