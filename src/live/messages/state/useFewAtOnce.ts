import { startTransition, useEffect, useState } from 'react';
import type { ChatLine } from '../ChatLine';

/** The new lines that a slow phone can draw for each frame. */
const FEW = 2;

/**
 * The next step from the drawn to the wanted lines: only a few new ones at the end. Earlier lines above are inserted
 * all at once.
 */
export function towards(drawn: readonly ChatLine[], wanted: readonly ChatLine[]) {
  const keys = new Set(drawn.map(({ key }) => key));
  const newer = wanted.slice(wanted.findLastIndex(({ key }) => keys.has(key)) + 1);
  if (newer.length <= FEW) return wanted;
  return [...drawn, ...newer.slice(0, FEW)].slice(-wanted.length);
}

/** Spreads many new lines over several frames, since all at once would hold up animations. */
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
