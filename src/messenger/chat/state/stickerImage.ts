import type { ImageSourcePropType } from 'react-native';
import type { Gift } from '@/models/Gift';
import { pictureNamed } from '@/ui/images';

/** The name of the app's own picture of a sticker, when there is one. */
const ownName = ({ name = '' }: Gift) => name.split('.', 1)[0];

/** The app's own picture of a sticker, or else the server's. */
export const stickerImage = (sticker: Gift): ImageSourcePropType =>
  pictureNamed(ownName(sticker)) ?? { uri: sticker.image, cache: 'force-cache' };
