/*
 * Offers a picture or a text to the browser's share sheet. A picture is first read into a `File`,
 * because browsers share files rather than paths, and is downloaded where that can't be shared.
 * Both ways end in `share`, which resolves with false when the member cancels and passes on other
 * errors.
 */
import { downloadAs } from '../downloadAs';
import { blobAt } from '../files/blobs';
import type { SharedPicture } from './types';

/** Browsers without a share sheet download the picture. */
export async function sharePicture({ file, title, message }: SharedPicture): Promise<void> {
  const picture = new File([await blobAt(file)], 'orlem.jpg', { type: 'image/jpeg' });
  const shared = { files: [picture], title, text: message };
  // Where `canShare` doesn't exist, the optional call gives undefined, and the picture is
  // downloaded.
  if (navigator.canShare?.(shared)) await share(shared);
  else downloadAs(file, picture.name);
}

export const shareText = (text: string): Promise<boolean> => share({ text });

/** Browsers reject when the member cancels. */
const share = (shared: ShareData) =>
  navigator.share(shared).then(
    () => true,
    (error: Error) => {
      if (error.name !== 'AbortError') throw error;
      return false;
    },
  );
