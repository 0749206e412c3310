import { useEffect } from 'react';
import { Strings } from '@/i18n/Strings';
import { nameOf } from '@/ui/places/placeTexts';
import { loadMatchPlaces, matchPlaces } from './state/matchPlaces';

/** The name of the place where the member's matches begin; empty until it is known. */
export function useMatchPlaceName(): string {
  useEffect(() => void loadMatchPlaces(), []);
  const { own, isLost, picked, chosen } = matchPlaces.use();
  if (chosen === undefined && isLost) return Strings.cannotAnchorPosition;
  const { info } = (chosen === undefined ? own : picked[chosen]) ?? {};
  return info ? nameOf(info) : '';
}
