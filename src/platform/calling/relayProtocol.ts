/**
 * What a device and the voice relay say to each other, as Socket.IO events on the path `/voice`. Sound and pictures
 * travel in one WebRTC connection a device. Its offer has a section for the microphone, one for the camera, and then
 * those in which the relay sends what others say and show: whoever speaks takes a free one, so nothing is ever
 * negotiated anew.
 */
export const VOICE_PATH = '/voice';

/** As many as a live room has seats, with the host, and the host of a contest's other room. */
export const HEARD_AT_ONCE = 10;
/** The hosts of both rooms in a contest. */
export const SEEN_AT_ONCE = 2;

export interface Access {
  channel: string;
  /** Tells who the member is. */
  token: string;
  /** A `ClientRole`. A listener is not heard, and nobody is told of one. */
  role: number;
  /** Whom the device has been told of already, when it comes back after a pause: who is muted, by member id. */
  known: KnownMembers;
  /** The same when the device comes back after a pause: another one may have taken its place meanwhile. */
  visit: string;
}
type KnownMembers = Readonly<Record<string, boolean>>;

/** An answer with a text is a refusal that says why. */
type Done = (refusal?: string) => void;

/**
 * A sound of the service's that the others play by themselves while it is lent to them: not every device can mix it with
 * the voice.
 */
export interface LentSound {
  address: string;
  /** From 0 to 100. */
  gain: number;
  loops: boolean;
}

export interface DeviceState {
  isMuted: boolean;
  showsVideo: boolean;
  sound?: LentSound;
}

export interface FromDevice {
  offer(sdp: string, answer: (sdp: string) => void): void;
  join(access: Access, done: Done): void;
  leave(channel: string): void;
  role(channel: string, role: number, done: Done): void;
  renew(token: string, done: Done): void;
  /** The state of the microphone and the camera, in all channels. */
  state(state: DeviceState): void;
}

/** A video, by the section of the connection in which it arrives. */
export interface SeenMember {
  mid: string;
  channel: string;
  member: number;
}

export interface BorrowedSound extends LentSound {
  member: number;
}

export interface FromRelay {
  /** Somebody may be heard in the channel from now on, or no more. */
  joined(channel: string, member: number): void;
  offline(channel: string, member: number): void;
  muted(channel: string, member: number, isMuted: boolean): void;
  /** All who speak at this moment in one of the device's channels. */
  speaking(members: number[]): void;
  videos(videos: SeenMember[]): void;
  /** All that is lent to the device now. */
  sounds(sounds: BorrowedSound[]): void;
  /** The device is in this channel no more; perhaps since the member is in a live room on another one. */
  removed(channel: string, isElsewhere: boolean): void;
  /** The token ends soon. */
  expiring(): void;
}
