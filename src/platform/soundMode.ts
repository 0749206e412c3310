import { type AudioMode, setAudioModeAsync } from 'expo-audio';
import { isIOS } from './os';

let isTaken = false;
let isAtEar = false;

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
  const ear = isAtEar && { allowsRecording: true, shouldRouteThroughEarpiece: true };
  if (!isTaken || (isIOS && mode.allowsRecording)) await setAudioModeAsync({ ...ear, ...mode });
}

/** A recorded talk is heard like a real one. Until that is over, everything comes to the ear. */
export async function playAtEar(isOn: boolean): Promise<void> {
  isAtEar = isOn;
  await setSoundMode({ playsInSilentMode: true });
}
