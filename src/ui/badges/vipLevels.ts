import { allUnderWhite } from '@/core/contrast';
import { Strings } from '@/i18n/Strings';
import type { GradientColors } from '../LinearGradientButton';

export const MaxVipLevel = 11;

/** The first noble level; these have their own names and colours. */
export const FIRST_NOBLE_LEVEL = 5;

/** The names of all levels. */
export const VLevelName: readonly string[] = Array.from({ length: MaxVipLevel }, (_, place) => {
  const level = place + 1;
  return Strings[`vlevelView_vipLevel${level}`] ?? `LV.${level}`;
});

const noble = (...colours: GradientColors) => ({ linearBadgeColor: allUnderWhite(colours) });

/** The colours of noble badges, from left to right, with white text. */
export const BadgeStyle: Partial<Record<number, { linearBadgeColor: GradientColors }>> = {
  5: noble('rgb(44, 45, 58)', 'rgb(86, 87, 104)', 'rgb(138, 138, 153)'),
  6: noble('rgb(34, 66, 28)', 'rgb(41, 135, 23)', 'rgb(117, 206, 98)'),
  7: noble('rgb(25, 51, 79)', 'rgb(17, 86, 176)', 'rgb(81, 156, 211)'),
  8: noble('rgb(78, 33, 87)', 'rgb(166, 20, 198)', 'rgb(208, 126, 220)'),
  9: noble('rgb(92, 24, 24)', 'rgb(217, 24, 28)', 'rgb(233, 123, 123)'),
  10: noble('rgb(0, 0, 0)', 'rgb(74, 70, 61)', 'rgb(167, 151, 120)'),
  11: noble('rgb(133, 194, 255)', 'rgb(53, 132, 136)'),
};
