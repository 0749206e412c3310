import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { settings } from '@/core/settings';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useScreenEvent } from '@/core/useScreenEvent';
import { Strings } from '@/i18n/Strings';
import { languageTag } from '@/platform/lang';
import type { Navigator } from '@/platform/navigator/types';
import { WebPage } from '@/platform/webPage';
import { LoadingOverlay } from '@/ui/LoadingOverlay';

const pageFor = (locale: string) =>
  `${settings.EVENT_PAGE_DOMAIN}/Web/event/hourly_ranking/?locale=${encodeURIComponent(locale)}`;

export default function LiveHourRankingView({ navigator }: { navigator: Navigator }) {
  useScreenTracking('LiveHourRankingView');
  const [isLoaded, setLoaded] = useState(false);
  useEffect(() => {
    const passProps = { back: navigator.close };
    const close = { id: 'close', component: 'button.StarPersonalCloseButton', passProps } as const;
    navigator.setButtons({ leftButtons: [close] });
  }, [navigator]);
  // Its opener leaves the back key to it.
  useScreenEvent(navigator, ({ type }) => {
    if (type === 'backPress') navigator.close();
  });
  return (
    <View style={styles.screen}>
      <WebPage
        url={pageFor(languageTag())}
        title={Strings.liveComment_hourlyRanking}
        onLoaded={() => setLoaded(true)}
        onOtherLink={() => {}}
        style={styles.page}
      />
      {!isLoaded && <LoadingOverlay />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#222128' },
  page: { flex: 1 },
});
