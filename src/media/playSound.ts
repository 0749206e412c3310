import { createAudioPlayer } from 'expo-audio';
import { quietly } from '@/core/quietly';
import { playerEnd } from '@/platform/playerEnd';
import { isSoundTaken, setSoundMode } from '@/platform/soundMode';

const POSITION_MS = 500;

interface SoundListener {
  /** Twice a second, in seconds. */
  onPosition: (seconds: number) => void;
  onEnd: () => void;
  onError: (reason: string) => void;
}

/** Plays what stands at the address; the answer ends it. */
export function playSound(url: string, { onPosition, onEnd, onError }: SoundListener): () => void {
  // A voice is heard even when the phone's bell is switched off.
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
