import type { Picture } from '@/models/Picture';
import type { Profile } from './Profile';

/** The member's pictures in their order, the main one first. Those that were refused are gone. */
export const picturesOf = ({ profilePicture, profilePictures = [] }: Profile): Picture[] =>
  [profilePicture, ...profilePictures].flatMap((picture) =>
    picture && picture.review_status !== 'rejected' ? picture : [],
  );

export const withPictures = ([main, ...others]: readonly Picture[]): Partial<Profile> => ({
  profilePicture: main,
  profilePictures: others,
});

/** Under which address a picture is shown small, whichever sizes the service has sent. */
export const thumbOf = (picture?: Picture): string | undefined => {
  const { thumb, normal, url } = { ...picture, ...picture?.asset };
  return thumb?.url ?? normal?.url ?? url;
};
