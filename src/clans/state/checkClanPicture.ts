import { session } from '@/core/session/state';
import { mayUpload } from '@/media/pictures/mayUpload';

/** Whether the service allows the picture for a clan. Members are told why not. */
export const checkClanPicture = async (path: string): Promise<boolean> =>
  !session.user?.enableImageModOnUpload || mayUpload(path, 'refuse');
