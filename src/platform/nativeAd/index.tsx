import { requireNativeComponent, UIManager } from 'react-native';
import type { NativeAdView as View } from './types';

const VIEW = 'NativeAdView';

/** Builds without the network's views leave the place empty. */
export const NativeAdView: View = UIManager.hasViewManagerConfig(VIEW)
  ? (requireNativeComponent(VIEW) as unknown as View)
  : () => null;
