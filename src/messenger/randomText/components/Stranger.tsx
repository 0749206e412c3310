import { Image } from 'react-native';
import { getTheme } from '@/core/Theme';
import { faceOf } from '@/ui/faceOf';
import type { RandomTextMatch } from '../state/SocketManager2';

interface StrangerProps {
  user: RandomTextMatch['matchedUser'];
  size: number;
  blur: number;
}

/** As much as may be seen of somebody who is still unknown. */
export const Stranger = ({
  user: { gender, clear_picture: clearPicture },
  size,
  blur,
}: StrangerProps) => (
  <Image
    source={faceOf({ gender, clearPicture }, 'friend')}
    aria-hidden
    blurRadius={blur}
    style={{ width: size, height: size, borderRadius: getTheme().radius.round }}
  />
);
