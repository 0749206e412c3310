import { allUnderWhite } from '@/core/contrast';
import type { PictureName } from '../images';
import type { GradientColors } from '../LinearGradientButton';

interface GLevelStyle {
  gradient: boolean;
  color: string;
  /** From right to left. */
  colors?: GradientColors;
  /** The same colours, dark enough for white numbers. */
  ground: GradientColors;
  /** The background on the page about the level. */
  background: PictureName;
}

const plain = (color: string, background: PictureName): GLevelStyle => ({
  gradient: false,
  color,
  ground: allUnderWhite([color, color]),
  background,
});
const blended = (first: string, color: string, background: PictureName): GLevelStyle => ({
  gradient: true,
  color,
  colors: [first, color],
  ground: allUnderWhite([first, color]),
  background,
});

const highest = blended('rgb(255, 47, 169)', 'rgb(255, 181, 106)', 'bg_user_level_lv90');

/** Ten levels share a design; the last one is for level 100 and above. */
const GLevelColor: readonly [GLevelStyle, ...GLevelStyle[]] = [
  plain('rgb(131, 141, 189)', 'bg_user_level_lv1'),
  plain('rgb(84, 179, 177)', 'bg_user_level_lv10'),
  plain('rgb(140, 203, 78)', 'bg_user_level_lv20'),
  plain('rgb(231, 151, 83)', 'bg_user_level_lv30'),
  plain('rgb(238, 85, 130)', 'bg_user_level_lv40'),
  blended('rgb(49, 138, 255)', 'rgb(238, 157, 236)', 'bg_user_level_lv50'),
  blended('rgb(70, 135, 235)', 'rgb(77, 203, 127)', 'bg_user_level_lv60'),
  blended('rgb(255, 218, 73)', 'rgb(33, 181, 128)', 'bg_user_level_lv70'),
  blended('rgb(220, 231, 103)', 'rgb(255, 75, 75)', 'bg_user_level_lv80'),
  highest,
  highest,
];

export const getGLevelStyle = (gLevel = 0): GLevelStyle =>
  GLevelColor[Math.max(0, Math.floor(gLevel / 10))] ?? highest;
