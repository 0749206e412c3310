import { useEffect, useState } from 'react';
import { infoOf } from './infoOf';
import type { MatchPlace } from './MatchPlace';

/** The map is at rest after this. */
const REST_MS = 350;

/** The place under the mark, with its address. */
export function useMapPick(start: MatchPlace) {
  const [place, setPlace] = useState(start);
  useEffect(() => {
    if (place.info) return;
    const timer = setTimeout(async () => {
      const info = await infoOf(place);
      // The map may have moved on meanwhile.
      setPlace((current) => (current === place ? { ...place, info } : current));
    }, REST_MS);
    return () => clearTimeout(timer);
  }, [place]);

  return {
    place,
    setPlace,
    /** The place with its name, once that is loaded. */
    named: async (): Promise<MatchPlace> =>
      place.info ? place : { ...place, info: await infoOf(place) },
  };
}
