import { startTransition, useEffect, useState } from 'react';
import type { ChatLine } from '../ChatLine';

/** A slow phone draws so many new lines between two pictures. */
const FEW = 2;

/**
 * The next lines on the way to those that are wanted: of those that are newer than all that is drawn, only a few. Earlier
 * ones come in above, where there is more room, and wait for nothing.
 */
export function towards(drawn: readonly ChatLine[], wanted: readonly ChatLine[]) {
  const keys = new Set(drawn.map(({ key }) => key));
  const newer = wanted.slice(wanted.findLastIndex(({ key }) => keys.has(key)) + 1);
  if (newer.length <= FEW) return wanted;
  return [...drawn, ...newer.slice(0, FEW)].slice(-wanted.length);
}

/** Of many lines that come at once, a few are drawn for each picture: all of them would hold up whatever moves. */
export function useFewAtOnce(wanted: readonly ChatLine[]): readonly ChatLine[] {
  const [drawn, setDrawn] = useState(wanted);
  useEffect(() => {
    if (drawn === wanted) return;
    const picture = requestAnimationFrame(() =>
      startTransition(() => setDrawn(towards(drawn, wanted))),
    );
    return () => cancelAnimationFrame(picture);
  }, [drawn, wanted]);
  return drawn;
}
