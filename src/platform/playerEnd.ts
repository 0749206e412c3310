import type { AudioPlayer } from 'expo-audio';

/** Answers how to end a player, which counts once. Without `release` a phone plays on until it tidies up its memory. */
export function playerEnd(player: AudioPlayer, listening: { remove(): void }): () => void {
  let hasEnded = false;
  return () => {
    if (hasEnded) return;
    hasEnded = true;
    listening.remove();
    player.pause();
    player.remove();
    player.release();
  };
}
