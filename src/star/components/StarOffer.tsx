import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { LimitedTimerBtn } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { LimitedSellBanner } from '@/purchase/LimitedSellBanner';
import { LimitedSellTimer } from '@/purchase/LimitedSellTimer';
import { ClosableBanner } from './ClosableBanner';
import { useListed } from './Listed';

/** The membership for calls while it is on sale. */
export function useSale() {
  const user = useUser();
  const { navigator, buttonClickEvent } = useListed();
  const [endedSale, setEndedSale] = useState<string | number>();
  const sale = user?.limitedSellConfig?.start_time;
  const isOnSale = user?.shouldShowStarLimitedSell() || user?.shouldShowJPVIPLimitedSell();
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

/** One thing to tell above the members: an announcement, else a sale, else the free days in Japan. */
export function StarOffer() {
  const user = useUser();
  const { navigator, buttonClickEvent } = useListed();
  const sale = useSale();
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
  if (sale || !user?.shouldShowJapanFreeTrialBanner()) return sale;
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
