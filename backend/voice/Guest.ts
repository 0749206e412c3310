import type { MediaStreamTrack } from 'werift';
import type { BorrowedSound, FromRelay, LentSound } from '@/platform/calling/relayProtocol';
import type { Member } from '../world/Member';

export interface Camera {
  readonly track: MediaStreamTrack;
  /** Asks for a whole picture, which a new viewer needs to begin with. */
  refresh(): void;
}

export interface Shown {
  readonly camera: Camera;
  readonly channel: string;
  readonly member: number;
}

/** Somebody in the relay's channels: a member's device, or a resident. */
export interface Guest {
  readonly member: Member;
  readonly microphone?: MediaStreamTrack;
  readonly camera?: Camera;
  readonly isMuted: boolean;
  readonly showsVideo: boolean;
  readonly sound?: LentSound;
  /** Whether the microphone hears a voice at this moment. */
  readonly isSpeaking: boolean;
  /** Sets the voices and videos for the guest from now on. */
  hear(voices: readonly MediaStreamTrack[]): void;
  see(videos: readonly Shown[]): void;
  borrow(sounds: readonly BorrowedSound[]): void;
  tell<Name extends keyof FromRelay>(event: Name, ...args: Parameters<FromRelay[Name]>): void;
}
