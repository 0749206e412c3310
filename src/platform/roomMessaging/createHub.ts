/*
 * Carries room messages over a socket and passes on what arrives as device events. `login` opens
 * the socket; without one, each request through `ask` rejects. `member` and `channel` outlast a
 * dropped connection, so that a reconnect signs in with the latest token and joins the channel
 * again.
 */
import type { Socket } from 'socket.io-client';
import { emitDeviceEvent } from '../deviceEvents';
import { endAttempts } from '../endAttempts';
import { onNetworkReturn } from '../network';
import { voiceOrigin } from '../settings/voiceOrigin';
import type { RoomMessaging } from './types';

const PATIENCE_MS = 5_000;

/** Room messages use the voice service. */
export function createHub(): RoomMessaging {
  let socket: Socket | undefined;
  let channel: string | undefined;
  const nobody = { token: '', userId: '' };
  let member = nobody;

  async function ask(event: string, ...args: unknown[]) {
    if (!socket) throw new Error('Nobody is signed in to the room messages');
    // Rejects after five seconds without an answer. An answer that isn't empty is taken as the
    // text of a failure.
    const failure = await socket.timeout(PATIENCE_MS).emitWithAck(event, ...args);
    if (failure) throw new Error(failure);
  }
  const end = async () => {
    socket?.disconnect();
    socket = undefined;
    channel = undefined;
    // Also stops a `login` that is still loading the library, as it compares this object.
    member = nobody;
  };

  // Connections don't survive a change of network.
  onNetworkReturn((isOther) => isOther && socket?.disconnect().connect());

  return {
    createInstance: end,
    async login(signedIn) {
      member = signedIn;
      const { io } = await import('socket.io-client');
      // The member may have signed out or changed meanwhile.
      if (member !== signedIn) return;
      const opened = io(`${voiceOrigin()}/room-messages`, {
        transports: ['websocket'],
        forceNew: true,
        timeout: PATIENCE_MS,
        // Runs at every reconnect.
        auth: (send) => send(member),
      });
      socket = opened;
      endAttempts(opened);
      opened.on('message', (message) => emitDeviceEvent('AgoraRTMChannelMessageReceived', message));
      opened.on('expired', () => emitDeviceEvent('AgoraRTMTokenExpired', undefined));
      // The service forgets the channel when the connection drops.
      opened.on('connect', () => channel && ask('join', channel).catch(() => {}));
    },
    logout: end,
    destroy: end,
    joinChannel({ channelId }) {
      // Kept before asking, so that the next connect joins it even if this request fails.
      channel = channelId;
      return ask('join', channelId);
    },
    leaveChannel({ channelId }) {
      // A late farewell to the previous channel must not forget the one joined since.
      if (channel === channelId) channel = undefined;
      return ask('leave', channelId);
    },
    sendMessage: ({ channelId, message }) => ask('send', channelId, message),
    renewToken({ token }) {
      // A copy, since `nobody` is shared. The next reconnect sends the new token.
      member = { ...member, token };
      return ask('renew', token);
    },
  };
}
