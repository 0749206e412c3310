import { useEffect, useEffectEvent, useState } from 'react';
import { requireNativeComponent, UIManager, View, type ViewProps } from 'react-native';
import { BannerAdSize, BannerAd as NetworkAd } from 'react-native-google-mobile-ads';
import { onDeviceEvent } from '../deviceEvents';
import { type BannerAd as Banner, type OtherBannerAd as OtherBanner, sizeOf } from './types';

export const BannerAd: Banner = ({ unitId, size }) => {
  const [name, box] = sizeOf(size);
  return (
    <View style={box}>
      <NetworkAd unitId={unitId} size={BannerAdSize[name]} />
    </View>
  );
};

const VIEW = 'VPonBanner';
/** A build without the network has no view of its own for it. */
const OtherView = UIManager.hasViewManagerConfig(VIEW)
  ? requireNativeComponent<ViewProps>(VIEW)
  : undefined;
const SECOND = 1000;

export const OtherBannerAd: OtherBanner = ({ onReceived, onFailed }) => {
  const [width, setWidth] = useState(320);
  const [isHere, setHere] = useState(false);
  const receive = useEffectEvent(() => {
    setHere(true);
    onReceived();
  });
  const fail = useEffectEvent(() => onFailed());
  useEffect(() => {
    if (!OtherView) return fail();
    const received = onDeviceEvent('onVpadnReceiveAd', () => receive());
    const failed = onDeviceEvent('onVpadnFailedToReceiveAd', () => fail());
    return () => {
      received.remove();
      failed.remove();
    };
  }, []);
  // The view draws what it has received only when its size changes.
  useEffect(() => {
    if (!isHere) return;
    const timer = setInterval(() => setWidth(320 + Math.random()), SECOND);
    return () => clearInterval(timer);
  }, [isHere]);
  return OtherView && <OtherView style={{ width, height: 250 }} />;
};
