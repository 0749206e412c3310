import { createAvatar } from '@dicebear/core';
import * as toonHead from '@dicebear/toon-head';
import type { Member } from '../world/Member';

/** Faces by Johan Melin (ToonHead, CC BY 4.0): one friendly style, on warm grounds. */
const grounds = ['f6c28b', 'f2a48f', 'e8b4a2', 'f5d39c', 'dfa6a0', 'eebd9f', 'd9b48f', 'f0c4ae'];

const dark = ['2c1b18', '3b2720'];
const light = ['a55728', 'b58143', 'd6b370', '724133'];
const tones: Record<string, string[]> = {
  GB: ['f1c3a5'],
  FR: ['f1c3a5'],
  DE: ['f1c3a5'],
  PL: ['f1c3a5'],
  US: ['f1c3a5', 'c68e7a', 'a36b4f', '5c3829'],
  BR: ['c68e7a', 'a36b4f'],
  AE: ['c68e7a'],
  SA: ['c68e7a'],
  TH: ['c68e7a', 'f1c3a5'],
  ID: ['c68e7a', 'b98e6a'],
};
const fair = ['US', 'GB', 'FR', 'DE', 'PL', 'IT'];

export function drawFace({ id, gender, country }: Member): string {
  const pick = <T>(list: readonly T[]): T[] => [list[id % list.length] as T];
  return createAvatar(toonHead, {
    seed: `member ${id}`,
    size: 480,
    backgroundColor: pick(grounds),
    skinColor: pick(tones[country] ?? ['f1c3a5']),
    hairColor: pick(fair.includes(country) ? light : dark),
    eyes: ['happy', 'wide', 'humble'],
    eyebrows: ['happy', 'raised', 'neutral'],
    mouth: ['smile', 'laugh'],
    clothesColor: ['b1493f', '2f5d73', '5b7f5a', 'd39a3a', '7a4f7c', 'e8e0d4'],
    ...(gender
      ? {
          hair: ['undercut', 'spiky', 'sideComed'],
          rearHairProbability: 0,
          beardProbability: 25,
          clothes: ['shirt', 'tShirt', 'openJacket', 'turtleNeck'],
        }
      : { hair: ['sideComed', 'bun'], rearHairProbability: 90, beardProbability: 0 }),
  }).toString();
}
