import type { ReactNode } from 'react';

export interface PullToRefreshProps {
  refreshing: boolean;
  onRefresh: () => void;
  /** What a browser shows meanwhile; phones have a sign of their own. */
  sign: ReactNode;
}
