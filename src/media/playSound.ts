import { createAudioPlayer } from 'expo-audio';
import { quietly } from '@/core/quietly';
import { playerEnd } from '@/platform/playerEnd';
import { isSoundTaken, setSoundMode } from '@/platform/soundMode';

const POSITION_MS = 500;
/** At its end a sound is paused, too, and says a moment later that it has finished. */
const END_MS = 300;

interface SoundListener {
  /** Called twice a second. */
  onPosition: (seconds: number) => void;
  onEnd: () => void;
  /** The phone has paused it, such as for pulled headphones, and may never go on. */
  onPause?: () => void;
  onError: (reason: string) => void;
}

/** Plays a sound. Returns a function that ends it. */
export function playSound(
  url: string,
  { onPosition, onEnd, onPause, onError }: SoundListener,
): () => void {
  // Voices also play in silent mode.
  quietly(() => setSoundMode({ playsInSilentMode: true, interruptionMode: 'doNotMix' }));
  const player = createAudioPlayer(
    { uri: url },
    { updateInterval: POSITION_MS, keepAudioSessionActive: isSoundTaken() },
  );
  let isStarted = false;
  let isHeard = false;

  const listening = player.addListener('playbackStatusUpdate', (status) => {
    if (status.error) return onError(status.error);
    if (status.didJustFinish) return onEnd();
    if (status.isLoaded && !isStarted) {
      isStarted = true;
      player.play();
    }
    if (status.playing) onPosition(status.currentTime);
    isHeard ||= status.playing;
    // While it waits for the network, only one of the two says so.
    const isPaused = player.paused && status.timeControlStatus === 'paused';
    if (isHeard && isPaused && onPause) setTimeout(onPause, END_MS);
  });

  return playerEnd(player, listening);
}
