import type { ImageSourcePropType } from 'react-native';

export interface ProfilePicture {
  source: ImageSourcePropType;
  /** A small one, which is there already and stands in its place until then. */
  preview?: ImageSourcePropType;
  /** For administrators. */
  picId?: string;
}
