import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** An ad in the form of the list that it stands in. The network draws it into the frame that it is given. */
export type NativeAdView = ComponentType<{
  adSize: 'small' | 'medium';
  adUnitId: string;
  style?: StyleProp<ViewStyle>;
}>;
