import { type Id, session } from '@/core/session/state';
import { type Faced, faceOf } from '@/ui/faceOf';

/** Somebody as seats, messages and gifts of a room describe them: with an address in place of a picture. */
export interface Described {
  id?: Id;
  avatar?: string;
  gender?: boolean;
}

/** The face of somebody whom the room describes; who has no picture keeps the drawn one that lists show. */
export const roomFace = ({ id, avatar, gender }: Described) =>
  faceOf({
    id,
    gender,
    profilePicture: avatar ? ({ url: avatar } as Faced['profilePicture']) : undefined,
  });

/** The member as the others see them. A picture that is still looked at, or was refused, is shown to nobody. */
export function ownFace(): Described {
  const { id, gender, profilePicture } = session.user ?? {};
  const isShown = ['none', 'passed'].includes(profilePicture?.review_status ?? 'none');
  const avatar = (isShown && (profilePicture?.thumb?.url ?? profilePicture?.url)) || '';
  return { id, gender, avatar };
}
