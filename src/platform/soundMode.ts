import { type AudioMode, setAudioModeAsync } from 'expo-audio';
import { isIOS } from './os';

let isTaken = false;
let isAtEar = false;

/** Reserves the phone's sound for the voices of a joined channel. */
export function takeSound(isOn: boolean): void {
  isTaken = isOn;
}

/** While true, other players must not turn the phone's sound off afterwards: the voices need it. */
export const isSoundTaken = (): boolean => isTaken;

/**
 * Sets the way in which the phone plays and records. During a channel nothing changes, since another mode would close
 * its microphone or move its voices to another speaker. Only an iPhone needs the mode for recording, which is harmless.
 */
export async function setSoundMode(mode: Partial<AudioMode>): Promise<void> {
  const ear = isAtEar && { allowsRecording: true, shouldRouteThroughEarpiece: true };
  if (!isTaken || (isIOS && mode.allowsRecording)) await setAudioModeAsync({ ...ear, ...mode });
}

/** Plays everything at the ear, like a call, until it is turned off. */
export async function playAtEar(isOn: boolean): Promise<void> {
  isAtEar = isOn;
  await setSoundMode({ playsInSilentMode: true });
}
