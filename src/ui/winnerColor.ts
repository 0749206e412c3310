import type { PictureName } from './images';

/** Marks the first three of a ranking. */
export const winnerColor: readonly { defaultColor: string; icon: PictureName }[] = [
  { defaultColor: 'rgb(255,225,140)', icon: 'img_crown_1st' },
  { defaultColor: 'rgb(204,204,204)', icon: 'img_crown_2nd' },
  { defaultColor: 'rgb(220,178,135)', icon: 'img_crown_3rd' },
];
