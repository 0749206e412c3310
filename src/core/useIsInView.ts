import { useState } from 'react';
import type { Navigator } from '@/platform/navigator/types';
import { useScreenEvent } from './useScreenEvent';

/** Whether no other screen lies above this one. Voices fall silent when one does. */
export function useIsInView(navigator: Navigator): boolean {
  const [isInView, setInView] = useState(true);
  useScreenEvent(navigator, ({ type }) => {
    if (type === 'didAppear') setInView(true);
    if (type === 'didDisappear') setInView(false);
  });
  return isInView;
}
