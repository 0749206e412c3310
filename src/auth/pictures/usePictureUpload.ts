/*
 * Wraps any sending function with a progress value and an alert on failure; the caller gets the
 * reply together with the path it belongs to.
 */
import { useState } from 'react';
import type { UploadProgress } from '@/platform/http/types';
import { Alerts } from '@/ui/dialogs/Alerts';

type Send<Reply> = (path: string, onProgress: (progress: UploadProgress) => void) => Promise<Reply>;

/** Sends pictures of the device. `progress` goes from 0 to 1 meanwhile, and is absent otherwise. */
export function usePictureUpload<Reply>(
  send: Send<Reply>,
  onUploaded: (reply: Reply, path: string) => void,
) {
  const [progress, setProgress] = useState<number>();

  async function upload(path: string) {
    setProgress(0);
    try {
      // 50 of 200 bytes gives 0.25. Without a known total the last value stays, which avoids a
      // division by a meaningless number.
      const reply = await send(path, ({ lengthComputable, loaded, total }) => {
        if (lengthComputable) setProgress(loaded / total);
      });
      onUploaded(reply, path);
    } catch (error) {
      Alerts.failure(error);
    } finally {
      // Runs after success and failure alike.
      setProgress(undefined);
    }
  }
  return { upload, progress };
}
