import { useRef, useState } from 'react';
import type { UploadProgress } from '@/platform/http/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import type { PictureAddress } from './pick';

interface PictureWay {
  /** Whether the picture may be uploaded: see `mayUpload`. Explains refusals itself. */
  check?: (path: string) => Promise<boolean>;
  send: (path: string, onProgress: (progress: UploadProgress) => void) => Promise<unknown>;
}

/**
 * Checks a chosen picture, then uploads it. `progress` goes from 0 to 1 meanwhile, and is absent otherwise. Only one
 * picture at a time.
 */
export function usePictureUpload({ check, send }: PictureWay) {
  const [progress, setProgress] = useState<number>();
  const isBusy = useRef(false);

  async function upload(path?: PictureAddress) {
    if (!path || isBusy.current) return;
    isBusy.current = true;
    setProgress(0);
    try {
      if (check && !(await check(path))) return;
      await send(path, ({ lengthComputable, loaded, total }) => {
        if (lengthComputable) setProgress(loaded / total);
      });
    } catch (error) {
      Alerts.failure(error);
    } finally {
      isBusy.current = false;
      setProgress(undefined);
    }
  }
  return { upload, progress };
}
