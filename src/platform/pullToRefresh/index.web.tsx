import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import { elementOf } from '../elementOf';
import type { PullToRefreshProps } from './types';

/** The distance for a refresh; the list moves at half the speed of the finger. */
const DISTANCE = 56;

/** Stands above the rows of a scrolling view, and lets them be pulled down as on a phone. */
export function PullToRefresh({ refreshing, onRefresh, sign }: PullToRefreshProps) {
  const view = useRef<View>(null);
  const [pulled, setPulled] = useState(0);
  const release = useEffectEvent(() => {
    if (pulled >= DISTANCE && !refreshing) onRefresh();
    setPulled(0);
  });

  useEffect(() => {
    const list = elementOf(view.current).parentElement;
    if (!list) return;
    // Otherwise the browser reloads the page.
    list.style.overscrollBehaviorY = 'contain';
    let start: number | undefined;
    const heightOf = ({ touches }: TouchEvent) => touches[0]?.clientY ?? 0;
    const listeners = new AbortController();
    const options = { signal: listeners.signal, passive: true };
    const begin = (event: TouchEvent) => {
      start = list.scrollTop <= 0 ? heightOf(event) : undefined;
    };
    const pull = (event: TouchEvent) => {
      if (start === undefined) return;
      setPulled(Math.min(DISTANCE, Math.max(0, (heightOf(event) - start) / 2)));
    };
    list.addEventListener('touchstart', begin, options);
    list.addEventListener('touchmove', pull, options);
    list.addEventListener('touchend', () => release(), options);
    list.addEventListener('touchcancel', () => setPulled(0), options);
    return () => listeners.abort();
  }, []);

  return (
    <View
      ref={view}
      style={{
        height: refreshing ? DISTANCE : pulled,
        alignItems: 'center',
        justifyContent: 'center',
        overflow: 'hidden',
      }}
    >
      {(refreshing || pulled > 0) && sign}
    </View>
  );
}
