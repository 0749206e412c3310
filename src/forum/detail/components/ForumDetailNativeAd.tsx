/*
 * Draws a small ad as wide as `ww`, or nothing at all, without an empty gap, unless the member
 * should see it and ads are allowed.
 */
import { StyleSheet, View } from 'react-native';
import { settings } from '@/core/settings';
import { ww } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { NativeAdView } from '@/platform/nativeAd';
import { useAdsAllowed } from '@/ui/useAdsAllowed';

/** An ad between a post and its comments, for members who see ads there. */
export function ForumDetailNativeAd() {
  const isWanted = useUser()?.shouldShowNativeAdAtForumComment();
  // Asked before the early return, since a hook has to run at each render. A missing user counts
  // as not wanted.
  const isAllowed = useAdsAllowed();
  if (!isWanted || !isAllowed) return null;
  return (
    <View style={styles.place}>
      <NativeAdView adSize="small" adUnitId={settings.AD_UNIT_FORUM_COMMENT} style={styles.ad} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', marginBottom: 16 },
  ad: { width: ww, height: 75 },
});
