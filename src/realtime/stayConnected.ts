import type { Socket } from 'socket.io-client';
import { removeAll } from '@/core/EventBus';
import { onAppState } from '@/platform/appState';
import { endAttempts } from '@/platform/endAttempts';
import { onNetworkReturn } from '@/platform/network';
import { runningTime } from '@/platform/runningTime';

const FIRST_PAUSE_MS = 500;
const LONGEST_PAUSE_MS = 8_000;

/** The client's own reconnect gives up when the server closes the connection. */
export const withoutReturn = { reconnection: false, timeout: 10_000 } as const;

/**
 * Reconnects a socket after any loss: after growing pauses, and at once when the member returns to the app or the phone
 * gets a network.
 */
export function stayConnected(socket: Socket) {
  let isWanted = true;
  let attempts = 0;
  let connectedAt = 0;
  let pause: ReturnType<typeof setTimeout> | undefined;

  function connect() {
    isWanted = true;
    clearTimeout(pause);
    if (!socket.connected) socket.connect();
  }
  function comeBack() {
    if (!isWanted) return;
    const ms = Math.min(LONGEST_PAUSE_MS, FIRST_PAUSE_MS * 2 ** attempts);
    attempts += 1;
    clearTimeout(pause);
    // Spreads the members after a restart of the server.
    pause = setTimeout(connect, ms * (0.5 + Math.random() / 2));
  }
  function disconnect() {
    isWanted = false;
    clearTimeout(pause);
    socket.disconnect();
  }

  /** A connection of the previous network is dead, which would be noticed only later. */
  function changeNetwork(isOther: boolean) {
    if (!isWanted) return;
    if (isOther) disconnect();
    connect();
  }

  socket.on('connect', () => {
    connectedAt = runningTime();
  });
  socket.on('disconnect', (reason) => {
    // If it was closed again at once, it was no success.
    const isSentAway = reason === 'io server disconnect';
    if (!isSentAway || runningTime() - connectedAt > LONGEST_PAUSE_MS) attempts = 0;
    comeBack();
  });
  endAttempts(socket);
  socket.on('connect_error', comeBack);
  const subscriptions = [
    onAppState((state) => state === 'active' && connect()),
    onNetworkReturn(changeNetwork),
  ];

  return {
    connect,
    /** Lasts until the member returns to the app, or `connect` is called. */
    disconnect,
    end(): void {
      removeAll(subscriptions);
      disconnect();
    },
  };
}
