import { useEffect } from 'react';
import { loadMatchPlaces, matchPlaces } from './state/matchPlaces';
import { nameOf } from './state/placeTexts';

/** What the place is called at which the member's matches begin; empty until that is known. */
export function useMatchPlaceName(): string {
  useEffect(() => void loadMatchPlaces(), []);
  const { own, picked, chosen } = matchPlaces.use();
  const { info } = (chosen === undefined ? own : picked[chosen]) ?? {};
  return info ? nameOf(info) : '';
}
