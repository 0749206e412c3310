import { useState } from 'react';
import { useIsInView } from '@/core/useIsInView';
import type { Navigator } from '@/platform/navigator/types';
import { ForumPurchaseHelper } from '../../ForumPurchaseHelper';

/** The properties shared by all cards on a screen. */
export function useCards(navigator: Navigator, activeEvent: (name: string) => void) {
  const [helper] = useState(() => new ForumPurchaseHelper(navigator));
  return {
    navigator,
    activeEvent,
    visible: useIsInView(navigator),
    pressRow: helper.purchaseForum,
  };
}
