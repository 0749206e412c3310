/*
 * Shows the network's banner in a box of fixed size; `sizeOf` gives both the name and the
 * dimensions, so they agree.
 */
import { View } from 'react-native';
import { BannerAdSize, BannerAd as NetworkAd } from 'react-native-google-mobile-ads';
import { type BannerAd as Banner, sizeOf } from './types';

export const BannerAd: Banner = ({ unitId, size }) => {
  const [name, box] = sizeOf(size);
  return (
    <View style={box}>
      <NetworkAd unitId={unitId} size={BannerAdSize[name]} />
    </View>
  );
};
