import { startTransition, useEffect, useState } from 'react';
import type { ChatLine } from '../ChatLine';

/** A slow phone draws so many new lines between two pictures. */
const FEW = 2;

/** The next lines on the way to those that are wanted: as many, of which few have not been drawn yet. */
export function towards(drawn: readonly ChatLine[], wanted: readonly ChatLine[]) {
  const keys = new Set(drawn.map(({ key }) => key));
  const missing = wanted.filter(({ key }) => !keys.has(key));
  if (missing.length <= FEW) return wanted;
  return [...drawn, ...missing.slice(0, FEW)].slice(-wanted.length);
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
