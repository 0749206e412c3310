import { RefreshControl } from 'react-native';
import type { PullToRefreshProps } from './types';

/** For the `refreshControl` of a scrolling view, which adds properties of its own. */
export const PullToRefresh = ({ sign, ...props }: PullToRefreshProps) => (
  <RefreshControl {...props} tintColor="white" />
);
