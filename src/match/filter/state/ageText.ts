/*
 * Writes an age range as text; an upper age at the scale's end reads as no limit.
 */
import { Constants } from '@/core/Constants';
import { Strings } from '@/i18n/Strings';
import type { Range } from '@/ui/Slider';

const [, oldest] = Constants.DEFAULT_AGE_FILTER_RANGE;

const ageText = (age: number): string => (age >= oldest ? Strings.distanceNoLimit : String(age));

export const agesText = ([from, to]: Range): string => `${from} - ${ageText(to)}`;
