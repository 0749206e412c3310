import { useState } from 'react';
import { useScreenEvent } from '@/core/useScreenEvent';
import type { Navigator } from '@/platform/navigator/types';
import { ForumPurchaseHelper } from '../../ForumPurchaseHelper';

/** What every post on a screen of posts needs. */
export function useCards(navigator: Navigator, activeEvent: (name: string) => void) {
  const [helper] = useState(() => new ForumPurchaseHelper(navigator));
  const [visible, setVisible] = useState(true);
  useScreenEvent(navigator, ({ type }) => {
    if (type === 'didAppear') setVisible(true);
    if (type === 'didDisappear') setVisible(false);
  });
  return { navigator, activeEvent, visible, pressRow: helper.purchaseForum };
}
