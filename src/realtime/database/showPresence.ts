import type { Place, Stop } from './Place';

/**
 * Says that somebody is there whenever this device is connected, and again when their flag has fallen: the connection of an
 * app that was ended without a network may be missed only after its member is back.
 */
export function showPresence(database: Place, flag: Place, say: () => void): Stop {
  let isConnected = false;
  const stops = [
    database.child('.info/connected').listen((isSo) => {
      isConnected = Boolean(isSo);
      if (isConnected) say();
    }),
    flag.listen((isThere) => isConnected && isThere === false && say()),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}
