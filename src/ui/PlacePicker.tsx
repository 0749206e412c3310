import { type ReactNode, useEffect, useState } from 'react';
import { canDrawMaps, WorldMap } from '@/platform/worldMap';
import type { WorldMapProps } from '@/platform/worldMap/types';
import { CityList } from './CityList';

interface PlacePickerProps extends WorldMapProps {
  /** Marks the middle of the map. */
  mark: ReactNode;
}

/** Lets the member move a map until the mark is in the right place. Phones without maps show cities instead. */
export function PlacePicker({ mark, ...props }: PlacePickerProps) {
  const [hasMap, setHasMap] = useState<boolean>();
  useEffect(() => void canDrawMaps().then(setHasMap), []);
  if (hasMap === false) return <CityList {...props} />;
  return (
    hasMap && (
      <>
        <WorldMap {...props} />
        {mark}
      </>
    )
  );
}
