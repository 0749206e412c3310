import type { ReactNode } from 'react';

export interface PullToRefreshProps {
  refreshing: boolean;
  onRefresh: () => void;
  /** The spinner in browsers; phones have their own. */
  sign: ReactNode;
}
