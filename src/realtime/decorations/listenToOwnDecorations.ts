import { session } from '@/core/session/state';
import type { Stop } from '../database/Place';
import { keepOwned } from './listenToDecorations';
import { choicePlace, decorationRegion, mergeChoice, ownedPlace } from './ownChoice';
import { readOwned } from './readOwned';

/** Follows decorations that the member wins, or chooses on other devices. Returns a function that stops it. */
export function listenToOwnDecorations(changed: () => void): Stop {
  const region = decorationRegion();
  const id = session.user?.id;
  if (!region || id === undefined) return () => {};
  const stops = [
    ownedPlace(region, id).listen((owned) => {
      if (owned) keepOwned(region, id, readOwned(owned));
      changed();
    }),
    choicePlace(region, id).listen((choice) => {
      mergeChoice(region, id, choice);
      changed();
    }),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}
