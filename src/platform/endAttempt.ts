import type { Socket } from 'socket.io-client';

/**
 * Ends an attempt to connect that nobody has answered. The client only forgets it, and as long as the network still
 * waits for the server, browsers let nothing else connect to it.
 */
export const endAttempt = ({ connected, io }: Socket): void => {
  if (!connected) io.engine?.transport?.close();
};
