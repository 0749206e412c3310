/*
 * Draws a banner that opens the spotlight panel, unless the spotlight is disabled or already
 * running. One source value goes both to the panel and to the tracking event, so the two name the
 * same button.
 */
import { getIsSpotlightActive, isSpotlightEnable } from '@/core/session/spotlight';
import { Feature, SpotlightBtn } from '@/core/tracking/ButtonNames';
import type { ScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import { DrawnBanner } from '@/ui/banners/DrawnBanner';
import { ImageAssets } from '@/ui/images';
import { openSpotlightPanel } from './openSpotlightPanel';

/** Offers the spotlight to members who look at their visitors. */
export function SpotlightBanner({ spotlightEvent }: Pick<ScreenTracking, 'spotlightEvent'>) {
  // Both are plain reads made while rendering, so a change shows at the next render.
  if (!isSpotlightEnable() || getIsSpotlightActive()) return null;
  const source = SpotlightBtn.BannerBuy;
  function open() {
    openSpotlightPanel(source);
    spotlightEvent({ source, feature: Feature.Spotlight });
  }
  return (
    <DrawnBanner
      picture={ImageAssets.image_banner_spotlight}
      height={70}
      hint={Strings.spotlight_banner_subtitle}
      title={Strings.spotlight_banner_title}
      way={Strings.spotlight_banner_cta}
      onPress={open}
    />
  );
}
