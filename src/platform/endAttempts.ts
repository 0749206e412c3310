import type { Socket } from 'socket.io-client';

/**
 * Closes attempts to connect that get no answer or are given up. The client only forgets them, and while one is open,
 * browsers hold back every other connection to the server.
 */
export function endAttempts(socket: Socket): void {
  const end = () => {
    if (!socket.connected) socket.io.engine?.transport?.close();
  };
  socket.on('connect_error', end);
  socket.io.on('close', end);
}
