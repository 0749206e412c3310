import type { Place, Stop } from './Place';

/**
 * Calls `say` whenever this device connects, and again when the flag is cleared: the server may notice the end of an
 * earlier connection only after the member is back.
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
