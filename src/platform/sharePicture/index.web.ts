import { downloadAs } from '../downloadAs';
import { blobAt } from '../files/blobs';
import type { SharedPicture } from './types';

/** A browser without such a sheet hands the picture to the member as a file. */
export async function sharePicture({ file, title, message }: SharedPicture): Promise<void> {
  const picture = new File([await blobAt(file)], 'orlem.jpg', { type: 'image/jpeg' });
  const shared = { files: [picture], title, text: message };
  if (!navigator.canShare?.(shared)) return downloadAs(file, picture.name);
  await navigator.share(shared).catch((error: Error) => {
    if (error.name !== 'AbortError') throw error;
  });
}
