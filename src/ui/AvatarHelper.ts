import type { ImageSourcePropType } from 'react-native';
import type { Picture } from '@/models/Picture';
import { ImageAssets } from './images';

/** A member's record, or what the server sent for one. */
export interface Pictured {
  profilePicture?: Picture;
  profile_picture?: Picture;
  gender?: boolean;
}

export const AvatarHelper = {
  getUserProfilePictureAvatar(member?: Pictured | null): ImageSourcePropType {
    // An empty record counts as no member at all.
    if (!member || Object.keys(member).length === 0) return ImageAssets.img_avatar_default;
    const uri = (member.profilePicture ?? member.profile_picture)?.thumb?.url;
    if (uri) return { uri, cache: 'force-cache' };
    // A missing gender gets the same picture as false.
    return member.gender ? ImageAssets.pic2 : ImageAssets.pic1;
  },
};
