import { useEffect, useState } from 'react';
import { infoOf } from './infoOf';
import type { NamedPlace } from './NamedPlace';

/** The map is at rest after this. */
const REST_MS = 350;

/** The place under the mark, with its address. Before the first one there may be none. */
export function useMapPick<Start extends NamedPlace | undefined>(start: Start) {
  const [place, setPlace] = useState<NamedPlace | Start>(start);
  // The last address stays readable while the map moves.
  const [info, setInfo] = useState(start?.info);
  if (place?.info && place.info !== info) setInfo(place.info);
  useEffect(() => {
    if (!place || place.info) return;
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
    info,
    /** The address is still the last place's. */
    isMoving: Boolean(place && !place.info),
    /** The place with its name, once that is loaded. */
    named: async (): Promise<NamedPlace | Start> =>
      place && !place.info ? { ...place, info: await infoOf(place) } : place,
  };
}
