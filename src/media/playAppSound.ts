import { createAudioPlayer } from 'expo-audio';
import { playerEnd } from '@/platform/playerEnd';
import type { sounds } from '../../assets/sounds';

const files: Record<keyof typeof sounds, number> = {
  calling: require('../../assets/drawn/sounds/calling.wav'),
  call_ringing: require('../../assets/drawn/sounds/call_ringing.wav'),
  call_connected: require('../../assets/drawn/sounds/call_connected.wav'),
  call_hangup: require('../../assets/drawn/sounds/call_hangup.wav'),
  xmas: require('../../assets/drawn/sounds/xmas.wav'),
};

/** Plays one of the app's sounds, once or endlessly. Returns a function that ends it. */
export function playAppSound(name: keyof typeof files, { isEndless = false } = {}): () => void {
  // Played around calls: an iPhone that ended its audio session after them would silence the voices.
  const player = createAudioPlayer(files[name], { keepAudioSessionActive: true });
  const listening = player.addListener('playbackStatusUpdate', ({ didJustFinish }) => {
    if (didJustFinish && !isEndless) end();
  });
  const end = playerEnd(player, listening);
  player.loop = isEndless;
  player.play();
  return end;
}
