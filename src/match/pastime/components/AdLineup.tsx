import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { session } from '@/core/session/state';
import { EventTracker } from '@/core/tracking/EventTracker';
import { VponAd } from '@/core/tracking/TrackingEvents';
import { BannerAd, OtherBannerAd } from '@/platform/bannerAd';
import { isIOS } from '@/platform/os';
import { useAdsAllowed } from '@/ui/useAdsAllowed';
import { NightPicture } from './NightPicture';

/** An ad to look at while the member waits. When the second network has none, the first one is asked. */
export function AdLineup({ hasPicture = true }: { hasPicture?: boolean }) {
  const isAllowed = useAdsAllowed();
  const [info] = useState(() => session.user?.adInfo?.[isIOS ? 'ios' : 'android']);
  const [network, setNetwork] = useState(info?.type);
  function turnToFirst() {
    EventTracker.trackEvent(VponAd.ReceiveAdFailed);
    setNetwork('admob');
  }
  return (
    <View>
      {hasPicture && <NightPicture />}
      {isAllowed && (
        <View style={styles.ad}>
          {network === 'vpon' && (
            <OtherBannerAd
              onReceived={() => EventTracker.trackEvent(VponAd.ReceiveAdSuccess)}
              onFailed={turnToFirst}
            />
          )}
          {network === 'admob' && info?.unitID && (
            <BannerAd unitId={info.unitID} size={info.bannerSize ?? 'MEDIUM_RECTANGLE'} />
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  ad: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
