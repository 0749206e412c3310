/*
 * Measures how long the backend takes to pair 2000 members who search at once. All sockets are
 * connected before the clock starts, so connecting costs nothing in the figures; a member's time
 * ends with the first match.
 */
import { io } from 'socket.io-client';
import type { Figures, Ground } from './ground';

const MEMBERS = 2_000;

/** Everybody looks for a partner at the same moment. */
export async function searchers({ backend: { world, origin } }: Ground): Promise<Figures> {
  const sockets = await Promise.all(
    Array.from({ length: MEMBERS }, async (_, place) => {
      const { token } = world.members.add({ name: `Searcher ${place}`, languages: [1] });
      const query = { token, device_token: token };
      const socket = io(origin, { query, transports: ['websocket'], forceNew: true });
      await new Promise<void>((resolve) => socket.on('connect', resolve));
      return socket;
    }),
  );
  const began = performance.now();
  const times = await Promise.all(
    sockets.map(
      (socket) =>
        new Promise<number>((resolve) => {
          // Listening comes before joining, so that no match is missed.
          socket.on('match', (_, answer) => {
            answer?.();
            resolve(performance.now() - began);
          });
          socket.emit('join', {});
        }),
    ),
  );
  for (const socket of sockets) socket.disconnect();
  // The first figure sorts the times in place, and the second relies on it to find the slowest at
  // the end.
  return {
    'until half of them have a partner': `${Math.round(times.sort((a, b) => a - b)[MEMBERS / 2] ?? 0)} ms`,
    'until all of them have one': `${Math.round(times.at(-1) ?? 0)} ms`,
  };
}
