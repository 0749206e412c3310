import type { Socket } from 'socket.io-client';

/**
 * Ends attempts to connect that nobody answers, or that are given up. The client only forgets them, and as long as the
 * network still waits for the server, browsers let nothing else connect to it.
 */
export function endAttempts(socket: Socket): void {
  const end = () => {
    if (!socket.connected) socket.io.engine?.transport?.close();
  };
  socket.on('connect_error', end);
  socket.io.on('close', end);
}
