/*
 * Holds the WebRTC connection of one device: what it sends becomes a microphone and a camera for
 * others, and what it receives is spread over a fixed row of places. The call to answer() has to
 * come first, since it finds those places in the offer; until then hear() and see() have none and
 * pass nothing on. Afterwards both take the full list of what is wanted and touch only the places
 * whose content differs.
 */
import {
  type MediaStreamTrack,
  RTCPeerConnection,
  type RTCRtpTransceiver,
  useAudioLevelIndication,
  useOPUS,
  useSdesMid,
  useTransportWideCC,
  useVP8,
} from 'werift';
import { HEARD_AT_ONCE, type SeenMember } from '@/platform/calling/relayProtocol';
import type { Camera, Shown } from './Guest';
import { keepPlaces } from './keepPlaces';

const AUDIO_LEVEL = 'urn:ietf:params:rtp-hdrext:ssrc-audio-level';
/** Decibels below the loudest sound: a voice is above, a quiet room below. */
const VOICE_LEVEL = 50;
/**
 * The last loud packet counts for this long, so that short gaps between words do not end the
 * speaking.
 */
const PAUSE_MS = 400;

/** The WebRTC connection of one device. */
export class Line {
  microphone?: MediaStreamTrack;
  camera?: Camera;
  private heardAt = 0;
  private ears: RTCRtpTransceiver[] = [];
  private eyes: RTCRtpTransceiver[] = [];
  private heard: (MediaStreamTrack | undefined)[] = [];
  private seen: (Camera | undefined)[] = [];

  private readonly connection = new RTCPeerConnection({
    // Devices find the relay at its own addresses, without the help of a server outside.
    iceLite: true,
    iceServers: [],
    iceUseDefaultStunServer: false,
    iceAdditionalHostAddresses: ['127.0.0.1'],
    codecs: {
      audio: [useOPUS()],
      video: [
        useVP8({
          rtcpFeedback: [
            { type: 'nack' },
            { type: 'nack', parameter: 'pli' },
            { type: 'transport-cc' },
          ],
        }),
      ],
    },
    headerExtensions: {
      audio: [useSdesMid(), useAudioLevelIndication()],
      video: [useSdesMid(), useTransportWideCC()],
    },
  });

  get isSpeaking(): boolean {
    return Date.now() - this.heardAt < PAUSE_MS;
  }

  async answer(offer: string): Promise<string> {
    const { connection } = this;
    await connection.setRemoteDescription({ type: 'offer', sdp: offer });
    // The order in the offer carries the meaning: microphone, camera, HEARD_AT_ONCE places for
    // voices, and the rest for videos. A device that offers them in another order would be heard
    // and shown wrongly.
    const [microphone, camera, ...places] = connection.getTransceivers();
    for (const place of places) place.setDirection('sendonly');
    this.ears = places.slice(0, HEARD_AT_ONCE);
    this.eyes = places.slice(HEARD_AT_ONCE);
    this.heard = this.ears.map(() => undefined);
    this.seen = this.eyes.map(() => undefined);
    if (microphone) this.listenTo(microphone);
    if (camera) this.watch(camera);
    await connection.setLocalDescription(await connection.createAnswer());
    return connection.localDescription?.sdp ?? '';
  }

  hear(voices: readonly MediaStreamTrack[]): void {
    const next = keepPlaces(this.heard, voices);
    this.ears.forEach((ear, place) => {
      if (next[place] !== this.heard[place]) give(ear, next[place]);
    });
    this.heard = next;
  }

  /** Answers where each video arrives. */
  see(videos: readonly Shown[]): SeenMember[] {
    // Cameras are compared by identity, so a viewer's picture stays in its place although the list
    // around it is new.
    const next = keepPlaces(
      this.seen,
      videos.map(({ camera }) => camera),
    );
    this.eyes.forEach((eye, place) => {
      const camera = next[place];
      if (camera === this.seen[place]) return;
      give(eye, camera?.track);
      camera?.refresh();
    });
    this.seen = next;
    return videos.flatMap(({ camera, channel, member }) => {
      // A video that got no place has index -1 and therefore no mid, and is left out of the
      // answer.
      const mid = this.eyes[next.indexOf(camera)]?.mid;
      return mid ? [{ mid, channel, member }] : [];
    });
  }

  close = (): void => void this.connection.close();

  private listenTo({ receiver }: RTCRtpTransceiver): void {
    this.microphone = receiver.track;
    receiver.track.onReceiveRtp.subscribe((_, extensions) => {
      // A packet without a level counts as 127, the quietest one, and so never as a voice.
      const { level = 127 } = Object(extensions?.[AUDIO_LEVEL]);
      if (level < VOICE_LEVEL) this.heardAt = Date.now();
    });
  }

  private watch({ receiver }: RTCRtpTransceiver): void {
    const { track } = receiver;
    const refresh = () => {
      if (track.ssrc) receiver.sendRtcpPLI(track.ssrc).catch(gone);
    };
    this.camera = { track, refresh };
    for (const eye of this.eyes) {
      // The camera is looked up when the request comes, because the place may have changed hands
      // since the subscription.
      eye.sender.onKeyFrameRequest.subscribe(() => this.seen[this.eyes.indexOf(eye)]?.refresh());
    }
  }
}

/** Devices leave at any moment. The relay soon learns of it, and nothing is to be done here. */
const gone = () => {};

/**
 * Without a track the sender is emptied, but its place stays for the next one.
 */
const give = ({ sender }: RTCRtpTransceiver, track: MediaStreamTrack | undefined) =>
  void sender.replaceTrack(track ?? null).catch(gone);
