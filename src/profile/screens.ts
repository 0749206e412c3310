/*
 * Merges the screen loaders of seven feature folders into one map, and their types into one
 * interface, so that the navigator's side can treat them as a single set.
 */
import type { ScreenLoaders } from '@/platform/navigator/types';
import { type AccountScreens, accountScreens } from './account/screens';
import { type EditScreens, editScreens } from './edit/screens';
import { type OwnScreens, ownScreens } from './own/screens';
import { type PageScreens, pageScreens } from './page/screens';
import { type PeopleScreens, peopleScreens } from './people/screens';
import { type PictureScreens, pictureScreens } from './pictures/screens';
import { type SafetyScreens, safetyScreens } from './safety/screens';

/**
 * TypeScript rejects this if two groups declare the same screen name with different types.
 */
export interface ProfileScreens
  extends AccountScreens,
    EditScreens,
    OwnScreens,
    PageScreens,
    PeopleScreens,
    PictureScreens,
    SafetyScreens {}

/**
 * In a spread the later entry wins: a name present in two groups would keep the loader of the
 * lower one.
 */
export const profileScreens: ScreenLoaders<ProfileScreens> = {
  ...accountScreens,
  ...editScreens,
  ...ownScreens,
  ...pageScreens,
  ...peopleScreens,
  ...pictureScreens,
  ...safetyScreens,
};
