/*
 * Keeps the playing sounds in line with the list last given to `set`. The member's id is the
 * sound's id, so a new address must stop the old sound before it starts.
 */
import type { createEffects } from './createEffects';
import type { BorrowedSound } from './relayProtocol';

/** Plays the sounds that others have lent, one for each member. */
export function createBorrowed(effects: ReturnType<typeof createEffects>) {
  let playing: readonly BorrowedSound[] = [];

  const start = ({ member, address, gain, loops }: BorrowedSound) =>
    effects.playAudioEffect({
      soundId: member,
      filePath: address,
      loopCount: loops ? -1 : 0,
      gain,
      publish: false,
      pitch: 1,
      pan: 0,
      startPos: 0,
    });

  return {
    set(sounds: readonly BorrowedSound[]): void {
      // Only member and address count: member 5 going from address a to b is stopped and started,
      // while a changed gain alone restarts nothing.
      const isIn = (list: readonly BorrowedSound[], { member, address }: BorrowedSound) =>
        list.some((one) => one.member === member && one.address === address);
      const before = playing;
      playing = sounds;
      for (const one of before) if (!isIn(sounds, one)) effects.stopEffectBySoundId(one.member);
      // A sound that can't be loaded is skipped.
      for (const one of sounds) if (!isIn(before, one)) start(one).catch(() => {});
    },
    silence: (isSilent: boolean) => void effects.setEffectsVolume(isSilent ? 0 : 100),
  };
}
