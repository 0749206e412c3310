import { View } from 'react-native';
import { BannerAd } from '@/platform/bannerAd';
import { useAdsAllowed } from './useAdsAllowed';

/** An ad, for members who see ads and have agreed to them. Otherwise it takes no room. */
export const AdBanner = ({ unitId }: { unitId: string }) =>
  useAdsAllowed() && (
    <View style={{ alignSelf: 'center' }}>
      <BannerAd unitId={unitId} />
    </View>
  );
