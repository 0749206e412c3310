/*
 * Centres a medium native ad in a row of the forum list, using the ad unit from the settings.
 */
import { StyleSheet, View } from 'react-native';
import { settings } from '@/core/settings';
import { ww } from '@/core/Theme';
import { NativeAdView } from '@/platform/nativeAd';

/** An ad between two posts. */
export const NativeAdCard = () => (
  <View style={styles.place}>
    <NativeAdView adSize="medium" adUnitId={settings.AD_UNIT_FORUM_LIST} style={styles.ad} />
  </View>
);

/**
 * The height is fixed: 5 + 196 + 22 makes 223 points.
 */
const styles = StyleSheet.create({
  place: { alignItems: 'center', paddingTop: 5, paddingBottom: 22 },
  ad: { width: ww, height: 196 },
});
