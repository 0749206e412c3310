/*
 * Plays sound effects by their id and tells the app when one has finished. The map holds the
 * current player of each id; playing an id again first removes its old player. Each end of a sound
 * either starts it again or finishes it, while pausing, stopping and volume changes look the
 * player up in the map.
 */
import { emitDeviceEvent } from '../deviceEvents';
import type { AudioEffect, Calling } from './types';

/** A sound that plays once for each start. */
interface Player {
  /** Rejects when the sound can't be played. */
  start(): Promise<void>;
  pause(): void;
  /** From 0 to 1. */
  setVolume(volume: number): void;
  remove(): void;
}

/** Plays the sound from its start position; `onEnd` runs at each end. */
export type MakePlayer = (effect: AudioEffect, onEnd: () => void) => Player;

type Effects = Pick<
  Calling,
  | 'playAudioEffect'
  | 'pauseEffectBySoundId'
  | 'resumeEffectBySoundId'
  | 'stopEffectBySoundId'
  | 'setEffectsVolume'
  | 'stopAllEffects'
>;

export function createEffects(makePlayer: MakePlayer): Effects {
  const playing = new Map<number, { player: Player; gain: number }>();
  let volume = 1;

  async function stop(soundId: number): Promise<void> {
    playing.get(soundId)?.player.remove();
    playing.delete(soundId);
  }

  return {
    async playAudioEffect(effect) {
      const { soundId, loopCount } = effect;
      await stop(soundId);
      // Counts the plays after the first one: 2 gives three in all. Infinity stays the same when
      // lowered, so a negative count repeats until the sound is stopped.
      let repeats = loopCount < 0 ? Number.POSITIVE_INFINITY : loopCount;
      // Compares the player and not just the id, since a newer sound may have taken the same id
      // meanwhile.
      const isOn = () => playing.get(soundId)?.player === player;
      const finish = () => {
        stop(soundId);
        emitDeviceEvent('AgoraAudioEffectFinish', undefined);
      };
      const player = makePlayer(effect, () => {
        if (repeats-- > 0) player.start().catch(() => isOn() && finish());
        else finish();
      });
      const gain = effect.gain / 100;
      playing.set(soundId, { player, gain });
      // Both factors are shares of 1: a gain of 50 at an effects volume of 40 gives 0.5 * 0.4 =
      // 0.2.
      player.setVolume(gain * volume);
      try {
        await player.start();
      } catch (error) {
        // Stopping a sound before it has started is no failure.
        if (!isOn()) return;
        stop(soundId);
        throw error;
      }
    },
    pauseEffectBySoundId: async (soundId) => playing.get(soundId)?.player.pause(),
    resumeEffectBySoundId: async (soundId) => playing.get(soundId)?.player.start(),
    stopEffectBySoundId: stop,
    async setEffectsVolume(next) {
      volume = next / 100;
      for (const { player, gain } of playing.values()) player.setVolume(gain * volume);
    },
    async stopAllEffects() {
      for (const soundId of [...playing.keys()]) stop(soundId);
    },
  };
}
