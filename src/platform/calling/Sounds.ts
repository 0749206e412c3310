import type { MakePlayer } from './createEffects';
import type { LentSound } from './relayProtocol';
import type { Calling } from './types';

/** What a phone and a browser each do in their own way: where voices come out, and what is mixed with the member's. */
export interface Sounds
  extends Pick<
    Calling,
    | 'switchSpeaker'
    | 'getCurrentAudioRoute'
    | 'enableInEarMonitoring'
    | 'setInEarMonitoringVolume'
    | 'setLocalVoiceReverbPreset'
    | 'showBroadcastPickerView'
    | 'updateScreenCapture'
    | 'stopScreenCapture'
  > {
  makePlayer: MakePlayer;
  /** A channel is joined. In calls the voices come out at the ear, in live rooms loud. */
  begin(isLoud: boolean): void;
  end(): void;
  /** The member's microphone, as soon as it is open and until it closes. */
  setMicrophone(microphone?: MediaStreamTrack): void;
  /** Plays what arrives in these tracks, in place of earlier ones. */
  play(tracks: readonly MediaStreamTrack[]): void;
}

interface Heard {
  /** Takes what the channel is to hear of the member. */
  send(voice?: MediaStreamTrack): void;
  /** Whether there is more to hear than the voice, such as music. */
  share(isSharing: boolean): void;
  /** What can't be mixed with the voice, the others play by themselves. */
  lend(sound?: LentSound): void;
}

export type MakeSounds = (heard: Heard) => Sounds;
