import type { Picture } from '@/models/Picture';
import type { Profile } from './Profile';

/** The member's pictures, the main one first, without the refused ones. */
export const picturesOf = ({ profilePicture, profilePictures = [] }: Profile): Picture[] =>
  [profilePicture, ...profilePictures].flatMap((picture) =>
    picture && picture.review_status !== 'rejected' ? picture : [],
  );

export const withPictures = ([main, ...others]: readonly Picture[]): Partial<Profile> => ({
  profilePicture: main,
  profilePictures: others,
});

/** The small version of a picture, or the next larger one. */
export const thumbOf = (picture?: Picture): string | undefined => {
  const { thumb, normal, url } = { ...picture, ...picture?.asset };
  return thumb?.url ?? normal?.url ?? url;
};
