import type { ImageSourcePropType } from 'react-native';
import type { Id } from '@/core/session/state';
import type { Picture } from '@/models/Picture';
import { ImageAssets, type PictureName } from './images';

/** Whose face it is: a member's record, or as much of one as the service has sent. */
export interface Faced {
  id?: Id;
  /** True for a man. */
  gender?: boolean;
  profilePicture?: Picture;
  clearPicture?: Picture;
  picture?: Picture;
}

/** By whom a member is seen: on their profile, in a friend's messages, or by people whom they have just met. */
const seen = { profile: 'profilePicture', friend: 'clearPicture', stranger: 'picture' } as const;

const women: readonly PictureName[] = [
  'pic1',
  'face_woman1',
  'face_woman2',
  'face_woman3',
  'face_woman4',
  'face_woman5',
  'face_woman6',
  'face_woman7',
];
const men: readonly PictureName[] = [
  'pic2',
  'face_man1',
  'face_man2',
  'face_man3',
  'face_man4',
  'face_man5',
  'face_man6',
  'face_man7',
];

/** Who has no picture gets a drawn one, and always the same. */
function drawnFace({ id, gender }: Faced): ImageSourcePropType {
  if (gender == null) return ImageAssets.img_avatar_default;
  const faces = gender ? men : women;
  return ImageAssets[faces[(Number(id) || 0) % faces.length] ?? 'pic1'];
}

const isHidden = ({ review_status }: Picture) =>
  review_status === 'pending' || review_status === 'rejected';

/**
 * The picture of a member, for every place that shows one: `<Avatar source={faceOf(member)} />`. `large` is for faces
 * that fill a card or a stage.
 */
export function faceOf(
  member: Faced | undefined,
  by: keyof typeof seen = 'profile',
  size: 'small' | 'large' = 'small',
): ImageSourcePropType {
  const picture = member?.[seen[by]];
  if (!picture || isHidden(picture)) return drawnFace(member ?? {});
  const { thumb, normal, url } = { ...picture, ...picture.asset };
  const sizes = [thumb?.url, normal?.url, url];
  const uri = (size === 'small' ? sizes : sizes.reverse()).find(Boolean);
  // A picture that changes gets another address.
  return uri ? { uri, cache: 'force-cache' } : drawnFace(member ?? {});
}
