import { View } from 'react-native';
import { BannerAdSize, BannerAd as NetworkAd } from 'react-native-google-mobile-ads';
import { BANNER, type BannerAd as Banner } from './types';

export const BannerAd: Banner = ({ unitId }) => (
  <View style={BANNER}>
    <NetworkAd unitId={unitId} size={BannerAdSize.LARGE_BANNER} />
  </View>
);
