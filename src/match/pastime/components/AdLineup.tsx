/*
 * Shows a banner ad centred over the night picture. The picture does not depend on the ad, so it
 * also stands alone when ads are not allowed or no unit is configured.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { session } from '@/core/session/state';
import { BannerAd } from '@/platform/bannerAd';
import { isIOS } from '@/platform/os';
import { useAdsAllowed } from '@/ui/useAdsAllowed';
import { NightPicture } from './NightPicture';

/** An ad during the search. */
export function AdLineup({ hasPicture = true }: { hasPicture?: boolean }) {
  const isAllowed = useAdsAllowed();
  // Read once at mount, so a later change of the user's data does not swap the ad unit during the
  // search.
  const [info] = useState(() => session.user?.adInfo?.[isIOS ? 'ios' : 'android']);
  return (
    <View>
      {hasPicture && <NightPicture />}
      {isAllowed && info?.unitID && (
        <View style={styles.ad}>
          <BannerAd unitId={info.unitID} size={info.bannerSize ?? 'MEDIUM_RECTANGLE'} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  ad: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
