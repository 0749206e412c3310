import { createAudioPlayer } from 'expo-audio';
import { quietly } from '@/core/quietly';
import { playerEnd } from '@/platform/playerEnd';
import { isSoundTaken, setSoundMode } from '@/platform/soundMode';

const POSITION_MS = 500;

interface SoundListener {
  /** Called twice a second. */
  onPosition: (seconds: number) => void;
  onEnd: () => void;
  onError: (reason: string) => void;
}

/** Plays a sound. Returns a function that ends it. */
export function playSound(url: string, { onPosition, onEnd, onError }: SoundListener): () => void {
  // Voices also play in silent mode.
  quietly(() => setSoundMode({ playsInSilentMode: true, interruptionMode: 'doNotMix' }));
  const player = createAudioPlayer(
    { uri: url },
    { updateInterval: POSITION_MS, keepAudioSessionActive: isSoundTaken() },
  );
  let isStarted = false;

  const listening = player.addListener('playbackStatusUpdate', (status) => {
    if (status.error) return onError(status.error);
    if (status.didJustFinish) return onEnd();
    if (status.isLoaded && !isStarted) {
      isStarted = true;
      player.play();
    }
    if (status.playing) onPosition(status.currentTime);
  });

  return playerEnd(player, listening);
}
