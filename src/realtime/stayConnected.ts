import type { Socket } from 'socket.io-client';
import { removeAll } from '@/core/EventBus';
import { onAppState } from '@/platform/appState';
import { endAttempts } from '@/platform/endAttempts';
import { onNetworkReturn } from '@/platform/network';
import { runningTime } from '@/platform/runningTime';

const FIRST_PAUSE_MS = 500;
const LONGEST_PAUSE_MS = 8_000;

/** The socket's own way back ends for good when the server has closed the connection. */
export const withoutReturn = { reconnection: false, timeout: 10_000 } as const;

/**
 * Brings a socket back however it was lost: after pauses that grow, and at once when the member returns to the app or
 * the network to the phone.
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
    // After a restart of the server not everybody comes in the same moment.
    pause = setTimeout(connect, ms * (0.5 + Math.random() / 2));
  }
  function disconnect() {
    isWanted = false;
    clearTimeout(pause);
    socket.disconnect();
  }

  /** What was connected by the last network leads nowhere, which nobody would notice for a while. */
  function changeNetwork(isOther: boolean) {
    if (!isWanted) return;
    if (isOther) disconnect();
    connect();
  }

  socket.on('connect', () => {
    connectedAt = runningTime();
  });
  socket.on('disconnect', (reason) => {
    // Whoever is sent away again at once has not been back.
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
    /** Until the member returns to the app, or `connect` is called. */
    disconnect,
    end(): void {
      removeAll(subscriptions);
      disconnect();
    },
  };
}
