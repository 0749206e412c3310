import { session } from '@/core/session/state';
import { mayUpload } from '@/media/pictures/mayUpload';

/** Whether the service lets the picture become a clan's. Members are told why not. */
export const checkClanPicture = async (path: string): Promise<boolean> =>
  !session.user?.enableImageModOnUpload || mayUpload(path, 'refuse');
