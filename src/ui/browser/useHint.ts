import { useEffect, useRef, useState } from 'react';
import type { ImageSourcePropType } from 'react-native';
import type { GlyphName } from '../IconSelection';

interface Hint {
  icon?: GlyphName;
  image?: ImageSourcePropType;
  hintText: string;
}

/** A hint over the page that goes by itself; a newer one has its full time. */
export function useHint() {
  const [hint, setHint] = useState<Hint>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  function showHint(next: Hint, shownMs: number) {
    clearTimeout(timer.current);
    setHint(next);
    timer.current = setTimeout(() => setHint(undefined), shownMs);
  }
  return { hint, showHint };
}
