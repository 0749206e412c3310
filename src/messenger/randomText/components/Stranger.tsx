import { Image, type ImageSourcePropType } from 'react-native';
import { getTheme } from '@/core/Theme';
import { ImageAssets } from '@/ui/images';
import type { RandomTextMatch } from '../state/SocketManager2';

interface StrangerProps {
  user: RandomTextMatch['matchedUser'];
  size: number;
  blur: number;
}

const pictureOf = ({ clear_picture, gender }: StrangerProps['user']): ImageSourcePropType => {
  const uri = clear_picture?.thumb?.url;
  return uri ? { uri } : gender ? ImageAssets.pic2 : ImageAssets.pic1;
};

/** As much as may be seen of somebody who is still unknown. */
export const Stranger = ({ user, size, blur }: StrangerProps) => (
  <Image
    source={pictureOf(user)}
    aria-hidden
    blurRadius={blur}
    style={{ width: size, height: size, borderRadius: getTheme().radius.round }}
  />
);
