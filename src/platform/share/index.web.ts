import { downloadAs } from '../downloadAs';
import { blobAt } from '../files/blobs';
import type { SharedPicture } from './types';

/** A browser without such a sheet hands the picture to the member as a file. */
export async function sharePicture({ file, title, message }: SharedPicture): Promise<void> {
  const picture = new File([await blobAt(file)], 'orlem.jpg', { type: 'image/jpeg' });
  const shared = { files: [picture], title, text: message };
  if (navigator.canShare?.(shared)) await share(shared);
  else downloadAs(file, picture.name);
}

export const shareText = (text: string): Promise<boolean> => share({ text });

/** A browser calls it a failure when the member turns back. */
const share = (shared: ShareData) =>
  navigator.share(shared).then(
    () => true,
    (error: Error) => {
      if (error.name !== 'AbortError') throw error;
      return false;
    },
  );
