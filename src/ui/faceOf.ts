import type { ImageSourcePropType } from 'react-native';
import type { Id } from '@/core/session/state';
import type { Picture } from '@/models/Picture';
import type { User } from '@/models/User';
import { type DrawnFace, ImageAssets } from './images';

/** The fields of a member that are needed for their picture. */
export interface Faced {
  id?: Id;
  /** True for a man. */
  gender?: boolean;
  profilePicture?: Picture;
  clearPicture?: Picture;
  picture?: Picture;
}

type Size = 'small' | 'card' | 'large';

/** The picture depends on the viewer: on profiles, in a friend's chat, or for strangers. */
const seen = { profile: 'profilePicture', friend: 'clearPicture', stranger: 'picture' } as const;

const drawn = (first: DrawnFace, kind: 'woman' | 'man') => [
  first,
  ...Array.from({ length: 15 }, (_, i) => `face_${kind}${i + 1}` as DrawnFace),
];
const women = drawn('pic1', 'woman');
const men = drawn('pic2', 'man');

/** The drawn picture of a member without one, always the same. */
function drawnFace({ id, gender }: Faced, size: Size): ImageSourcePropType {
  const faces = gender ? men : women;
  const chosen = faces[(Number(id) || 0) % faces.length] ?? 'pic1';
  const face = gender == null ? 'img_avatar_default' : chosen;
  return ImageAssets[size === 'large' ? (`${face}_large` as const) : face];
}

const isHidden = ({ review_status }: Picture) =>
  review_status === 'pending' || review_status === 'rejected';

/** Whether the member must choose another picture: refused ones are hidden from everybody. */
export const hasRefusedPicture = (member?: Pick<User, 'profilePicture' | 'profilePictures'>) =>
  [member?.profilePicture, ...(member?.profilePictures ?? [])].some(
    (picture) => picture?.review_status === 'rejected',
  );

/**
 * The picture of a member: `<Avatar source={faceOf(member)} />`. `card` is for pictures that fill a card, `large` for
 * those that fill the screen.
 */
export function faceOf(
  member: Faced | undefined,
  by: keyof typeof seen = 'profile',
  size: Size = 'small',
): ImageSourcePropType {
  const picture = member?.[seen[by]];
  if (!picture || isHidden(picture)) return drawnFace(member ?? {}, size);
  const { thumb, normal, medium, url } = { ...picture, ...picture.asset };
  const sizes = {
    small: [thumb?.url, normal?.url, url],
    card: [medium?.url, normal?.url, url, thumb?.url],
    large: [url, normal?.url, thumb?.url],
  };
  const uri = sizes[size].find(Boolean);
  // A changed picture has another address.
  return uri ? { uri, cache: 'force-cache' } : drawnFace(member ?? {}, size);
}
