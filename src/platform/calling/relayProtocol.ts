/**
 * The protocol between a device and the voice relay, as Socket.IO events on the path `/voice`. Sound and video share
 * one WebRTC connection for each device. Its offer has a section for the microphone, one for the camera, and several
 * for incoming tracks. Each speaker gets a free one, so the connection never has to be negotiated again.
 */
export const VOICE_PATH = '/voice';

/** The seats of a live room with its host, and the host of a contest's other room. */
export const HEARD_AT_ONCE = 10;
/** The hosts of both rooms in a contest. */
export const SEEN_AT_ONCE = 2;

export interface Access {
  channel: string;
  /** Identifies the member. */
  token: string;
  /** A `ClientRole`. Listeners are not heard, and not announced to others. */
  role: number;
  /** For a return after a pause: the members that the device already knows, by id, and whether they are muted. */
  known: KnownMembers;
  /** Stays the same after a pause, and shows whether another device has taken over meanwhile. */
  visit: string;
}
type KnownMembers = Readonly<Record<string, boolean>>;

/** A text means refusal, and is the reason. */
type Done = (refusal?: string) => void;

/** A sound of the service that the others play themselves, since not every device can mix it with the voice. */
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

/** A video, with the section of the connection in which it arrives. */
export interface SeenMember {
  mid: string;
  channel: string;
  member: number;
}

export interface BorrowedSound extends LentSound {
  member: number;
}

export interface FromRelay {
  /** A member can be heard in the channel from now on, or no longer. */
  joined(channel: string, member: number): void;
  offline(channel: string, member: number): void;
  muted(channel: string, member: number, isMuted: boolean): void;
  /** All current speakers in the device's channels. */
  speaking(members: number[]): void;
  videos(videos: SeenMember[]): void;
  /** All sounds lent to the device. */
  sounds(sounds: BorrowedSound[]): void;
  /** The relay has removed the device, perhaps since the member is in a live room on another one. */
  removed(channel: string, isElsewhere: boolean): void;
  /** The token expires soon. */
  expiring(): void;
}
