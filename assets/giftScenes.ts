/** What large gifts show on the stage of a live room, and for how many seconds. */
export const sceneSeconds = {
  plush_bear: 3,
  bouquet: 4,
  cake: 4,
  lantern: 5,
  guitar: 5,
  fireworks: 5.4,
  lucky_cat: 4,
  balloon: 6,
  crown: 5.4,
  rocket: 4.2,
  dolphin: 3.4,
  unicorn: 5,
  blossom: 5,
  portrait: 4,
} as const;

export type GiftScene = keyof typeof sceneSeconds;
