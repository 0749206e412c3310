import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** An ad in the style of the surrounding list. The network fills its frame. */
export type NativeAdView = ComponentType<{
  adSize: 'small' | 'medium';
  adUnitId: string;
  style?: StyleProp<ViewStyle>;
}>;
