import type { ImageSourcePropType } from 'react-native';
import type { User } from '@/models/User';
import { ImageAssets } from '../images';

type Pictured = Pick<User, 'picture' | 'clearPicture' | 'gender'>;

/** How a conversation shows its other member: a friend's picture is the clear one. */
export function partnerPicture(
  member: Pictured | undefined,
  isStar?: boolean,
): ImageSourcePropType {
  const uri = (isStar ? member?.picture : member?.clearPicture)?.thumb?.url;
  if (uri) return { uri, cache: 'force-cache' };
  return member?.gender ? ImageAssets.pic2 : ImageAssets.pic1;
}
