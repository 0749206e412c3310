import type { AudioPlayer } from 'expo-audio';

/** Returns a function that ends a player, once. Without `release` a phone plays on until it frees the memory. */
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
