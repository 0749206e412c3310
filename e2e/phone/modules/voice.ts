/*
 * Gives the app's WebRTC module real peer connections in Node, with a simulated microphone as the
 * source of sound. Connections are kept under the app's ids, and their state changes go back to it
 * as events. getUserMedia creates the tracks, senderReplaceTrack puts a microphone on a
 * connection, and releasing a track ends its microphone. Public fields let a test see how many
 * packets came in, which devices are still open and whether the app speaks. The call manager's
 * calls are only noted.
 */
import { RTCPeerConnection, type RTCRtpTransceiver } from 'werift';
import { Microphone } from '../Microphone';
import type { Native, Part } from './Native';

interface Track {
  readonly id: string;
  readonly kind: 'audio' | 'video';
}

interface Description {
  readonly type: 'offer' | 'answer';
  readonly sdp: string;
}

/**
 * Makes a new object for each use, so no two descriptions share one.
 */
const parameters = () => ({
  transactionId: 'phone',
  rtcp: { cname: 'phone', reducedSize: true },
  headerExtensions: [],
  codecs: [],
  encodings: [],
});

/** Voices and videos by the library that the relay is made with, too. */
export class Voice {
  private readonly connections = new Map<number, RTCPeerConnection>();
  private readonly tracks = new Map<string, Track>();
  private last = 0;
  /** Packets of others' voices and videos. */
  heard = 0;
  /** Microphones and cameras that nobody has released. */
  readonly open = new Set<string>();
  /**
   * Holds audio tracks only. A camera appears in tracks and open but has no source behind it.
   */
  private readonly microphones = new Map<string, Microphone>();
  /** Whether a microphone sends what it hears. */
  get isSpeaking(): boolean {
    return [...this.microphones.values()].some(({ isOn }) => isOn);
  }
  /** Android lets the app's clock go on out of view only for this. */
  isServing = false;

  constructor(private readonly native: Native) {}

  /**
   * Throws for an id that was never set up or is already disposed of. In the async methods that
   * becomes a rejection.
   */
  private of(id: number) {
    const connection = this.connections.get(id);
    if (!connection) throw new Error(`No connection ${id}`);
    return connection;
  }

  /**
   * The position in the connection's list serves as the id, the same "sender-0" that adding a
   * transceiver returns and senderReplaceTrack takes apart.
   */
  private described(id: number) {
    return this.of(id)
      .getTransceivers()
      .map((transceiver, index) => ({
        transceiverId: `sender-${index}`,
        ...stateOf(transceiver),
        senderRtpParameters: parameters(),
        receiverRtpParameters: parameters(),
      }));
  }

  private readonly webRTC = {
    peerConnectionInit: ({ bundlePolicy }: RTCConfiguration, id: number) => {
      const connection = new RTCPeerConnection({
        bundlePolicy,
        // By itself the library looks for a server outside, for seconds where names lead nowhere. No phone does.
        iceServers: [],
        iceUseDefaultStunServer: false,
      });
      this.connections.set(id, connection);
      // Every event carries the connection's id, by which the app tells its connections apart.
      const tell = (event: string, state: object) =>
        this.native.tell(event, { pcId: id, ...state });
      connection.connectionStateChange.subscribe((connectionState) =>
        tell('peerConnectionStateChanged', { connectionState }),
      );
      connection.signalingStateChange.subscribe((signalingState) =>
        tell('peerConnectionSignalingStateChanged', { signalingState }),
      );
      connection.onTrack.subscribe((track) =>
        track.onReceiveRtp.subscribe(() => {
          // Adds one for each packet on any track of any connection, so a growing number means
          // that media flows.
          this.heard += 1;
        }),
      );
      return true;
    },
    peerConnectionAddTransceiver: (
      id: number,
      { type, trackId, init }: { type?: 'audio' | 'video'; trackId?: string; init?: object },
    ) => {
      const connection = this.of(id);
      // The type goes first, then the kind of the app's own track, and audio if neither is known.
      const kind = type ?? this.tracks.get(trackId ?? '')?.kind ?? 'audio';
      // The app's init is spread last, so a direction given there replaces sendrecv.
      const transceiver = connection.addTransceiver(kind, { direction: 'sendrecv', ...init });
      const index = connection.getTransceivers().indexOf(transceiver);
      const state = { ...stateOf(transceiver), id: `sender-${index}`, peerConnectionId: id };
      // The track that will be received is described at once, before anything arrives. On
      // connection 3 the second transceiver gets receiver-3-1.
      const track = {
        id: `receiver-${id}-${index}`,
        kind,
        enabled: true,
        readyState: 'live',
        remote: true,
        constraints: {},
        settings: {},
        peerConnectionId: id,
      };
      const rtpParameters = parameters();
      return {
        transceiverOrder: index,
        transceiver: {
          ...state,
          sender: { id: state.id, peerConnectionId: id, track: null, rtpParameters },
          receiver: { id: `receiver-${index}`, peerConnectionId: id, rtpParameters, track },
        },
      };
    },
    peerConnectionCreateOffer: async (id: number) => {
      const { type, sdp } = await this.of(id).createOffer();
      return { sdpInfo: { type, sdp }, newTransceivers: [], transceiversInfo: this.described(id) };
    },
    peerConnectionSetLocalDescription: async (id: number, description: Description) => {
      const connection = this.of(id);
      await connection.setLocalDescription(description);
      // Read back after setting, because the library's own description counts, and the given one
      // only where there is none.
      const { type, sdp } = connection.localDescription ?? description;
      return { sdpInfo: { type, sdp }, transceiversInfo: this.described(id) };
    },
    peerConnectionSetRemoteDescription: async (id: number, description: Description) => {
      await this.of(id).setRemoteDescription(description);
      // Taken after the description is set, so that the app sees the mids and directions that
      // result from it.
      const transceiversInfo = this.described(id);
      return { sdpInfo: description, newTransceivers: [], transceiversInfo };
    },
    // A closed connection stays in the map and can still be looked up until peerConnectionDispose
    // removes it. Both calls ignore unknown ids.
    peerConnectionClose: (id: number) => void this.connections.get(id)?.close(),
    peerConnectionDispose: (id: number) => void this.connections.delete(id),
    peerConnectionGetStats: async () => '[]',
    senderGetStats: async () => '[]',
    receiverGetStats: async () => '[]',
    senderSetParameters: async () => parameters(),
    // The first call gives the stream own-1 with the tracks own-1-audio and own-1-video, as far as
    // each was wanted. mediaStreamRelease relies on this form of the ids.
    getUserMedia: (wanted: Record<string, unknown>, done: (id: string, all: object[]) => void) => {
      const id = `own-${++this.last}`;
      const tracks = (['audio', 'video'] as const)
        .filter((kind) => wanted[kind])
        .map((kind) => ({ id: `${id}-${kind}`, kind }));
      for (const track of tracks) {
        this.tracks.set(track.id, track);
        this.open.add(track.id);
        if (track.kind === 'audio') this.microphones.set(track.id, new Microphone());
      }
      const state = { enabled: true, readyState: 'live', remote: false, peerConnectionId: -1 };
      const rest = { constraints: {}, settings: {} };
      done(
        id,
        tracks.map((track) => ({ ...track, label: track.kind, ...state, ...rest })),
      );
    },
    checkPermission: async (name: 'microphone' | 'camera') => {
      const { status } = this.native.system.look(name);
      // The browser's word for a permission not yet asked for is "prompt". Other answers pass
      // unchanged.
      return status === 'undetermined' ? 'prompt' : status;
    },
    requestPermission: async (name: 'microphone' | 'camera') =>
      (await this.native.system.ask(name)).granted,
    enumerateDevices: (done: (devices: object[]) => void) => done([]),
    mediaStreamTrackRelease: (id: string) => this.release(id),
    mediaStreamRelease: (id: string) => {
      // The dash after the id matters: without it, releasing own-1 would also release
      // own-10-audio. A Set allows removal while it is being walked through.
      for (const track of this.open) if (track.startsWith(`${id}-`)) this.release(track);
    },
    mediaStreamTrackSetEnabled: (_connection: number, id: string, isOn: boolean) => {
      const microphone = this.microphones.get(id);
      // Only microphones can be switched, and isSpeaking follows at once. For a video track the
      // call does nothing.
      if (microphone) microphone.isOn = isOn;
    },
    senderReplaceTrack: async (id: number, sender: string, track: string | null) => {
      const transceiver = this.of(id).getTransceivers()[Number(sender.replace('sender-', ''))];
      // Null, a video track or a released microphone all leave the sender with no track, so it
      // sends nothing. The sender "sender-2" means the third transceiver.
      const microphone = track ? this.microphones.get(track) : undefined;
      await transceiver?.sender.replaceTrack(microphone?.track ?? null);
    },
  };

  /**
   * Releasing a track twice does no harm, as each step passes over what is already gone.
   */
  private release(track: string): void {
    this.open.delete(track);
    this.microphones.get(track)?.release();
    this.microphones.delete(track);
  }

  get part(): Part {
    const { system } = this.native;
    // Makes a function that only records its argument under the given name, so a test can check
    // the order of calls.
    const noted = (name: string) => (given: unknown) => system.did(name, given);
    return {
      modules: {
        WebRTCModule: this.webRTC,
        InCallManager: {
          start: noted('call mode'),
          stop: noted('call mode ends'),
          setForceSpeakerphoneOn: noted('loudspeaker'),
          getIsWiredHeadsetPluggedIn: async () => false,
        },
      },
      expoModules: {
        Voice: {
          begin: async () => {
            this.isServing = true;
          },
          end: async () => {
            this.isServing = false;
          },
          hasWirelessHeadset: () => false,
        },
      },
    };
  }
}

/**
 * The library may leave currentDirection undefined before negotiation, and the app gets null
 * instead.
 */
const stateOf = ({ mid, direction, currentDirection }: RTCRtpTransceiver) => ({
  mid,
  direction,
  currentDirection: currentDirection ?? null,
  isStopped: false,
});
