import { type AudioMode, setAudioModeAsync } from 'expo-audio';
import { isIOS } from './os';

let isTaken = false;

/** While a channel is joined its voices have the phone's sound to themselves. */
export function takeSound(isOn: boolean): void {
  isTaken = isOn;
}

/** Whoever plays something beside a channel leaves the phone's sound on afterwards: the voices need it. */
export const isSoundTaken = (): boolean => isTaken;

/**
 * How the phone plays and records from now on. Another mode would close a channel's microphone, or move its voices to
 * another loudspeaker, so nothing changes there. Only an iPhone has to be told before it records, which harms nobody.
 */
export async function setSoundMode(mode: Partial<AudioMode>): Promise<void> {
  if (!isTaken || (isIOS && mode.allowsRecording)) await setAudioModeAsync(mode);
}
