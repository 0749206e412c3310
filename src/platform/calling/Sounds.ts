import type { MakePlayer } from './createEffects';
import type { LentSound } from './relayProtocol';
import type { Calling } from './types';

/** The parts that differ between phones and browsers: the output of voices, and the mix with the member's own voice. */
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
  /** Runs when a channel is joined. Calls play at the ear, live rooms loudly. */
  begin(isLoud: boolean): void;
  end(): void;
  /** The member's open microphone; undefined when it closes. */
  setMicrophone(microphone?: MediaStreamTrack): void;
  /** Plays these tracks in place of the earlier ones. */
  play(tracks: readonly MediaStreamTrack[]): void;
}

interface Heard {
  /** Sets the sound of the member that the channel hears. */
  send(voice?: MediaStreamTrack): void;
  /** Whether the channel hears more than the voice, such as music. */
  share(isSharing: boolean): void;
  /** A sound that can't be mixed with the voice: the others play it. */
  lend(sound?: LentSound): void;
}

export type MakeSounds = (heard: Heard) => Sounds;
