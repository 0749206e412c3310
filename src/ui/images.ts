import type { ImageSourcePropType } from 'react-native';
import { artwork } from '@/platform/artwork';
import type { DrawnFace, PictureName } from '../../assets/pictures/pictures';

export type { DrawnFace, PictureName };

/** The app's built-in pictures by name. */
export const ImageAssets = artwork;

const isPicture = (name: string): name is PictureName =>
  Object.hasOwn(ImageAssets, name) && name !== 'hello_sent';

/** For names from the server: unknown ones return undefined. */
export const pictureNamed = (name = ''): ImageSourcePropType | undefined =>
  isPicture(name) ? ImageAssets[name] : undefined;

/** Decorations have the address of a picture, or one of the app's names. */
export const decorationPicture = (text = ''): ImageSourcePropType | undefined =>
  text.includes('http') ? { uri: text } : pictureNamed(text);
