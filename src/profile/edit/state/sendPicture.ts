import { ApiClient } from '@/api/ApiClient';
import type { Picture } from '@/models/Picture';
import type { UploadProgress } from '@/platform/http/types';

interface Arrivals {
  /** Hidden from others until it has been reviewed. */
  profilePicture: (picture: Picture) => void;
  /** The copy that matches see. */
  matchPicture: (picture: Picture) => void;
}

/** The service wants a profile picture as two uploads. If the second one fails, the first one is kept. */
export async function sendPicture(
  path: string,
  onProgress: (progress: UploadProgress) => void,
  arrived: Arrivals,
): Promise<void> {
  const half =
    (done: 0 | 1) =>
    ({ lengthComputable, loaded, total }: UploadProgress) =>
      onProgress({ lengthComputable, loaded: done * total + loaded, total: 2 * total });
  const client = ApiClient.sharedInstance();
  const picture = await client.normalPicturesCreate(path, half(0));
  arrived.profilePicture({ ...picture, review_status: 'pending' });
  arrived.matchPicture(await client.uploadPicture(path, half(1)));
}
