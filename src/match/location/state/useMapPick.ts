import { useEffect, useState } from 'react';
import { infoOf } from './infoOf';
import type { MatchPlace } from './MatchPlace';

/** The map has come to rest by then. */
const REST_MS = 350;

/** The place under the mark, and what stands there. */
export function useMapPick(start: MatchPlace) {
  const [place, setPlace] = useState(start);
  useEffect(() => {
    if (place.info) return;
    const timer = setTimeout(async () => {
      const info = await infoOf(place);
      // Meanwhile the map may have moved on.
      setPlace((current) => (current === place ? { ...place, info } : current));
    }, REST_MS);
    return () => clearTimeout(timer);
  }, [place]);

  return {
    place,
    setPlace,
    /** The place with its name, which is waited for. */
    named: async (): Promise<MatchPlace> =>
      place.info ? place : { ...place, info: await infoOf(place) },
  };
}
