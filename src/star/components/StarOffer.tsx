/*
 * Decides which single promotion, if any, stands above a list of members. The two hooks each give
 * a finished element or undefined, and StarOffer ranks them against the announcement and the
 * Japanese trial that the user's data may ask for. What has been dismissed is held in component
 * state, so it is forgotten once the component that calls the hooks unmounts. The navigator and
 * the click tracking come from the surrounding list through useListed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { LimitedTimerBtn } from '@/core/tracking/ButtonNames';
import { EventTracker } from '@/core/tracking/EventTracker';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { LimitedSellBanner } from '@/purchase/LimitedSellBanner';
import { LimitedSellTimer } from '@/purchase/LimitedSellTimer';
import { PurchaseController } from '@/purchase/PurchaseController';
import { DrawnBanner } from '@/ui/banners/DrawnBanner';
import { ImageAssets } from '@/ui/images';
import { ClosableBanner } from './ClosableBanner';
import { useListed } from './Listed';

/** The sale of the membership for calls. */
export function useSale() {
  const user = useUser();
  const { navigator, buttonClickEvent } = useListed();
  // Holds the start time of the dismissed sale, not a plain flag, so a later sale with another
  // start time shows again.
  const [endedSale, setEndedSale] = useState<string | number>();
  const sale = user?.limitedSellConfig?.start_time;
  const isOnSale = user?.shouldShowStarLimitedSell() || user?.shouldShowJPVIPLimitedSell();
  // Nothing is dismissed at first, so endedSale is undefined and a sale without a start_time
  // equals it and stays hidden.
  if (!isOnSale || sale === endedSale) return undefined;
  return (
    <View style={styles.offer}>
      <LimitedSellTimer
        type="star_premium"
        navigator={navigator}
        dismiss={() => setEndedSale(sale)}
        buttonClickEvent={() => buttonClickEvent(LimitedTimerBtn.Click)}
      />
    </View>
  );
}

const BANNER = 0.32 * ww;

/** Offers men the membership for calls, until they have it or close the banner. */
function usePremiumBanner() {
  const { gender, membership } = useUser() ?? {};
  const { navigator } = useListed();
  const [isClosed, setClosed] = useState(false);
  // A missing user has no gender either, so nothing is offered before there is a user.
  if (!gender || membership?.is_star_premium || isClosed) return undefined;
  function open() {
    EventTracker.trackEvent('purchase_starlist_banner');
    // Members who already have the match plan are shown the intro of another kind.
    const kind = membership?.is_match_premium ? 'premium' : 'star_premium';
    void new PurchaseController(navigator).showIntro(kind);
  }
  return (
    <DrawnBanner
      picture={ImageAssets.image_banner_star_premium}
      height={BANNER}
      title={Strings.starPremiumContentBanner}
      way={Strings.learnMore}
      onPress={open}
      onClose={() => setClosed(true)}
    />
  );
}

/** One banner above the members: an announcement, a sale, the membership, or the free days in Japan. */
export function StarOffer() {
  const user = useUser();
  const { navigator, buttonClickEvent } = useListed();
  // Both hooks run on each render because the array is built before find looks at it. Calling the
  // second just when the first is empty would break React's rule of a constant hook order. The
  // sale comes first and therefore wins.
  const offer = [useSale(), usePremiumBanner()].find(Boolean);
  const { enabled, banner_url, link = '' } = user?.starAnnounceBanner ?? {};
  if (enabled && banner_url)
    return (
      <ClosableBanner
        uri={banner_url}
        label={Strings.learnMore}
        ratio={0.32}
        press={() => navigator.push({ screen: 'views.BrowserView', passProps: { url: link } })}
      />
    );
  // Without an offer and without the trial this returns undefined, and nothing is drawn.
  if (offer || !user?.shouldShowJapanFreeTrialBanner()) return offer;
  return (
    <View style={styles.offer}>
      <LimitedSellBanner
        type="star_premium"
        navigator={navigator}
        buttonClickEvent={() => buttonClickEvent(LimitedTimerBtn.ClickJapanFreeTrialBanner)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ offer: { marginBottom: getTheme().space.m } });
