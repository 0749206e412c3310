import type { Socket } from 'socket.io-client';
import { endAttempts } from '../endAttempts';
import { voiceOrigin } from '../settings/voiceOrigin';
import {
  type FromDevice,
  type FromRelay,
  HEARD_AT_ONCE,
  SEEN_AT_ONCE,
  VOICE_PATH,
} from './relayProtocol';
import { Refused } from './types';

const PATIENCE_MS = 10_000;
/** Attempts without an answer are repeated after this time. */
const ATTEMPT_MS = 6_000;
/** Short, since somebody waits for a voice. */
const PAUSE_MS = 500;
const LONGEST_PAUSE_MS = 2_000;

/** The sent tracks. Each may be replaced or missing at any time. */
export interface Outgoing {
  voice?: MediaStreamTrack;
  camera?: MediaStreamTrack;
}

interface Listener extends FromRelay {
  /** After a reconnect the relay has to be told everything again. */
  returned(): void;
  /** The tracks in which voices will arrive. */
  ears(tracks: readonly MediaStreamTrack[]): void;
}

export type Link = ReturnType<typeof createLink>;

/**
 * The device's connection to the voice relay: a socket for messages about channels, and WebRTC for sound and video. It
 * reconnects until it is closed.
 */
export function createLink(outgoing: Outgoing, { returned, ears, ...heard }: Listener) {
  let socket: Socket<FromRelay, FromDevice> | undefined;
  let peer: RTCPeerConnection | undefined;
  let isClosed = false;
  let wasReady = false;
  let pause: ReturnType<typeof setTimeout> | undefined;
  let patience: ReturnType<typeof setTimeout> | undefined;
  let settle = { resolve: () => {}, reject: (_: Error) => {} };
  const ready = new Promise<void>((resolve, reject) => {
    settle = { resolve, reject };
  });
  ready.catch(() => {});

  function send() {
    const [voice, camera] = peer?.getTransceivers() ?? [];
    // A connection that was just closed rejects this; the next one gets the tracks at once.
    voice?.sender.replaceTrack(outgoing.voice ?? null).catch(() => {});
    camera?.sender.replaceTrack(outgoing.camera ?? null).catch(() => {});
  }

  /** Replaces a running attempt. */
  function negotiate(): void {
    clearTimeout(patience);
    // A pending retry would break this attempt, and so on: on a slow network none would succeed.
    clearTimeout(pause);
    peer?.close();
    // One transport for all tracks. By default a device tries one for each of them first.
    const connection = new RTCPeerConnection({ bundlePolicy: 'max-bundle' });
    peer = connection;
    offer(connection).catch(() => connection === peer && retry());
  }

  async function offer(connection: RTCPeerConnection): Promise<void> {
    connection.addTransceiver('audio', { direction: 'sendonly' });
    connection.addTransceiver('video', { direction: 'sendonly' });
    const places = (kind: string, count: number) =>
      Array.from({ length: count }, () =>
        connection.addTransceiver(kind, { direction: 'recvonly' }),
      );
    const heardAt = places('audio', HEARD_AT_ONCE);
    places('video', SEEN_AT_ONCE);

    let hasStood = false;
    connection.addEventListener('connectionstatechange', () => {
      if (connection !== peer) return;
      if (connection.connectionState === 'failed') negotiate();
      if (connection.connectionState !== 'connected' || hasStood) return;
      hasStood = true;
      clearTimeout(patience);
      begin();
    });
    const own = await connection.createOffer();
    await connection.setLocalDescription(own);
    const sdp = await socket?.timeout(PATIENCE_MS).emitWithAck('offer', own.sdp ?? '');
    // A newer attempt has started.
    if (connection !== peer) return;
    patience = setTimeout(negotiate, PATIENCE_MS);
    await connection.setRemoteDescription({ type: 'answer', sdp });
    ears(heardAt.map(({ receiver }) => receiver.track));
    send();
  }

  function begin() {
    if (wasReady) returned();
    wasReady = true;
    settle.resolve();
  }

  /** Reconnecting the socket also starts a new attempt. */
  function retry() {
    clearTimeout(pause);
    if (!isClosed) pause = setTimeout(() => socket?.disconnect().connect(), PAUSE_MS);
  }

  async function open() {
    const { io } = await import('socket.io-client');
    if (isClosed) return;
    socket = io(voiceOrigin(), {
      path: VOICE_PATH,
      transports: ['websocket'],
      forceNew: true,
      reconnectionDelay: PAUSE_MS,
      reconnectionDelayMax: LONGEST_PAUSE_MS,
      timeout: ATTEMPT_MS,
    });
    for (const [name, listener] of Object.entries(heard)) {
      socket.on(name as keyof FromRelay, listener);
    }
    socket.on('connect', negotiate);
    endAttempts(socket);
    // The client itself reconnects only after a lost connection, not after a restart of the relay.
    socket.on('disconnect', (reason) => reason === 'io server disconnect' && retry());
  }
  open().catch(settle.reject);

  const isUp = () => Boolean(socket?.connected) && peer?.connectionState === 'connected';

  return {
    /** Resolves when sound can flow, without a time limit. Rejects when the link is closed before. */
    ready,
    /** Whether sound can flow, as far as this device knows. */
    isUp,
    /** Whether it has never been up yet. */
    isOpening: () => !wasReady,
    tell<Name extends 'leave' | 'state'>(name: Name, ...told: Parameters<FromDevice[Name]>): void {
      // After a reconnect everything is sent again.
      if (socket?.connected) (socket as Socket).emit(name, ...told);
    },
    /** Rejects with the relay's reason when it refuses. */
    async ask(name: 'join' | 'role' | 'renew', ...asked: unknown[]): Promise<void> {
      const refusal = await (socket as Socket | undefined)
        ?.timeout(PATIENCE_MS)
        .emitWithAck(name, ...asked);
      if (refusal) throw new Refused(refusal);
    },
    /** Call it after changing the sent tracks. */
    replaceTracks: send,
    /** The incoming track of a section. */
    trackAt: (mid: string) =>
      peer?.getTransceivers().find((place) => place.mid === mid)?.receiver.track,
    /** Undefined while the connection is broken. */
    stats: async () => (isUp() ? peer?.getStats() : undefined),
    close(): void {
      isClosed = true;
      clearTimeout(patience);
      clearTimeout(pause);
      settle.reject(new Error('The connection was closed'));
      socket?.disconnect();
      peer?.close();
      peer = undefined;
    },
  };
}
