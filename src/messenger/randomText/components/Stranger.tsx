/*
 * Draws a match's avatar with a fixed blur, using nothing but gender and picture; `clear_picture`
 * is passed on under the key `clearPicture`, which `faceOf` is given here.
 */
import { Avatar } from '@/ui/Avatar';
import { faceOf } from '@/ui/faceOf';
import type { RandomTextMatch } from '../state/SocketManager2';

interface StrangerProps {
  user: RandomTextMatch['matchedUser'];
  size: number;
}

const BLUR = 10;

/** The blurred picture of somebody who is still unknown. */
export const Stranger = ({
  user: { gender, clear_picture: clearPicture },
  size,
}: StrangerProps) => (
  <Avatar source={faceOf({ gender, clearPicture }, 'friend')} size={size} blur={BLUR} />
);
