import { type ReactNode, useEffect, useState } from 'react';
import { canDrawMaps, WorldMap } from '@/platform/worldMap';
import type { WorldMapProps } from '@/platform/worldMap/types';
import { CityList } from './CityList';
import { ownCities } from './ownCities';

interface PlacePickerProps extends Omit<WorldMapProps, 'near'> {
  /** Marks the middle of the map. */
  mark: ReactNode;
}

/**
 * Lets the member move a map until the mark is in the right place. It begins in their country. Phones without maps
 * show cities instead.
 */
export function PlacePicker({ mark, ...props }: PlacePickerProps) {
  const [hasMap, setHasMap] = useState<boolean>();
  const [near] = ownCities();
  useEffect(() => void canDrawMaps().then(setHasMap), []);
  if (hasMap === false) return <CityList {...props} />;
  return (
    hasMap && (
      <>
        <WorldMap {...props} near={near} />
        {mark}
      </>
    )
  );
}
