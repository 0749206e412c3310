import type { ImageSourcePropType } from 'react-native';

export interface ProfilePicture {
  source: ImageSourcePropType;
  /** A small version, shown while the picture loads. */
  preview?: ImageSourcePropType;
  /** For administrators. */
  picId?: string;
}
