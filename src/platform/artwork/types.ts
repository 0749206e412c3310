import type { ImageSourcePropType } from 'react-native';
import type { PictureName } from '../../../assets/pictures/pictures';

/** The data of a vector animation, or its address. */
type AnimationSource = { uri: string } | { v: string; layers: object[] };

/** All built-in pictures by name. */
export type Artwork = Readonly<
  Record<PictureName, ImageSourcePropType> & { hello_sent: AnimationSource }
>;
