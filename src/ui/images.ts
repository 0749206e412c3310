import type { ImageSourcePropType } from 'react-native';
import { type PictureName, pictures } from '../../assets/pictures';

export type { PictureName };

/** The app's built-in pictures by name. */
export const ImageAssets = Object.fromEntries(
  Object.entries(pictures).map(([name, [width, height]]) => [
    name,
    { uri: `/pictures/${name}.png`, width, height },
  ]),
) as Readonly<Record<PictureName, ImageSourcePropType>>;
