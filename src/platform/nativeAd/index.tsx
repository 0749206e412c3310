/*
 * Requests an ad for a unit and draws it in the network's frame. The hook's three states decide
 * what appears: an empty box of the final size while loading, nothing after a failure, and
 * otherwise the ad with its label, texts and call to action. Each loaded ad is destroyed once its
 * unit changes or the component goes away.
 */
import { useEffect, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import mobileAds, {
  NativeAdView as AdFrame,
  NativeAd,
  NativeAsset,
  NativeAssetType,
  NativeMediaView,
} from 'react-native-google-mobile-ads';
import { words } from '../words';
import type { NativeAdView as AdView } from './types';

/** Undefined while it loads, null when there is none. */
function useAd(unitId: string): NativeAd | null | undefined {
  const [ad, setAd] = useState<NativeAd | null>();
  useEffect(() => {
    let isWanted = true;
    // The request waits for the SDK to initialize. A failure of either step ends in null, so the
    // place collapses instead of staying empty.
    const loading = mobileAds()
      .initialize()
      .then(() => NativeAd.createForAdRequest(unitId));
    loading.then(
      (loaded) => isWanted && setAd(loaded),
      () => isWanted && setAd(null),
    );
    return () => {
      isWanted = false;
      // Hangs on the promise and not on the state, so an ad that arrives after the component has
      // gone is destroyed too. This chain is separate from the one above and needs its own
      // handler, or a failed request would surface as an unhandled rejection.
      loading.then(
        (loaded) => loaded.destroy(),
        () => {},
      );
    };
  }, [unitId]);
  return ad;
}

export const NativeAdView: AdView = ({ adSize, adUnitId, style }) => {
  const ad = useAd(adUnitId);
  // Null must be told apart from undefined before the next check, which would treat both as
  // loading.
  if (ad === null) return null;
  // Keeps the content below from moving later.
  if (!ad) return <View style={style} />;
  // A medium ad has its media at the start and the call to action below the texts. A small one has
  // an icon, if the ad brings one, and the call to action at the end of the row.
  return (
    <AdFrame nativeAd={ad} style={[styles.frame, style]}>
      {adSize === 'medium' ? (
        <NativeMediaView resizeMode="cover" style={styles.media} />
      ) : (
        ad.icon && (
          <NativeAsset assetType={NativeAssetType.ICON}>
            <Image source={{ uri: ad.icon.url }} style={styles.icon} />
          </NativeAsset>
        )
      )}
      <View style={styles.texts}>
        <Text style={styles.body}>{words.advertisement}</Text>
        <NativeAsset assetType={NativeAssetType.HEADLINE}>
          <Text style={styles.headline} numberOfLines={adSize === 'medium' ? 2 : 1}>
            {ad.headline}
          </Text>
        </NativeAsset>
        <NativeAsset assetType={NativeAssetType.BODY}>
          <Text style={styles.body} numberOfLines={adSize === 'medium' ? 3 : 1}>
            {ad.body}
          </Text>
        </NativeAsset>
        {adSize === 'medium' && <CallToAction text={ad.callToAction} />}
      </View>
      {adSize === 'small' && <CallToAction text={ad.callToAction} />}
    </AdFrame>
  );
};

/** The network registers the press itself. */
const CallToAction = ({ text }: { text: string }) => (
  <NativeAsset assetType={NativeAssetType.CALL_TO_ACTION}>
    <Text style={styles.action} numberOfLines={1}>
      {text}
    </Text>
  </NativeAsset>
);

const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    backgroundColor: '#3A3940',
  },
  media: { width: 164, height: 164, borderRadius: 8 },
  icon: { width: 48, height: 48, borderRadius: 8 },
  texts: { flex: 1, alignItems: 'flex-start', gap: 4 },
  headline: { fontSize: 14, fontWeight: '700', color: 'white' },
  body: { fontSize: 12, color: '#B9B7C0' },
  action: {
    paddingVertical: 8,
    paddingHorizontal: 14,
    borderRadius: 16,
    overflow: 'hidden',
    fontSize: 12,
    fontWeight: '700',
    color: '#3A3940',
    backgroundColor: 'white',
  },
});
