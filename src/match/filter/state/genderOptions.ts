/*
 * Holds the gender choices and finds the place of a saved one among them.
 */
import { Strings } from '@/i18n/Strings';
import { ImageAssets } from '@/ui/images';

/** The preferred genders, in the order of the lists. */
export const GENDER_OPTIONS = [
  { icon: ImageAssets.img_avatar_default, text: Strings.genderBoth, value: 3 },
  { icon: ImageAssets.pic1, text: Strings.female, value: 2 },
  { icon: ImageAssets.pic2, text: Strings.male, value: 1 },
] as const;

/**
 * An unknown or unset orientation is not found, and the resulting -1 is raised to 0, the entry for
 * both.
 */
export const indexOfGender = (orientation?: number) =>
  Math.max(
    0,
    GENDER_OPTIONS.findIndex(({ value }) => value === orientation),
  );
